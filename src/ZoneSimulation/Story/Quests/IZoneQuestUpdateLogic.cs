/*
 * Turns events of the game into calls that quest systems can count. Methods without a body are
 * left to the implementer, and those with one are shortcuts that end in one of them. Most
 * shortcuts go through Perform, which fills in what an event doesn't say and calls
 * ActionPerformed. The shortcuts are default interface methods, so they are called through a
 * reference of the interface type unless a class declares its own.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>Everything in the game that can advance quests. What has no kind of goal of its own counts as an action.</summary>
public interface IZoneQuestUpdateLogic
{
    bool ContainsQuest(EntityId questId);
    void CheckForNewQuestsToStart();
    void StageEntered(EntityId stageId);
    void StartQuestManually(EntityId questId);
    void WorldObjectUnveiled(List<(EntityId Entity, Key Type)> worldObjects);
    void BuildingBuilt(EntityId entityId, Key buildingType);
    void WorldObjectRemoved(EntityId entityId, Key zoneType, EntityId stageId);
    void AnimalEncountered(EntityId entityId, Key encounterType, EntityId stageId);
    void WorldPuzzleSolved(Key puzzleType);
    void ResourceCollected(Key resource, int amount);
    void ActionPerformed(Key action, Key item, EntityId stageId, EntityId entityId, int amount);
    void ActionPerformed(Key action, List<(EntityId Entity, Key Type)> worldObjects, EntityId stageId);
    /// <summary>
    /// Can be reported to several systems, because PayConditionFromInventory returns null and
    /// deducts nothing where the goal isn't running.
    /// </summary>
    void ConditionPayed(EntityId conditionId, bool useHardCurrency);
    void ResetCompletedQuestsFromStage(EntityId stageId);
    void ResetCompletedQuest(EntityId questId);

    /// <summary>
    /// Animals have no event of their own for this, so goals see the animal type as a building
    /// type.
    /// </summary>
    void AnimalBought(EntityId entityId, Key animalType) => BuildingBuilt(entityId, animalType);

    /// <summary>
    /// The boost type travels in the item slot, as do the visual, pack, character and event types
    /// below.
    /// </summary>
    void ActivatedStageResourceLootBoost(EntityId stageId, Key boostType) =>
        Perform(Key.QuestActionActivateStageResourceLootBoost, boostType, stageId);

    /// <summary>
    /// Reports the size of the reward and not the number of collections: one reward of 5 items is
    /// an amount of 5.
    /// </summary>
    void CollectRewardFromOrderboardPerformed(Key item, int rewardAmount) =>
        Perform(Key.QuestActionCollectRewardFromOrderboard, item, amount: rewardAmount);

    /// <summary>Only the amount counts, because a goal can't ask for a certain gift or character.</summary>
    void PallmererReceivedAGift(Key pallmerer, Key gift, int amount) => Perform(Key.QuestActionGiftPallmerers, amount: amount);

    void TileEventStageFinished(EntityId stageId) => Perform(Key.QuestActionTileEventFinishStage, stageId: stageId);

    void TileEventOfferPurchased(EntityId stageId) => Perform(Key.QuestActionTileEventPurchaseOffer, stageId: stageId);

    /// <summary>
    /// Has no amount parameter, so each call reports 1, however many obstacles the caller means.
    /// </summary>
    void TileEventObstaclesCleared(EntityId stageId, Key specificVisual) =>
        Perform(Key.QuestActionTileEventClearObstacles, specificVisual, stageId);

    void TileEventToolsFound(EntityId stageId, int amount) => Perform(Key.QuestActionTileEventFindTools, stageId: stageId, amount: amount);

    void TileEventToolsUsed(EntityId stageId, int amount) => Perform(Key.QuestActionTileEventUseTools, stageId: stageId, amount: amount);

    void MissionsFinished(EntityId stageId) => Perform(Key.QuestActionFinishMissions, stageId: stageId);

    /// <summary>
    /// The quest goes into the entity slot, and the stage stays at its default.
    /// </summary>
    void QuestGoalsCompleted(EntityReference questId) => Perform(Key.QuestActionCompleteQuestGoals, entityId: questId);

    /// <summary>Goals refer to this stage as their entity and not as their stage.</summary>
    void QuestInStageCompleted(EntityReference stageId) => Perform(Key.QuestActionCompleteQuestsInStage, entityId: stageId);

    void EnergyInvested(EntityId stageId, int investedEnergy) =>
        Perform(Key.QuestActionEnergyInvested, stageId: stageId, amount: investedEnergy);

    void GachaPackOpened(Key packType) => Perform(Key.QuestActionOpenGachaPack, packType);

    void GachaNpcLevelUp(Key npcType) => Perform(Key.QuestActionNpcGachaLevelUp, npcType);

    void ParticipatedInEvent(Key eventType) => Perform(Key.QuestActionParticipateInEvent, eventType);

    /// <summary>
    /// Arguments are named by the callers because they leave out different ones. Finding 3 tools on
    /// a stage becomes ActionPerformed with the tools key, Key.None, that stage, a default entity
    /// and 3.
    /// </summary>
    private void Perform(Key action, Key item = Key.None, EntityId stageId = default, EntityId entityId = default, int amount = 1) =>
        ActionPerformed(action, item, stageId, entityId, amount);
}
