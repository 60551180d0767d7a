/*
 * Holds the look and sound of an explosion for EffectUtils.PlayExplosionEffect, which plays no
 * sound if ExplosionAudio is null.
 */
namespace Pallmere.Game.World;

public sealed class ExplosionEffectConfig : ConfiguredAsset
{
    public required VisualEffectDefinition ExplosionEffect { get; init; }

    public float ExplosionEffectScale { get; init; } = 1;

    public bool ScaleExplosionEffectByDynamiteRadius { get; init; }

    public AudioContainer? ExplosionAudio { get; init; }
}
