namespace Shared.Utils;

/// <summary>Forwards the texts of animation events.</summary>
public sealed class AnimationEventTrigger : Component, IAnimationListener
{
    public event Action<string>? Trigger;

    public void TriggerEvent(AnimationEvent animationEvent) => Trigger?.Invoke(animationEvent.Text);

    void IAnimationListener.OnAnimationEvent(AnimationEvent moment)
    {
        // Events for sounds have no text.
        if (moment.Text != "")
            TriggerEvent(moment);
    }
}
