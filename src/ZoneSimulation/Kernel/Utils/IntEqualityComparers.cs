/*
 * Compares integers, keys, groups and archetypes by value and hashes each by its integer value.
 * The comparers hold no state, so one shared Instance of each can serve many collections.
 */
namespace Modules.ZoneSimulation.Utils;

public sealed class IntEqualityComparer : IEqualityComparer<int>
{
    public static readonly IntEqualityComparer Instance = new();

    public bool Equals(int x, int y) => x == y;

    public int GetHashCode(int value) => value;
}

public sealed class ZoneTypeNameComparer : IEqualityComparer<Key>
{
    public static readonly ZoneTypeNameComparer Instance = new();

    public bool Equals(Key x, Key y) => x == y;

    /// <summary>
    /// A hashed collection finds an entry only if equal keys have equal hashes, so a change to
    /// Equals must be matched here.
    /// </summary>
    public int GetHashCode(Key key) => (int)key;
}

public sealed class ZoneTypeGroupComparer : IEqualityComparer<ZoneTypeNames.Group>
{
    public static readonly ZoneTypeGroupComparer Instance = new();

    public bool Equals(ZoneTypeNames.Group x, ZoneTypeNames.Group y) => x == y;

    public int GetHashCode(ZoneTypeNames.Group group) => (int)group;
}

public sealed class ZoneArchetypeComparer : IEqualityComparer<ZoneArchetype>
{
    public static readonly ZoneArchetypeComparer Instance = new();

    public bool Equals(ZoneArchetype x, ZoneArchetype y) => x == y;

    public int GetHashCode(ZoneArchetype archetype) => (int)archetype;
}
