/*
 * Two layers decide what is allowed: the rules, which WhitelistObjects sets and AllowAll resets,
 * and a block of all input on top, which leaves the rules in place for when it ends.
 */
namespace Pallmere.Game.Story;

/// <summary>Decides what the player can click at the moment.</summary>
public interface IInputRestrictionService : IBaseService, IInputRestriction
{
    new bool IsActive { get; }

    /// <summary>Replaces all restrictions, except a block of all input.</summary>
    void WhitelistObjects(RestrictPlayerObjectInteractionData data);
    void AllowAll();
    void BlockAllInput();
    void UnblockAllInput();

    bool IsPlayerMovementDisabled();
    bool IsCameraDraggingDisabled();
    bool IsCameraZoomDisabled();
    bool IsFogInteractionDisabled();
    bool IsMultiSwipingDisabled();
    bool HasActiveInputRestrictions();
    bool IsUiInteractionDisabled();
    bool IsWorldObjectInteractable(IInteractable worldObject, bool isSwipingInteraction);
    bool IsValidMergeboardDropTarget(BoardPosition position);

    /// <summary>
    /// InputRestrictionService returns its own lists here, not copies, so their content changes
    /// with the next WhitelistObjects.
    /// </summary>
    IReadOnlyList<SceneObject> GetWhitelistedUiObjects();
    IReadOnlyList<EntityId> GetWhitelistedEntities();
    IReadOnlyList<Key> GetWhitelistedZonetypes();
}
