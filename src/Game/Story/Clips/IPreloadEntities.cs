namespace Pallmere.Game.Story;

/// <summary>A clip whose entities must be in the world before the timeline starts. Its list can contain invalid ids and markers.</summary>
public interface IPreloadEntities
{
    void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload);
}
