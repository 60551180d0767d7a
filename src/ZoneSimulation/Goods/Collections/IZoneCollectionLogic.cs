namespace Modules.ZoneSimulation.Logic;

public interface IZoneCollectionInfo
{
    bool IsComplete(ZoneTypeNames.Key collectionId, DateTime executionTime);
    IReadOnlyList<ZoneCollectionConfig> GetAllCollections();
    ZoneCollectionConfig GetCollectionConfig(ZoneTypeNames.Key collectionId);
    List<ZoneCollectionConfig> GetCompletedCollections(DateTime executionTime);
}

public interface IZoneCollectionLogic : IZoneCollectionInfo
{
    void ConsumeCollection(ZoneTypeNames.Key collection);
    void ItemCollected(ZoneTypeNames.Key item, int amount);
    bool IsPartOfCollection(IReadOnlyList<ZoneCollectionConfig> collections, ZoneTypeNames.Key item);
}
