namespace Pallmere.Shared.Audio;

/// <summary>A sound of the game. It chooses a clip and plays it a little differently each time.</summary>
public abstract class AudioContainer : ConfiguredAsset
{
    public RangedFloat VolumeRange { get; set; } = new(0.75f, 1);

    public RangedFloat PitchRange { get; set; } = new(0.8f, 1.2f);

    /// <summary>The length in seconds of the clip that was loaded last, and -1 before the first.</summary>
    public float CurrentClipLength { get; protected set; } = -1;

    /// <summary>Replaces what the source is playing.</summary>
    /// <param name="delay">Has no effect: the sound starts when its clip has loaded.</param>
    public abstract void Play(AudioSource? audioSource, float delay, bool loop);

    /// <summary>Plays in addition to what the source is playing.</summary>
    /// <inheritdoc cref="Play"/>
    public abstract void PlayOneShot(AudioSource? audioSource, float delay, bool loop);

    public abstract AudioElement GetRandomClip();
}

/// <summary>A sound that code plays by name.</summary>
public record struct AudioContainerMapping(string Name, AudioContainer Container);
