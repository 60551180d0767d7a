namespace Pallmere.Game.People;

/// <summary>Through which the game tells one character what to do.</summary>
public interface IControlLayer
{
    void MoveToPosition(
        Vector3 position, bool showMovementMarker, float speedModifier, float teleportDistance, float teleportTargetDistance);
}
