namespace Pallmere.Game.MergeBoard;

/// <summary>Accepts pieces of the merge board. It reports a drop in the late update, when the drag has completely ended.</summary>
public sealed class PieceDropTarget : Component, ILateUpdate
{
    private MergeTwoBoardItemView? _droppedView;

    public event Action<MergeTwoBoardItemView>? Entered;
    public event Action? Left;
    public event Action<MergeTwoBoardItemView>? Dropped;

    public void LateUpdate()
    {
        (var piece, _droppedView) = (_droppedView, null);
        if (piece is { IsOnBoard: true })
            Dropped?.Invoke(piece);
    }

    protected override void OnCreated()
    {
        var target = SceneObject.Add<DragTargetView>();
        target.OnDraggableDrop += view => _droppedView = view.Get<MergeTwoBoardItemView>();
        target.OnDraggableExit += _ => Left?.Invoke();
        target.OnDraggableEnter += view =>
        {
            if (view.Get<MergeTwoBoardItemView>() is { } piece)
                Entered?.Invoke(piece);
        };
    }

    protected override void OnDisabled() => _droppedView = null;
}
