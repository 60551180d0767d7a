namespace Pallmere.Play.Tests;

/// <summary>This part uses the merge board.</summary>
public sealed partial class Player
{
    private const Key Workbench = Key.MergeTwoTestBoard;

    public MergeTwoGameView Bench => Screen<MergeTwoGameView>();

    /// <summary>Returns the pieces of a type that the player can move.</summary>
    public List<MergeTwoBoardItemView> PiecesOf(Key type) =>
    [
        .. Bench.BoardItemViews.Values.Where(piece => piece.CurrentItem == type && !Bench.Board.IsCellHidden(Workbench, piece.Entity)
            && !Bench.Board.IsCellLocked(Workbench, piece.Entity, out _)),
    ];

    public MergeTwoBoardItemView PieceAt(int x, int y) => Bench.BoardItemViews[Bench.Board.GetBoardEntity(Workbench, new(x, y))];

    public IEnumerator OpenBench()
    {
        yield return UntilMainHud();
        yield return ClickHud("HudMergeTwoButtonView");
        yield return UntilOpen<MergeTwoGameView>();
        yield return Wait(0.5f);
    }

    public IEnumerator CloseBench()
    {
        yield return Click(Bench.CloseButtonView.CloseButton);
        yield return UntilMainHud();
    }

    /// <summary>Adds an item to the nearest empty cell, as if the player had produced it.</summary>
    public MergeTwoBoardItemView PutOnBench(Key type, int x = 2, int y = 3)
    {
        var item = EntityId.Invalid;
        Arrange(game => item = game.MergeTwoLogic.AddBoardItem(
            Workbench, type, new BoardPosition(x, y), MergeTwoBoardItemAdded.Context.Producer, sendEvent: true, originLocationHint: null));
        return Bench.BoardItemViews[item];
    }

    public IEnumerator Click(MergeTwoBoardItemView piece)
    {
        yield return Until(() => piece.IsAtRest);
        yield return Click(PlaceOf(piece.SceneObject));
    }

    public IEnumerator Drag(MergeTwoBoardItemView piece, Component onto)
    {
        yield return Until(() => piece.IsAtRest && onto is not MergeTwoBoardItemView { IsAtRest: false });
        yield return Drag(PlaceOf(piece.SceneObject), PlaceOf(onto.SceneObject), frames: 5);
        yield return null;
    }
}
