/*
 * Splits conversion buildings into queries on fill, milestones and cooldown, and the operations
 * that change them. Queries that depend on time take it as a parameter, while converting and
 * skipping use the simulation's current time.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneConversionBuildingDataProvider
{
    IZoneListReadAccess<ZoneConversionBuildingState, EntityId> Data { get; }
    ZoneConversionBuildingConfig GetConversionBuildingConfig(Key zoneType);

    /// <summary>The amount by which one of these items fills the building.</summary>
    ZoneIntData GetConversionConfig(ZoneConversionBuildingConfig config, Key conversionItem);

    int GetAmountUntilFull(EntityId buildingId);
    int GetFillAmount(EntityId buildingId);
    int GetMilestonesReached(EntityId buildingId);
    bool IsOnCooldown(EntityId buildingId, DateTime executionTime);
    TimeSpan GetRemainingCooldownTime(EntityId buildingId, DateTime executionTime);
    ProcessId GetCooldownProcess(EntityId buildingId);
    int GetAmountUntilNextMileStone(EntityId buildingId);
    /// <summary>
    /// Whether the player's items reach the next milestone, not whether they fill the building. A
    /// running cooldown isn't considered.
    /// </summary>
    bool HasEnoughResources(EntityId entityId, DateTime executionTime);
}

public interface IZoneConversionBuildingLogic : IZoneConversionBuildingDataProvider
{
    new IZoneCompositeListWriteAccess<ZoneConversionBuildingState, EntityId, EntityId> Data { get; }
    void ConvertItem(EntityId buildingId, Key conversionItem, int itemAmount);
    void SkipCooldown(EntityId buildingId);
    /// <summary>
    /// Applies to buildings of one type whose cooldown hasn't finished, and keeps their start
    /// times.
    /// </summary>
    void RescheduleCooldownProcesses(Key buildingType, DateTime executionTime);
}
