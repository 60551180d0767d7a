/*
 * Compares keys by value and uses their integer value as the hash code.
 */
namespace Modules.ZoneSimulation.Utils;

public sealed class ZoneTypeNameComparer : IEqualityComparer<Key>
{
    public static readonly ZoneTypeNameComparer Instance = new();

    public bool Equals(Key x, Key y) => x == y;

    public int GetHashCode(Key key) => (int)key;
}
