namespace Pallmere.Game.World;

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
