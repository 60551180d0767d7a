namespace Pallmere.Game.World;

/// <summary>Plays the effects that a <see cref="VisualEffectEvent"/> requests, from a pool of limited size.</summary>
public interface IVisualEffectService : IBaseService
{
    int RunningEffectsCount { get; }

    int PooledEffectsCount { get; }

    int EffectsCount { get; }

    void ClearAllVisualEffects();

    /// <summary>Ends the effect and removes its particles at once.</summary>
    void ClearVisualEffect(VisualEffectDefinition definition);

    /// <inheritdoc cref="ClearVisualEffect(VisualEffectDefinition)"/>
    void ClearVisualEffect(VisualEffectDefinition definition, Transform? referenceTransform);

    /// <summary>Ends the effect, but lets the existing particles finish.</summary>
    void StopVisualEffect(VisualEffectDefinition definition);

    /// <inheritdoc cref="StopVisualEffect(VisualEffectDefinition)"/>
    void StopVisualEffect(VisualEffectDefinition definition, Transform? referenceTransform);

    void SpawnVisualEffect(VisualEffectEvent request);
}
