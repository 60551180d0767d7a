namespace Pallmere.Game.World;

public static class InteractableExtensions
{
    /// <summary>While the restrictions don't run, everything is allowed.</summary>
    public static bool Allows(this IInputRestrictionService restrictions, IInteractable worldObject, bool isSwipingInteraction) =>
        !restrictions.IsActive || restrictions.IsWorldObjectInteractable(worldObject, isSwipingInteraction);
}
