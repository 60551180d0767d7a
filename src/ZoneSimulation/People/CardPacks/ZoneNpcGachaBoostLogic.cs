/*
 * Keeps track of which character works at which building and with which kind of boost. The
 * assignment is part of the character's state: for speed it is the id of a running boost, for
 * amounts and resources a process id with a target building. AssignNpc checks the new boost, frees
 * both the place and the character, and then starts the work. RemoveNpcFromAssignment ends it and
 * cleans up. FindWorkplace decides whether an assignment counts at a given time, and both
 * GetAssignedNpc and the rolls depend on it.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Characters at work. Each works at one type of building with one kind of boost, and each such place has only one character. This part
/// assigns them; the others contain their rolls and their skills.
/// </summary>
public sealed partial class ZoneNpcGachaBoostLogic(IZoneLocator locator, IZoneListWriteAccess<ZoneNpcGachaNpcState, Key> npcs)
    : ZoneLogic(locator), IZoneNpcGachaBoostLogic
{
    private const ZoneArchetype Speed = ZoneArchetype.ProcessSpeedBoost;
    private const ZoneArchetype Amount = ZoneArchetype.ProductionAmountBoost;
    private const ZoneArchetype Resources = ZoneArchetype.ProductionAdditionalResourceBoosts;

    /// <summary>
    /// Code that checks all kinds uses this list, and its length tells when a character's set of
    /// boosts is complete. A new kind also needs a config table and a case in the switches over
    /// kinds.
    /// </summary>
    private static readonly ZoneArchetype[] Kinds = [Speed, Amount, Resources];

    /// <summary>
    /// States are changed by making a copy with new values, which takes effect only through Set.
    /// </summary>
    private readonly IZoneListWriteAccess<ZoneNpcGachaNpcState, Key> _npcs = npcs;

    private IZoneBoostLogic Boosts => Locator.BoostLogic;

    private IZoneProcessLogic Processes => Locator.ProcessLogic;

    public void AssignNpc(Key npcKey, ZoneArchetype boostArchetype, Key targetKey)
    {
        var building = GetMainBuildingKey(targetKey);
        // Throws if the character has no fitting boost. It runs before anything is removed, so a
        // refused assignment leaves the old ones in place.
        var boost = GetBoostToAssign(_npcs.Get(npcKey), boostArchetype, building);
        // Read before the removal, because the event reports who held the place until now.
        var previous = GetAssignedNpc(building, boostArchetype, Now);

        if (previous is { } replaced)
            RemoveNpcFromAssignment(replaced.Key, Now);

        // Ends the character's work elsewhere, whatever its kind, so that it never holds two
        // places.
        RemoveNpcFromAssignment(npcKey, Now);
        // Must be read after the removal. An earlier copy would write the ids of the ended
        // assignments back into the state.
        var npc = _npcs.Get(npcKey);
        _npcs.Set(boost switch
        {
            ZoneProcessSpeedBoostConfig speed => npc with { ProcessSpeedBoost = StartSpeedBoost(speed) },
            ZoneProductionAmountBoostConfig =>
                npc with { ProductionAmountProcessId = StartAssignment(npc), ProductionAmountTargetKey = building },
            _ => npc with
            {
                ProductionAdditionalResourceProcessId = StartAssignment(npc),
                ProductionAdditionalResourceTargetKey = building,
            },
        });

        // Reports the building as the caller named it, which can be a branch, while the state
        // holds the main building.
        Publish(new ZoneNpcGachaAssignedToBuildingEvent(npcKey, previous, boostArchetype, targetKey));
    }

    public void RemoveNpcFromAssignment(Key npcKey, DateTime executionTime)
    {
        var npc = _npcs.Get(npcKey);
        if (npc.ProcessSpeedBoost.IsValid)
        {
            Boosts.StopBoost(npc.ProcessSpeedBoost);
            // The local variable is updated together with the list, because the next blocks copy
            // from it. Otherwise they would restore the id that was just cleared.
            _npcs.Set(npc = npc with { ProcessSpeedBoost = EntityId.Invalid });
        }

        if (npc.ProductionAmountProcessId.IsValid)
        {
            Processes.Stop(npc.ProductionAmountProcessId, executionTime);
            _npcs.Set(npc = npc with { ProductionAmountProcessId = ProcessId.Invalid, ProductionAmountTargetKey = Key.None });
        }

        if (npc.ProductionAdditionalResourceProcessId.IsValid)
        {
            Processes.Stop(npc.ProductionAdditionalResourceProcessId, executionTime);
            _npcs.Set(npc with
            {
                ProductionAdditionalResourceProcessId = ProcessId.Invalid,
                ProductionAdditionalResourceTargetKey = Key.None,
            });
        }

        // Comes last so that the assignments just stopped can be removed too, unless a rolled
        // boost still refers to them.
        CleanupOldNpcProcesses();
    }

    /// <summary>
    /// Removes assignments that have ended. One is kept as long as there is a boost that was rolled for it, because it tells whether the
    /// boost still counts.
    /// </summary>
    public int CleanupOldNpcProcesses()
    {
        // Speed boosts are missing here because a speed assignment has no process of its own.
        var parents = Boosts.ProductionAmountBoostData.Select(boost => boost.ParentProcess)
            .Concat(Boosts.ProductionAdditionalResourceBoostsData.Select(boost => boost.ParentProcess))
            .ToHashSet();
        // Assignments are created for the entity of a character, which tells them apart from
        // productions.
        var characters = _npcs.Select(npc => npc.EntityId).ToHashSet();
        // A process goes only if no boost names it as parent, it is not infinite and it is not
        // running now. The matches are collected first, so the removal doesn't disturb the
        // enumeration.
        var old = Processes.Data
            .Where(process => characters.Contains(process.EntityId))
            .Select(process => process.ProcessId)
            .FilteredList(
                process => !parents.Contains(process) && !Processes.IsInfiniteProcess(process) && !Processes.IsRunning(process, Now));

        old.ForEach(Locator.EntityManager.RemoveProcess);
        return old.Count;
    }

    public void UpdateNpcSpeedProcessAssignment(ZoneNpcGachaNpcState npcState)
    {
        if (GetActiveBoostAssignment(npcState.Key, Speed) is not { } building)
            return;

        var percent = GetHighestUnlockedBoostPercentage(npcState.Key, building, Speed);
        var boost = Boosts.ProcessSpeedBoostData.Get(npcState.ProcessSpeedBoost);
        // An unchanged strength ends the update here, which spares the rescheduling of all queues.
        if (boost.Percent == percent)
            return;

        // Changes the boost in place, so the id in the character's state stays valid.
        Boosts.ProcessSpeedBoostData.Set(boost with { Percent = percent });
        // The queues were planned with the old speed. The list is copied first, because
        // rescheduling may change the entities that are being enumerated.
        Locator.EntityQuery.GetAll(Has.ZoneTypeState, building).ToList().ForEach(Locator.ProductionQueueLogic.RescheduleProductionQueue);
    }

    public ZoneNpcGachaNpcState? GetAssignedNpc(Key buildingKey, ZoneArchetype boostType, DateTime startProductionTime)
    {
        foreach (var npc in _npcs)
        {
            // Amount and resource assignments store the main building, so the key of a branch is
            // matched through the second comparison.
            if (FindWorkplace(npc, boostType, startProductionTime) is { } building
                && (building == buildingKey
                    || Locator.BuildingLogic.GetLocalBranchBuildingType(building, includePremiumVariants: true) == buildingKey))
            {
                return npc;
            }
        }

        return null;
    }

    /// <summary>
    /// Finds the building of a character. If this returns false, the result can still be the building where the character works with
    /// another kind of boost.
    /// </summary>
    public bool TryGetAssignedBoostBuilding(Key npcType, ZoneArchetype boostType, DateTime startProductionTime, out Key zoneType)
    {
        zoneType = Key.None;
        if (!_npcs.TryGet(npcType, out var npc) || !Kinds.Contains(boostType))
            return false;

        var asked = Workplace(boostType);
        // The kind asked for comes first, then the others in a fixed order. A character that works
        // only on amounts gives its building but false when asked about speed.
        zoneType = asked ?? Workplace(Amount) ?? Workplace(Resources) ?? Workplace(Speed) ?? Key.None;
        return asked != null;

        Key? Workplace(ZoneArchetype kind) => FindWorkplace(npc, kind, startProductionTime);
    }

    /// <summary>
    /// Reads the state without regard to time. Unknown characters and other kinds give null.
    /// </summary>
    public Key? GetActiveBoostAssignment(Key npcKey, ZoneArchetype boostArchetype) => (boostArchetype, _npcs.TryGet(npcKey)) switch
    {
        (Speed, { ProcessSpeedBoost: { IsValid: true } boost }) => Boosts.ProcessSpeedBoostData.Get(boost).ZoneTypeTarget,
        (Amount, { ProductionAmountTargetKey: not Key.None and var building }) => building,
        (Resources, { ProductionAdditionalResourceTargetKey: not Key.None and var building }) => building,
        _ => null,
    };

    private Key? FindWorkplace(ZoneNpcGachaNpcState npc, ZoneArchetype kind, DateTime time) => kind switch
    {
        Speed => GetActiveBoostAssignment(npc.Key, Speed),
        Amount when IsAtWork(npc.ProductionAmountProcessId, time) => npc.ProductionAmountTargetKey,
        Resources when IsAtWork(npc.ProductionAdditionalResourceProcessId, time) => npc.ProductionAdditionalResourceTargetKey,
        _ => null,
    };

    /// <summary>
    /// A span of zero asks about that one moment. The validity test comes first because an idle
    /// character has no process to look up.
    /// </summary>
    private bool IsAtWork(ProcessId assignment, DateTime time) =>
        assignment.IsValid && Boosts.IsBoostActiveInTimeFrame(assignment, time, TimeSpan.Zero);

    /// <summary>
    /// An unknown kind also finds no boost, so it ends in the last case.
    /// </summary>
    private IZoneBoostConfig GetBoostToAssign(ZoneNpcGachaNpcState npc, ZoneArchetype kind, Key building) =>
        FindUnlockedBoost(npc.Key, building, kind) ?? throw (kind switch
        {
            Speed => NoBoost(npc, building),
            Amount or Resources =>
                Refusal($"Can not assign npc ({NameOf(npc.Key)}) to building type ({NameOf(building)}). Npc has no compatible boost."),
            _ => Refusal($"Invalid boost archetype: {kind}"),
        });

    private static ZoneSimulationException NoBoost(ZoneNpcGachaNpcState npc, Key building) =>
        Refusal($"No Production Boost available for {NameOf(npc.Key)} at level {npc.Level} for building {NameOf(building)}");

    /// <summary>
    /// The strength is fixed when the boost starts. After a level-up it stays the same until
    /// UpdateNpcSpeedProcessAssignment is called.
    /// </summary>
    private EntityId StartSpeedBoost(ZoneProcessSpeedBoostConfig speed) => Boosts.AddProcessSpeedBoost(
        speed.ZoneType, speed.Percent, TimeSpan.Zero, EntityId.Invalid, speed.TargetType, isOnlyAffectingFullEnclosingProcesses: true);

    /// <summary>Starts an assignment. It has no duration, because it lasts until the character leaves.</summary>
    private ProcessId StartAssignment(ZoneNpcGachaNpcState npc)
    {
        var assignment = Locator.EntityManager.CreateGachaNpcAssign(npc.EntityId);
        Processes.Start(assignment, Now, TimeSpan.Zero);
        return assignment;
    }
}
