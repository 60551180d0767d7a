namespace Pallmere.Game.Ui;

/// <summary>Raises an event for every event of the animator beside it.</summary>
public sealed class AnimationEventHandler : Component, IAnimationListener
{
    public event Action? OnAnimationEvent;

    public void OnAnimationEventFired() => OnAnimationEvent?.Invoke();

    void IAnimationListener.OnAnimationEvent(AnimationEvent moment) => OnAnimationEventFired();
}
