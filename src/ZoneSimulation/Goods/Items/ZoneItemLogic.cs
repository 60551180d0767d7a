/*
 * Tells how much of an item the player has and whether a price can be paid, and sells items for
 * hard currency. GetAmount and CanDeduct are switches that send a type to the feature keeping it,
 * and their arms are tried from top to bottom. The constructor builds the tables that granting and
 * spending use. Buy joins these parts: it checks the price, grants the item and then deducts the
 * price. A type that can be spent usually needs an arm in GetAmount as well, because Deduct
 * reports the new amount through it.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Knows which feature each type of item belongs to. This part answers questions about items; the others grant and spend them.
/// </summary>
public sealed partial class ZoneItemLogic : ZoneLogic, IZoneItemLogic
{
    public ZoneItemLogic(IZoneLocator locator)
        : base(locator)
    {
        _stores = CreateStores();
        // The purses hold functions that ask the locator when they are used, so building them here
        // doesn't need the other logics yet.
        _purses = CreatePurses();
    }

    /// <summary>
    /// Specific keys come first, then groups and archetypes, and GetAmountOfArchetype handles the
    /// rest or throws. The dynamite arm stands before the storage arms because it adds unclaimed
    /// rewards to the stock; a storage arm would leave them out. The time matters for energy and
    /// feed. For buildings the result can exceed what is payable: 2 in the rewards and 3 in the
    /// inventory give 5, but payment takes them from the rewards.
    /// </summary>
    public int GetAmount(Key zoneType, DateTime executionTime) => zoneType switch
    {
        _ when Locator.RiftEnergyLogic.IsEnergyConsumable(zoneType) || ZoneKeyLookUp.IsInGroup(zoneType, Group.RankingPoints) => 0,
        Key.RiftPoints => Locator.RiftLogic.GetRiftPoints(),
        Key.MergeTwoEnergy => Locator.MergeTwoEnergyLogic.GetCurrentEnergy(executionTime),
        Key.RiftEnergy => Locator.RiftEnergyLogic.GetCurrentEnergy(executionTime),
        Key.Energy => Locator.EnergyLogic.GetCurrentEnergy(executionTime),
        Key.HardCurrency => Locator.HardCurrencyLogic.GetAmount(),
        Key.SoftCurrency => Locator.SoftCurrencyLogic.GetAmount(),
        Key.CharacterLevel => Locator.LevelXpLogic.Level,
        Key.CharacterXp => Locator.LevelXpLogic.Xp,
        _ when ZoneKeyLookUp.IsInGroup(zoneType, Group.AnimalFeed) => Locator.AnimalFeedLogic.GetFeedAmount(zoneType, executionTime),
        _ when ZoneKeyLookUp.HasArchetypeType(zoneType, ZoneArchetype.DynamiteType) =>
            Locator.RewardOverviewLogic.GetAmount(zoneType) + Locator.StorageLogic.GetAmount(zoneType),
        _ when IsStageInventoryItem(zoneType) => Locator.StageInventoryLogic.GetAmount(zoneType, CurrentStage),
        _ when Locator.StorageLogic.IsStorageItem(zoneType) => Locator.StorageLogic.GetAmount(zoneType),
        _ when IsBuilding(zoneType) =>
            Locator.RewardOverviewLogic.GetAmount(zoneType) + Locator.BuildingInventoryLogic.GetInventoryAmount(zoneType),
        _ => GetAmountOfArchetype(zoneType),
    };

    /// <summary>
    /// Reports a shortage in the result instead of throwing. A type that CanDeduct doesn't handle
    /// still throws.
    /// </summary>
    public ItemDeductionInfo CanDeduct(Key zoneType, int amount, bool useHardCurrency) =>
        CanDeduct(new ZoneIntData(zoneType, amount), useHardCurrency, throwException: false);

    public ItemDeductionInfo CanDeduct(ZoneIntData amount, bool useHardCurrency) =>
        CanDeduct(amount, useHardCurrency, throwException: false);

    public ItemDeductionInfo CanDeduct(Key zoneType, int amount, bool useHardCurrency, bool throwException) =>
        CanDeduct(new ZoneIntData(zoneType, amount), useHardCurrency, throwException);

    /// <summary>
    /// Hands CanDeduct over as a callback, so that the list logic gets its answers about items from
    /// the same switch as a single check.
    /// </summary>
    public ItemListDeductionInfo CanDeduct(IReadOnlyList<ZoneIntData> amount, bool useHardCurrency) =>
        Locator.IntDataListLogic.CanDeduct(amount, useHardCurrency, throwException: false, CanDeduct);

    public ItemListDeductionInfo CanDeduct(List<ZoneIntData> amount, bool useHardCurrency, bool throwException) =>
        Locator.IntDataListLogic.CanDeduct(amount, useHardCurrency, throwException, CanDeduct);

    /// <summary>Refuses types that are never a price on a screen, such as energy, whatever throwException says.</summary>
    public ItemDeductionInfo CanDeduct(ZoneIntData amount, bool useHardCurrency, bool throwException) => amount.ZoneType switch
    {
        Key.SoftCurrency => Locator.SoftCurrencyLogic.CanDeduct(amount.Value, useHardCurrency, throwException),
        Key.HardCurrency => Locator.HardCurrencyLogic.CanPayWithHardCurrency(amount, throwException).ConvertToItemDeductionInfo(),
        var type when ZoneKeyLookUp.IsInGroup(type, Group.AnimalFeed) => CheckCounter(CountFeed(type), amount, throwException),
        var type when IsBuilding(type) => CheckCounter(CountRewardedBuildings(type), amount, throwException),
        var type when ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.FragmentType) =>
            Locator.FragmentLogic.CanDeduct(type, amount.Value),
        var type when IsStageInventoryItem(type) =>
            Locator.StageInventoryLogic.CanDeduct(amount, CurrentStage, useHardCurrency, throwException),
        var type when Locator.StorageLogic.IsStorageItem(type) => Locator.StorageLogic.CanDeduct(amount, useHardCurrency, throwException),
        var type => throw Refusal($"Unhandled ZoneType: {NameOf(type)} in ItemLogic::CanDeduct()"),
    };

    /// <summary>
    /// Gives the first building if several need the part. The out value has a meaning just when the
    /// result is true.
    /// </summary>
    public bool IsBuildingUpgradePart(Key zoneType, out Key buildingType)
    {
        var buildings = Locator.UpgradeableLimitedProductionBuildingLogic.GetExistingBuildingsWithUpgradeCosts(zoneType);
        buildingType = buildings.GetFirst();
        return buildings.Count > 0;
    }

    public void Buy(Key zoneType, int amount) => Buy(new ZoneIntData(zoneType, amount));

    /// <summary>
    /// Throws before anything is granted if the item is locked, the amount is not positive or the
    /// price is too high.
    /// </summary>
    public void Buy(ZoneIntData item)
    {
        var type = item.ZoneType;
        // A locked type is refused once ResourceSkipFeature is unlocked. Until then it passes this
        // check.
        if (!Locator.UnlockLogic.IsTypeUnlocked(type) && Locator.UnlockLogic.IsFeatureUnlocked(Key.ResourceSkipFeature))
            throw Refusal($"The item'{NameOf(type)}' is not unlocked yet!");

        // Zero is refused too, not just negative amounts.
        if (item.Value <= 0)
            throw Refusal($"Attempt to buy negative amount {item.Value} of '{NameOf(type)}'!");

        var price = Locator.HardCurrencyLogic.ConvertToHardCurrency(item, isQuestConversion: false);
        // The result is ignored, since a shortage throws. This has to happen before Add, which
        // hands out the goods.
        CanDeduct(Key.HardCurrency, price, useHardCurrency: true, throwException: true);

        // Granting comes first, so that nothing is paid for goods that are refused. The price is 0 until the player has been introduced to
        // hard currency.
        Add(item, ItemCollectContext.Undefined, EntityId.Invalid);
        // Deduct refuses an amount of 0, so a free purchase must skip it.
        if (price > 0)
            Deduct(Key.HardCurrency, price, useHardCurrency: true);
    }

    /// <summary>
    /// Handles types that no arm of GetAmount claimed. Progress comes from the running event, and a
    /// customization counts as 1 when unlocked and 0 otherwise. Board items and energy consumables
    /// give 0 because no count is kept for them here, while an unknown type throws, so a new
    /// archetype needs its own arm.
    /// </summary>
    private int GetAmountOfArchetype(Key type) => ZoneKeyLookUp.GetArchetype(type) switch
    {
        ZoneArchetype.ChestEventProgress => Locator.ChestEventLogic.GetActiveEventProgressAmount(),
        ZoneArchetype.FragmentType => Locator.FragmentLogic.GetAmount(type),
        ZoneArchetype.GoldenPassEventProgress => Locator.GoldenPassEventLogic.GetActiveEventProgress(),
        ZoneArchetype.EventPassEventProgress => Locator.EventPassEventLogic.GetEventProgress(type),
        ZoneArchetype.CharacterCustomization => Locator.CharacterCustomizationLogic.IsUnlocked(type) ? 1 : 0,
        ZoneArchetype.NpcGachaShard => Locator.NpcGachaLogic.GetNpcShards(type).Value,
        ZoneArchetype.NpcGachaPack => Locator.NpcGachaLogic.GetNpcPacks(type).Value,
        ZoneArchetype.MultiStageEventTaskBoardProgress => GetTaskBoardProgress(),
        _ when ZoneKeyLookUp.IsInGroup(type, Group.TileEventStageStar) => GetStarProgress(),
        ZoneArchetype.MergeTwoBoardItem => 0,
        _ when Locator.EnergyLogic.IsEnergyConsumable(type) => 0,
        _ => throw Refusal($"Unhandled ZoneType: {NameOf(type)} in ItemLogic"),
    };

    /// <summary>While the event is switched off, stars can still be found but don't count.</summary>
    private int GetStarProgress() =>
        Locator.EventLogic.HasActiveEvent(Key.TileEvent) && Locator.TileEventLogic.IsTileEventFeatureFlagEnabled()
            ? Locator.TileEventLogic.GetTotalStarMeterProgress()
            : 0;

    /// <summary>
    /// The pattern fails if no event is active or if its task board id is invalid, and both cases
    /// count as 0.
    /// </summary>
    private int GetTaskBoardProgress() =>
        Locator.MultiStageEventLogic.GetActiveEventInfo() is { EventTaskBoardId: { IsValid: true } taskBoard }
            ? (int)Locator.MilestoneRewardsLogic.GetCurrentProgress(taskBoard)
            : 0;

    /// <summary>
    /// Goes by the storage assigned to the type, not by its archetype. GetAmount, CanDeduct, the
    /// purses and the batch conversion share this test, so they agree on which items belong to the
    /// current stage.
    /// </summary>
    private bool IsStageInventoryItem(Key type) => Locator.StorageLogic.GetStorageForItem(type) == Key.StageInventory;

    /// <summary>
    /// The archetype decides, so this is also true for a building of which the player has none.
    /// </summary>
    private bool IsBuilding(Key type) => Locator.BuildingInventoryLogic.IsBuildingInventoryArchetype(ZoneKeyLookUp.GetArchetype(type));
}
