using Game.Services.Asset;

namespace Pallmere.Shared.Tests.Assets;

public sealed class AssetServiceTests : AssetStage
{
    private const string Loaded = "Barn,complete";
    private const string Failed = "failed,complete";
    private const string Missing = "complete,nothing";

    private delegate void Form(
        AssetService service, Key key, Action<Template?> onLoaded, IStateChartDoActivity activity, Action onFailed);

    private static readonly Form[] Forms =
    [
        (service, key, onLoaded, activity, onFailed) =>
            service.LoadAsset(key, AssetCategory.WorldObjectPrefab, onLoaded, activity, onFailed),
        (service, key, onLoaded, activity, onFailed) => service.LoadAsset<Template, int>(
            key, AssetCategory.WorldObjectPrefab, (asset, extra) => onLoaded(extra == 7 ? asset : null), 7, activity, onFailed),
        (service, key, onLoaded, activity, onFailed) => service.LoadAsset<Template, int>(
            key, AssetCategory.WorldObjectPrefab, (AssetVariation)5, (asset, extra) => onLoaded(extra == 7 ? asset : null), 7, activity, onFailed),
        (service, key, onLoaded, activity, onFailed) => service.LoadAsset<Template>(
            new EntityId((int)key), AssetCategory.WorldObjectPrefab, (asset, id) => onLoaded(id.Key == (int)key ? asset : null), activity, onFailed),
    ];

    [Theory]
    [InlineData(Barn, Loaded)]
    [InlineData(Ruin, Failed)]
    [InlineData(Unknown, Missing)]
    public void Every_form_of_loading_ends_its_activity_once(Key key, string story)
    {
        foreach (var load in Forms)
        {
            Story.Clear();
            load(Service, key, asset => Story.Add(asset?.Prototype.Name ?? "nothing"), new Activity(Story), () => Story.Add("failed"));
            PassFrames(2);
            Assert.Equal(story, string.Join(',', Story));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_asset_that_is_unloaded_early_still_reaches_all_who_wait(bool isLoading)
    {
        Load(_ => Unload());
        Load(asset => Story.Add(asset!.Prototype.Name));
        if (isLoading)
            Unload();
        PassFrames(2);
        Assert.Equal(["complete", "Barn", "complete"], Story);

        void Load(Action<Template?> onLoaded) => Service.LoadAsset(Barn, AssetCategory.WorldObjectPrefab, onLoaded, new Activity(Story));
        void Unload() => Service.UnloadAsset(Barn, AssetCategory.WorldObjectPrefab);
    }

    [Fact]
    public void A_scene_opens_beside_the_others_and_hands_over_its_root()
    {
        var farm = new SceneAssetReference { GUID = "farm" };
        Catalogue.Add("farm", () => new Template(() => new SceneObject("Farm")));
        Service.LoadAssetReference<SceneObject>(farm, root => Story.Add(root!.Name), new Activity(Story), isComponentLoadType: false);
        PassFrames(5);
        Assert.Equal(["Farm", "complete"], Story);
        Assert.NotNull(LoadedScenes.Find("Farm"));

        Service.UnloadScene(farm, () => Story.Add("unloaded"));
        PassFrames(5);
        Assert.Null(LoadedScenes.Find("Farm"));
        Service.UnloadScene(farm, () => Story.Add("nothing to unload"));
        PassFrames(5);
        Assert.Equal(["Farm", "complete", "unloaded", "nothing to unload"], Story);
    }

    [Fact]
    public void A_scene_that_breaks_down_lets_its_activity_go_on()
    {
        using var log = new LogRecorder();
        var nowhere = new SceneAssetReference { GUID = "nowhere" };
        Service.LoadAssetReference<SceneObject>(nowhere, _ => Story.Add("loaded"), new Activity(Story), false, () => Story.Add("failed"));
        PassFrames(5);
        Service.LoadAssetReference<SceneObject, int>(nowhere, (_, _) => Story.Add("loaded"), 7, new Activity(Story), () => Story.Add("failed"));
        Assert.Equal(["failed", "complete", "failed", "complete"], Story);
    }

    [Fact]
    public void A_reference_that_was_never_set_is_logged_when_nobody_else_is_told()
    {
        using var log = new LogRecorder();
        Service.LoadAssetReference<Sprite>(new SpriteAssetReference(), null, onFailed: () => Story.Add("failed"));
        Service.LoadAssetReference<Sprite>(new SpriteAssetReference(), null);

        Assert.Equal(["failed"], Story);
        Assert.Equal("AssetReference is not set (Type: Sprite)", Assert.Single(log.Lines).Message);
    }

    [Fact]
    public void Loads_of_the_one_asset_of_a_type_share_what_the_first_one_brings()
    {
        var loads = 0;
        List.Add(AssetCategory.SingletonConfiguredAssets, ConfiguredAssets.RootState, () => new RootState { Name = $"load {++loads}" });
        Database.UpdateAssetList(Database.GetGameAssetList());
        var found = new List<RootState?>();

        Service.LoadSingletonAsset<RootState>(found.Add, new Activity(Story), createNewInstance: true);
        Service.LoadSingletonAsset<RootState>(found.Add, new Activity(Story), createNewInstance: true);
        PassFrames(2);
        Service.LoadSingletonAsset<RootState>(found.Add, new Activity(Story));

        Assert.Equal(3, found.Count);
        Assert.Equal("load 1", Assert.Single(found.Distinct())!.Name);
        Assert.NotSame(found[0], Service.GetCachedAsset<RootState>(Database.GetSingletonConfiguredAssetReference<RootState>()!));
        Assert.Equal(["complete", "complete", "complete"], Story);
    }

    [Fact]
    public void Pictures_that_the_game_takes_itself_never_reach_the_database()
    {
        Assert.True(Service.IsAssetGenerationRequired(Barn));
        Service.LoadAsset<Sprite>(Barn, AssetCategory.WorldObjectPrefab, _ => { });
        Service.LoadAsset<Texture, int>(Barn, AssetCategory.WorldObjectPrefab, (_, _) => { }, 7);
        Service.LoadAsset<Template>(Barn, AssetCategory.WorldObjectPrefab, _ => Story.Add("template"));
        PassFrames(2);

        Assert.Equal([Barn, Barn], Pictures.Taken);
        Assert.Equal(["template"], Story);
        Assert.False(Service.IsAssetGenerationRequired(Barn));
    }

    private sealed class RootState : ConfiguredAsset;
}
