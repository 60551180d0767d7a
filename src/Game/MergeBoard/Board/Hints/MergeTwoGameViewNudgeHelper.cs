/*
 * Sways two mergeable pieces towards each other in a loop. TryShow collects the candidates, lets
 * MergePairSearch pick a pair, and stores the two rectangles and the way between them. Move then
 * poses both from the curves in each frame, and Hide puts them back.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Moves two pieces that can be merged towards each other as a hint.</summary>
public sealed class MergeTwoGameViewNudgeHelper : MergeBoardHint
{
    /// <summary>
    /// The keys at 0.65 and 1 are both 0, so in a cycle of 2 seconds the pieces are back after 1.3,
    /// and the loop restarts without a jump.
    /// </summary>
    public KeyCurve NudgePositionCurve = KeyCurve.Smooth((0, 0), (0.15f, 1), (0.3f, 0.2f), (0.45f, 1), (0.65f, 0), (1, 0));
    public KeyCurve NudgeScaleCurve = KeyCurve.Smooth((0, 0), (0.15f, 0.8f), (0.45f, 1), (0.65f, 0), (1, 0));
    public float NudgeDurationSeconds = 2;
    public float NudgeDistanceScale = 35;
    public float NudgeNeighbourDistanceScale = 15;
    public float NudgeScaleValue = 1.25f;

    private Rectangle _left = null!;
    private Rectangle _right = null!;
    private Vector2 _way;
    private float _seconds;

    protected override bool IsAllowedIn(Key cinematic) => InfoService.Player.Cinematic.ShouldShowMergeNudgeEffect(cinematic);

    protected override bool TryShow()
    {
        var design = InfoService.GameDesign;
        if (MergePairSearch.FindBoardItemCombination(FindCandidates(), PartnerOf, IsProducer) is not var (first, second))
            return false;

        _left = BoardView.BoardItemViews[first.Entity].Sway;
        _right = BoardView.BoardItemViews[second.Entity].Sway;
        _seconds = 0;
        // Only cells that share a side have a distance below 2. Diagonal neighbours have exactly 2
        // and use the longer way.
        var distance = first.Cell.ManhattanDistance(second.Cell) < 2 ? NudgeNeighbourDistanceScale : NudgeDistanceScale;
        // Y is subtracted the other way round than X: from cell (2, 3) to (2, 4) the direction is
        // (0, -1) and the way (0, -15). The cells must differ, because a zero vector has no
        // direction.
        _way = distance * Vector2.Normalize(new Vector2(second.Cell.X - first.Cell.X, first.Cell.Y - second.Cell.Y));
        return true;

        Key PartnerOf(Key type) => design.MergeTwoCombinationConfigs.TryGet(type)?.CombineItem ?? Key.None;

        bool IsProducer(Key type) => design.MergeTwoProducerConfigs.Contains(type);
    }

    protected override void Move()
    {
        _seconds += Time.Delta;
        // Wraps the time into 0 to 1: after 3 seconds of a 2-second cycle it is 0.5.
        var moment = _seconds / NudgeDurationSeconds % 1;
        Pose(NudgePositionCurve.At(moment), NudgeScaleCurve.At(moment));
    }

    protected override void Hide() => Pose(0, 0);

    private void Pose(float reach, float growth)
    {
        _left.Nudge = _way * reach;
        _right.Nudge = -_way * reach;
        _left.LocalScale = _right.LocalScale = new Vector3(float.Lerp(1, NudgeScaleValue, growth));
    }

    /// <summary>Returns the pieces to consider. Items that a task needs are left out, so that the player doesn't merge them away.</summary>
    private IEnumerable<MergeCandidate> FindCandidates()
    {
        var board = BoardView.Board;
        var tasks = InfoService.Player.MergeTwoTaskInfo.GetAllTasks().ToList();
        foreach (var cell in board.IterateBoardCells(BoardZoneType))
        {
            // A piece is left out while it moves, if it has no combination, or if it is locked,
            // covered or in a bubble. Hidden pieces pass, because they can be the second of a
            // pair.
            if (BoardView.BoardItemViews.GetValueOrDefault(cell.Entity) is { IsAtRest: true } piece
                && InfoService.GameDesign.MergeTwoCombinationConfigs.Contains(piece.CurrentItem)
                && !board.IsCellLocked(BoardZoneType, cell.Entity, out _) && !board.IsCellCovered(BoardZoneType, cell.Entity)
                && !InfoService.Player.MergeTwoItemBubbleInfo.IsInBubble(cell.Entity) && !tasks.Exists(piece.IsAskedFor))
            {
                yield return new MergeCandidate(cell.Entity, piece.CurrentItem, cell.Position, piece.IsHidden, piece.LastChangedFrame);
            }
        }
    }
}
