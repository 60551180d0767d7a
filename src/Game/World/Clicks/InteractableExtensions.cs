namespace Pallmere.Game.World;

public static class InteractableExtensions
{
    /// <summary>Everything is allowed while the restriction service isn't running.</summary>
    public static bool Allows(this IInputRestrictionService restrictions, IInteractable worldObject, bool isSwipingInteraction) =>
        !restrictions.IsActive || restrictions.IsWorldObjectInteractable(worldObject, isSwipingInteraction);
}
