namespace Pallmere.Game.People;

/// <summary>Gives a character its orders.</summary>
public interface IControlLayer
{
    /// <summary>The character has no place in the scene.</summary>
    bool IsAbsent { get; }

    /// <summary>Shows or hides the character.</summary>
    void SetCharacterActive(bool active);

    void AbortBehaviour();

    void MoveToPosition(
        Vector3 position, bool showMovementMarker, float speedModifier, float teleportDistance, float teleportTargetDistance);
}

public interface IPlayerControlLayer : IControlLayer;
