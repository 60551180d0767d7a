namespace Modules.ZoneSimulation.Logic;

public interface IZoneEntityManager
{
    EntityId BuildEntityInStage(Key zoneType, EntityId stageId);
    void CreateUnveiledEntityInStage(EntityId entityId, EntityId stageId);
    EntityId CreateProceduralEntityInStage(Key zoneType, EntityId stageId, int x, int y, int rotationStep);
    EntityId CreateProceduralStageEntityId();

    /// <summary>
    /// Whether the save contains the object's records. This is false for an object that a newer design has placed, if objects of its
    /// archetype have any.
    /// </summary>
    bool HasRecords(EntityId entityId);

    /// <summary>Refuses a type that can't be created on a stage. Callers check this before they change anything.</summary>
    void EnsureCreatable(Key zoneType);

    /// <summary>Refuses an entity that can't be removed from its stage. Callers check this before they change anything.</summary>
    void EnsureRemovable(EntityId entityId);

    /// <summary>Refuses unless the entity can be removed and the new type created.</summary>
    void EnsureReplaceable(EntityId entityId, Key newType);

    void RemoveEntityFromStage(EntityId entityId);
    void ReplaceEntityInStage(EntityId entityId, Key newType, EntityId stageId);
    ProcessId CreateProduction(EntityId entityId, EntityId stageId);
    void RemoveProduction(ProcessId processId);
    ProcessId CreateProcess(EntityId entityId, EntityId stageId);
    void RemoveProcess(ProcessId workerProcessId);
    EntityId CreateResourceFactoryItemEntityInStage(Key objType, EntityId resourceFactoryId, EntityId stageId);
    void CreateOrder(EntityId entityId, Key slotType);
    void RemoveOrder(EntityId entityId);
    void CreateAnimalFeedingSlot(Key feedingSlotType, EntityId entityId, EntityId stageId);
    void CreatePlayerCharacter(EntityId entityId, EntityId stageId);
    EntityId CreateProcessSpeedBoost(Key boostType);
    EntityId CreateProductionAmountBoost(Key boostType);
    EntityId CreateProductionAdditionalResourceBoost(Key boostType);
    EntityId CreateOrderRewardBoost(Key boostType);
    EntityId CreateBuddyDropBoost(Key boostType);
    EntityId CreateStageResourceLootBoost(Key boostType);
    EntityId CreateGachaNpc(Key zoneType);
    ProcessId CreateGachaNpcAssign(EntityId npcEntityId);
    ProcessId CreateNpcRiftCooldownProcess(EntityId npcEntityId);
    EntityId CreateMergeTwoItem(Key zoneType);
    void RemoveMergeTwoItem(EntityId entityId);
    void RemoveBoost(EntityId boostId);
    void CreateMultiProductionState(EntityId stateEntityId);
    void CreateUpgradeLevelState(EntityId entityId, int level);
    void CreateChestEncounter(Key zoneType, EntityId entityId, EntityId stageId);
    void RemoveChestEncounterIfPresent(EntityId entityId);
    EntityId CreateRiftSlot();
    void StartStateGeneration();
    void StopStateGeneration();
}
