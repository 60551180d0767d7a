namespace Pallmere.Shared.Audio;

/// <summary>
/// Plays the sounds that animation events carry on the audio source of the same object, so that they come from its place in the world.
/// </summary>
public sealed class WorldAnimationAudioTrigger : Component, IAnimationListener
{
    public void TriggerAudio(AnimationEvent animationEvent) =>
        (animationEvent.Object as AudioContainer)?.Play(Get<AudioSource>(), 0, loop: false);

    void IAnimationListener.OnAnimationEvent(AnimationEvent moment) => TriggerAudio(moment);
}
