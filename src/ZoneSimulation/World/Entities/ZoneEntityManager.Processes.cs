/*
 * Adds and removes processes, and creates entities that need little more than an id and a type,
 * such as boosts, orders and merge items. CreateHomeEntity and CreateHomeProcess do the shared
 * work with the home stage as owner. A process is stored under the id of its entity, and the
 * removals use that link to find it again. Creating a process doesn't start it.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Processes, and entities that aren't on any stage. Their records are stored with the home stage.</summary>
public sealed partial class ZoneEntityManager
{
    public ProcessId CreateProcess(EntityId entityId, EntityId stageId)
    {
        var process = _ids.CreateProcessId();
        Locator.ProcessLogic.Add(entityId, process, stageId);
        return process;
    }

    public void RemoveProcess(ProcessId workerProcessId) => Locator.ProcessLogic.Remove(workerProcessId);

    /// <summary>
    /// The production is stored under the id of its process and not of its entity, so one entity
    /// can have several productions.
    /// </summary>
    public ProcessId CreateProduction(EntityId entityId, EntityId stageId)
    {
        var process = CreateProcess(entityId, stageId);
        Locator.ProductionLogic.Data.Add(new ZoneProductionState { EntityId = entityId, ProcessId = process }, stageId);
        return process;
    }

    /// <summary>
    /// Undoes CreateProduction in reverse order, so that no production record is left pointing to a
    /// missing process.
    /// </summary>
    public void RemoveProduction(ProcessId processId)
    {
        Locator.ProductionLogic.Data.Remove(processId);
        RemoveProcess(processId);
    }

    /// <summary>
    /// The process must be added first, because the start is given only the entity's id.
    /// </summary>
    public void CreateMultiProductionState(EntityId stateEntityId)
    {
        CreateHomeProcess(stateEntityId);
        Locator.MultiProductionLogic.StartProductionProcess(stateEntityId);
    }

    /// <summary>
    /// The caller supplies the id. An order consists of its type alone, without location or
    /// process, so RemoveOrder has only the type to delete.
    /// </summary>
    public void CreateOrder(EntityId entityId, Key slotType) =>
        Locator.ZoneTypeLogic.AddIfNeeded(entityId, EntityIdConstants.HomeStage, slotType);

    public void RemoveOrder(EntityId entityId) => Locator.ZoneTypeLogic.RemoveIfPresent(entityId);

    public EntityId CreateProcessSpeedBoost(Key boostType) =>
        CreateBoost(boostType, Locator.BoostLogic.ProcessSpeedBoostData, id => new ZoneProcessSpeedBoostState { EntityId = id });

    public EntityId CreateProductionAmountBoost(Key boostType) =>
        CreateBoost(boostType, Locator.BoostLogic.ProductionAmountBoostData, id => new ZoneProductionAmountBoostState { EntityId = id });

    public EntityId CreateProductionAdditionalResourceBoost(Key boostType) =>
        CreateBoost(
            boostType,
            Locator.BoostLogic.ProductionAdditionalResourceBoostsData,
            id => new ZoneProductionAdditionalResourceBoostsState { EntityId = id });

    public EntityId CreateOrderRewardBoost(Key boostType) =>
        CreateBoost(boostType, Locator.BoostLogic.OrderRewardBoostData, id => new ZoneOrderRewardBoostState { EntityId = id });

    public EntityId CreateBuddyDropBoost(Key boostType) =>
        CreateBoost(boostType, Locator.BoostLogic.BuddyDropBoostData, id => new ZoneBuddyDropBoostState { EntityId = id });

    public EntityId CreateStageResourceLootBoost(Key boostType) =>
        CreateBoost(boostType, Locator.BoostLogic.StageResourceLootBoostData, id => new ZoneStageResourceLootBoostState { BoostId = id });

    public void RemoveBoost(EntityId boostId)
    {
        // The process is looked up before anything is deleted, so a failure here leaves the boost
        // whole.
        var lifetime = Locator.ProcessLogic.GetProcessId(boostId);
        var boosts = Locator.BoostLogic;
        Locator.ZoneTypeLogic.RemoveIfPresent(boostId);
        // The id doesn't tell which kind of boost it is, so each list is tried and those without
        // the id are left as they are. A new kind of boost needs its list added here.
        boosts.ProcessSpeedBoostData.RemoveIfPresent(boostId);
        boosts.ProductionAmountBoostData.RemoveIfPresent(boostId);
        boosts.ProductionAdditionalResourceBoostsData.RemoveIfPresent(boostId);
        boosts.OrderRewardBoostData.RemoveIfPresent(boostId);
        boosts.BuddyDropBoostData.RemoveIfPresent(boostId);
        boosts.StageResourceLootBoostData.RemoveIfPresent(boostId);
        RemoveProcess(lifetime);
    }

    public EntityId CreateGachaNpc(Key zoneType)
    {
        var entityId = CreateHomeEntity(zoneType);
        Locator.NpcGachaNpcLogic.NpcStatesData.Add(new ZoneNpcGachaNpcState { Key = zoneType, EntityId = entityId });
        return entityId;
    }

    /// <summary>
    /// This process and the one for the rift cooldown are stored under the same NPC id, so the
    /// caller needs the returned id to tell them apart.
    /// </summary>
    public ProcessId CreateGachaNpcAssign(EntityId npcEntityId) => CreateHomeProcess(npcEntityId);

    public ProcessId CreateNpcRiftCooldownProcess(EntityId npcEntityId) => CreateHomeProcess(npcEntityId);

    public EntityId CreateMergeTwoItem(Key zoneType) => CreateHomeEntity(zoneType);

    /// <summary>
    /// An item may have a producer state, a start state or a process, but needs none of them, so
    /// each part is removed only if present.
    /// </summary>
    public void RemoveMergeTwoItem(EntityId entityId)
    {
        Locator.ZoneTypeLogic.RemoveIfPresent(entityId);
        Locator.MergeTwoProducerLogic.BoardProducerStates.RemoveIfPresent(entityId);
        Locator.MergeTwoLogic.BoardStartStates.RemoveIfPresent(entityId);
        RemoveProcessOf(entityId);
    }

    public EntityId CreateRiftSlot() => CreateHomeEntity(Key.RiftSlot);

    private EntityId CreateHomeEntity(Key type)
    {
        var entityId = _ids.CreateEntityId();
        Locator.ZoneTypeLogic.AddIfNeeded(entityId, EntityIdConstants.HomeStage, type);
        return entityId;
    }

    private ProcessId CreateHomeProcess(EntityId entityId) => CreateProcess(entityId, EntityIdConstants.HomeStage);

    /// <summary>
    /// The id is created first, because both the boost's record and its process are stored under
    /// it. RemoveBoost expects the process to exist.
    /// </summary>
    private EntityId CreateBoost<T>(Key type, IZoneListWriteAccess<T, EntityId> boosts, Func<EntityId, T> create)
        where T : struct
    {
        var boostId = CreateHomeEntity(type);
        boosts.Add(create(boostId));
        CreateHomeProcess(boostId);
        return boostId;
    }

    /// <summary>
    /// Does nothing for an entity without a process and removes only the one that the lookup
    /// returns. RemoveAutoProduction handles several by going through GetProcessIds.
    /// </summary>
    private void RemoveProcessOf(EntityId entityId)
    {
        if (Locator.ProcessLogic.TryGetProcessId(entityId, out var process))
            Locator.ProcessLogic.RemoveIfPresent(process);
    }
}
