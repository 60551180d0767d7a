namespace Pallmere.Game.Story;

/// <summary>The one place that says what the player may touch.</summary>
public interface IInputRestrictionService : IBaseService, IInputRestriction
{
    new bool IsActive { get; }

    /// <summary>Replaces the whole restriction, but not a block of all input.</summary>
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

    IReadOnlyList<SceneObject> GetWhitelistedUiObjects();
    IReadOnlyList<EntityId> GetWhitelistedEntities();
    IReadOnlyList<Key> GetWhitelistedZonetypes();
}
