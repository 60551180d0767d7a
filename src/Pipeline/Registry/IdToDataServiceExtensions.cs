/*
 * Looks up assets through Find, which treats dead assets as missing, and reports ids that are
 * unknown or lead to the wrong type. The ArrayDeferAssign methods turn ids into arrays or lists of
 * assets, even before those assets are registered. They return slots at once and hand the registry
 * a setter for each, so a slot may stay null until AddData receives its id. Callers must therefore
 * keep the returned collection itself, as a copy would miss later assignments.
 */
namespace Pallmere.Pipeline;

/// <summary>Finds assets by type with helpful errors, and converts records to wrappers.</summary>
public static partial class IdToDataServiceExtensions
{
    /// <summary>
    /// Key.None means that no key is set, so it gives null without an error. A missing asset and
    /// one of the wrong type are logged differently, and both give null.
    /// </summary>
    public static ZoneKeyData? GetZoneKey(this IIdToDataService references, Key key)
    {
        if (key == Key.None)
            return null;
        var asset = references.Find((int)key);
        if (asset is null)
            Log.Error($"Could not find data for Zone Key {key}");
        else if (asset is not ZoneKeyData)
            Log.Error($"{key} is not a ZoneKeyData, but {asset.Name}({asset.GetType().Name})");
        return asset as ZoneKeyData;
    }

    public static BaseEntityConfigData? GetEntity(this IIdToDataService references, EntityId entityId)
    {
        if (!references.TryGetEntity(entityId, out var asset))
            Log.Error($"Could not find data for Entity {entityId}");
        return asset;
    }

    /// <summary>
    /// An unknown id gives false silently, which lets callers probe. An asset of another type is
    /// logged first, so GetEntity then logs twice.
    /// </summary>
    public static bool TryGetEntity(
        this IIdToDataService references, EntityId entityId, [NotNullWhen(true)] out BaseEntityConfigData? asset)
    {
        var found = references.Find(entityId.Key);
        if (found is not (null or BaseEntityConfigData))
        {
            Log.Error($"EntityId {entityId} is not stored in a BaseEntityConfigData, probably it is inside a ISubIdProvider, "
                + $"linked asset: {found.Name}({found.GetType().Name})");
        }

        return (asset = found as BaseEntityConfigData) is not null;
    }

    /// <summary>
    /// Chooses the wrapper by the config's runtime type, so a config passed as its base type still
    /// gets its own wrapper. DoNotWrapExceptions lets an exception from the constructor reach the
    /// caller as it is, not inside a TargetInvocationException.
    /// </summary>
    public static object CreateWrapper<TConfig>(this IIdToDataService references, TConfig config) where TConfig : notnull =>
        TypeConversions.ConfigToWrapper[config.GetType()]
            .GetConstructor([config.GetType(), typeof(IIdToDataService)])!
            .Invoke(BindingFlags.DoNotWrapExceptions, null, [config, references], null);

    /// <summary>
    /// Returns an array with an element for each id, which is filled when its asset is registered. It is null if the source is.
    /// </summary>
    [return: NotNullIfNotNull(nameof(source))]
    public static T?[]? ArrayDeferAssign<T>(this IIdToDataService references, Key[]? source) where T : ConfiguredAsset
    {
        var slots = source.Select(_ => (T?)null);
        // For the ids 5 and 0, with 5 not yet registered, slot 1 is set to null at once and slot 0
        // is filled when 5 is added.
        foreach (var (position, key) in (source ?? []).Index())
            references.DeferAssignment((int)key, asset => slots![position] = Check(key, asset));
        return slots;

        // Lets null through and names the key if the type is wrong. For a setter that had to wait,
        // the exception surfaces in AddData, not in the call that asked for the asset.
        static T? Check(Key key, ConfiguredAsset? asset) => asset is null or T ? (T?)asset : throw new InvalidOperationException(
            $"Could not set value for '{key}' - Expected type: {typeof(T).Name}, Applied type: {asset.GetType().Name}"
            + WrapperUtils.TypeAdvice);
    }

    [return: NotNullIfNotNull(nameof(source))]
    public static T?[]? ArrayDeferAssign<T>(this IIdToDataService references, EntityId[]? source) where T : ConfiguredAsset =>
        source is null ? null : references.Fill<T, T?[]>(new T?[source.Length], source.SelectWithNullCheck(id => id.Key));

    /// <summary>
    /// The list is built from an array of nulls because setters write by index, which needs
    /// existing elements and not just capacity.
    /// </summary>
    [return: NotNullIfNotNull(nameof(source))]
    public static List<T?>? ArrayDeferAssign<T>(this IIdToDataService references, List<Key>? source) where T : ConfiguredAsset =>
        source is null ? null : references.Fill<T, List<T?>>([.. new T?[source.Count]], source.Select(key => (int)key));

    [return: NotNullIfNotNull(nameof(source))]
    public static List<T?>? ArrayDeferAssign<T>(this IIdToDataService references, List<EntityId>? source) where T : ConfiguredAsset =>
        source is null ? null : references.Fill<T, List<T?>>([.. new T?[source.Count]], source.Select(id => id.Key));

    /// <summary>
    /// Shared by arrays and lists. TSlots is a class, so the setters write to the same object that
    /// is returned.
    /// </summary>
    private static TSlots Fill<T, TSlots>(this IIdToDataService references, TSlots slots, IEnumerable<int> ids)
        where T : ConfiguredAsset
        where TSlots : class, IList<T?>
    {
        foreach (var (position, id) in ids.Index())
            references.DeferAssignment(id, asset => slots[position] = (T?)asset);
        return slots;
    }

    private static ConfiguredAsset? Find(this IIdToDataService references, int id) =>
        references.TryGetData(id, out var asset) && asset.IsAlive() ? asset : null;
}
