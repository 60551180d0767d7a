/*
 * Carries the lists that say which keys belong to which archetype or group, and turns them into
 * lookups. Initialize has to run after the lists are filled and before ZoneKeyLookUp is queried,
 * because it sets both caches there. Archetypes use the generic cache, which allows one archetype
 * per key; groups need their own map, since a key can have several.
 */
namespace Modules.GameEnums;

/// <summary>The type keys of each archetype and group in the design data.</summary>
[JsonRecord]
public class ZoneEnumsMapping
{
    public List<ArchetypeMappingEntry> ArchetypeEntries;
    public List<GroupMappingEntry> GroupEntries;
    public List<AssetVariationMappingEntry> AssetVariationEntries;

    public void Initialize()
    {
        ZoneKeyLookUp.ArchetypeCache = ConvertCache(ArchetypeEntries);
        ZoneKeyLookUp.GroupCache = CreateGroupMap();
    }

    /// <summary>
    /// The type parameters swap places: an entry's ZoneType is the class, and its Keys are the
    /// members. A repeated ZoneType or key throws.
    /// </summary>
    public static IGenericLookUpCache<TKey, TValue> ConvertCache<TKey, TValue>(IEnumerable<MappingEntry<TValue, TKey>> entries)
        where TKey : notnull
        where TValue : notnull =>
        new GenericLookUpCache<TKey, TValue>(entries.ToDictionary(entry => entry.ZoneType, entry => entry.Keys));

    private ZoneKeyToGroupMap CreateGroupMap()
    {
        // If group A lists keys 1 and 2, and group B lists 2, then key 2 ends up with [A, B], in
        // the order of the entries.
        var groups = new Dictionary<Key, List<ZoneTypeNames.Group>>();
        var keys = new Dictionary<ZoneTypeNames.Group, IEnumerable<Key>>();
        foreach (var entry in GroupEntries)
        {
            // Add throws if two entries name the same group, so a group's keys must all be in one
            // entry.
            keys.Add(entry.ZoneType, entry.Keys);
            foreach (var key in entry.Keys)
            {
                if (!groups.TryGetValue(key, out var groupsOfKey))
                    groups.Add(key, groupsOfKey = []);
                groupsOfKey.Add(entry.ZoneType);
            }
        }

        return new ZoneKeyToGroupMap(groups, keys);
    }
}

/// <summary>
/// TKey is the class here, and TValue its members, the reverse of their roles in
/// IGenericLookUpCache.
/// </summary>
public class MappingEntry<TKey, TValue>
{
    public TKey ZoneType;
    public TValue[] Keys;
}

[JsonRecord]
public class ArchetypeMappingEntry : MappingEntry<ZoneArchetype, Key>;

[JsonRecord]
public class GroupMappingEntry : MappingEntry<ZoneTypeNames.Group, Key>;

[JsonRecord]
public class AssetVariationMappingEntry : MappingEntry<AssetVariationGroup, AssetVariation>;
