/*
 * Gives access to the gifts waiting for a board, kept apart per board type. They are taken one at
 * a time: look at the next one, then consume it.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneMergeTwoPendingGiftsInfo
{
    bool TryGetNextPendingGift(Key boardZoneType, out ZoneMergeTwoPendingGiftState gift);
    int GetPendingGiftAmount(Key boardZoneType);
    bool ContainsProducerGift(Key boardZoneType);
}

public interface IZoneMergeTwoPendingGiftsLogic : IZoneMergeTwoPendingGiftsInfo
{
    void AddPendingGift(Key boardZoneType, Key giftType);
    void ConsumeNextPendingGift(Key boardZoneType);
}
