namespace Pallmere.Game.World;

public interface IInteractable
{
    EntityId EntityId { get; }
    Key ZoneType { get; }
    bool Active { get; set; }
}

/// <summary>
/// Belongs to a collider and reacts to the pointer with a wobble. It doesn't read input itself; the world's mode calls it.
/// </summary>
public abstract class AbstractClickableObject : Component, IInteractable
{
    public WorldObjectComponent? WorldObject { get; init; }

    /// <summary>The object that wobbles, if it isn't the component's own.</summary>
    public Transform? FeedbackTransform { get; init; }

    /// <summary>The duration of the wobble in seconds, or 0 for none.</summary>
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

    /// <summary>Returns the clickable object that a click along the ray hits first.</summary>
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
