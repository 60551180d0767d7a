
namespace Pallmere.Shared.Audio;

/// <summary>A sound as the game knows it: it chooses a clip and plays it a little differently each time.</summary>
public abstract class AudioContainer : ConfiguredAsset
{
    public RangedFloat VolumeRange { get; set; } = new(0.75f, 1);

    public RangedFloat PitchRange { get; set; } = new(0.8f, 1.2f);

    /// <summary>Seconds of the clip that was loaded last; -1 before the first.</summary>
    public float CurrentClipLength { get; protected set; } = -1;

    /// <summary>Replaces what the source plays.</summary>
    /// <param name="delay">Has no effect: the sound starts when its clip has loaded.</param>
    public abstract void Play(AudioSource? audioSource, float delay, bool loop);

    /// <summary>Plays beside what the source plays already.</summary>
    /// <inheritdoc cref="Play"/>
    public abstract void PlayOneShot(AudioSource? audioSource, float delay, bool loop);

    public abstract AudioElement GetRandomClip();
}

public sealed class AudioElement
{
    public float Volume = 1;
    public required AudioClipAssetReference AudioClipReference;
}

/// <summary>A sound that code asks for by name.</summary>
public record struct AudioContainerMapping(string Name, AudioContainer Container);
