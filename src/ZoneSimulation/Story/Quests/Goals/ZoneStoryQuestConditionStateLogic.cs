/*
 * Passes completed goals of visible quests on to NewUnlocksLogic, through the hook that Write
 * calls after storing the goal and before publishing its completion event.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

public sealed class ZoneStoryQuestConditionStateLogic(
    IZoneLocator locator,
    IZoneCompositeListWriteAccess<ZoneQuestConditionState, EntityId, EntityId> conditionStates,
    ZoneQuestConditionMetaDataInfo metaDataInfo)
    : ZoneQuestConditionStateLogic(locator, conditionStates, metaDataInfo)
{
    protected override void OnQuestConditionCompleted(EntityId conditionId) =>
        Locator.NewUnlocksLogic.MarkQuestConditionCompleted(conditionId);
}
