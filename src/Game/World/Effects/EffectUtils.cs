/*
 * Turns requests for effects and sounds into messages and service calls. It holds no state, so
 * callers pass in the hub and the services. Visual effects are published as a VisualEffectEvent,
 * sounds go straight to the audio service, and an explosion combines both with a shake of the
 * camera.
 */
namespace Pallmere.Game.World;

/// <summary>Plays effects and sounds. Missing ones are ignored.</summary>
public static class EffectUtils
{
    private const int ShakeMilliseconds = 500;

    public static void PlayEffect(VisualEffectDefinition? config, Vector3 worldPosition, float effectScale, IMessageHubService messageHub)
    {
        if (config != null)
        {
            // The event is sent with PlaySounds off, so a caller that wants a sound uses PlaySound
            // as well.
            messageHub.Publish(new VisualEffectEvent(
                config, config.ParticleEffectPrefab, null, worldPosition, Vector3.Zero, effectScale, Layers.Default, PlaySounds: false));
        }
    }

    public static void PlaySound(AudioContainer? sound, IAudioService audioService)
    {
        if (sound != null)
            audioService.PlayAudio(sound, 0, AudioChannel.HighPriority);
    }

    public static void PlayEffectAndSound(
        Vector3 worldPosition, float effectScale, AudioContainer? sound, VisualEffectDefinition? config, IMessageHubService messageHub,
        IAudioService audioService)
    {
        PlayEffect(config, worldPosition, effectScale, messageHub);
        PlaySound(sound, audioService);
    }

    /// <summary>Plays the effect of an explosion and shakes the camera.</summary>
    public static void PlayExplosionEffect(
        Vector3 worldPosition, float radius, ExplosionEffectConfig config, IMessageHubService messageHub, IGameWorldReferenceService world,
        IAudioService audioService)
    {
        // With a configured scale of 0.5 and a radius of 4, the result is 2 if scaling by radius
        // is on, and 0.5 if not.
        var scale = config.ExplosionEffectScale * (config.ScaleExplosionEffectByDynamiteRadius ? radius : 1);
        PlayEffectAndSound(worldPosition, scale, config.ExplosionAudio, config.ExplosionEffect, messageHub, audioService);
        world.GameCamera?.Shake(ShakeMilliseconds, intensity: 1);
    }
}
