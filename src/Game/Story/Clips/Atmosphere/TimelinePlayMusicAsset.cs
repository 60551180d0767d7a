/*
 * Stops the music or starts a new piece when the clip begins. The choice of music runs from the
 * clip's own container to the stage's and then to the default.
 */
using Game.Audio;

namespace Pallmere.Game.Story;

public sealed class TimelinePlayMusicAsset : TutorialPlayableAsset<TimelinePlayMusicBehaviour>
{
    /// <summary>The music, or null for the stage's own.</summary>
    public AudioContainer? MusicContainer { get; init; }
    public float Delay { get; init; }
    public bool StopMusic { get; init; }
    public AudioBlendMode BlendMode { get; init; }
}

public sealed class TimelinePlayMusicBehaviour : TutorialPlayableBehaviour<TimelinePlayMusicAsset>
{
    protected override void OnEnter()
    {
        // Stopping wins: the container, delay and blend mode are then ignored.
        if (Clip.StopMusic)
            Locator.AudioService.StopMusic();
        else
            Locator.AudioService.PlayMusic(Clip.MusicContainer ?? FindStageMusic(), Clip.Delay, Clip.BlendMode);
    }

    private AudioContainer? FindStageMusic() =>
        LoadedScenes.FindAll<BackgroundMusicComponent>() is [var music, ..] ? music.MusicContainer : Locator.AudioService.DefaultMusic;
}
