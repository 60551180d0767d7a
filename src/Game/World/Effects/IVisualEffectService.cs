namespace Pallmere.Game.World;

/// <summary>Plays the effects that a <see cref="VisualEffectEvent"/> asks for, from a pool of limited size.</summary>
public interface IVisualEffectService : IBaseService
{
    int RunningEffectsCount { get; }

    int PooledEffectsCount { get; }

    int EffectsCount { get; }

    void ClearAllVisualEffects();

    /// <summary>Takes the particles away at once.</summary>
    void ClearVisualEffect(VisualEffectDefinition definition);

    /// <inheritdoc cref="ClearVisualEffect(VisualEffectDefinition)"/>
    void ClearVisualEffect(VisualEffectDefinition definition, Transform? referenceTransform);

    /// <summary>Lets the living particles run their course.</summary>
    void StopVisualEffect(VisualEffectDefinition definition);

    /// <inheritdoc cref="StopVisualEffect(VisualEffectDefinition)"/>
    void StopVisualEffect(VisualEffectDefinition definition, Transform? referenceTransform);

    void SpawnVisualEffect(VisualEffectEvent request);
}
