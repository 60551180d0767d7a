/*
 * Compares and hashes entity ids by key alone, through one shared instance without state.
 */
namespace Modules.ZoneSimulation.Ids;

public sealed class EntityIdKeyComparer : IEqualityComparer<EntityId>
{
    public static readonly EntityIdKeyComparer Instance = new();

    public bool Equals(EntityId x, EntityId y) => x.Key == y.Key;

    public int GetHashCode(EntityId id) => id.Key;
}
