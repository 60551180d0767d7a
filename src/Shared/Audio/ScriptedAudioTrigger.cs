namespace Pallmere.Shared.Audio;

/// <summary>Plays its sound on the effects channel when code calls it.</summary>
public class ScriptedAudioTrigger : Component
{
    [Install] public IAudioService AudioService = null!;

    public AudioContainer? AudioContainer { get; set; }

    public void Play() => AudioService.PlayAudio(AudioContainer, 0, AudioChannel.Effects);
}
