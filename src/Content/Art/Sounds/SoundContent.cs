/*
 * Assembles the audio service from the mixer, common sounds and morning song in content.Sounds,
 * which must be available when AddTo runs.
 */
namespace Pallmere.Content.Art;

internal static class SoundContent
{
    public static void AddTo(ContentBuilder content) => content.Services.AudioService = new AudioService
    {
        AudioEventConfig = new ConfiguredAssetAssetReference { GUID = GameSounds.EventConfigKey },
        AudioMixer = content.Sounds.Mixer,
        CommonlyUsedSounds = content.Sounds.CommonlyUsed,
        DefaultMusic = content.Sounds.Songs.Morning,
    };
}
