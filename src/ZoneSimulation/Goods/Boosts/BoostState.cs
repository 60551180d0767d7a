/*
 * Holds the stored side of the boosts. The three states that implement ITargetedBoost can go
 * through the same generic filters, while the others have target fields of their own or none. Only
 * the energy boost records when it expires. The rest have no time field, so their end can't be
 * read from the record alone.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneProcessSpeedBoostState : ITargetedBoost
{
    public EntityId EntityId { get; set; }

    public EntityId EntityTarget { get; set; }

    public Key ZoneTypeTarget { get; set; }

    /// <summary>
    /// Fixed to invalid: a speed boost can't be tied to a parent process, and AddProcessSpeedBoost
    /// accepts none.
    /// </summary>
    public readonly ProcessId ParentProcess => ProcessId.Invalid;

    public ProcessId ProcessTarget { get; set; }

    public int Percent;
    public bool IsOnlyAffectingFullEnclosingProcesses;
}

[JsonRecord]
public struct ZoneProductionAmountBoostState : ITargetedBoost
{
    public EntityId EntityId { get; set; }

    public ProcessId ProcessTarget { get; set; }

    public EntityId EntityTarget { get; set; }

    public Key ZoneTypeTarget { get; set; }

    public ProcessId ParentProcess { get; set; }

    public int Percent;
    public int Additional;
    public bool IsOnlyAffectingFullEnclosingProcesses;
}

[JsonRecord]
public struct ZoneProductionAdditionalResourceBoostsState : ITargetedBoost
{
    public EntityId EntityId { get; set; }

    public ProcessId ProcessTarget { get; set; }

    public EntityId EntityTarget { get; set; }

    public Key ZoneTypeTarget { get; set; }

    public ProcessId ParentProcess { get; set; }

    /// <summary>
    /// The concrete resources are stored with the boost, since its config holds only a chance.
    /// </summary>
    public ZoneIntData[] AdditionalResources;
    public bool IsOnlyAffectingFullEnclosingProcesses;
}

[JsonRecord]
public struct ZoneOrderRewardBoostState : IEntityId
{
    public EntityId EntityId { get; set; }

    public Key NpcTypeTarget;
    public Key ItemType;
    public int Percent;
}

[JsonRecord]
public struct ZoneBuddyDropBoostState : IEntityId
{
    public EntityId EntityId { get; set; }

    public Key BuddyTarget;
    public int Percent;
}

/// <summary>
/// Has no entity id. Its list is keyed by a Key instead.
/// </summary>
[JsonRecord]
public struct ZoneEnergyBoostState
{
    public Key Boost;
    public DateTime ExpiryTime;
}

[JsonRecord]
public struct ZoneStageResourceLootBoostState
{
    public EntityId BoostId;
    public Key BoostType;
}
