namespace Pallmere.Game.World;

/// <summary>Publishes the texts of animation events and the identifiers of states that have ended.</summary>
public sealed class AnimationEventReceiver : Component, IAnimationListener, AnimatorStatePublisher.IAnimationStateReceiver
{
    public event Action<string>? AnimationEvent;

    public void PublishAnimationEventWithStringParameter(string identifier) => AnimationEvent?.Invoke(identifier);

    public void OnAnimationStateExit(string identifier) => AnimationEvent?.Invoke(identifier);

    void IAnimationListener.OnAnimationEvent(AnimationEvent moment)
    {
        // An event with an object is a sound or an effect, and its text names a bone.
        if (moment.Object == null)
            PublishAnimationEventWithStringParameter(moment.Text);
    }
}
