/*
 * Checks the registry that maps ids to data assets, and the look-ups that give names, groups,
 * archetypes and categories. The helpers of EditorTests create the assets and register them, and
 * the tests then delete, rename or change them. What matters is which answers follow at once,
 * which need an update or a reload, and whether a failed look-up logs, throws or just returns
 * null.
 */
namespace Pallmere.Pipeline.Tests;

public sealed class IdToDataServiceTests : EditorTests
{
    [Fact]
    public void Loading_again_drops_deleted_and_removed_assets_and_finds_the_rest_by_all_ways()
    {
        AddKey<IconTypeData>(Key.Corn, Group.Crops);
        AddKey<IconTypeData>(Key.Peas, Group.Crops);
        var wheat = AddKey<IconTypeData>(Key.Wheat, Group.Crops);
        wheat.AddConfig(new ZoneEnergyCostConfig { Cost = 3 });
        // Corn loses its asset but stays registered, while Peas is unregistered but keeps its
        // asset. Neither may be there after loading.
        RuntimeEditorCode.DeleteAsset("Assets/Corn.asset");
        Registry.Remove((int)Key.Peas);

        // Importing the registry's own asset makes it load again and rebuild its look-ups.
        RuntimeEditorCode.ImportAsset(RuntimeEditorCode.FindAssetsOfType<IdToDataService>()[0]);

        Assert.Equal([wheat.Id], Registry.GetKeys());
        Assert.Same(wheat, Registry.GetZoneKey(Key.Wheat));
        Assert.Equal([wheat], Registry.GetZoneKeyData(Group.Crops));
        Assert.Equal(3, Assert.Single(Registry.GetZoneKeyConfigs<ZoneEnergyCostConfig>()).Cost);
        Assert.False(Registry.TryGetZoneKeyData("Corn", out _));
    }

    [Fact]
    public void Names_groups_and_archetypes_follow_the_assets()
    {
        var wheat = AddKey<CurrencyTypeData>(Key.Wheat, Group.Crops);
        // Looks the group up before the changes, so that an answer kept from here would show
        // below.
        Assert.Equal([Key.Wheat], ZoneKeyLookUp.GetZoneTypes(Group.Crops));

        RuntimeEditorCode.TryRenameAsset(wheat, "Spelt");
        wheat.Groups.Clear();
        // The name and the groups follow the asset at once, but parsing does not know the new name
        // until UpdateAssetName is called.
        Assert.Equal("Spelt", GameEnum.GetName(Key.Wheat));
        Assert.Empty(ZoneKeyLookUp.GetZoneTypes(Group.Crops));
        Fails("Item of key Spelt does not exist", () => GameEnum<Key>.Parse("Spelt"));

        Registry.UpdateAssetName(wheat.Id);
        Assert.Equal(Key.Wheat, GameEnum<Key>.Parse("Spelt"));
        Assert.Equal(ZoneArchetype.CurrencyType, ZoneKeyLookUp.GetArchetype(Key.Wheat));
    }

    [Theory, InlineData(false, 2), InlineData(true, 1)]
    public void A_running_game_keeps_the_keys_of_an_archetype_as_it_first_saw_them(bool isPlaying, int seen)
    {
        Store.IsPlaying = isPlaying;
        AddKey<CurrencyTypeData>(Key.Energy);
        // The first look-up has to come between the two keys. In a running game it fixes the set,
        // so the second key is not seen; otherwise the set is found again and both are.
        Assert.Single(ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.CurrencyType));
        AddKey<CurrencyTypeData>(Key.SoftCurrency);

        Assert.Equal(seen, ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.CurrencyType).Count());
    }

    [Fact]
    public void Typed_lookups_say_what_they_found_instead()
    {
        AddEntity<GenericEntityConfigData>(5, "Fair");

        // Asking for None is no error: the result is null and nothing is logged.
        Assert.Null(Registry.GetZoneKey(Key.None));
        Assert.Null(Registry.GetZoneKey(Key.Wheat));
        // An entity is registered under id 5, so the message names what was found instead of
        // saying that nothing was.
        Assert.Null(Registry.GetZoneKey((Key)5));
        Assert.Null(Registry.GetEntity(new(6)));
        // Only asks whether there is a stage, so a wrong type gives false without an error.
        Assert.False(Registry.HasStageMetaData(new(5)));
        Logged(
            "Could not find data for Zone Key Wheat",
            "5 is not a ZoneKeyData, but Fair(GenericEntityConfigData)",
            "Could not find data for Entity EntityId: 6");
    }

    [Fact]
    public void Ids_are_named_by_their_assets_and_placed_objects_by_their_stage()
    {
        var home = AddStage("Home", Home, "1");
        AddKey<SceneryData>(Key.Boulder);
        Place(home, 20, Key.Boulder);
        home.SetAlias(20, "BigOne");
        var names = new DavoGameIdMeta();

        // The stage is named by its asset and the placed object by the alias its stage holds. The
        // key of Boulder has an asset as well, yet it gets no name here.
        Assert.Equal(["Home", "BigOne", null], ((List<int>)[Home.Key, 20, (int)Key.Boulder]).Select(id => names.GetValueOrDefault(id)));
    }

    [Fact]
    public void Assets_of_an_enumeration_value_are_found_by_category()
    {
        var assets = new EnumGameAssets();
        var id = ConfiguredAssets.RootState;
        assets.AddAsset(GameEnums.ConfiguredAssets, (int)id, new IdAsset { Category = AssetCategory.Icon });
        var settings = new IdAsset { Category = AssetCategory.CropSettings, AssetReference = new() { GUID = "b" } };
        // A second asset for the same value joins the first in one entry, so
        // ConfiguredAssetsAssets has a single element and the category tells the two apart.
        assets.AddAsset(GameEnums.ConfiguredAssets, (int)id, settings);

        Assert.Equal("b", assets.GetAsset(id, AssetCategory.CropSettings)!.GUID);
        Assert.Single(assets.ConfiguredAssetsAssets);
        Fails("Asset not found RootState, category = StageState", () => assets.GetAsset(id, AssetCategory.StageState));
    }
}
