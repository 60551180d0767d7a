/*
 * Pairs a clip with a volume factor, which scales the music's target volume.
 */
namespace Pallmere.Shared.Audio;

public sealed class AudioElement
{
    public float Volume = 1;
    public required AudioClipAssetReference AudioClipReference;
}
