namespace Pallmere.Game.World;

/// <summary>The chests that turn up at home.</summary>
public interface IChestEncounterService : IBaseService
{
    bool ShouldShowGuidanceToChests();

    /// <summary>The ids of their markers.</summary>
    List<EntityId> GetChestsToGuideTowards();

    /// <summary>None when no chest stands at the marker.</summary>
    SpawnedChest? GetSpawnedChestBySpawnPointEntityId(EntityId marker);
}
