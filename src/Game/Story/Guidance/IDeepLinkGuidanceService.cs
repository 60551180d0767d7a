namespace Pallmere.Game.Story;

/// <summary>
/// Leads the player to where something is made or found. A request answers false when it leads nowhere; the button that asked, if
/// one is given, then gets a tooltip.
/// </summary>
public interface IDeepLinkGuidanceService : IBaseService
{
    GuidanceResult CurrentGuidance { get; }

    /// <summary>What the last request was about. A screen that preselects it calls <see cref="ResetLastSearch"/> afterwards.</summary>
    Key LastSearch { get; }

    /// <summary>The quest or merge task that the last request found.</summary>
    EntityId LastSearchEntity { get; }

    /// <summary>Seconds.</summary>
    float GuidanceTimeout { get; }

    bool GuideMeTo(Key zoneType, Rectangle? buttonTransformForTooltip = null);
    bool GuideMeTo(EntityId entityId, Rectangle? buttonTransformForTooltip = null);
    bool GuideMeToQuest(EntityId questId, Rectangle? buttonTransformForTooltip = null);
    bool GuideMeToQuestCondition(EntityId conditionId, EntityId questId, Rectangle? buttonTransformForTooltip = null);
    bool GuideMeToStageChallenge(Key challengeKey, Rectangle? buttonTransformForTooltip = null);

    /// <summary>Leads to what must go before the fog lifts there.</summary>
    /// <param name="targetCell">Where distances are measured from, instead of the player.</param>
    bool GuideMeToClearUnveilGroup(UnveilGroupId unveilGroupId, Cell? targetCell);

    void FinishActiveGuidance();

    /// <summary>For a screen that has acted on the answer.</summary>
    void ResetActiveGuidance();
    void ResetCurrentGuidance();
    void ResetLastSearch();

    /// <summary>Looks anew, in the next late update, for what to point at between requests.</summary>
    void ResetAutoGuidance();
    void RegisterAutoGuidanceExclusion(EntityId entityId);
    void UnregisterAutoGuidanceExclusion(EntityId entityId);
}
