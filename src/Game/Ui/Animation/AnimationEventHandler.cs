namespace Pallmere.Game.Ui;

/// <summary>Passes on all events of the animator on the same object.</summary>
public sealed class AnimationEventHandler : Component, IAnimationListener
{
    public event Action? OnAnimationEvent;

    public void OnAnimationEventFired() => OnAnimationEvent?.Invoke();

    void IAnimationListener.OnAnimationEvent(AnimationEvent moment) => OnAnimationEventFired();
}
