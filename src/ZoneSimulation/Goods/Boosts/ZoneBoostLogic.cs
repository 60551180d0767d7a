/*
 * Creates boosts and holds the lists that the other parts of the class read. AddBoost looks up the
 * design of a type, picks a matching adder and runs it for a target. Most kinds go through Add,
 * which cleans up, creates the entity, fills its record and starts its process. Speed boosts do
 * the same by themselves, because they must also move the ends of processes that are already
 * running. A boost takes effect through its record and its process together, so both must exist
 * before anything is recomputed.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Boosts that last for a time. Each is an entity with a process for its duration. This part adds boosts; the others end them, compute
/// their effects and describe them.
/// </summary>
public sealed partial class ZoneBoostLogic(
    IZoneLocator locator,
    IZoneListWriteAccess<ZoneProcessSpeedBoostState, EntityId> speedBoosts,
    IZoneListWriteAccess<ZoneProductionAmountBoostState, EntityId> amountBoosts,
    IZoneListWriteAccess<ZoneProductionAdditionalResourceBoostsState, EntityId> resourceBoosts,
    IZoneListWriteAccess<ZoneOrderRewardBoostState, EntityId> orderBoosts,
    IZoneListWriteAccess<ZoneBuddyDropBoostState, EntityId> buddyBoosts,
    IZoneListWriteAccess<ZoneEnergyBoostState, Key> energyBoosts,
    IZoneListWriteAccess<ZoneStageResourceLootBoostState, EntityId> lootBoosts)
    : ZoneLogic(locator), IZoneBoostLogic
{
    private readonly IZoneListWriteAccess<ZoneProcessSpeedBoostState, EntityId> _speedBoosts = speedBoosts;
    private readonly IZoneListWriteAccess<ZoneProductionAmountBoostState, EntityId> _amountBoosts = amountBoosts;
    private readonly IZoneListWriteAccess<ZoneProductionAdditionalResourceBoostsState, EntityId> _resourceBoosts = resourceBoosts;
    private readonly IZoneListWriteAccess<ZoneOrderRewardBoostState, EntityId> _orderBoosts = orderBoosts;
    private readonly IZoneListWriteAccess<ZoneBuddyDropBoostState, EntityId> _buddyBoosts = buddyBoosts;
    private readonly IZoneListWriteAccess<ZoneStageResourceLootBoostState, EntityId> _lootBoosts = lootBoosts;

    public IZoneListWriteAccess<ZoneProcessSpeedBoostState, EntityId> ProcessSpeedBoostData => _speedBoosts;

    public IZoneListWriteAccess<ZoneProductionAmountBoostState, EntityId> ProductionAmountBoostData => _amountBoosts;

    public IZoneListWriteAccess<ZoneProductionAdditionalResourceBoostsState, EntityId> ProductionAdditionalResourceBoostsData =>
        _resourceBoosts;

    public IZoneListWriteAccess<ZoneOrderRewardBoostState, EntityId> OrderRewardBoostData => _orderBoosts;

    public IZoneListWriteAccess<ZoneBuddyDropBoostState, EntityId> BuddyDropBoostData => _buddyBoosts;

    /// <summary>
    /// Keyed by type instead of by entity. This class only hands the list out, so adding, stopping
    /// and cleaning up boosts does not touch it.
    /// </summary>
    public IZoneListWriteAccess<ZoneEnergyBoostState, Key> EnergyBoostData => energyBoosts;

    public IZoneListWriteAccess<ZoneStageResourceLootBoostState, EntityId> StageResourceLootBoostData => _lootBoosts;

    private IZoneProcessLogic Processes => Locator.ProcessLogic;

    /// <summary>
    /// The lookup runs completely before the adder does, so an unsuitable type changes nothing.
    /// Order and buddy boosts ignore the target entity.
    /// </summary>
    public EntityId AddBoost(Key boostType, EntityId targetEntity) => AdderOf(boostType)(targetEntity);

    /// <summary>
    /// Does the lookup of AddBoost and drops the result. It throws for the same types, which lets a
    /// caller check before it changes anything.
    /// </summary>
    public void EnsureAddable(Key boostType) => _ = AdderOf(boostType);

    public EntityId AddProcessSpeedBoost(
        Key boostType, int percent, TimeSpan duration, EntityId targetEntity, Key targetType, bool isOnlyAffectingFullEnclosingProcesses)
    {
        CleanUpOldBoosts();
        // Collected before the boost exists. Once it is in force, a process could already count as
        // finished and would be missed here.
        var affected = GetRunningProcessesAffectedByBoost(TimeWindow.OfBoost(Now, duration), targetEntity, targetType);

        var boostId = Locator.EntityManager.CreateProcessSpeedBoost(boostType);
        // The record names no process, so the boost is matched by entity or, without one, by type.
        _speedBoosts.Set(new()
        {
            EntityId = boostId,
            EntityTarget = targetEntity,
            ZoneTypeTarget = targetType,
            Percent = percent,
            IsOnlyAffectingFullEnclosingProcesses = isOnlyAffectingFullEnclosingProcesses,
        });
        // The ends below are computed from the record and this process, so both must be in place
        // before the rescheduling.
        Processes.Start(boostId, Now, duration);

        // The processes keep their start. Rescheduling them publishes their new ends.
        foreach (var process in affected)
            Processes.RescheduleProcess(process, Processes.GetStartTime(process));

        // Comes last, because the queues follow the new ends of the running processes.
        UpdateProductionQueueForTargetsAndBranches(targetEntity, targetType);
        return boostId;
    }

    /// <summary>
    /// The start is given by the caller and need not be now. A duration of zero makes a boost that
    /// lasts until it is stopped. The targets are tried in the order process, entity, type, and a
    /// valid parent process must also cover the boosted span.
    /// </summary>
    public EntityId AddProductionAmountBoost(
        Key boostType,
        int percent,
        int additional,
        DateTime startTime,
        TimeSpan duration,
        EntityId targetEntity,
        Key targetType,
        ProcessId targetProcess,
        bool isOnlyAffectingFullEnclosingProcesses,
        ProcessId parentProcess)
    {
        // Built without an id, because the entity does not exist yet. The callback below sets the
        // id on a copy.
        var boost = new ZoneProductionAmountBoostState
        {
            ProcessTarget = targetProcess,
            EntityTarget = targetEntity,
            ZoneTypeTarget = targetType,
            ParentProcess = parentProcess,
            Percent = percent,
            Additional = additional,
            IsOnlyAffectingFullEnclosingProcesses = isOnlyAffectingFullEnclosingProcesses,
        };
        return Add(
            boostType,
            Locator.EntityManager.CreateProductionAmountBoost,
            id => _amountBoosts.Set(boost with { EntityId = id }),
            startTime,
            duration);
    }

    /// <summary>
    /// Works like the amount boost, but the boost carries resources that are granted in addition
    /// instead of changing the produced amount.
    /// </summary>
    public EntityId AddProductionAdditionalResourceBoost(
        Key boostType,
        ZoneIntData[] additionalResources,
        DateTime startTime,
        TimeSpan duration,
        EntityId targetEntity,
        Key targetType,
        ProcessId targetProcess,
        bool isOnlyAffectingFullEnclosingProcesses,
        ProcessId parentProcess) =>
        Add(
            boostType,
            Locator.EntityManager.CreateProductionAdditionalResourceBoost,
            id => _resourceBoosts.Set(new()
            {
                EntityId = id,
                ProcessTarget = targetProcess,
                EntityTarget = targetEntity,
                ZoneTypeTarget = targetType,
                ParentProcess = parentProcess,
                AdditionalResources = additionalResources,
                IsOnlyAffectingFullEnclosingProcesses = isOnlyAffectingFullEnclosingProcesses,
            }),
            startTime,
            duration);

    /// <summary>
    /// Checks first, then takes the payment, then starts the boost and reports it. This order
    /// ensures that a refused activation costs nothing.
    /// </summary>
    public void AddStageResourceLootBoost(Key boostType)
    {
        var config = Design.StageResourceBoosts.TryGet(boostType)
            ?? throw new ArgumentException($"Could not find any boost config for ZoneType {NameOf(boostType)}.");
        // Only one boost of a type may run at a time. One that has ended does not block a new one.
        if (_lootBoosts.Any(boost => boost.BoostType == boostType && IsBoostRunning(boost.BoostId, Now)))
            throw Refusal($"Boost of type {NameOf(boostType)} already active.");

        // Paid before the boost is created, so a payment that fails leaves no boost behind.
        Locator.ItemLogic.Deduct(config.BoostActivationCost, useHardCurrency: false);
        // Add cleans up first, which removes an ended boost of the same type. Lookups by type take
        // the first match and therefore find the new one.
        Add(
            boostType,
            Locator.EntityManager.CreateStageResourceLootBoost,
            id => _lootBoosts.Set(new() { BoostId = id, BoostType = boostType }),
            Now,
            TimeSpan.FromSeconds(config.BoostDuration));
        // Published after the process has started, so that receivers already find the boost in
        // force.
        Publish(new ZoneStageResourceLootBoostStartedEvent(boostType));
        Locator.QuestSystems.ActivatedStageResourceLootBoost(CurrentStage, boostType);
    }

    /// <summary>
    /// Returns the function that adds the boost. This reads the design, and therefore refuses before anything has changed.
    /// </summary>
    private Func<EntityId, EntityId> AdderOf(Key boostType) => ZoneKeyLookUp.GetArchetype(boostType) switch
    {
        ZoneArchetype.ProcessSpeedBoost => AdderOf(Design.ProcessSpeedBoosts.Get(boostType)),
        ZoneArchetype.ProductionAmountBoost => AdderOf(Design.ProductionAmountBoosts.Get(boostType)),
        ZoneArchetype.OrderRewardBoost => AdderOf(Design.OrderRewardBoosts.Get(boostType)),
        ZoneArchetype.BuddyDropBoost => AdderOf(Design.BuddyDropBoosts.Get(boostType)),
        _ => throw Refusal($"Unhandled Boost type {NameOf(boostType)}"),
    };

    /// <summary>
    /// The design is read when the adder is made, but the target and the current time are taken
    /// when it runs.
    /// </summary>
    private Func<EntityId, EntityId> AdderOf(ZoneProcessSpeedBoostConfig config) => target => AddProcessSpeedBoost(
        config.ZoneType,
        config.Percent,
        ToTimeSpan(config.Duration),
        target,
        config.TargetType,
        isOnlyAffectingFullEnclosingProcesses: false);

    /// <summary>
    /// Starts now and is bound to neither a process nor a parent, so it is matched by the given
    /// entity or by the type from the design.
    /// </summary>
    private Func<EntityId, EntityId> AdderOf(ZoneProductionAmountBoostConfig config) => target => AddProductionAmountBoost(
        config.ZoneType,
        config.Percent,
        config.Additional,
        Now,
        ToTimeSpan(config.Duration),
        target,
        config.TargetZoneType,
        targetProcess: ProcessId.Invalid,
        isOnlyAffectingFullEnclosingProcesses: false,
        parentProcess: ProcessId.Invalid);

    /// <summary>
    /// The target is dropped, because these boosts are matched by NPC and item type.
    /// </summary>
    private Func<EntityId, EntityId> AdderOf(ZoneOrderRewardBoostConfig config) => _ => Add(
        config.ZoneType,
        Locator.EntityManager.CreateOrderRewardBoost,
        id => _orderBoosts.Set(
            new() { EntityId = id, NpcTypeTarget = config.NpcType, ItemType = config.ItemType, Percent = config.Percent }),
        Now,
        ToTimeSpan(config.Duration));

    /// <summary>
    /// The target is dropped here too, because the buddy from the design decides where the boost
    /// counts.
    /// </summary>
    private Func<EntityId, EntityId> AdderOf(ZoneBuddyDropBoostConfig config) => _ => Add(
        config.ZoneType,
        Locator.EntityManager.CreateBuddyDropBoost,
        id => _buddyBoosts.Set(new() { EntityId = id, BuddyTarget = config.BuddyType, Percent = config.Percent }),
        Now,
        ToTimeSpan(config.Duration));

    /// <summary>
    /// The record needs the id of the new entity, and the process needs the entity as its owner,
    /// which fixes the order of these steps. It does not reschedule other processes, so a boost
    /// that changes speed can't be added this way.
    /// </summary>
    private EntityId Add(Key boostType, Func<Key, EntityId> create, Action<EntityId> fillRecord, DateTime startTime, TimeSpan duration)
    {
        CleanUpOldBoosts();
        var boostId = create(boostType);
        fillRecord(boostId);
        Processes.Start(boostId, startTime, duration);
        return boostId;
    }

    /// <summary>
    /// Rounds to whole milliseconds, which removes the small errors of float: 0.1 becomes 100 ms.
    /// Zero stays zero, the value for a boost without an end.
    /// </summary>
    private static TimeSpan ToTimeSpan(float seconds) =>
        TimeSpan.FromMilliseconds((long)Math.Round(seconds * 1000d, MidpointRounding.AwayFromZero));
}
