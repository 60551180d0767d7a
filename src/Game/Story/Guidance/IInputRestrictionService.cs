namespace Pallmere.Game.Story;

/// <summary>What tutorials and cinematics keep from the player.</summary>
public interface IInputRestrictionService : IBaseService, IInputRestriction
{
    new bool IsActive { get; }

    bool IsCameraDraggingDisabled();

    bool IsCameraZoomDisabled();

    bool IsPlayerMovementDisabled();

    bool IsFogInteractionDisabled();

    bool IsWorldObjectInteractable(IInteractable worldObject, bool isSwipingInteraction);
}
