/*
 * Extends the check for completed quests in the base class with triggers for level, entered stage
 * and feature flag, plus a switch that turns off automatic starts. All kinds must agree before a
 * quest may start, and a kind without entries for the quest counts as met.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>
/// Decides when story quests start. They can also wait for a level, a visit to a stage or a feature flag, or only be started by code.
/// </summary>
public sealed class ZoneQuestStartTriggerLogic(
    ZoneBaseQuestStateLogic questStateLogic, IZoneFeatureFlagsLogic featureFlagsLogic, IZoneStoryQuestDesignAccess design)
    : ZoneQuestCompletedTriggerLogic(questStateLogic, design.QuestCompletedTriggers)
{
    /// <summary>
    /// A quest with disabled triggers gives false although it may have no triggers at all, so it is
    /// not mistaken for one that can start freely.
    /// </summary>
    public override bool HasNoStartTrigger(EntityId quest) =>
        base.HasNoStartTrigger(quest)
        && IsQuestStartTriggersEnabled(quest)
        && !design.QuestLevelReachedTriggers.Contains(quest)
        && !design.QuestStageEnteredTriggers.Contains(quest)
        && !design.QuestFeatureFlagTriggers.Contains(quest);

    /// <summary>
    /// With level triggers 5 and 8, a player at level 7 fails, because every trigger has to hold
    /// and not just one.
    /// </summary>
    public override bool AreAllStartTriggerMet(EntityId questId, int playerLevel, EntityId enteredStageId) =>
        IsQuestStartTriggersEnabled(questId)
        && base.AreAllStartTriggerMet(questId, playerLevel, enteredStageId)
        && IsLevelTriggerMet(questId, playerLevel)
        && IsStageEnteredTriggerMet(questId, enteredStageId)
        && IsFeatureFlagTriggerMet(questId);

    /// <summary>
    /// Reports the level of the first trigger only, whereas IsLevelTriggerMet checks them all.
    /// </summary>
    public bool TryGetLevelRequiredToUnlockQuest(EntityId questId, out int requiredLevel)
    {
        var triggers = design.QuestLevelReachedTriggers.Get(questId);
        requiredLevel = triggers.GetFirst().Level;
        return triggers.Count > 0;
    }

    private bool IsQuestStartTriggersEnabled(EntityId quest) => design.QuestsDisableStartTriggers.TryGet(quest) is not { Value: true };

    private bool IsLevelTriggerMet(EntityId quest, int level) =>
        design.QuestLevelReachedTriggers.Get(quest).TrueForAll(trigger => trigger.Level <= level);

    private bool IsStageEnteredTriggerMet(EntityId quest, EntityId enteredStageId) =>
        design.QuestStageEnteredTriggers.Get(quest).TrueForAll(trigger => trigger.StageToBeEntered == enteredStageId);

    private bool IsFeatureFlagTriggerMet(EntityId quest) =>
        design.QuestFeatureFlagTriggers.Get(quest).TrueForAll(trigger => featureFlagsLogic.IsEnabled(trigger.Value));
}
