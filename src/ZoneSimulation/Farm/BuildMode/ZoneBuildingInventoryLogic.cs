namespace Modules.ZoneSimulation.Logic;

/// <summary>Buildings that the player has put away, counted by type and level, and the number of each type that were gifts.</summary>
public sealed class ZoneBuildingInventoryLogic(
    IZoneLocator locator, IZoneMultiKeySingleContainerListWriteAccess<ZoneBuildingInventoryState, Key, int> inventory)
    : ZoneLogic(locator), IZoneZoneBuildingInventoryLogic
{
    public int GetInventoryAmount(Key zoneType) => inventory.Get(zoneType).Sum(entry => entry.InventoryAmount);

    public int GetGiftedAmount(Key zoneType) => inventory.Get(zoneType).Sum(entry => entry.GiftedAmount);

    /// <summary>
    /// The number of gifts minus the number of stored buildings. Added to the number of purchases, it gives the number in the world. It is
    /// negative if bought buildings are stored.
    /// </summary>
    public int GetGiftedObjectsInZone(Key zoneType) => GetGiftedAmount(zoneType) - GetInventoryAmount(zoneType);

    public int GetHighestLevelOfBuilding(Key zoneType) =>
        inventory.Get(zoneType).Select(entry => entry.BuildingLevel).DefaultIfEmpty().Max();

    public bool IsBuildingInventoryArchetype(ZoneArchetype archetype) =>
        archetype is ZoneArchetype.ServiceBuilding or ZoneArchetype.Animals or ZoneArchetype.ConversionBuilding
            or ZoneArchetype.FarmPlotType or ZoneArchetype.AutoProduction or ZoneArchetype.Decoration or ZoneArchetype.ProductionBuilding
            or ZoneArchetype.ResourceFactoryType or ZoneArchetype.GiftableTreasure or ZoneArchetype.BuildableTreasure
            or ZoneArchetype.UpgradeableLimitedProductionBuildingType or ZoneArchetype.LimitedProductionBuildingType;

    public ItemDeductionInfo CanRemoveFromInventory(ZoneIntData amount, bool throwException) => Locator.IntDataLogic.CanDeduct(
        amount with { Value = GetInventoryAmount(amount.ZoneType) }, amount.Value, useHardCurrency: false, throwException);

    public void AddToInventory(EntityId entityId, bool asGift)
    {
        var type = TypeOf(entityId);
        var level = GetLevelToKeep(entityId, type);
        if (!Design.Footprints.Get(type).CanBeRemoved)
            throw Refusal($"Trying to move {NameOf(type)} to inventory, which has ZoneFootprintConfig.CanBeRemoved set to false");

        Locator.EntityManager.EnsureRemovable(entityId);

        Locator.BuildModeLogic.OnBuildingRemoved(entityId);
        Locator.ConstructionLogic.RemoveIfPresent(entityId);
        Locator.UnveilLogic.RemoveEntity(entityId);
        Add(type, level, stored: 1, gifted: asGift ? 1 : 0);
        Publish(new ZoneMoveBuildingToInventoryEvent(entityId, type));
    }

    public void EnsureStored(ZoneIntData building)
    {
        var entry = GetHighestEntry(building.ZoneType);
        if (entry.InventoryAmount < building.Value)
        {
            throw Refusal(
                $"Cannot remove building of type: {building.ZoneType} from inventory, because you don´t have enough: "
                + $"Available: {entry.InventoryAmount} at level {entry.BuildingLevel}, Requested: {building.Value}");
        }
    }

    /// <summary>Removes a building. With the last one of a level, the count of that level's gifts is removed too.</summary>
    public void RemoveFromInventory(ZoneIntData building)
    {
        EnsureStored(building);
        var entry = GetHighestEntry(building.ZoneType);
        if (entry.InventoryAmount == building.Value)
            inventory.Remove(entry.BuildingType, entry.BuildingLevel);
        else
            inventory.Set(entry with { InventoryAmount = entry.InventoryAmount - building.Value });
    }

    public void IncreaseGiftedAmount(Key zoneType, int level) => Add(zoneType, level, stored: 0, gifted: 1);

    private ZoneBuildingInventoryState GetHighestEntry(Key type) => inventory.Get(type, GetHighestLevelOfBuilding(type));

    /// <summary>Returns the number to store, because an entry has only one: the upgrade level or the construction step.</summary>
    private int GetLevelToKeep(EntityId entityId, Key type) =>
        (Locator.UpgradeLevelLogic.HasUpgradeLevel(entityId), Locator.ConstructionLogic.IsUnderConstruction(entityId)) switch
        {
            (true, true) => throw Refusal($"This building {type} is currently not supported by the inventory."),
            (true, false) => Locator.UpgradeLevelLogic.GetCurrentUpgradeLevel(entityId),
            (false, true) => Locator.ConstructionLogic.GetConstructionStep(entityId),
            (false, false) => 0,
        };

    private void Add(Key type, int level, int stored, int gifted)
    {
        if (!inventory.Contains(type, level))
            inventory.Add(new ZoneBuildingInventoryState { BuildingType = type, BuildingLevel = level });

        var entry = inventory.Get(type, level);
        inventory.Set(entry with { InventoryAmount = entry.InventoryAmount + stored, GiftedAmount = entry.GiftedAmount + gifted });
    }
}
