/*
 * Stores assets by enum value, in one list for each supported enum. AddAsset decides whether an
 * asset is filed and AddToList puts it under its value; GetAsset picks the list by the enum's type
 * and GetItemInList searches it. Instance loads the shared asset on first use, but a caller can
 * also work with an object of its own.
 */
using System.Runtime.CompilerServices;

namespace Pallmere.Pipeline;

/// <summary>The content assets of values that have no authoring asset.</summary>
public sealed class EnumGameAssets : ConfiguredAsset
{
    public const string AssetPath = "Assets/Content/Data/EnumGameAssets.asset";

    private static EnumGameAssets? _instance;

    /// <summary>
    /// ContentFiling.FileInto empties this list and fills it again, so entries added by other code
    /// don't survive that call.
    /// </summary>
    public List<EnumToAsset<ConfiguredAssets>> ConfiguredAssetsAssets = [];
    public List<EnumToAsset<GameDesign>> GameDesignAssets = [];
    public List<EnumToAsset<Key>> ZoneKeyAssets = [];

    /// <summary>
    /// The cached object is checked on each access and loaded again if it is no longer alive.
    /// </summary>
    public static EnumGameAssets? Instance =>
        _instance.IsAlive() ? _instance : _instance = RuntimeEditorCode.LoadAssetAtPath<EnumGameAssets>(AssetPath);

    public static AssetReference? GetItemInList<T>(List<EnumToAsset<T>> list, T id, AssetCategory category) where T : struct, Enum
    {
        // Joins the assets of all entries with this id, so duplicate entries are searched too and
        // the first asset of the category wins.
        var assets = list.FindAll(entry => entry.Id.Equals(id)).SelectMany(entry => entry.AssetList);
        return assets.TryFindIndex(asset => asset.Category == category, out var position)
            ? assets[position].AssetReference
            : throw new KeyNotFoundException($"Asset not found {id}, category = {category}");
    }

    public static void AddToList<T>(List<EnumToAsset<T>> list, int id, IdAsset asset) where T : struct, Enum
    {
        // BitCast needs types of equal size, so T must be an enum with a 32-bit underlying type;
        // others throw NotSupportedException.
        var value = Unsafe.BitCast<int, T>(id);
        if (list.TryFindIndex(entry => entry.Id.Equals(value), out var position))
            list[position].AssetList.Add(asset);
        else
            list.Add(new EnumToAsset<T> { Id = value, AssetList = [asset] });
    }

    /// <summary>Adds an asset, unless the pipeline creates it itself or it belongs to a key, whose own asset contains it.</summary>
    public void AddAsset(GameEnums enumType, int id, IdAsset asset)
    {
        if (enumType is not (GameEnums.GameDesign or GameEnums.ZoneKey or GameEnums.ConfiguredAssets))
        {
            var message = $"{nameof(EnumGameAssets)} not yet supported {enumType}";
            Log.Error($"{message}, id = {id}");
            throw new NotImplementedException(message);
        }

        // Ids of GameDesign and ZoneKey pass the check above but add nothing here.
        if (enumType == GameEnums.ConfiguredAssets && id != (int)ConfiguredAssets.GENERATED_ViewGameDesignDataContainer)
            AddToList(ConfiguredAssetsAssets, id, asset);
    }

    /// <summary>
    /// The type of the id chooses the list. A supported value without an asset of the category
    /// throws KeyNotFoundException instead of giving null.
    /// </summary>
    public AssetReference? GetAsset<T>(T id, AssetCategory category) => id switch
    {
        ConfiguredAssets value => GetItemInList(ConfiguredAssetsAssets, value, category),
        GameDesign value => GetItemInList(GameDesignAssets, value, category),
        Key value => GetItemInList(ZoneKeyAssets, value, category),
        _ => throw new NotSupportedException($"Asset of type {typeof(T).Name} is not supported"),
    };
}

public struct EnumToAsset<T> : IIdAssets where T : struct, Enum
{
    public T Id;
    public List<IdAsset> AssetList;

    public readonly string Name => Id.ToString();

    public List<IdAsset> Assets
    {
        readonly get => AssetList;
        // This is a struct, so setting the list on a copy or a boxed entry leaves the entry in the
        // list unchanged.
        set => AssetList = value;
    }
}
