/*
 * Sends the sound of an animation event to the audio service's effects source, where it replaces
 * the effect that is playing.
 */
namespace Pallmere.Shared.Audio;

/// <summary>Plays the sounds that animation events carry.</summary>
[Spare]
public sealed class AnimationAudioTrigger : Component, IAnimationListener
{
    [Install] public IAudioService AudioService = null!;

    public void TriggerAudio(AnimationEvent animationEvent) =>
        AudioService.PlayAudio(animationEvent.Object as AudioContainer, 0, AudioChannel.Effects);

    void IAnimationListener.OnAnimationEvent(AnimationEvent moment)
    {
        // Events that carry something else are ignored.
        if (moment.Object is AudioContainer)
            TriggerAudio(moment);
    }
}
