/*
 * Translates between enumeration values and their names, using maps that are loaded at run time.
 * GameEnum<TEnum> keeps one set of maps per enumeration, and Initialize must fill it before most
 * lookups work. Initialize also registers a name check with the non-generic GameEnum, which lets
 * callers ask by Type. Some members throw while nothing is loaded; the Try methods and GetName
 * cope without the maps.
 */
using System.Runtime.CompilerServices;

namespace Modules.GameEnums;

/// <summary>Finds names by value, or by a type that is only known at run time.</summary>
public static class GameEnum
{
    /// <summary>
    /// Has an entry only for enumerations whose Initialize has run.
    /// </summary>
    private static readonly Dictionary<Type, Func<string, bool>> Loaded = [];

    public static string GetName<TEnum>(TEnum value)
        where TEnum : struct, Enum => GameEnum<TEnum>.GetName(value);

    /// <summary>
    /// Key takes its names from the loaded map and throws if there is none yet; other types list
    /// their compiled names, even when a map is loaded.
    /// </summary>
    public static IEnumerable<string> GetNames(Type type) =>
        type == typeof(Key) ? GameEnum<Key>.GetNames() : Enum.GetNames(type);

    /// <summary>
    /// Falls back to the compiled names until the type is registered.
    /// </summary>
    public static bool IsDefined(Type type, string name) =>
        Loaded.TryGetValue(type, out var isDefined) ? isDefined(name) : Enum.GetNames(type).Contains(name);

    internal static void Register(Type type, Func<string, bool> isDefined) => Loaded[type] = isDefined;
}

/// <summary>The names of an enumeration's values in the design data, which may contain values that this build doesn't know.</summary>
public static class GameEnum<TEnum>
    where TEnum : struct, Enum
{
    private static IReadOnlyDictionary<string, TEnum>? _map;
    private static IReadOnlyDictionary<TEnum, string>? _reversedMap;
    private static string[]? _sortedNameArray;
    private static Dictionary<string, int>? _sortedNameToIndex;

    private static IReadOnlyDictionary<string, TEnum> Map => _map ?? throw NotLoaded();

    /// <summary>
    /// Reversing needs distinct values: two names for one value make ToDictionary throw, before any
    /// field has changed.
    /// </summary>
    public static void Initialize(IReadOnlyDictionary<string, TEnum> map) => Initialize(map, CalculateReversedMap(map));

    public static void Initialize(IReadOnlyDictionary<string, TEnum> map, IReadOnlyDictionary<TEnum, string> reversed)
    {
        _map = map;
        _reversedMap = reversed;
        // The sorted names derive from the map, so they are dropped here and rebuilt on the next
        // request.
        _sortedNameArray = null;
        _sortedNameToIndex = null;
        GameEnum.Register(typeof(TEnum), IsDefined);
    }

    public static Dictionary<TEnum, string> CalculateReversedMap(IReadOnlyDictionary<string, TEnum> map) =>
        map.ToDictionary(pair => pair.Value, pair => pair.Key);

    public static bool IsDefined(string name) => Map.ContainsKey(name);

    /// <summary>
    /// BitCast needs both types to have the same size, so this works only for enumerations that are
    /// four bytes wide.
    /// </summary>
    public static bool IsDefined(int key) =>
        (_reversedMap ?? throw NotLoaded()).ContainsKey(Unsafe.BitCast<int, TEnum>(key));

    /// <summary>
    /// The return value tells whether names are loaded, and result whether the name exists. False
    /// therefore means unknown, not undefined.
    /// </summary>
    public static bool TryCheckIsDefined(string name, out bool result)
    {
        result = _map is not null && IsDefined(name);
        return _map is not null;
    }

    public static bool TryCheckIsDefined(int key, out bool result)
    {
        result = _map is not null && IsDefined(key);
        return _map is not null;
    }

    /// <summary>
    /// Returns false with the default value both for an unknown name and before loading, which
    /// EnumUtils.Parse relies on for its fallback.
    /// </summary>
    public static bool TryParse(string name, out TEnum value)
    {
        value = default;
        return _map is not null && _map.TryGetValue(name, out value);
    }

    /// <summary>
    /// Throws KeyNotFoundException for an unknown name, and InvalidOperationException before
    /// loading.
    /// </summary>
    public static TEnum Parse(string name) => Map[name];

    public static IEnumerable<TEnum> GetValues() => Map.Values;

    public static IEnumerable<string> GetNames() => Map.Keys;

    public static IReadOnlyDictionary<string, TEnum> GetMap() => Map;

    /// <summary>
    /// Built on first use and then shared by all callers, so the array must not be modified. The
    /// names B and A give [A, B] with the indices A = 0 and B = 1.
    /// </summary>
    public static (string[] Names, IReadOnlyDictionary<string, int> Indices) GetSortedNameArray()
    {
        _sortedNameArray ??= CreateSortedArray(GetNames());
        _sortedNameToIndex ??= _sortedNameArray.Index().ToDictionary(name => name.Item, name => name.Index);
        return (_sortedNameArray, _sortedNameToIndex);
    }

    public static string[] CreateSortedArray(IEnumerable<string> names) => names.Order().ToArray();

    /// <summary>
    /// Never fails: a Key value 42 that has no loaded or compiled name becomes "Key_42".
    /// </summary>
    public static string GetName(TEnum value) =>
        _reversedMap is not null && _reversedMap.TryGetValue(value, out var name) ? name : $"{typeof(TEnum).Name}_{value}";

    private static InvalidOperationException NotLoaded() => new($"The names of {typeof(TEnum)} are not loaded yet.");
}
