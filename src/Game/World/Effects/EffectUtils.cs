namespace Pallmere.Game.World;

public static class EffectUtils
{
    private const int ShakeMilliseconds = 600;
    private const float ShakeIntensity = 0.25f;

    /// <param name="radius">In cells.</param>
    public static void PlayExplosionEffect(
        Vector3 place, int radius, ExplosionEffectConfig config, IMessageHubService hub, IGameWorldReferenceService world,
            IAudioService audio)
    {
        var scale = config.ExplosionEffectScale * (config.ScaleExplosionEffectByDynamiteRadius ? radius : 1);
        hub.Publish(config.ExplosionEffect.At(place) with { LocalScale = scale });
        audio.PlayAudio(config.ExplosionAudio, 0, AudioChannel.Effects);
        world.GameCamera?.Shake(ShakeMilliseconds, ShakeIntensity);
    }
}
