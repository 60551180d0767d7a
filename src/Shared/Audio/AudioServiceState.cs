namespace Pallmere.Shared.Audio;

public sealed class AudioServiceState : IServiceData
{
    // The loudness that the mixer was created with, in decibels.
    internal float MasterBaseLoudness { get; set; }

    internal float MusicBaseLoudness { get; set; }

    internal float EffectsBaseLoudness { get; set; }

    /// <summary>Seconds since the current blend began.</summary>
    internal float CurrentBlendTimer { get; set; }

    internal float TargetAudioVolume { get; set; }

    internal float OriginAudioVolume { get; set; }

    /// <summary>The volume from which the current music rises. It isn't 0 if the music was still fading out.</summary>
    internal float StartAudioVolume { get; set; }

    internal AudioBlendMode MusicBlendMode { get; set; }

    internal AudioSource? MusicAudioSourceChannel1 { get; set; }

    internal AudioSource? MusicAudioSourceChannel2 { get; set; }

    internal AudioSource? EffectsAudioSource { get; set; }

    internal AudioSource? UiAudioSource { get; set; }

    internal AudioSource? HighPriorityAudioSource { get; set; }

    internal AudioSource? ActiveMusicAudioSource { get; set; }

    internal AudioSource? InactiveMusicAudioSource =>
        ActiveMusicAudioSource == MusicAudioSourceChannel1 ? MusicAudioSourceChannel2 : MusicAudioSourceChannel1;

    internal Transform? AudioRootTransform { get; set; }

    internal AudioEventConfig? AudioEventConfig { get; set; }

    /// <summary>Counts the requests for music, so that a clip that loads slowly doesn't replace one that was requested later.</summary>
    internal int MusicChangeId { get; set; }

    internal int MusicChangePlaying { get; set; }
}
