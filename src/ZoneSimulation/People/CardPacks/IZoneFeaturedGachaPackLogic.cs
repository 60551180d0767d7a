namespace Modules.ZoneSimulation.Logic;

public interface IZoneFeaturedGachaPackInfo
{
    bool TryGetFeaturedPacks(DateTime executionTime, out FeaturedPacksConfig featuredPacks);
    bool HasFeaturedPacks(DateTime executionTime);
    DateTime GetOfferEndTime(DateTime executionTime);
    List<ZoneTypeNames.Key> GetFeaturedNpcs(ZoneTypeNames.Key gachaPack);
    bool HasUnseenFeaturedGachaPackOffer(DateTime executionTime);
}

public interface IZoneFeaturedGachaPackLogic : IZoneFeaturedGachaPackInfo
{
    void BuyFeaturedPack(ZoneTypeNames.Key gachaPack, int amount);
}
