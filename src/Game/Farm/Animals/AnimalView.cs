namespace Pallmere.Game.Farm;

/// <summary>The part of an animal's model that its chart controls.</summary>
public sealed class AnimalView : Component
{
    public required AnimatorAccess AnimatorAccess { get; init; }

    public required ParticleSystem NpcBoostEffect { get; init; }

    public void ApplyActivity(AnimatorActivityDescription activity) => AnimatorAccess.ApplyActivity(activity);

    public void SetBoosted(bool isBoosted) => NpcBoostEffect.SceneObject.ActiveSelf = isBoosted;
}
