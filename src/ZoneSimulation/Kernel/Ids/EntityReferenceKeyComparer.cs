/*
 * Compares and hashes entity references by key alone, through one shared instance that holds no
 * state.
 */
namespace Modules.ZoneSimulation.Ids;

public sealed class EntityReferenceKeyComparer : IEqualityComparer<EntityReference>
{
    public static readonly EntityReferenceKeyComparer Instance = new();

    public bool Equals(EntityReference x, EntityReference y) => x.Key == y.Key;

    public int GetHashCode(EntityReference reference) => reference.Key;
}
