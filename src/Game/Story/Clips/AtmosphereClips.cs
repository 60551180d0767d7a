/*
 * Clips that set the mood of a cinematic: sound, music, weather and silent visual effects. Each
 * behaviour acts once in OnEnter and has no exit step, so what it starts or changes isn't undone
 * when the clip ends. Sound and music go straight to the audio service, effects are published as
 * messages, and weather uses either route depending on whether a weather is given.
 */
using Game.Audio;

namespace Pallmere.Game.Story;

public sealed class TimelinePlayAudioAsset : TutorialPlayableAsset<TimelinePlayAudioBehaviour>
{
    public required AudioContainer AudioContainer { get; init; }
    public float Delay { get; init; }
    public AudioChannel AudioChannel { get; init; } = AudioChannel.Effects;
}

public sealed class TimelinePlayAudioBehaviour : TutorialPlayableBehaviour<TimelinePlayAudioAsset>
{
    protected override void OnEnter() => Locator.AudioService.PlayAudio(Clip.AudioContainer, Clip.Delay, Clip.AudioChannel);
}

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
        // StopMusic overrides the other settings, so a container set beside it is never played.
        if (Clip.StopMusic)
            Locator.AudioService.StopMusic();
        else
            Locator.AudioService.PlayMusic(Clip.MusicContainer ?? FindStageMusic(), Clip.Delay, Clip.BlendMode);
    }

    /// <summary>
    /// The first component found decides. The default music is used only if the loaded scenes
    /// contain no such component.
    /// </summary>
    private AudioContainer? FindStageMusic() =>
        LoadedScenes.FindAll<BackgroundMusicComponent>() is [var music, ..] ? music.MusicContainer : Locator.AudioService.DefaultMusic;
}

public sealed class TimelineWeatherAsset : TutorialPlayableAsset<TimelineWeatherBehaviour>
{
    /// <summary>The weather, or none to return to the stage's own weather at once.</summary>
    public Key Weather { get; init; }

    /// <summary>The duration of the blend in seconds, or null for the weather's own.</summary>
    public float? BlendSeconds { get; init; }
}

public sealed class TimelineWeatherBehaviour : TutorialPlayableBehaviour<TimelineWeatherAsset>
{
    protected override void OnEnter()
    {
        // Returning to the stage's weather goes through an event that carries no duration, so
        // BlendSeconds has an effect only with a named weather.
        if (Clip.Weather == Key.None)
            MessageHub.Publish(new WeatherEffectsService.RestoreWeatherConditionEvent());
        else
            Locator.WeatherEffectsService.SetActiveWeatherCondition(Clip.Weather, Clip.BlendSeconds);
    }
}

/// <summary>Shows an effect without sound at an entity or a position.</summary>
public sealed class TimelineVisualEffectSpawnAsset : TutorialPlayableAsset<TimelineVisualEffectSpawnBehaviour>
{
    public required VisualEffectDefinition Definition { get; init; }
    public EntityReference TargetEntity { get; init; }
    public Vector3 TargetPosition { get; init; }
}

public sealed class TimelineVisualEffectSpawnBehaviour : TutorialPlayableBehaviour<TimelineVisualEffectSpawnAsset>
{
    /// <summary>
    /// PlaySounds is turned off on a copy, which leaves the clip's definition unchanged.
    /// </summary>
    protected override void OnEnter() =>
        MessageHub.Publish(Clip.Definition.At(Locator.PositionOf(Clip.TargetEntity, Clip.TargetPosition)) with { PlaySounds = false });
}
