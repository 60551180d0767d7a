namespace Pallmere.Game.Story;

/// <summary>Leads the player to where something is made or found.</summary>
public interface IDeepLinkGuidanceService : IBaseService
{
    GuidanceResult CurrentGuidance { get; }

    ZoneTypeNames.Key LastSearch { get; }

    /// <returns>Whether there is a way. If not, that is told beside the element.</returns>
    bool GuideMeTo(ZoneTypeNames.Key zoneType, Rectangle? buttonTransformForTooltip = null);
    bool GuideMeTo(EntityId entityId, Rectangle? buttonTransformForTooltip = null);
    bool GuideMeToQuestCondition(EntityId conditionId, EntityId questId, Rectangle? buttonTransformForTooltip = null);
    void ResetCurrentGuidance();
    void ResetLastSearch();
    void ResetAutoGuidance();
    void FinishActiveGuidance();
    bool GuideMeTo(ZoneTypeNames.Key zoneType);
    bool GuideMeToClearUnveilGroup(UnveilGroupId unveilGroupId, Cell? targetCell);
}
