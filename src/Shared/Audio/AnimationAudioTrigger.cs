namespace Pallmere.Shared.Audio;

/// <summary>Lets an animation play sounds: its events bring the sound along.</summary>
public sealed class AnimationAudioTrigger : Component, IAnimationListener
{
    public required IAudioService AudioService { get; init; }

    public void TriggerAudio(AnimationEvent animationEvent) =>
        AudioService.PlayAudio(animationEvent.Object as AudioContainer, 0, AudioChannel.Effects);

    void IAnimationListener.OnAnimationEvent(AnimationEvent moment) => TriggerAudio(moment);
}
