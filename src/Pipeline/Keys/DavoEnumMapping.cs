namespace Pallmere.Pipeline;

/// <summary>
/// Fills the tables of names without documents: those of compiled enumerations from their members, and those of keys from live views.
/// </summary>
public static partial class DavoEnumMapping
{
    private static List<Type>? _enumTypes;

    private static IIdToDataService Registry => IdToDataService.Instance;

    public static void Init()
    {
        GameEnum<Key>.Initialize(new NameToZoneKey(), new ZoneKeyToName());
        if (_enumTypes is null)
            InitEnums();
        ZoneKeyLookUp.GroupCache = new ZoneKeyToGroup();
        ZoneKeyLookUp.ArchetypeCache = new ZoneKeyToArchetype();
    }

    [MemberNotNull(nameof(_enumTypes))]
    public static void InitEnums()
    {
        _enumTypes = [];
        InitEnum<GameEnums>();
        InitEnum<AssetCategory>();
        InitEnum<AssetType>();
        InitEnum<AssetVariation>();
        InitEnum<AssetVariationGroup>();
        InitEnum<GameDesign>();
        InitEnum<ConfiguredAssets>();
        InitEnum<ZoneArchetype>();
        InitEnum<Group>();
    }

    public static void InitEnum<TEnum>() where TEnum : struct, Enum
    {
        var (values, names) = GetEnumDictionary<TEnum>();
        GameEnum<TEnum>.Initialize(values, names);
        (_enumTypes ??= []).Add(typeof(TEnum));
    }

    public static (Dictionary<string, TEnum> Values, Dictionary<TEnum, string> Names) GetEnumDictionary<TEnum>() where TEnum : struct, Enum
    {
        var names = Enum.GetValues<TEnum>().ToDictionary(value => value, value => value.ToString());
        return (names.ToDictionary(pair => pair.Value, pair => pair.Key), names);
    }

    /// <summary>Whether one of the compiled enumerations has a member with this value. Type keys aren't among them.</summary>
    public static bool IsDefinedInEnum(int key)
    {
        if (_enumTypes is null)
            InitEnums();
        return _enumTypes.Exists(type => Enum.IsDefined(type, key));
    }

    private static ZoneKeyData? Find(Key key) => Registry.TryGetData((int)key, out var asset) ? asset as ZoneKeyData : null;
}
