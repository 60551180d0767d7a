/*
 * Checks RuntimeEditorCode, the static way into the open asset store, and the
 * ZavirazozAzureduvService switch, which is itself an asset in that store. The tests cover
 * searching, renaming and batched saving, and then what is left once the store is closed. The
 * calls are static and find the store that EditorTests opened, so none of the tests passes it
 * along.
 */
namespace Pallmere.Pipeline.Tests;

public sealed class AssetStoreTests : EditorTests
{
    [Fact]
    public void Assets_are_found_by_base_class_and_folder_in_the_order_of_their_creation()
    {
        // The stages and the entity are created in neither the order of their names nor that of
        // their folders, so only the order of creation explains the results below.
        var later = AddStage("Z", new(2), "1").StageMeta;
        var entity = AddEntity<GenericEntityConfigData>(3, "Fair");
        var home = AddStage("Home", Home, "1").StageMeta;

        Assert.Equal([later, entity, home], RuntimeEditorCode.LoadAllAssetsOfType<BaseEntityConfigData>());
        // Create puts Fair directly under Assets, outside the stage folder, so it drops out
        // although its type fits.
        Assert.Equal([later, home], RuntimeEditorCode.LoadAssetsOfType<BaseEntityConfigData>(ZavirazozAzureduvService.StageFolder));
        // An asset does exist at this path, but it is no StageMetaData. A wrong type gives null
        // and not an exception.
        Assert.Null(RuntimeEditorCode.LoadAssetAtPath<StageMetaData>("Assets/Fair.asset"));
    }

    [Fact]
    public void Renaming_moves_an_asset_but_never_onto_another()
    {
        var fair = AddEntity<GenericEntityConfigData>(3, "Fair");
        AddEntity<GenericEntityConfigData>(4, "Feast");

        // Feast is taken, so the name stays as it was. The refusal neither throws nor logs an
        // error, which means a caller has to read the alias back to notice it.
        fair.SetAlias(3, "Feast");
        Assert.Equal("Fair", fair.GetAlias(3));
        fair.SetAlias(3, "Market");
        Assert.Same(fair, RuntimeEditorCode.LoadAssetAtPath<EntityConfigData>("Assets/Market.asset"));
        Assert.False(RuntimeEditorCode.FileExists("Assets/Fair.asset"));
    }

    [Fact]
    public void A_batch_of_edits_saves_what_it_changed_once_at_its_end()
    {
        var changed = new CountedAsset();
        var untouched = new CountedAsset();
        RuntimeEditorCode.CreateAsset(changed, "Assets/Changed.asset");
        RuntimeEditorCode.CreateAsset(untouched, "Assets/Untouched.asset");
        // Saves the newly created assets first. Otherwise their creation would still be pending
        // and would be counted in the batch.
        Store.Save();
        changed.Saves = untouched.Saves = 0;

        // Disposing the handle triggers the save. Inside the block nothing is written, and marking
        // an asset twice still leads to one save.
        using (new RuntimeEditorCode.MassEditAssetHandle())
        {
            RuntimeEditorCode.SetAssetDirty(changed);
            RuntimeEditorCode.SetAssetDirty(changed);
            Assert.Equal(0, changed.Saves);
        }

        Assert.Equal((1, 0), (changed.Saves, untouched.Saves));
    }

    [Theory]
    [InlineData(false, true, false, false)]
    [InlineData(true, true, true, true)]
    [InlineData(true, false, false, true)]
    [InlineData(true, false, true, false)]
    public void The_switch_holds_in_a_running_game_only_when_asked_to(bool isOn, bool inPlay, bool isPlaying, bool expected)
    {
        // Without its asset the switch reads as off, so reading it needs no set-up. The asset has
        // to exist before the two settings below are stored.
        Assert.False(ZavirazozAzureduvService.IsEnabled);
        RuntimeEditorCode.CreateAsset(new ZavirazozAzureduvService(), ZavirazozAzureduvService.AssetPath);
        ZavirazozAzureduvService.SetEnabled(isOn);
        ZavirazozAzureduvService.UseInPlaymode = inPlay;
        Store.IsPlaying = isPlaying;

        Assert.Equal(expected, ZavirazozAzureduvService.IsEnabled);
    }

    [Fact]
    public void Without_a_store_the_switch_is_off_and_nothing_cached_can_be_reached()
    {
        RuntimeEditorCode.CreateAsset(new ZavirazozAzureduvService(), ZavirazozAzureduvService.AssetPath);
        ZavirazozAzureduvService.SetEnabled(true);
        // Makes the registry exist before the store closes, so that the exception from Instance
        // below shows that no cached object is handed out.
        AddKey<IconTypeData>(Key.Wheat);

        // Dispose of the base class closes the store again after this test, so closing it twice
        // must be harmless.
        Store.Dispose();

        // Reading the switch gives false without a store, but writing it throws, as the search and
        // the registry do.
        Assert.False(ZavirazozAzureduvService.IsEnabled);
        Fails(RuntimeEditorCode.ExceptionMsg, () => _ = IdToDataService.Instance);
        Fails(RuntimeEditorCode.ExceptionMsg, () => ZavirazozAzureduvService.SetEnabled(false));
        Fails(RuntimeEditorCode.ExceptionMsg, () => RuntimeEditorCode.LoadAllAssetsOfType<StageMetaData>());
    }

    /// <summary>
    /// Counts how often the store saves it: OnBeforeSave runs once for each save.
    /// </summary>
    private sealed class CountedAsset : ConfiguredAsset, ISerializationCallbacks
    {
        public int Saves { get; set; }

        public void OnBeforeSave() => Saves++;

        public void OnAfterLoad() { }
    }
}
