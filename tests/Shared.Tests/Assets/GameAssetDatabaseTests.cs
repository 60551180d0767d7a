namespace Pallmere.Shared.Tests.Assets;

public class GameAssetDatabaseTests
{
    private const AssetCategory Icon = AssetCategory.Icon;
    private const Key Wheat = (Key)7;
    private const AssetVariation Ripe = (AssetVariation)3;

    private readonly GameAssetDatabase _database = new();

    public GameAssetDatabaseTests() => _database.UpdateAssetList(
    [
        Entry("turned", 8, (int)Icon),
        Entry("icon", (int)Icon, 7),
        Entry("second icon", (int)Icon, 7),
        Entry("ripe", (int)Icon, 7, 3),
        Entry("sown", (int)Icon, 7, -3),
        Entry("scene", (int)AssetCategory.StageScenesConfig, 7),
    ]);

    [Fact]
    public void Only_all_keys_of_an_asset_lead_to_it_in_any_order()
    {
        Assert.Equal("icon", _database.GetAsset(Icon, Wheat)?.GUID);
        Assert.Equal("ripe", _database.GetAsset(Icon, Wheat, Ripe)?.GUID);
        Assert.Equal("turned", _database.GetAsset(Icon, new EntityId(8))?.GUID);
        Assert.Null(_database.GetAssetReference(7));
        Assert.Null(_database.GetAsset(Icon, Wheat, AssetVariation.None));
        Assert.Equal("icon", _database.GetAssetVariationOrDefault(Icon, Wheat, (AssetVariation)9)?.GUID);
        Assert.IsType<SceneAssetReference>(_database.GetAsset(AssetCategory.StageScenesConfig, Wheat));
    }

    [Fact]
    public void Lists_show_variations_first_and_then_go_by_the_last_key()
    {
        Assert.Equal(["sown", "ripe"], _database.GetAllAssets(Icon, Wheat).Take(2).Select(reference => reference!.GUID));
        Assert.Equal(["icon", "second icon", "ripe", "sown", "scene"], _database.GetAllAssets(Wheat).Select(reference => reference!.GUID));
        Assert.Equal(5, _database.GetAllAssetsWithZoneType(Icon).Count);
        Assert.Empty(_database.GetAllAssets((Key)99));
    }

    [Fact]
    public void An_asset_tells_what_leads_to_it()
    {
        var ripe = new AssetReference { GUID = "ripe" };
        Assert.Equal(Icon, _database.GetAssetCategory(ripe, default));
        Assert.Equal(Ripe, _database.GetVariationOfAsset(ripe, Wheat, Icon));
        Assert.Equal(Wheat, _database.GetZoneTypeFromGuid("ripe"));
        Assert.Equal(default, _database.GetZoneTypeFromGuid("unknown"));
    }

    [Fact]
    public void Some_keys_lead_to_all_assets_that_have_them_in_this_order()
    {
        var cache = new GameAssetCache<GameAsset>([Entry("a", 5, 7), Entry("b", 7, 5), Entry("c")]);
        Assert.Equal("a", cache.GetAsset(7, 5)?.AssetReference?.GUID);
        Assert.Null(cache.GetAsset(5, 7, 0));
        Assert.Null(cache.GetAsset());
        Assert.Equal(2, cache.GetAssets(7)?.Count);
        Assert.Single(cache.GetAssets(5, 7)!);
        Assert.Equal(3, cache.GetAssets()?.Count);
    }

    [Fact]
    public void References_of_different_kinds_differ_only_as_objects()
    {
        var plain = new AssetReference { GUID = "barn" };
        var prefab = new PrefabAssetReference { GUID = "barn" };
        Assert.True(plain.Equals(prefab));
        Assert.False(plain.Equals((object)prefab));
        Assert.IsNotType<SceneAssetReference>(AssetReference.Copy(new SceneAssetReference { GUID = "farm" }));
        Assert.True(((AssetReferenceBase)"").IsNone());
    }

    private static GameAsset Entry(string guid, params int[] filters) => new()
    {
        Filters = filters,
        AssetReference = new AssetReference { GUID = guid },
        AssetType = guid == "scene" ? AssetType.Scene : AssetType.Sprite,
    };
}
