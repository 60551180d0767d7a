namespace Pallmere.Game.People;

/// <summary>Knows the targets that characters can look at.</summary>
public interface ICharacterLookAtService : IBaseService
{
    /// <summary>Whether characters turn their heads at all.</summary>
    bool ConstraintsActive { get; set; }

    /// <summary>Whether characters look around by themselves.</summary>
    bool AllowPickingTargets { get; set; }

    void RegisterTarget(LookAtTarget target);

    void UnregisterTarget(LookAtTarget target);

    void ClearAllTargets();

    /// <summary>Returns a random target, weighted by priority. The vision angle is that of the whole cone, in degrees.</summary>
    LookAtTarget? GetRandomTargetInRange(
        Vector3 position, float minDistance, float maxDistance, Vector3 lookDirection, float maxVisionAngle, LookAtTarget? exclude);
}
