/*
 * Keeps a level for each upgradeable entity and sells the next one for the price in the config.
 * Prices are found through the entity's type, so buildings of one type share a price list but not
 * a level. Upgrade runs its checks, takes the payment, stores the level through ResetLevel and
 * then publishes the event.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The levels of buildings. The price at index L is for the step from level L to the next, so the number of prices is the highest level.
/// </summary>
public sealed class ZoneUpgradeLevelLogic(IZoneLocator locator, IZoneListWriteAccess<ZoneUpgradeLevelState, EntityId> levels)
    : ZoneLogic(locator), IZoneUpgradeLevelLogic
{
    /// <summary>Stands for the building's own level where a method takes one.</summary>
    public const int CurrentLevel = -1;

    public int GetCurrentUpgradeLevel(EntityId entityId) => levels.Get(entityId).Level;

    public bool HasUpgradeLevel(EntityId entityId) => levels.Contains(entityId);

    /// <summary>
    /// With three prices, levels 0 to 2 have a price and level 3 is refused.
    /// </summary>
    public ZoneIntData GetUpgradeCost(EntityId entityId, int level)
    {
        var prices = FindPrices(TypeOf(entityId)) ?? throw Refusal($"No upgrade costs defined for {entityId}.");
        if (level < 0)
            level = GetCurrentUpgradeLevel(entityId);

        return level < prices.Count
            ? prices[level]
            : throw Refusal($"Cannot get upgrade costs for building. Upgrading Level {level} is invalid for {entityId}.");
    }

    /// <summary>
    /// A type without prices of its own uses those of the type it converts to.
    /// </summary>
    public ZoneUpgradeCostConfig? GetUpgradeCostConfig(Key zoneType) =>
        Design.UpgradeCosts.TryGet(zoneType) ?? Design.UpgradeCosts.TryGet(Locator.ConvertZoneTypeLogic.GetConvertType(zoneType));

    /// <summary>
    /// Throws for a type without a price config, but gives 0 for a config whose list is missing.
    /// </summary>
    public int GetMaxLevel(Key zoneType) =>
        FindPrices(zoneType)?.Count ?? throw Refusal($"No upgrade costs defined for {NameOf(zoneType)}.");

    public bool HasReachedMaxLevel(EntityId entityId) =>
        GetMaxLevel(TypeOf(entityId)) <= GetCurrentUpgradeLevel(entityId);

    public bool CanAffordUpgrade(EntityId entityId, int level) =>
        Locator.ItemLogic.CanDeduct(GetUpgradeCost(entityId, level), useHardCurrency: false).HasEnough;

    /// <summary>
    /// Looks only at the type's own entry, not at that of the type it converts to.
    /// </summary>
    public bool CanBeUpgraded(Key type) => Design.UpgradeCosts.Contains(type);

    /// <summary>
    /// Adds up prices per item until the stock falls short. At level 0 with prices of 10, 20 and 30
    /// of one item and 35 in stock, the sums 10 and 30 fit and 60 doesn't, so the result is 2. At
    /// the highest level the loop doesn't run and the result is 0.
    /// </summary>
    public int GetAmountOfPossibleUpgrades(EntityId entityId, DateTime executionTime)
    {
        var maxLevel = GetMaxLevel(TypeOf(entityId));
        var current = GetCurrentUpgradeLevel(entityId);
        var spent = new Dictionary<Key, int>();
        var level = current;
        for (; level < maxLevel; level++)
        {
            var price = GetUpgradeCost(entityId, level);
            spent.AddResource(price);
            // Only the item just added can have gone over its stock, so the other sums need no
            // check.
            if (spent[price.ZoneType] > Locator.ItemLogic.GetAmount(price.ZoneType, executionTime))
                break;
        }

        return level - current;
    }

    public bool IsUpgradeItem(Key type) => IsUpgradedWith(type, type);

    /// <summary>
    /// Adds one entry per building, so a type appears twice if two such buildings have a level.
    /// </summary>
    public List<Key> GetExistingBuildingsWithUpgradeCosts(Key itemType)
    {
        List<Key> buildings = [];
        foreach (var state in levels)
        {
            if (Locator.ZoneTypeLogic.TryGet(state.EntityId, out var type) && IsUpgradedWith(type, itemType))
                buildings.Add(type);
        }

        return buildings;
    }

    public void Upgrade(EntityId entityId)
    {
        var type = TypeOf(entityId);
        if (!ZoneKeyLookUp.IsInGroup(type, Group.Upgradeable))
            throw Refusal($"The given entity: {entityId}; type: {NameOf(type)} is not in the {Group.Upgradeable} group");

        var level = GetCurrentUpgradeLevel(entityId);
        // Must come before the price is read, as the highest level has no price.
        if (HasReachedMaxLevel(entityId))
            throw Refusal($"Cannot upgrade event building. Max level has been reached. Level: {level}; ID:{entityId}");

        var price = GetUpgradeCost(entityId, level);
        var payment = Locator.ItemLogic.CanDeduct(price, useHardCurrency: false);
        if (!payment.HasEnough)
            throw Refusal($"Cannot upgrade event building due to missing resources: {payment.MissingAmount} {NameOf(price.ZoneType)};");

        // Nothing has changed up to here, so a refusal above costs the player nothing.
        Locator.ItemLogic.Deduct(payment, useHardCurrency: false);
        ResetLevel(entityId, level + 1);
        Publish(new ZoneUpgradeableBuildingUpgradedEvent(entityId, level + 1));
    }

    /// <summary>
    /// Stores the level as given; Upgrade makes its checks before calling this.
    /// </summary>
    public void ResetLevel(EntityId entityId, int level) => levels.Set(levels.Get(entityId) with { Level = level });

    public void RemoveIfPresent(EntityId entityId) => levels.RemoveIfPresent(entityId);

    public void Add(EntityId entityId, int level) => levels.Add(new ZoneUpgradeLevelState { EntityId = entityId, Level = level });

    /// <summary>
    /// Null means no config, which callers may refuse, while a config without a list counts as
    /// having no prices.
    /// </summary>
    private List<ZoneIntData>? FindPrices(Key type) => GetUpgradeCostConfig(type) is { } config ? config.UpgradeCosts ?? [] : null;

    private bool IsUpgradedWith(Key buildingType, Key itemType) =>
        FindPrices(buildingType)?.Exists(price => price.ZoneType == itemType) == true;
}
