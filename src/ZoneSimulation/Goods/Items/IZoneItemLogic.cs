namespace Modules.ZoneSimulation.Logic;

public interface IZoneItemDataProvider
{
    int GetAmount(Key zoneType, DateTime executionTime);
    ItemDeductionInfo CanDeduct(Key zoneType, int amount, bool useHardCurrency);
    ItemDeductionInfo CanDeduct(ZoneIntData amount, bool useHardCurrency);
    ItemListDeductionInfo CanDeduct(IReadOnlyList<ZoneIntData> amount, bool useHardCurrency);
    bool IsBuildingUpgradePart(Key zoneType, out Key buildingType);
}

/// <summary>Grants and spends items of all types, and forwards each to the feature that stores it.</summary>
public interface IZoneItemLogic : IZoneItemDataProvider
{
    ItemDeductionInfo CanDeduct(Key zoneType, int amount, bool useHardCurrency, bool throwException);
    ItemDeductionInfo CanDeduct(ZoneIntData amount, bool useHardCurrency, bool throwException);
    ItemListDeductionInfo CanDeduct(List<ZoneIntData> amount, bool useHardCurrency, bool throwException);
    void Buy(Key zoneType, int amount);
    void Buy(ZoneIntData item);

    void Add(Key zoneType, int amount, ItemCollectContext itemCollectContext);
    void Add(ZoneIntData amount, EntityId stageId);
    void Add(ZoneIntData amount, ItemCollectContext itemCollectContext, EntityId stageId);
    void Deduct(ItemListDeductionInfo itemListDeductionInfo, bool useHardCurrency);
    void Deduct(ItemDeductionInfo itemDeductionInfo, bool useHardCurrency);
    void Deduct(Key zoneType, int amount, bool useHardCurrency);
    void Deduct(ZoneIntData amount, bool useHardCurrency);
    void Deduct(IEnumerable<ZoneIntData> amounts, bool useHardCurrency);

    /// <summary>
    /// Refuses unless all amounts can be paid together. Operations that change anything before they pay, or pay more than once, check this
    /// first.
    /// </summary>
    void EnsurePayable(IEnumerable<ZoneIntData> amounts, bool useHardCurrency);

    /// <summary>
    /// Refuses unless all amounts can be granted. Operations that change or pay anything before they grant check this first.
    /// </summary>
    void EnsureGrantable(IEnumerable<ZoneIntData> amounts);

    bool IsGrantable(ZoneIntData amount);

    /// <summary>Also refuses an outfit that the player owns: it could be granted again, but nobody should pay for it.</summary>
    void EnsureSellable(IReadOnlyCollection<ZoneIntData> goods);
}
