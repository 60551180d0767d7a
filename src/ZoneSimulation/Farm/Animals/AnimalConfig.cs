/*
 * Defines the design data of farm animals: feed, storage, gifts and boost costs, along with spawn
 * points, feeding slots and the encounters with their research wheel. Apart from the wheel entry,
 * each record returns one of its own fields as KeyId, so changing that field also changes its key.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneAnimalConfig : IZoneKeyConfig
{
    public readonly Key KeyId => Animal;

    public Key Animal;
    /// <summary>
    /// The attribute limits the choice to keys of feeding slots, as the one on Feed limits it to
    /// recipe types.
    /// </summary>
    [FilterByArcheType(ZoneArchetype.FeedingSlot)] public Key FeedingArea;
    [FilterByArcheType(ZoneArchetype.RecipeType)] public Key Feed;
    public int MaxStorage;
    public int MaxGiftCounter;
    public List<ZoneIntData> GiftReward;
    public string LootTable;
    public int BoostCosts;
    public int BoostAndReviveCosts;
    public string BoostLootTable;
}

[JsonRecord]
public struct ZoneAnimalSpawnPointConfig : IEntityConfig
{
    public readonly EntityId KeyId => SpawnPointId;

    public EntityId SpawnPointId;
    public EntityId AnimalId;
    public int InstanceOrderIndex;
}

[JsonRecord]
public struct ZoneFeedingSlotConfig : IEntityConfig
{
    public readonly EntityId KeyId => EntityId;

    public EntityId EntityId;
    public int SlotIndex;
}

[JsonRecord]
public struct ZoneAnimalEncounterConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public int RequiredResearchAmount;
    public ZoneIntData SpinCost;
    public List<AnimalEncounterWheelEntry> ResearchWheel;
    public List<ZoneIntData> Rewards;
}

[JsonRecord]
public struct AnimalEncounterWheelEntry
{
    public int ResearchAmount;
    public int Weight;
}
