/*
 * Checks how DavoObjGameAssetDatabase finds the assets listed on a zone key by category and
 * variation, and how it leads back from an asset to both. The tests change the list on the key
 * while the database exists, so its answers must follow the current list.
 */
namespace Pallmere.Pipeline.Tests;

public sealed class AssetDatabaseTests : EditorTests
{
    private readonly DavoObjGameAssetDatabase _database;

    /// <summary>
    /// The base constructor has opened the store by now, so the registry can be reached.
    /// </summary>
    public AssetDatabaseTests() => _database = new(Registry, new EnumGameAssets());

    [Fact]
    public void A_variation_is_no_default_and_of_two_defaults_each_look_up_takes_its_own()
    {
        var wheat = AddKey<IconTypeData>(Key.Wheat);
        wheat.Assets = [Icon("snowy", AssetVariation.Snowy)];
        // The snowy icon answers for its own variation only. It does not stand in for the plain
        // icon or for Fall.
        Assert.Equal((null, null, "snowy"), Answers());
        // GetAsset throws when asked for a missing variation, where GetAssetVariationOrDefault
        // returns null.
        Fails(
            "Asset not found. Category = Icon, zoneKey = Wheat, variation = Fall",
            () => _database.GetAsset(AssetCategory.Icon, Key.Wheat, AssetVariation.Fall));

        wheat.Assets.AddRange([Icon("first"), Icon("last")]);
        // With two icons without variation, the plain look-up takes the first and the fallback for
        // Fall takes the last. Reordering the list changes both answers.
        Assert.Equal(("first", "last", "snowy"), Answers());
        Assert.Equal(AssetVariation.Snowy, _database.GetVariationOfAsset(new() { GUID = "snowy" }, Key.Wheat, AssetCategory.Icon));
        Assert.Equal(AssetCategory.None, _database.GetAssetCategory(new() { GUID = "other" }, Key.Wheat));
    }

    [Fact]
    public void Stage_documents_are_not_assets_here() =>
        Assert.Throws<NotSupportedException>(() => _database.Contains(AssetCategory.StageConfig, Key.Wheat));

    private static IdAsset Icon(string guid, AssetVariation variation = AssetVariation.None) =>
        new(new AssetReference { GUID = guid }, AssetType.Sprite, AssetCategory.Icon, variation, IdAssetState.Valid);

    /// <summary>
    /// Gives three answers in this order: without a variation, for Fall, which no test provides,
    /// and for Snowy.
    /// </summary>
    private (string?, string?, string?) Answers() => (
        _database.GetAsset(AssetCategory.Icon, Key.Wheat)?.GUID,
        _database.GetAssetVariationOrDefault(AssetCategory.Icon, Key.Wheat, AssetVariation.Fall)?.GUID,
        _database.GetAssetVariationOrDefault(AssetCategory.Icon, Key.Wheat, AssetVariation.Snowy)?.GUID);
}
