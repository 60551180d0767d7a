/*
 * Selects the design settings and missions with which a rift of a given theme is generated. The
 * public methods each supply a list and a test for the theme, and FindForTheme runs that search
 * once for the wanted theme and, if it finds nothing, again for the fallback. Settings are then
 * drawn at random from the matches, whereas missions are returned as a whole list.
 */
namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

// The settings of each rift theme. Themes without settings use those of wood.
public static partial class ZoneProceduralStageGenerator
{
    /// <summary>
    /// Needs at least one entry in each settings list, because a pick from an empty list throws.
    /// </summary>
    private const Key FallbackTheme = Key.RiftTheme_Wood;

    public static ZoneRiftBaseShapeGenerationConfig PickRandomBaseShapeSettingForTheme(
        Key theme, IZoneGameDesign zoneGameDesign, ProceduralStageRandom random, Action<string> logger) =>
        PickRandomSettingForTheme(theme, zoneGameDesign.RiftBaseShapeGenerationConfigs, setting => setting.RiftTheme, random, logger);

    public static ZoneRiftUnveilGenerationConfig PickRandomUnveilSettingForTheme(
        Key theme, IZoneGameDesign zoneGameDesign, ProceduralStageRandom random, Action<string> logger) =>
        PickRandomSettingForTheme(theme, zoneGameDesign.RiftUnveilGenerationConfigs, setting => setting.RiftTheme, random, logger);

    public static ZoneRiftStageWorldObjectGenerationConfig PickRandomStageObjectSettingForTheme(
        Key theme, IZoneGameDesign zoneGameDesign, ProceduralStageRandom random, Action<string> logger) =>
        PickRandomSettingForTheme(
            theme, zoneGameDesign.RiftStageWorldObjectGenerationConfigs, setting => setting.RiftTheme, random, logger);

    /// <summary>Returns the missions that fit the theme.</summary>
    public static List<QuestRiftMissionConfig> FindAvailableRiftMissionsForTheme(
        Key theme, IZoneGameDesign zoneGameDesign, Action<string> logger)
    {
        // A mission can name several themes, so it is tested with Contains. Its quest must also
        // belong to the rift stage.
        var quests = zoneGameDesign.BaseQuestGd;
        return FindForTheme(theme, FindMissions, logger);

        List<QuestRiftMissionConfig> FindMissions(Key wantedTheme) =>
        [
            .. from mission in quests.QuestRiftMissionSettings
               where quests.QuestStages.Get(mission.QuestId).StageId == EntityIdConstants.RiftStage
               where mission.RiftThemes.Contains(wantedTheme)
               select mission,
        ];
    }

    /// <summary>
    /// The draw is an index into the matches, so adding or reordering settings in the design
    /// changes what a seed picks.
    /// </summary>
    private static T PickRandomSettingForTheme<T>(
        Key theme, IZoneListReadAccess<T, Key> settings, Func<T, Key> themeOf,
        ProceduralStageRandom random, Action<string> logger)
        where T : struct
    {
        var candidates = FindForTheme(theme, wantedTheme => settings.Where(setting => themeOf(setting) == wantedTheme).ToList(), logger);
        return candidates[random.Range(candidates.Count)];
    }

    /// <summary>
    /// Can still return an empty list if the fallback has no match either. The fallback itself
    /// isn't searched twice, and the logger is called only when the theme is replaced.
    /// </summary>
    private static List<T> FindForTheme<T>(Key theme, Func<Key, List<T>> find, Action<string> logger)
    {
        var found = find(theme);
        if (found.Count > 0 || theme == FallbackTheme)
            return found;

        logger($"Could not find a setting for {GameEnum.GetName(theme)} using fallback wood");
        return find(FallbackTheme);
    }
}
