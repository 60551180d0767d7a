/*
 * Plays a list of clips in a fixed rotation, with pitch or volume drawn anew from ranges. Both
 * play methods check the source, take the next clip and hand Load a callback that starts the sound
 * once the clip has arrived. The position in the rotation belongs to the container, so all sources
 * that play from it share one sequence.
 */
using Game.Services.Asset;

namespace Pallmere.Shared.Audio;

/// <summary>Plays its clips one after the other.</summary>
public sealed class RandomAudioContainer : AudioContainer
{
    private int _clipIndex;

    public required IAssetService AssetService { get; init; }

    public required AudioElement[] Clips { get; init; }

    public override void Play(AudioSource? audioSource, float delay, bool loop)
    {
        if (!CanPlay(audioSource))
            return;
        var element = GetRandomClip();
        audioSource.Pitch = PitchRange.GetRandomValue();
        audioSource.Volume = VolumeRange.GetRandomValue() * element.Volume;
        Load(element, audioSource, loop, _ => audioSource.Play());
    }

    public override void PlayOneShot(AudioSource? audioSource, float delay, bool loop)
    {
        if (!CanPlay(audioSource))
            return;
        var element = GetRandomClip();
        var scale = element.Volume * VolumeRange.GetRandomValue();
        // The element's loudness travels in the scale of the one shot, so the source itself must
        // stand at 1 or the volume would be reduced twice.
        audioSource.Volume = 1;
        Load(element, audioSource, loop, clip => audioSource.PlayOneShot(clip, scale));
    }

    public override AudioElement GetRandomClip()
    {
        // Clips must not be empty here; the play methods make sure of that through CanPlay. With
        // three clips the index runs 0, 1, 2, 0.
        var element = Clips[_clipIndex];
        _clipIndex = (_clipIndex + 1) % Clips.Length;
        return element;
    }

    private bool CanPlay([NotNullWhen(true)] AudioSource? audioSource) => audioSource is { IsRunning: true } && Clips.Length > 0;

    private void Load(AudioElement element, AudioSource audioSource, bool loop, Action<AudioClip> play) =>
        AssetService.LoadAssetReference<AudioClip>(element.AudioClipReference, clip =>
        {
            // The source may have been destroyed while the clip was loading, so it is checked
            // again here.
            if (clip == null || !audioSource.IsAlive())
                return;
            CurrentClipLength = clip.Length;
            audioSource.Clip = clip;
            audioSource.Loop = loop;
            play(clip);
        });
}
