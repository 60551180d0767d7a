/*
 * Animates the figure with a tween for walking and a coroutine for clearing a tile, which walks,
 * chops and then completes its activity. InitializePlayerPosition must run first, as distances are
 * measured from _currentTile. That field names the tile the figure is heading for, not the one it
 * is passing. While the clearing routine is set, MoveToTile refuses new walks; StopAnimation and
 * Stop end both kinds of movement.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// Moves the player's figure, which the rules don't know about. It only ever walks one tile: if a tile is far away, the figure jumps next
/// to it first.
/// </summary>
internal sealed class TileEventPlayerView(
    TileEventSceneView scene, IInfoService infoService, PlayerVisualizationView figure, ICoroutineService routineService)
{
    private const float WalkSeconds = 0.5f;
    private const float ChopSeconds = 0.5f;
    private const int Idle = 1;
    private const int Chopping = 2;

    private static readonly (int X, int Y)[] Sides = [(0, 1), (1, 0), (0, -1), (-1, 0)];

    private TileEventCellView _currentTile = null!;
    private Tween? _movementTween;
    private Routine? _clearingRoutine;

    public Vector3 CurrentPosition => figure.Transform.Position;

    private IZoneTileEventInfo Board => infoService.Player.TileEvents;

    /// <summary>Places the figure as far ahead as it can get.</summary>
    public void InitializePlayerPosition()
    {
        var (width, height) = Board.GetStageDimensions();
        // Searches from the last column to the first, and each column from row 0 up. On a board of
        // 3 by 2 the order starts (2, 0), (2, 1), (1, 0). Without a free tile there is no valid
        // position, so it throws.
        _currentTile = Enumerable.Range(0, width).Reverse().SelectMany(x => Enumerable.Range(0, height).Select(y => scene.FindCell(x, y)))
            .FirstOrDefault(static cell => cell is { IsFree: true })
                ?? throw new InvalidOperationException("Could not place player on tile stage");
        Place(_currentTile.Transform.Position, Vector3.UnitX);
    }

    /// <summary>Returns the neighbour of a tile that is nearest to the figure.</summary>
    public TileEventCellView? GetAdjacentTile(int targetFlatIndex, bool shouldBeEmpty)
    {
        // Cells outside the board are dropped, and the result is null if no neighbour qualifies.
        // Equal distances are decided by the order of Sides.
        var (x, y) = Board.GetTileCoordinatesFromFlatIndex(targetFlatIndex);
        return Sides.Select(side => scene.FindCell(x + side.X, y + side.Y)).OfType<TileEventCellView>()
            .Where(cell => !shouldBeEmpty || cell.IsFree).MinBy(GetSquaredDistance);
    }

    public void MoveToTile(TileEventCellView cell)
    {
        // If a walk that leads to a tile were interrupted, the tile would never be cleared.
        if (!cell.IsFree || _clearingRoutine != null)
            return;
        // Taken before the walk: on arrival the remaining distance is zero, and Place would turn
        // the figure to the x axis.
        var look = cell.Transform.Position - CurrentPosition;
        WalkTo(cell, () => Place(cell.Transform.Position, look));
    }

    public void MoveToAdjacentTile(int flatIndex, IStateChartDoActivity activity)
    {
        if (GetAdjacentTile(flatIndex, shouldBeEmpty: true) is { } beside)
            _clearingRoutine = routineService.StartCoroutine(AnimateTileClearance(beside, scene.GetTileEventCellView(flatIndex), activity));
        else
            activity.Complete();
    }

    /// <summary>Ends the figure's walk at once. If this interrupts the clearing of a tile, its activity never completes.</summary>
    public void StopAnimation()
    {
        // Finishes the walk, so that the figure stands on its target. Stop would merely break it
        // off, so it has to come second.
        _movementTween?.Kill(complete: true);
        Stop();
        // The stopped routine can no longer do this itself.
        figure.SetMoveSpeed(0);
        figure.DeactivateTool(Key.Axe);
    }

    /// <summary>Stops everything without using the figure, which may be destroyed.</summary>
    public void Stop()
    {
        _movementTween?.Kill();
        if (_clearingRoutine is { } routine)
            routineService.StopCoroutine(routine);
        _movementTween = null;
        _clearingRoutine = null;
    }

    private int GetSquaredDistance(TileEventCellView cell)
    {
        var (x, y) = Board.GetTileCoordinatesFromFlatIndex(cell.TileInfo.GridPositionFlatIndex);
        var (fromX, fromY) = Board.GetTileCoordinatesFromFlatIndex(_currentTile.TileInfo.GridPositionFlatIndex);
        return (x - fromX) * (x - fromX) + (y - fromY) * (y - fromY);
    }

    private TileEventCellView GetWalkStart(TileEventCellView target)
    {
        // A squared distance of 1 is a side neighbour, while a diagonal one gives 2 and already
        // needs a jump. From (0, 0) to (4, 0) the walk begins at (3, 0). If the tile to start from
        // isn't cleared, the target itself is returned, and the figure appears there without
        // walking.
        var start = GetSquaredDistance(target) > 1 ? GetAdjacentTile(target.TileInfo.GridPositionFlatIndex, false) : _currentTile;
        return start is { TileInfo.IsCleared: true } ? start : target;
    }

    private void WalkTo(TileEventCellView target, Action? onArrival)
    {
        // Must be found before _currentTile changes, since the distance is measured from that
        // tile.
        var start = GetWalkStart(target).Transform.Position;
        var end = target.Transform.Position;
        _currentTile = target;
        _movementTween?.Kill();
        _movementTween = Tween.Value(start, end, WalkSeconds, Step).With(Eases.OutQuad).Then(() => onArrival?.Invoke()).Play();

        void Step(Vector3 place)
        {
            // The speed follows from the remaining distance and is capped at 1, so the figure runs
            // at full pace and slows down just before the end.
            figure.SetMoveSpeed(
                place == end ? 0 : Math.Min(Vector3.Distance(place, end) / Time.Delta / RunningState.AnimationRunningSpeed, 1));
            Place(place, end - place);
        }
    }

    private IEnumerator AnimateTileClearance(TileEventCellView beside, TileEventCellView target, IStateChartDoActivity activity)
    {
        if (GetWalkStart(beside) != beside)
        {
            WalkTo(beside, null);
            while (_movementTween!.IsActive)
                yield return null;
        }

        // Ends a walk that may still be running if the one above was skipped, as it would keep
        // moving the figure while it chops.
        _movementTween?.Kill();
        _currentTile = beside;
        Place(beside.Transform.Position, target.Transform.Position - beside.Transform.Position);
        figure.ActivateTool(Key.Axe);
        figure.TriggerActivity(Chopping);
        yield return new WaitForSeconds(ChopSeconds);
        figure.TriggerActivity(Idle);
        figure.DeactivateTool(Key.Axe);
        // Cleared before the activity completes, so that whatever follows from the completion can
        // already move the figure.
        _clearingRoutine = null;
        activity.Complete();
    }

    private void Place(Vector3 position, Vector3 direction)
    {
        figure.Transform.Position = position;
        figure.Transform.Rotation = Rotation.Look(direction.IsZero() ? Vector3.UnitX : direction);
    }
}
