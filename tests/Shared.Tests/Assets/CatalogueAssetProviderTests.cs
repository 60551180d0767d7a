namespace Pallmere.Shared.Tests.Assets;

public sealed class CatalogueAssetProviderTests : AssetStage
{
    private AssetReference BarnReference => Database.GetAsset(AssetCategory.WorldObjectPrefab, Barn)!;

    private AssetReference RuinReference => Database.GetAsset(AssetCategory.WorldObjectPrefab, Ruin)!;

    [Fact]
    public void All_who_ask_for_an_asset_share_its_load_until_somebody_unloads_it()
    {
        var found = new List<Template?>();
        Provider.LoadAssetAsync<Template>(BarnReference, found.Add, true, null);
        Provider.LoadAssetAsync<Template>(BarnReference, found.Add, true, null);
        Assert.Empty(found);
        PassFrames(2);
        Provider.LoadAssetAsync<Template>(BarnReference, found.Add, true, null);
        Assert.Equal(3, found.Count);
        Assert.Single(found.Distinct());

        Assert.True(Provider.UnloadAsset(BarnReference));
        Assert.False(Provider.UnloadAsset(BarnReference));
        Provider.LoadAssetAsync<Template>(BarnReference, found.Add, true, null);
        PassFrames(2);
        Assert.Equal(2, found.Distinct().Count());
    }

    [Fact]
    public void A_template_stands_for_its_object_and_that_objects_components()
    {
        using var log = new LogRecorder();
        Provider.LoadAssetAsync<Door>(BarnReference, door => Story.Add(door!.SceneObject.Name), true, null);
        Provider.LoadAssetAsync<Camera>(BarnReference, camera => Story.Add(camera == null ? "no camera" : "camera"), true, null);
        PassFrames(2);
        Assert.Equal(["Barn", "no camera"], Story);
        Assert.Contains("Failed to cast", Assert.Single(log.Lines).Message!.ToString());
        Assert.NotSame(Provider.GetCachedAsset<Door>(BarnReference), Provider.InstantiateCachedAsset<Door>(BarnReference));
    }

    [Fact]
    public void A_failed_load_stays_failed_until_it_is_unloaded()
    {
        Provider.LoadAssetAsync<Template>(RuinReference, _ => Story.Add("loaded"), true, () => Story.Add("failed"));
        PassFrames(2);
        Provider.LoadAssetAsync<Template>(RuinReference, _ => Story.Add("loaded"), true, () => Story.Add("failed again"));
        Provider.LoadAssetAsync<Template>(new AssetReference(), _ => Story.Add("loaded"), true, () => Story.Add("not set"));
        Assert.Equal(["failed", "failed again", "not set"], Story);
        Assert.True(Provider.IsAssetCachedAndLoaded(RuinReference));
        Assert.Null(Provider.GetCachedAsset<Template>(RuinReference));
    }

    [Fact]
    public void A_list_is_loaded_when_each_of_it_is()
    {
        Provider.LoadAssetsAsync([BarnReference, BarnReference], () => Story.Add("all"), () => Story.Add("failed"));
        Provider.LoadAssetsAsync([BarnReference, RuinReference], () => Story.Add("never"), () => Story.Add("failed"));
        PassFrames(2);
        Assert.Equal(["all", "failed"], Story);
    }
}
