using System.Diagnostics.CodeAnalysis;

namespace Modules.GameEnums;

/// <summary>Relates type keys and groups; a key may be in several groups.</summary>
public interface IZoneKeyToGroupMap
{
    bool TryGetGroups(ZoneTypeNames.Key key, [NotNullWhen(true)] out List<ZoneTypeNames.Group>? groups);

    IEnumerable<ZoneTypeNames.Key> GetZoneKeys(ZoneTypeNames.Group group);
}

public sealed class ZoneKeyToGroupMap(
    Dictionary<ZoneTypeNames.Key, List<ZoneTypeNames.Group>> groups,
    Dictionary<ZoneTypeNames.Group, IEnumerable<ZoneTypeNames.Key>> keys) : IZoneKeyToGroupMap
{
    public bool TryGetGroups(ZoneTypeNames.Key key, [NotNullWhen(true)] out List<ZoneTypeNames.Group>? groupsOfKey) =>
        groups.TryGetValue(key, out groupsOfKey);

    public IEnumerable<ZoneTypeNames.Key> GetZoneKeys(ZoneTypeNames.Group group) => keys[group];
}
