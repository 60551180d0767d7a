/*
 * Stores the player's progress with card packs, characters and pity counters.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneNpcGachaNpcState
{
    public Key Key;
    public EntityId EntityId;
    public int Level;
    /// <summary>
    /// The speed boost is tracked by an entity, whereas the two production boosts each keep a
    /// process and the target they apply to.
    /// </summary>
    public EntityId ProcessSpeedBoost;
    public ProcessId ProductionAmountProcessId;
    public Key ProductionAmountTargetKey;
    public ProcessId ProductionAdditionalResourceProcessId;
    public Key ProductionAdditionalResourceTargetKey;
    public ProcessId RiftCooldownProcessId;
}

[JsonRecord]
public struct ZonePlayerNpcGachaState
{
    public DateTime LastDailyFreePackOpening;
    public int LastSeenUnopenedPackCount;
    public DateTime LastSeenFeaturedGachaPackOffer;
}

[JsonRecord]
public struct ZonePityCounterState
{
    public Key PityType;
    public List<ZoneIntData> PityCounters;
}
