namespace Pallmere.Game.World;

public interface IInteractable
{
    EntityId EntityId { get; }
    Key ZoneType { get; }
    bool Active { get; set; }
}

/// <summary>Sits beside a collider and answers the pointer with a wobble. It doesn't look for input: the world's mode calls it.</summary>
public abstract class AbstractClickableObject : Component, IInteractable
{
    public WorldObjectComponent? WorldObject { get; init; }

    /// <summary>What wobbles, if not the component's own object.</summary>
    public Transform? FeedbackTransform { get; init; }

    /// <summary>Seconds; 0 for no wobble.</summary>
    public float ShakeFeedbackTime { get; init; } = 0.5f;

    public Vector3 ShakeForce { get; init; } = new(0, 0.15f, 0);

    public bool Active { get; set; } = true;

    public EntityId EntityId => WorldObject?.EntityId ?? EntityId.Invalid;

    public Key ZoneType => WorldObject?.ZoneType ?? default;

    public void TriggerWobble()
    {
        if (ShakeFeedbackTime <= 0)
            return;
        var target = FeedbackTransform ?? Transform;
        Tween.KillAll(target.SceneObject, complete: true);
        target.PunchScale(ShakeForce, ShakeFeedbackTime).Play();
    }

    protected void Answer(Action? callbacks)
    {
        if (!Active)
            return;
        TriggerWobble();
        callbacks?.Invoke();
    }
}

public sealed class ClickableObject : AbstractClickableObject
{
    private Action? _onClickAction;

    /// <summary>The one that a click along the ray reaches.</summary>
    public static ClickableObject? FindNearest(ReadOnlySpan<RayHit> hits, out float distance)
    {
        ClickableObject? nearest = null;
        distance = float.PositiveInfinity;
        foreach (var hit in hits)
        {
            if (hit.Distance < distance && hit.Collider!.Get<ClickableObject>() is { Active: true } clickable)
            {
                nearest = clickable;
                distance = hit.Distance;
            }
        }

        return nearest;
    }

    public void RegisterOnClick(Action callback) => _onClickAction += callback;

    public void UnregisterFromClick(Action callback) => _onClickAction -= callback;

    public void OnPointerClick() => Answer(_onClickAction);
}

public sealed class SwipeableObject : AbstractClickableObject
{
    private Action? _onSwipeAction;

    public void RegisterOnSwipe(Action callback) => _onSwipeAction += callback;

    public void UnregisterFromSwipe(Action callback) => _onSwipeAction -= callback;

    public void OnPointerSwipe() => Answer(_onSwipeAction);
}
