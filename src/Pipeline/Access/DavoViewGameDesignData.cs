/*
 * Answers the views' questions about highlights and resource factory items by querying the key
 * assets at the moment of the call. Highlights are derived from placeholder bounds through
 * DataConversion, while the items are exposed through a dictionary that is only a view of the
 * registry.
 */
using static Game.Shared.ViewGameDesignDataContainer;

namespace Pallmere.Pipeline;

/// <summary>
/// The radius is the diagonal of the X and Z extents, so extents 3 and 4 give 5. The height is the
/// top of the box, not its size: a box from 1 to 3 in Y gives 3.
/// </summary>
public static class DataConversion
{
    /// <summary>Converts the placeholder's box to the cylinder around it.</summary>
    public static HighlightConfig Convert(PrefabPlaceholderConfig source) => new()
    {
        ZoneType = source.ZoneType,
        Height = source.Bounds.Max.Y,
        Radius = MathF.Sqrt(source.Bounds.Extents.X * source.Bounds.Extents.X + source.Bounds.Extents.Z * source.Bounds.Extents.Z),
    };
}

/// <summary>The design data that the views need, directly from the authoring assets.</summary>
public sealed class DavoViewGameDesignData : IViewGameDesignData
{
    public IReadOnlyDictionary<Key, ResourceFactoryItemConfig> ResourceFactoryItems { get; } = new Cache();

    private static IIdToDataService Registry => IdToDataService.Instance;

    /// <summary>
    /// Throws both when the key has no asset and when its asset has no placeholder.
    /// </summary>
    public HighlightConfig GetHighlight(Key zoneType) =>
        Registry.GetZoneKey(zoneType) is { } asset && asset.TryGetConfig<PrefabPlaceholderConfig>(out var placeholder)
            ? DataConversion.Convert(placeholder)
            : throw new KeyNotFoundException("No highlight available for " + GameEnum.GetName(zoneType));

    public IEnumerable<HighlightConfig> GetAllHighlightConfigs() =>
        Registry.GetZoneKeyConfigs<PrefabPlaceholderConfig>().Select(DataConversion.Convert);

    /// <summary>
    /// Has no fields and stores nothing, so asset edits show up at the next call.
    /// </summary>
    private sealed class Cache : IReadOnlyDictionary<Key, ResourceFactoryItemConfig>
    {
        public IEnumerable<ResourceFactoryItemConfig> Values => Registry.GetZoneKeyConfigs<ResourceFactoryItemConfig>();

        public IEnumerable<Key> Keys => Values.Select(item => item.ResourceType);

        public int Count => Registry.CountZoneKeyConfigs<ResourceFactoryItemConfig>();

        /// <summary>
        /// Relies on TryGetValue, so a key that ContainsKey accepts can still throw here. Use
        /// TryGetValue to test for an item.
        /// </summary>
        public ResourceFactoryItemConfig this[Key key] =>
            TryGetValue(key, out var item) ? item : throw new KeyNotFoundException("Has no element of key " + GameEnum.GetName(key));

        /// <summary>Returns true for every known key, even if it has no item.</summary>
        public bool ContainsKey(Key key) => Registry.ContainsKey((int)key);

        public bool TryGetValue(Key key, out ResourceFactoryItemConfig value) =>
            new ZoneTypeAccessor<ResourceFactoryItemConfig>().TryGet(key, out value);

        public IEnumerator<KeyValuePair<Key, ResourceFactoryItemConfig>> GetEnumerator() =>
            Values.Select(item => KeyValuePair.Create(item.ResourceType, item)).GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }
}
