/*
 * Separates questions about collections from the calls that act on them, so that code which only
 * reads can depend on the smaller interface.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneCollectionInfo
{
    /// <summary>
    /// Completion is asked for a given time.
    /// </summary>
    bool IsComplete(Key collectionId, DateTime executionTime);
    IReadOnlyList<ZoneCollectionConfig> GetAllCollections();
    ZoneCollectionConfig GetCollectionConfig(Key collectionId);
    List<ZoneCollectionConfig> GetCompletedCollections(DateTime executionTime);
}

public interface IZoneCollectionLogic : IZoneCollectionInfo
{
    void ConsumeCollection(Key collection);
    void ItemCollected(Key item, int amount);
    bool IsPartOfCollection(IReadOnlyList<ZoneCollectionConfig> collections, Key item);
}
