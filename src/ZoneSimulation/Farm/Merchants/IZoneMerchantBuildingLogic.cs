namespace Modules.ZoneSimulation.Logic;

public interface IZoneMerchantBuildingDataProvider
{
    int GetMaxSlotAmount(Key buildingType);
    bool IsMerchantAvailable(EntityId entityId, DateTime executionTime);
    bool IsNextOpeningScheduled(EntityId entityId, DateTime executionTime);
    List<ZoneMerchantOfferState> GetUnlockedSlotOffers(EntityId entityId);

    /// <summary>
    /// The position that a purchase has to name. It isn't the offer's own index, because a slot without an offer has no position.
    /// </summary>
    int GetOfferPosition(EntityId entityId, ZoneMerchantOfferState offer);

    ProcessId GetShopOpenProcess(EntityId entityId);
    ZoneIntData GetHardCurrencySkipPrice(EntityId entityId, DateTime executionTime);
    Key GetMerchantCurrency(Key merchantType);
    List<ZoneIntData> GetNextSlotUnlockCosts(EntityId entityId);
    int GetSecondsUntilShopOpens(EntityId entityId, DateTime executionTime);
    int GetSecondsUntilShopCloses(EntityId entityId, DateTime executionTime);
    DateTime GetShopOpenTime(EntityId entityId);
    DateTime GetShopCloseTime(EntityId entityId);
    bool HasNewOffers(EntityId entityId);
}

public interface IZoneMerchantBuildingLogic : IZoneMerchantBuildingDataProvider
{
    IZoneCompositeListWriteAccess<ZoneMerchantBuildingState, EntityId, EntityId> Data { get; }
    void ScheduleNextShopOpen(EntityId entityId, DateTime nextShopOpen);
    void UnlockSlot(EntityId entityId, bool useHardCurrency);
    void PurchaseOffer(EntityId entityId, int offerIndex);
    void UpdateMerchantOnShopClose(EntityId entityId);
    void SkipTimer(EntityId id);

    /// <summary>Creates new offers if the filter matches one of the current ones, and returns whether it did.</summary>
    bool RefreshOfferIfNecessary(EntityId entityId, Func<Key, bool> offerFilter);

    void MarkCurrentOffersAsSeen(EntityId entityId);
}
