/*
 * Compares and hashes unveil group ids by key alone, through one shared instance without state.
 */
namespace Modules.ZoneSimulation.Ids;

public sealed class UnveilGroupIdKeyComparer : IEqualityComparer<UnveilGroupId>
{
    public static readonly UnveilGroupIdKeyComparer Instance = new();

    public bool Equals(UnveilGroupId x, UnveilGroupId y) => x.Key == y.Key;

    public int GetHashCode(UnveilGroupId id) => id.Key;
}
