/*
 * Compares groups by value and hashes them by their number, so equal groups have equal hashes.
 */
namespace Modules.ZoneSimulation.Utils;

public sealed class ZoneTypeGroupComparer : IEqualityComparer<ZoneTypeNames.Group>
{
    public static readonly ZoneTypeGroupComparer Instance = new();

    public bool Equals(ZoneTypeNames.Group x, ZoneTypeNames.Group y) => x == y;

    public int GetHashCode(ZoneTypeNames.Group group) => (int)group;
}
