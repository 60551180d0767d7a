namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>
/// The information about quests that their goals need. Milestones use this class itself, because only story quests can be hidden, delayed
/// or switched off.
/// </summary>
public class ZoneQuestConditionMetaDataInfo(IZoneLocator locator, IZoneBaseQuestDesignAccess gameDesign) : ZoneLogic(locator)
{
    public EntityId GetQuestStageId(EntityId questId) => gameDesign.QuestStages.Get(questId).StageId;

    public int? GetQuestConditionIndex(EntityId conditionId) => gameDesign.QuestConditionIdToIndex.TryGet(conditionId)?.Value;

    public virtual bool IsQuestHidden(EntityId quest) => false;

    /// <summary>Whether the quest is delayed at the time of the executing action.</summary>
    public virtual bool IsQuestBlockedByStartDelay(EntityId quest) => false;

    public virtual bool IsQuestDisabledByFeatureFlag(EntityId quest) => false;
}
