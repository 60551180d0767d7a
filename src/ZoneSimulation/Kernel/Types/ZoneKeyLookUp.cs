/*
 * Offers static queries on type keys, backed by two caches that ZoneEnumsMapping.Initialize sets.
 * Until then both are null and every query throws. Unknown keys are tolerated and count as having
 * no archetype or group.
 */
namespace Modules.GameEnums;

/// <summary>Finds the archetype and the groups of a type key. The design data fill these caches once at start-up.</summary>
public static class ZoneKeyLookUp
{
    public static IZoneKeyToGroupMap GroupCache { get; set; } = null!;

    public static IGenericLookUpCache<Key, ZoneArchetype> ArchetypeCache { get; set; } = null!;

    public static bool HasArchetypeType(Key key, ZoneArchetype archetype) =>
        ArchetypeCache.TryGetValue(key, out var value) && value == archetype;

    public static ZoneArchetype GetArchetype(Key key) =>
        ArchetypeCache.TryGetValue(key, out var archetype) ? archetype : ZoneArchetype.None;

    /// <summary>
    /// Unlike the queries by key, this throws if the archetype has no entry in the design data.
    /// </summary>
    public static IEnumerable<Key> GetZoneTypes(ZoneArchetype archetype) => ArchetypeCache.GetKeys(archetype);

    public static bool IsInGroup(Key key, ZoneTypeNames.Group group) =>
        GroupCache.TryGetGroups(key, out var groups) && groups.Contains(group);

    /// <summary>
    /// Also true for a key without groups, and for an empty set.
    /// </summary>
    public static bool IsNotInAnyGroups(Key key, HashSet<ZoneTypeNames.Group> groups) =>
        !GroupCache.TryGetGroups(key, out var groupsOfKey) || !groups.Overlaps(groupsOfKey);

    /// <summary>
    /// For a known key this is the cache's own list, so changing it would change later answers.
    /// </summary>
    public static List<ZoneTypeNames.Group> GetGroups(Key key) =>
        GroupCache.TryGetGroups(key, out var groups) ? groups : [];

    public static IEnumerable<Key> GetZoneTypes(ZoneTypeNames.Group group) => GroupCache.GetZoneKeys(group);
}
