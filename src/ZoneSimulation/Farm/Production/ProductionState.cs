/*
 * Saved state of the production features, linked to buildings by entity id and to timers by
 * process id.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneProductionBuildingState
{
    public EntityId ReferenceId;
    /// <summary>
    /// Counts without the golden pass slot, which GetInfo adds when it is asked.
    /// </summary>
    public int UnlockedSlots;
}

[JsonRecord]
public struct ZoneProductionState
{
    public EntityId EntityId;
    public ProcessId ProcessId;
    public Key ProducedType;

    public readonly override string ToString() =>
        $"ProductionState [EntityId: {EntityId}, ProcessId: {ProcessId}, ProducedGood: {ProducedType}";
}

[JsonRecord]
public struct ZoneAutoProductionState
{
    public EntityId ReferenceId;
    /// <summary>
    /// Goes up when productions start, not when they are collected, and returns to 0 on refuelling.
    /// </summary>
    public int TotalProductedGoods;
}

[JsonRecord]
public struct ZoneLimitedProductionBuildingState
{
    public EntityId EntityId;
    public int RemainingHarvestCycles;
}

[JsonRecord]
public struct ZoneRecipeProductionLimitState
{
    public Key Item;
    public List<ZoneIntData> LocationAmount;
}

[JsonRecord]
public struct ZoneResourceFactoryState
{
    public EntityId ReferenceId;
    public EntityId ResourceItemId;
}
