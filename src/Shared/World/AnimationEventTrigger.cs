namespace Shared.Utils;

/// <summary>Passes on the texts of animation events.</summary>
public sealed class AnimationEventTrigger : Component, IAnimationListener
{
    public event Action<string>? Trigger;

    public void TriggerEvent(AnimationEvent animationEvent) => Trigger?.Invoke(animationEvent.Text);

    void IAnimationListener.OnAnimationEvent(AnimationEvent moment)
    {
        // Sounds come as events without a text.
        if (moment.Text != "")
            TriggerEvent(moment);
    }
}
