namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>The game facts that move quests on.</summary>
public interface IZoneQuestUpdateLogic
{
    void ActivatedStageResourceLootBoost(EntityId stageId, ZoneTypeNames.Key boostType);
    void CheckForNewQuestsToStart();
    void StageEntered(EntityId stageId);
    void StartQuestManually(EntityId questId);
    void WorldObjectUnveiled(List<(EntityId Entity, ZoneTypeNames.Key Type)> worldObjects);
    void BuildingBuilt(EntityId entityId, ZoneTypeNames.Key buildingType);
    void WorldObjectRemoved(EntityId entityId, ZoneTypeNames.Key zoneType, EntityId stageId);
    void AnimalEncountered(EntityId entityId, ZoneTypeNames.Key encounterType, EntityId stageId);
    void WorldPuzzleSolved(ZoneTypeNames.Key puzzleType);
    void AnimalBought(EntityId entityId, ZoneTypeNames.Key animalType);
    void ResourceCollected(ZoneTypeNames.Key resource, int amount);
    void ActionPerformed(ZoneTypeNames.Key action, ZoneTypeNames.Key item, EntityId stageId, EntityId entityId, int amount);
    void ActionPerformed(ZoneTypeNames.Key action, List<(EntityId Entity, ZoneTypeNames.Key Type)> worldObjects, EntityId stageId);
    void CollectRewardFromOrderboardPerformed(ZoneTypeNames.Key item, int rewardAmount);
    void PallmererReceivedAGift(ZoneTypeNames.Key pallmerer, ZoneTypeNames.Key gift, int amount);
    void TileEventStageFinished(EntityId stageId);
    void TileEventOfferPurchased(EntityId stageId);
    void TileEventObstaclesCleared(EntityId stageId, ZoneTypeNames.Key specificVisual);
    void TileEventToolsFound(EntityId stageId, int amount);
    void TileEventToolsUsed(EntityId stageId, int amount);
    void MissionsFinished(EntityId stageId);
    void QuestGoalsCompleted(EntityReference questId);
    void QuestInStageCompleted(EntityReference stageId);
    void EnergyInvested(EntityId stageId, int investedEnergy);
    void GachaPackOpened(ZoneTypeNames.Key packType);
    void GachaNpcLevelUp(ZoneTypeNames.Key npcType);
    void ConditionPayed(EntityId conditionId, bool useHardCurrency);
    void ParticipatedInEvent(ZoneTypeNames.Key eventType);
    void ResetCompletedQuestsFromStage(EntityId stageId);
    void ResetCompletedQuest(EntityId questId);
    bool ContainsQuest(EntityId questId);
}
