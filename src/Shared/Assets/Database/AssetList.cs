/*
 * Collects declared assets and registers each with the catalogue and with its own list in one
 * step, so that both know it by the same GUID. The public Add overloads turn their typed keys into
 * integer filters and pass them to the private one. Once all assets are added, CreateDatabase
 * makes them searchable.
 */
using System.Runtime.CompilerServices;

namespace Game.Shared;

/// <summary>
/// The assets that the game's content declares. Each gets a GUID that follows from its category, key and variation; the engine's catalogue
/// knows it by the GUID, and the database by all of these.
/// </summary>
public sealed class AssetList
{
    private readonly List<GameAsset> _assets = [];
    private readonly Dictionary<string, Func<object>> _recipes = [];

    /// <summary>
    /// Builds a new list on each access, so later additions don't show in a result already taken.
    /// </summary>
    public IEnumerable<(GameAsset Asset, Func<object> Make)> Entries =>
        _assets.ConvertAll(asset => (asset, _recipes[asset.AssetReference!.GUID!]));

    /// <summary>
    /// The bit cast needs an enumeration of four bytes and throws for any other size.
    /// </summary>
    public void Add<T, TKey>(AssetCategory category, TKey key, Func<T> make)
        where T : class
        where TKey : struct, Enum => Add(TypeOf<T>(), make, (int)category, Unsafe.BitCast<TKey, int>(key));

    public void Add<T>(AssetCategory category, Key key, AssetVariation variation, Func<T> make)
        where T : class => Add(TypeOf<T>(), make, (int)category, (int)key, (int)variation);

    public void Add<T>(AssetCategory category, EntityId id, Func<T> make)
        where T : class => Add(TypeOf<T>(), make, (int)category, id.Key);

    public GameAssetDatabase CreateDatabase()
    {
        var database = new GameAssetDatabase();
        // The database receives this very list, not a copy. Add everything before its first
        // lookup, because its cache isn't rebuilt for later additions.
        database.UpdateAssetList(_assets);
        return database;
    }

    private static AssetType TypeOf<T>() => typeof(T) switch
    {
        var type when type == typeof(Template) => AssetType.Prefab,
        var type when type == typeof(Sprite) => AssetType.Sprite,
        var type when type == typeof(Texture) => AssetType.Texture,
        var type when type == typeof(Material) => AssetType.Material,
        var type when type == typeof(ShaderProgram) => AssetType.Shader,
        var type when type == typeof(TextAsset) => AssetType.TextAsset,
        var type when type.IsAssignableTo(typeof(ConfiguredAsset)) => AssetType.ConfiguredAsset,
        _ => AssetType.BinaryAsset,
    };

    private void Add(AssetType type, Func<object> make, params int[] filters)
    {
        // Each filter becomes eight hex digits, so 1 and -1 give 00000001ffffffff followed by 16
        // zeros. A variation of 0 therefore gives the same GUID as no variation, and a GUID that
        // is already taken ends in an exception.
        var guid = string.Concat(filters.Select(filter => filter.ToString("x8"))).PadRight(32, '0');
        Catalogue.Add(guid, make);
        _recipes.Add(guid, make);
        _assets.Add(new GameAsset { Filters = filters, AssetType = type, AssetReference = new AssetReference { GUID = guid } });
    }
}
