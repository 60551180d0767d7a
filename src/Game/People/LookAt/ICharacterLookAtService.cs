namespace Pallmere.Game.People;

/// <summary>Knows what there is to look at.</summary>
public interface ICharacterLookAtService : IBaseService
{
    /// <summary>While it is off, no head turns.</summary>
    bool ConstraintsActive { get; set; }

    /// <summary>While it is off, nobody looks around on their own.</summary>
    bool AllowPickingTargets { get; set; }

    void RegisterTarget(LookAtTarget target);

    void UnregisterTarget(LookAtTarget target);

    void ClearAllTargets();

    /// <summary>Drawn by priority. The vision angle is the whole cone's, in degrees.</summary>
    LookAtTarget? GetRandomTargetInRange(
        Vector3 position, float minDistance, float maxDistance, Vector3 lookDirection, float maxVisionAngle, LookAtTarget? exclude);
}
