namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>
/// What goals need to know of their quests. Milestones use it as it is: only story quests are hidden, delayed or switched off.
/// </summary>
public class ZoneQuestConditionMetaDataInfo(IZoneLocator locator, IZoneBaseQuestDesignAccess gameDesign) : ZoneLogic(locator)
{
    public EntityId GetQuestStageId(EntityId questId) => gameDesign.QuestStages.Get(questId).StageId;

    public int? GetQuestConditionIndex(EntityId conditionId) => gameDesign.QuestConditionIdToIndex.TryGet(conditionId)?.Value;

    public virtual bool IsQuestHidden(EntityId quest) => false;

    /// <summary>At the time of the executing action.</summary>
    public virtual bool IsQuestBlockedByStartDelay(EntityId quest) => false;

    public virtual bool IsQuestDisabledByFeatureFlag(EntityId quest) => false;
}
