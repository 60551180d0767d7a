/*
 * Rolls whether the character at a building brings extra loot to a production, a conversion or a
 * milestone. The roll methods get the character and its boost from FindWorker and then draw with
 * Roll. A production roll stores a boost whose parent is the character's assignment, while
 * conversions and milestones apply their gain at once. IsBoostActive later checks the stored
 * boosts against the assignments that characters hold now.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>The additional loot that characters can bring. Nothing is drawn for a building without a character.</summary>
public sealed partial class ZoneNpcGachaBoostLogic
{
    public void RollProductionAmountBoosts(ProcessId processId, EntityId buildingEntityId, DateTime startProductionTime, TimeSpan duration)
    {
        if (FindWorker(buildingEntityId, Amount, startProductionTime) is not (var npc, ZoneProductionAmountBoostConfig boost)
            || !Roll(boost))
        {
            return;
        }

        // The boost runs from now, so it must cover the wait as well: a production of 30 minutes
        // that starts in 10 needs 40. If it were shorter, it would not enclose the whole process
        // and so would not affect it.
        Boosts.AddProductionAmountBoost(
            boost.ZoneType,
            boost.Percent,
            boost.Additional,
            Now,
            startProductionTime - Now + duration,
            EntityId.Invalid,
            Key.None,
            processId,
            isOnlyAffectingFullEnclosingProcesses: true,
            npc.ProductionAmountProcessId);
        Publish(new ZoneProductionProcessAmountBoosted(Amount, buildingEntityId, 0, 0));
    }

    public void RollProductionAdditionalResourceBoosts(
        ProcessId processId, EntityId buildingEntityId, DateTime startProductionTime, TimeSpan duration, ZoneIntData[] additionalResources)
    {
        if (FindWorker(buildingEntityId, Resources, startProductionTime) is not var (npc, boost) || !Roll(boost))
            return;

        // The config only supplies the key and the chance. The caller decides which resources are
        // added.
        Boosts.AddProductionAdditionalResourceBoost(
            boost.KeyId,
            additionalResources,
            Now,
            startProductionTime - Now + duration,
            EntityId.Invalid,
            Key.None,
            processId,
            isOnlyAffectingFullEnclosingProcesses: true,
            npc.ProductionAdditionalResourceProcessId);
    }

    public void TryRollConversionBuildingRefundBoost(EntityId buildingId, Key conversionItem, int amount)
    {
        if (FindWorker(buildingId, Resources, Now) is not var (_, boost))
            return;

        // Each converted item gets its own draw, so 5 items at a strength of 20 return between 0
        // and 5, on average 1. An amount of 0 draws nothing, and a negative one makes Range throw.
        var refund = Enumerable.Range(0, amount).Count(_ => Roll(boost));
        if (refund == 0)
            return;

        GrantItem(new(conversionItem, refund));
        Publish(new ZoneConversionBuildingRefundBoostSuccessEvent(buildingId, conversionItem, amount, refund));
    }

    public void RollProductionAmountConversionMilestoneBoost(EntityId buildingEntityId, int milestoneIndex, ref ZoneIntData zoneIntData)
    {
        if (FindWorker(buildingEntityId, Amount, Now) is not (_, ZoneProductionAmountBoostConfig boost) || !Roll(boost))
            return;

        // The config holds only the extra share, so 25 becomes 125 percent of the value.
        var percent = 100 + boost.Percent;
        zoneIntData.Value = Boosts.ApplyProductionAmountBoostModifiers(zoneIntData.Value, percent, boost.Additional);
        Publish(new ZoneProductionProcessAmountBoosted(Amount, buildingEntityId, milestoneIndex, percent));
    }

    public bool IsBoostActive(ProcessId productionProcessId, ZoneArchetype boostArchetype) => boostArchetype switch
    {
        Amount => HasBoost(productionProcessId, Boosts.ProductionAmountBoostData, npc => npc.ProductionAmountProcessId),
        Resources =>
            HasBoost(productionProcessId, Boosts.ProductionAdditionalResourceBoostsData, npc => npc.ProductionAdditionalResourceProcessId),
        _ => false,
    };

    private bool HasBoost<T>(ProcessId production, IEnumerable<T> boosts, Func<ZoneNpcGachaNpcState, ProcessId> assignment)
        where T : struct, ITargetedBoost
    {
        var start = Processes.GetStartTime(production);
        var duration = Processes.GetRawDuration(production);
        // The last condition drops boosts whose character has left, because leaving clears the
        // process id in the character's state.
        return boosts.Any(boost =>
            boost.EntityId.IsValid
            && Boosts.IsMatchingFilter(boost, production, EntityId.Invalid, Key.None)
            && Boosts.IsProcessWithParentValid(boost, start, duration)
            && _npcs.Any(npc => assignment(npc) == boost.ParentProcess));
    }

    /// <summary>
    /// Returns null if nobody works there, but throws if the character has no unlocked boost for
    /// the building.
    /// </summary>
    private (ZoneNpcGachaNpcState Npc, IZoneBoostConfig Boost)? FindWorker(EntityId buildingId, ZoneArchetype kind, DateTime time)
    {
        var building = GetMainBuildingKey(TypeOf(buildingId));
        return GetAssignedNpc(building, kind, time) is { } npc
            ? (npc, FindUnlockedBoost(npc.Key, building, kind) ?? throw NoBoost(npc, building))
            : null;
    }

    /// <summary>
    /// The comparison is strict: with draws from 0 to 99, a strength of 25 wins on 0 to 24, and a
    /// strength of 0 loses.
    /// </summary>
    private bool Roll(IZoneBoostConfig boost) => Locator.RandomLogic.Roll(100) < boost.GetStrength();
}
