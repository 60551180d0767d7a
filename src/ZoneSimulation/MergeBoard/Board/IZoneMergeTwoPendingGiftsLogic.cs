namespace Modules.ZoneSimulation.Logic;

public interface IZoneMergeTwoPendingGiftsInfo
{
    bool TryGetNextPendingGift(ZoneTypeNames.Key boardZoneType, out ZoneMergeTwoPendingGiftState gift);
    int GetPendingGiftAmount(ZoneTypeNames.Key boardZoneType);
    bool ContainsProducerGift(ZoneTypeNames.Key boardZoneType);
}

public interface IZoneMergeTwoPendingGiftsLogic : IZoneMergeTwoPendingGiftsInfo
{
    void AddPendingGift(ZoneTypeNames.Key boardZoneType, ZoneTypeNames.Key giftType);
    void ConsumeNextPendingGift(ZoneTypeNames.Key boardZoneType);
}
