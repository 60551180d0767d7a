/*
 * Compares archetypes by value and hashes them by their number, through one shared instance
 * without state.
 */
namespace Modules.ZoneSimulation.Utils;

public sealed class ZoneArchetypeComparer : IEqualityComparer<ZoneArchetype>
{
    public static readonly ZoneArchetypeComparer Instance = new();

    public bool Equals(ZoneArchetype x, ZoneArchetype y) => x == y;

    public int GetHashCode(ZoneArchetype archetype) => (int)archetype;
}
