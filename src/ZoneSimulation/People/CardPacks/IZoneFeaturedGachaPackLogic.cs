/*
 * Answers questions about featured pack offers for a time given by the caller, and keeps buying in
 * a separate interface, so that readers can't change anything.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneFeaturedGachaPackInfo
{
    bool TryGetFeaturedPacks(DateTime executionTime, out FeaturedPacksConfig featuredPacks);
    bool HasFeaturedPacks(DateTime executionTime);
    DateTime GetOfferEndTime(DateTime executionTime);
    List<Key> GetFeaturedNpcs(Key gachaPack);
    bool HasUnseenFeaturedGachaPackOffer(DateTime executionTime);
}

public interface IZoneFeaturedGachaPackLogic : IZoneFeaturedGachaPackInfo
{
    void BuyFeaturedPack(Key gachaPack, int amount);
}
