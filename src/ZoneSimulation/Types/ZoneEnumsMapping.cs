namespace Modules.GameEnums;

/// <summary>Which type keys belong to each archetype and group, as the design data says.</summary>
[JsonRecord]
public class ZoneEnumsMapping
{
    public List<ArchetypeMappingEntry> ArchetypeEntries;
    public List<GroupMappingEntry> GroupEntries;
    public List<AssetVariationMappingEntry> AssetVariationEntries;
}

public class MappingEntry<TKey, TValue>
{
    public TKey ZoneType;
    public TValue[] Keys;
}

[JsonRecord]
public class ArchetypeMappingEntry : MappingEntry<ZoneArchetype, ZoneTypeNames.Key>;

[JsonRecord]
public class GroupMappingEntry : MappingEntry<ZoneTypeNames.Group, ZoneTypeNames.Key>;

[JsonRecord]
public class AssetVariationMappingEntry : MappingEntry<AssetVariationGroup, AssetVariation>;
