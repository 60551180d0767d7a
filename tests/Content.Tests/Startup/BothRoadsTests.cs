/*
 * Compares the design and the assets that ZavirazozAzureduvService provides while it is enabled
 * with the exported documents and the generated database. The constructor writes the draft sheets
 * and enables the service before either test asks it for anything, and Dispose restores the static
 * state that this touches. Both tests compare values by their JSON text, so two separate objects
 * with the same content count as equal.
 */
using Generated;
using Newtonsoft.Json;
using Pallmere.Design;
using Pallmere.Pipeline;
using Pallmere.Shared.Json;

namespace Pallmere.Content.Tests;

/// <summary>Tests that a designer who runs the game on the authoring assets plays the same game as the shipped one.</summary>
public sealed class BothRoadsTests : IDisposable
{
    private readonly AssetStore _store = AssetStore.Open();

    public BothRoadsTests()
    {
        GeneratedJsonInitializer.InitializeGeneratedResolver();
        Draft.Write(Draft.AllSheets);
        ZavirazozAzureduvService.SetEnabled(true);
    }

    public void Dispose()
    {
        _store.Dispose();
        // The key names and the key mapping are static, so they are set again from the design
        // documents for the tests that run later.
        GameEnum<Key>.Initialize(DesignDocuments.KeyNames);
        DesignDocuments.KeyMapping.Initialize();
        GameHost.Clear();
    }

    [Fact]
    public void Every_table_is_the_same()
    {
        IZoneGameDesign live = ZavirazozAzureduvService.GetDavoDesignAccess(DesignDocuments.Stages);
        IZoneGameDesign exported = new ZoneGameDesignAccess(new ZoneConfigContainer(
            [.. DesignDocuments.Stages.Select(stage => DesignDocuments.ReadRecord<ZoneStageConfig>(DocumentNames.OfStageConfig(stage)))],
            DesignDocuments.ReadRecord<ZonePlayerConfig>(DocumentNames.Of(GameDesign.GENERATED_ZonePlayerConfig)),
            PallmereJsonConvert.DeserializeObject<ZoneGuildConfig>(
                DesignDocuments.Read(DocumentNames.Of(GameDesign.GENERATED_ZoneGuildConfig)).Text)!));

        // GetProperties on an interface leaves out what it inherits, and GetInterfaces leaves out
        // the interface itself, so both are needed to reach every table.
        var tables = typeof(IZoneGameDesign)
            .GetInterfaces()
            .Append(typeof(IZoneGameDesign))
            .SelectMany(part => part.GetProperties())
            .ToList();
        // Without this range, a search that finds no properties would let the next assertion pass
        // on an empty list.
        Assert.InRange(tables.Count, 100, 200);
        // The table's name is part of both tuples only so that a failure says which table differs.
        Assert.All(tables, table => Assert.Equal((table.Name, Json(table.GetValue(exported))), (table.Name, Json(table.GetValue(live)))));
    }

    [Fact]
    public void Both_databases_have_the_same_assets_but_for_the_documents()
    {
        var log = Log.Written;
        var errors = new List<string>();
        // Collects errors while the content loads. The former handler is put back before the
        // assertion, so a failure there doesn't leave this one in place.
        Log.Written = (level, text, _) => errors.AddRange(level >= Engine.LogLevel.Error ? [text] : []);
        GameContent.Load();
        Log.Written = log;
        Assert.True(errors is [], string.Join("\n", errors));

        var live = (DavoObjGameAssetDatabase)ZavirazozAzureduvService.GetGameAssetDatabase()!;
        var generated = ((GameAssetDatabase)ZavirazozAzureduvService.GetGeneratedGameAssetDatabase()!).GetGameAssetList().FindAll(asset =>
            (AssetCategory)asset.Filters[0] is not (AssetCategory.GameDesignData or AssetCategory.StageConfig or AssetCategory.StageState)
            && asset.Filters[1] != (int)ConfiguredAssets.GENERATED_ViewGameDesignDataContainer);

        // Both lists are sorted, because only their content has to agree and not their order.
        Assert.Equal(generated.ConvertAll(Json).Order(), live.GetAllAssetsOldFormat().ConvertAll(Json).Order());
        // Equal JSON isn't enough here: both databases must hold the very same reference object.
        // The filters decide on the lookup: a singleton category with an id, three numbers as
        // category, key and variation, and anything else as category and entity id.
        Assert.All(generated, asset => Assert.Same(asset.AssetReference, asset.Filters switch
        {
            [(int)AssetCategory.SingletonConfiguredAssets, var id] =>
                live.GetAsset(AssetCategory.SingletonConfiguredAssets, (ConfiguredAssets)id),
            [var category, var key, var variation] =>
                live.GetAsset((AssetCategory)category, (Key)key, (AssetVariation)variation),
            var filters => live.GetAsset((AssetCategory)filters[0], new EntityId(filters[1])),
        }));
    }

    private static string Json(object? value) => JsonConvert.SerializeObject(value);
}
