/*
 * Stores the groups of each key and the keys of each group in two dictionaries that
 * ZoneEnumsMapping builds together. It uses them without copying or checking that they agree.
 */
using System.Diagnostics.CodeAnalysis;

namespace Modules.GameEnums;

/// <summary>Connects type keys with groups. A key can be in several groups.</summary>
public interface IZoneKeyToGroupMap
{
    bool TryGetGroups(Key key, [NotNullWhen(true)] out List<ZoneTypeNames.Group>? groups);

    IEnumerable<Key> GetZoneKeys(ZoneTypeNames.Group group);
}

public sealed class ZoneKeyToGroupMap(
    Dictionary<Key, List<ZoneTypeNames.Group>> groups,
    Dictionary<ZoneTypeNames.Group, IEnumerable<Key>> keys) : IZoneKeyToGroupMap
{
    public bool TryGetGroups(Key key, [NotNullWhen(true)] out List<ZoneTypeNames.Group>? groupsOfKey) =>
        groups.TryGetValue(key, out groupsOfKey);

    /// <summary>
    /// Throws KeyNotFoundException for a group that has no entry.
    /// </summary>
    public IEnumerable<Key> GetZoneKeys(ZoneTypeNames.Group group) => keys[group];
}
