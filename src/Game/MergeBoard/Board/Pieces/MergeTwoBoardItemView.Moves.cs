/*
 * Every move runs through Play, which locks dragging and then calls either Settle, to put the
 * piece into its slot, or Despawn, to hand it back to the mediator. Lift comes before a move
 * across the board, so that the piece is not drawn inside its old slot.
 */
namespace Pallmere.Game.MergeBoard;

// This part moves the piece. While it moves, it is above the board, and on its arrival it becomes a child of its slot again.
public sealed partial class MergeTwoBoardItemView
{
    public bool IsTweenPlaying { get; private set; }

    public bool IsAtRest => !IsTweenPlaying && !DraggableView.IsDragActive;

    private Vector3 Home => _mediator.SlotOf(Entity).Transform.Position;

    public void MoveToCurrentSlot()
    {
        Lift();
        Play(Transform.TweenPosition(Home, _mediator.ItemMoveTweenDuration).With(Eases.OutCubic), Settle);
    }

    public void PlayArriveTween(Vector3 originGlobalPosition)
    {
        Lift();
        var start = originGlobalPosition;
        var end = Home;
        // The arc grows with the distance: 5 units give 5 * 0.9 / 5 + 0.1 = 1. A flight straight
        // up or down gets no arc.
        var height = MathF.Abs(start.X - end.X) < 0.01f ? 0 : Vector3.Distance(start, end) * 0.9f / 5 + 0.1f;
        Transform.Position = start;
        // Settle turns this on again, so a flying piece can't be clicked.
        CatchesPointer = false;
        Play(Tween.Value(0, 1, _mediator.ItemProducerSpawnTweenDuration, Fly), Settle);

        void Fly(float share) =>
            Transform.Position = Vector3.Lerp(start, end, share) + Vector3.UnitY * height * _mediator.ItemProducerSpawnThrowCurve.At(share);
    }

    public void MoveAndDespawn(Vector3 finalGlobalPosition)
    {
        Lift();
        CatchesPointer = false;
        Play(Transform.TweenPosition(finalGlobalPosition, _mediator.TaskDeliverTweenDuration).With(Eases.InOutCubic), Despawn);
    }

    public void PlayDisappear()
    {
        Animator.SetAnimationStateImmediately("Disappear");
        Play(new Sequence().Wait(Animator.GetAnimationLength("Disappear")), Despawn);
    }

    private void Lift() => SceneObject.SetParent(_mediator.Carrier);

    private void Play(Tween move, Action arrive)
    {
        // Must come before the flag is set, because it clears the flag. Only one move at a time
        // may own the piece.
        StopMoving();
        IsTweenPlaying = true;
        DraggableView.Disable(true);
        move.For(this).Then(arrive).Play();
    }

    private void StopMoving()
    {
        Tween.KillAll(this);
        IsTweenPlaying = false;
    }

    private void Despawn() => _mediator.DespawnBoardItem(this);

    private void Settle()
    {
        IsTweenPlaying = false;
        // The item may have left the board while the screen was closed.
        if (!_mediator.Board.TryGetEntityBoardPosition(_mediator.BoardZoneType, Entity, out var cell))
            return;

        // The slot is looked up on arrival, since the item's cell is what the board says now, not
        // what it was at the start.
        DraggableView.OriginalParent = _mediator.BoardSlotViews[cell].SceneObject;
        // Ends the lock from Play, but a hidden, covered or locked piece stays fixed.
        DraggableView.Disable(!IsFree);
        SceneObject.SetParent(DraggableView.OriginalParent, keepWorldPlacement: false);
        DraggableView.RectTransform.AnchoredPosition = Vector2.Zero;
        Transform.LocalScale = Vector3.One;
        CatchesPointer = true;
    }
}
