/*
 * Follows the keys in the design documents to the texts, icons, models and scenery that present
 * them, and checks where the home land allows building. The key sets come from the key mapping, by
 * archetype or by group, and Names turns a key back into its name for text keys and messages. Most
 * checks collect the offenders into a list that must be empty, so one failure shows them all.
 */
using Generated;
using Pallmere.Content.Stages;
using Pallmere.Content.Startup;
using Pallmere.Content.Ui;
using Pallmere.Design;
using Pallmere.Shared.Json;
using static Modules.GameEnums.ZoneArchetype;

namespace Pallmere.Content.Tests;

/// <summary>Tests that everything in the design that a player can meet has the assets to be shown.</summary>
public sealed class DesignLooksTests : IDisposable
{
    private const int LongestLine = 90;

    /// <summary>
    /// The document maps names to keys, and this turns it around. ToDictionary throws if two names
    /// share a key, which would fail the tests of this class that use it.
    /// </summary>
    private static readonly Dictionary<Key, string> Names =
        Read<Dictionary<string, Key>>(GameDesign.GENERATED_ZoneEnum_ZoneKey).ToDictionary(entry => entry.Value, entry => entry.Key);

    private static IEnumerable<Key> Goods => KeysOf(RecipeType, ResourceType, Consumable, FragmentType);

    /// <summary>
    /// Blockers, spawn points and the player character are exempt from the checks for names and
    /// models.
    /// </summary>
    private static IEnumerable<Key> Objects => KeysOf(ZoneTypeNames.Group.WorldObject)
        .Except(KeysOf(Blocker, SpawnPoint)).Except([Key.PlayerCharacter]);

    public void Dispose() => GameHost.Clear();

    [Theory, InlineData(Locale.en_DK), InlineData(Locale.de_DE)]
    public void Goods_and_objects_have_names_and_dialogs_have_short_lines(Locale language)
    {
        var texts = Texts.Read(language);
        // These are text keys and not the lines themselves, which differ by language.
        var lines = ReadGenerated<ZonePlayerConfig>(DocumentNames.Of(GameDesign.GENERATED_ZonePlayerConfig))
            .DialogConfigs.SelectMany(dialog => dialog.Messages).Select(message => message.Text).ToList();
        var names = Goods.Concat(Objects.Except(KeysOf(Scenery)))
            .Concat(KeysOf(MergeTwoBoardItem))
            .Select(key => Names[key] + UiLoca.NameSuffix);

        string[] missing = [.. names.Concat(lines).Where(key => !texts.ContainsKey(key))];
        // A key without a text compares null with the limit, which is false, so it is reported
        // only as missing. A line of 90 characters passes and one of 91 fails.
        string[] tooLong = [.. lines.Where(key => texts.GetItem(key)?.Values[0].Length > LongestLine)];

        Assert.Empty(missing);
        Assert.Empty(tooLong);
    }

    [Theory, InlineData(Locale.en_DK), InlineData(Locale.de_DE)]
    public void A_text_that_differs_for_women_and_men_has_both_variants(Locale language)
    {
        var faults = new List<string>();
        var formatter = new PallmereLocalizationFormatter(null);
        // The formatter reports a bad text through this event, so the converted values below can
        // be dropped.
        formatter.OnFormatError += (key, _, fault) => faults.Add($"{key}: {fault}");
        foreach (var (key, item) in Texts.Read(language).DataItems.Dictionary)
            formatter.ConvertValue(key, item.Values[0], 0);
        Assert.Empty(faults);
    }

    [Fact]
    public void Goods_have_pictures_and_objects_and_crops_have_models()
    {
        GameContent.Load();
        var assets = BuiltInResources.Find<GameAssetDatabase>(GameAssetDatabase.ResourceName)!;

        Assert.Empty(Without(AssetCategory.Icon, Goods, "picture")
            .Concat(Without(AssetCategory.WorldObjectPrefab, Objects, "model"))
            .Concat(Without(AssetCategory.CropSettings, KeysOf(ZoneTypeNames.Group.Crops), "plant")));

        // Yields one message for each key without an asset in the category, such as a name
        // followed by "has no model".
        IEnumerable<string> Without(AssetCategory category, IEnumerable<Key> keys, string what) =>
            keys.Where(key => !assets.Contains(category, key)).Select(key => $"{Names[key]} has no {what}");
    }

    [Fact]
    public void Every_stage_that_can_be_entered_has_scenery()
    {
        GameContent.Load();
        var assets = BuiltInResources.Find<GameAssetDatabase>(GameAssetDatabase.ResourceName)!;
        var stages = ReadGenerated<ZonePlayerConfig>(DocumentNames.Of(GameDesign.GENERATED_ZonePlayerConfig)).StageMetaConfig;

        // Event stages are exempt; the others are listed by name if they have no prefabs config.
        Assert.Empty(stages
            .Where(stage => stage.StageType != ZoneStageType.Event)
            .Where(stage => assets.GetAsset(AssetCategory.StagePrefabsConfig, stage.StageId) == null)
            .Select(stage => stage.Name));
    }

    [Fact]
    public void Nothing_can_be_built_in_the_river_or_on_a_lane_of_the_home_land()
    {
        // Areas that block building are skipped, so only cells where a player could build remain.
        var buildable = ReadGenerated<ZoneStageConfig>(DocumentNames.OfStageConfig(EntityIdConstants.HomeStage)).StageUnveilGroups
            .Where(area => !area.Flags.IsSet(ZoneStageUnveilGroupFlags.BlockBuilding)).SelectMany(area => area.Cells);

        // A cell number counts along the rows: with n cells to a row, cell 2n + 3 is column 3 of
        // row 2, for n above 3.
        Assert.DoesNotContain(buildable, cell => HomeLand.GroundOf(cell % HomeLand.Cells, cell / HomeLand.Cells) != GroundKind.Free);
    }

    /// <summary>
    /// A key that stands in several matching entries is returned several times.
    /// </summary>
    private static IEnumerable<Key> KeysOf(params ZoneArchetype[] archetypes) =>
        DesignDocuments.KeyMapping.ArchetypeEntries.Where(entry => archetypes.Contains(entry.ZoneType)).SelectMany(entry => entry.Keys);

    /// <summary>
    /// Single throws if the group has no entry or more than one, so a wrong mapping can't pass as
    /// an empty set.
    /// </summary>
    private static IEnumerable<Key> KeysOf(ZoneTypeNames.Group group) =>
        DesignDocuments.KeyMapping.GroupEntries.Single(entry => entry.ZoneType == group).Keys;

    private static T Read<T>(GameDesign document) =>
        PallmereJsonConvert.DeserializeObject<T>(DesignDocuments.Read(DocumentNames.Of(document)).Text)!;

    /// <summary>
    /// The resolver is initialized on each call, because the tests can run in any order and none
    /// can rely on another having done it.
    /// </summary>
    private static T ReadGenerated<T>(string name)
    {
        GeneratedJsonInitializer.InitializeGeneratedResolver();
        return DesignDocuments.ReadRecord<T>(name);
    }
}
