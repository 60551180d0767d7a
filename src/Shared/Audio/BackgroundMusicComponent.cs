/*
 * Fades the music over to MusicContainer as soon as the component is created, so AudioService must
 * be installed before OnCreated runs.
 */
using Pallmere.Shared.Audio;

namespace Game.Audio;

/// <summary>Plays the music of its scene.</summary>
public sealed class BackgroundMusicComponent : Component
{
    [Install] public IAudioService AudioService = null!;

    public required AudioContainer? MusicContainer { get; init; }

    public void PlayBackgroundMusic() => AudioService.PlayMusic(MusicContainer, 0, AudioBlendMode.CrossFade);

    protected override void OnCreated() => PlayBackgroundMusic();
}
