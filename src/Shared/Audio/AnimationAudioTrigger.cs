namespace Pallmere.Shared.Audio;

/// <summary>Lets an animation play sounds: its events bring the sound along.</summary>
public sealed class AnimationAudioTrigger : Component
{
    public required IAudioService AudioService { get; init; }

    public void TriggerAudio(object? sound) => AudioService.PlayAudio(sound as AudioContainer, 0, AudioChannel.Effects);
}
