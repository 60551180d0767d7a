/*
 * Collects the lookup documents that Exporter writes, each as a file name with its table. Create
 * lists them: enum tables come from NamesOf, and the others are built from the registry of keys,
 * the loaded assets and the quests. It reads what the sheets have left behind, so Exporter opens
 * the asset store and runs Draft.Write before it.
 */
using Generated;
using Modules.ZoneSimulation.Logic.Quests;
using Pallmere.Engine.Assets;
using static Generated.GameDesign;

namespace Pallmere.Design;

/// <summary>Creates the documents that map numbers to names, and keys to their kinds.</summary>
internal static class NameTables
{
    /// <summary>
    /// The list is filled at once when this is called, not while it is being read. In the table of
    /// keys, Union drops pairs that are in both sources, but a name with two different values would
    /// make ToDictionary throw.
    /// </summary>
    public static IEnumerable<(string Name, object Table)> Create() =>
    [
        Table<AssetCategory>(GENERATED_ZoneEnum_AssetCategory),
        Table<AssetType>(GENERATED_ZoneEnum_AssetType),
        Table<AssetVariation>(GENERATED_ZoneEnum_AssetVariation),
        Table<AssetVariationGroup>(GENERATED_ZoneEnum_AssetVariationGroup),
        Table<GameDesign>(GENERATED_ZoneEnum_GameDesign),
        Table<GameEnums>(GENERATED_ZoneEnum_GameEnums),
        Table<ConfiguredAssets>(GENERATED_ZoneEnum_ConfiguredAssets),
        Table<ZoneArchetype>(GENERATED_ZoneEnum_ZoneArchetype),
        Table<Group>(GENERATED_ZoneEnum_ZoneGroup),
        (DocumentNames.Of(GENERATED_ZoneEnum_ZoneKey), NamesOf<Key>().Union(GameEnum<Key>.GetMap()).ToDictionary()),
        (DocumentNames.Of(GENERATED_ZoneEnumsMapping), CreateMapping()),
        (DocumentNames.Of(GENERATED_ZoneGameIdMeta), CreateIdNames()),
        (DocumentNames.QuestTextKeys, RuntimeEditorCode.LoadAllAssetsOfType<BaseQuestData>().SelectMany(TextKeysOf).ToDictionary()),
    ];

    private static Dictionary<string, T> NamesOf<T>() where T : struct, Enum => DavoEnumMapping.GetEnumDictionary<T>().Values;

    private static (string, object) Table<T>(GameDesign document) where T : struct, Enum => (DocumentNames.Of(document), NamesOf<T>());

    /// <summary>Creates an entry for every archetype and group, because reading the keys of a missing one would fail.</summary>
    private static ZoneEnumsMapping CreateMapping()
    {
        // A lookup returns an empty sequence for an archetype without keys, where a dictionary
        // would throw. Such an archetype thus gets an entry with an empty list.
        var keys = Draft.Registry.GetAllZoneKeyData().ToLookup(key => key.Archetype, key => key.ZoneKey);
        return new ZoneEnumsMapping
        {
            ArchetypeEntries =
                [.. Enum.GetValues<ZoneArchetype>().Select(x => new ArchetypeMappingEntry { ZoneType = x, Keys = [.. keys[x]] })],
            GroupEntries =
                [.. Enum.GetValues<Group>().Select(x => new GroupMappingEntry { ZoneType = x, Keys = [.. ZoneKeyLookUp.GetZoneTypes(x)] })],
            AssetVariationEntries =
                [.. AssetVariationLookUp.Map.Select(x => new AssetVariationMappingEntry { ZoneType = x.Key, Keys = x.Value })],
        };
    }

    /// <summary>
    /// Maps numbers to names, the reverse of the enum tables. An id that occurs twice throws, even
    /// if both names are equal.
    /// </summary>
    private static Dictionary<int, string> CreateIdNames() => RuntimeEditorCode.LoadAllAssetsOfType<ConfiguredAsset>()
        .OfType<IAliasProvider>()
        .SelectMany(owner => owner.Aliases)
        .ToDictionary(alias => alias.Id, alias => alias.Name);

    /// <summary>
    /// The names must be unique across all quests, because Create puts them into one dictionary. A
    /// quest with two conditions gives four entries, ending in .name, .description, .goal1 and
    /// .goal2.
    /// </summary>
    private static IEnumerable<(string Name, string Key)> TextKeysOf(BaseQuestData quest)
    {
        // The stage of a quest must be in the registry. If its metadata is null, this line throws.
        var name = $"Quests.{Draft.Registry.GetStageMetaData(quest.StageId)!.GetStageName()}.{quest.Name}";
        yield return ($"{name}.name", ZoneQuestMetaDataLogic.QuestNameLocaKey(quest.Id));
        yield return ($"{name}.description", ZoneQuestMetaDataLogic.QuestDescriptionLocaKey(quest.Id));
        // Index counts from zero and the names from one, so the first condition becomes goal1.
        // Reordering conditions therefore changes which text belongs to which goal.
        foreach (var (index, goal) in quest.Conditions.Conditions!.Index())
            yield return ($"{name}.goal{index + 1}", ZoneQuestMetaDataLogic.ConditionDescriptionLocaKey(quest.Id, goal.QuestConditionId));
    }
}
