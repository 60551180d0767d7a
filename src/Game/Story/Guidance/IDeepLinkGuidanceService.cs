namespace Pallmere.Game.Story;

/// <summary>
/// Leads the player to the place where something is produced or found, and on from there until the player has it. A request returns false if
/// there is no such place. In that case a tooltip appears at the button that sent the request, if one is given.
/// </summary>
public interface IDeepLinkGuidanceService : IBaseService
{
    GuidanceResult CurrentGuidance { get; }

    /// <summary>The type that was requested last. A screen that preselects it calls <see cref="ResetLastSearch"/> afterwards.</summary>
    Key LastSearch { get; }

    /// <summary>The quest or merge task that the last request has found.</summary>
    EntityId LastSearchEntity { get; }

    /// <param name="amount">How much of a good the player needs. Without an amount, the guidance ends when the player has more.</param>
    bool GuideMeTo(Key zoneType, Rectangle? buttonTransformForTooltip = null, int amount = 0);

    bool GuideMeTo(EntityId entityId, Rectangle? buttonTransformForTooltip = null);
    bool GuideMeToQuest(EntityId questId, Rectangle? buttonTransformForTooltip = null);
    bool GuideMeToQuestCondition(EntityId conditionId, EntityId questId, Rectangle? buttonTransformForTooltip = null);
    bool GuideMeToStageChallenge(Key challengeKey, Rectangle? buttonTransformForTooltip = null);

    /// <summary>Leads the player to the obstacle that has to be cleared before the fog disappears there.</summary>
    /// <param name="targetCell">The cell from which distances are measured, instead of the player's position.</param>
    bool GuideMeToClearUnveilGroup(UnveilGroupId unveilGroupId, Cell? targetCell);

    /// <summary>
    /// Leads a player who was led to the open screen from one obstacle to the next, until all of them are cleared. Somebody who opened it
    /// to look around is left alone.
    /// </summary>
    bool LeadOnToClear(IReadOnlyCollection<EntityId> obstacles);

    /// <summary>Ends the guidance. A screen calls this when it has shown the answer.</summary>
    void FinishActiveGuidance();

    void ResetCurrentGuidance();
    void ResetLastSearch();

    /// <summary>Chooses again what to point at between requests. This happens in the next late update.</summary>
    void ResetAutoGuidance();
    void RegisterAutoGuidanceExclusion(EntityId entityId);
    void UnregisterAutoGuidanceExclusion(EntityId entityId);
}
