namespace Pallmere.Game.World;

/// <summary>Manages the chests that appear at home.</summary>
public interface IChestEncounterService : IBaseService
{
    bool ShouldShowGuidanceToChests();

    /// <summary>Returns the ids of the markers at which there are chests.</summary>
    List<EntityId> GetChestsToGuideTowards();

    /// <summary>Returns the chest at the marker, or null if there is none.</summary>
    SpawnedChest? GetSpawnedChestBySpawnPointEntityId(EntityId marker);
}
