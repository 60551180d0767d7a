/*
 * Turns authoring data into the lists of records that the pipeline passes on. The public methods
 * work independently of each other, share no state and build new lists, so they can be called in
 * any order. Where a method takes a logger, problems go there and a null logger drops them, while
 * the stage checks write to Log. A record with a reported problem is usually still produced, with
 * the first candidate or the value as it stands.
 */
namespace Pallmere.Pipeline;

/// <summary>Computes the records that aren't stored in a single asset. Problems in the data are reported and don't stop it.</summary>
public static partial class PipelineSharedCode
{
    /// <summary>Computes which quests unlock each type, area and entity. Quests in a type's own record are ignored.</summary>
    public static void ExportIdUnlocks(
        ZoneQuestsConfig questsContainer,
        IEnumerable<ZoneUnlockConfig> typeUnlocksSource,
        out List<ZoneUnlockConfig> typeUnlocksTarget,
        out List<ZoneUnlockUnveilGroupByQuestConfig> unveilGroupIdUnlocksTarget,
        out List<ZoneUnlockByQuestConfig> idUnlocks)
    {
        // Each row gets a new empty list, so adding quests below doesn't change the source
        // records. The other values of the row are kept.
        typeUnlocksTarget = [.. typeUnlocksSource.Select(unlock => unlock with { UnlockQuestIds = [] })];
        unveilGroupIdUnlocksTarget = [];
        idUnlocks = [];
        foreach (var unlock in questsContainer.Unlocks.FindAll(unlock => unlock.QuestId.IsValid))
        {
            var type = unlock.UnlockType;
            var group = unlock.UnlockUnveilGroupId;
            var id = unlock.UnlockId;
            // Each unlock goes into one table only: the type wins over the unveil group, and the
            // entity is used when neither is set. An unlock with both a type and a valid group is
            // therefore listed under the type alone.
            var quests = type != Key.None
                ? Row(typeUnlocksTarget, x => x.ZoneType == type,
                    new() { ZoneType = type, UnlockLevels = [], UnlockQuestIds = [], UnlockRequiredBuilding = [] }).UnlockQuestIds
                : group.IsValid
                    ? Row(unveilGroupIdUnlocksTarget, x => x.UnveilGroupId == group, new() { UnveilGroupId = group, UnlockQuests = [] })
                        .UnlockQuests
                    : Row(idUnlocks, x => x.EntityId == id, new() { EntityId = id, UnlockQuests = [] }).UnlockQuests;
            // Several unlocks can name the same quest for one target, and it is listed once.
            // Adding here also changes the row in the table, because both refer to the same list.
            if (!quests.Contains(unlock.QuestId))
                quests.Add(unlock.QuestId);
        }

        // Returns the first matching row, or appends the fresh one. The caller builds the fresh
        // row on each call, and it is discarded if a match exists.
        static T Row<T>(List<T> table, Func<T, bool> matches, T fresh)
        {
            if (table.TryFindIndex(matches, out var index))
                return table[index];
            table.Add(fresh);
            return fresh;
        }
    }

    public static List<ResourceFactoryItemConfig> ParseResourceFactory(Action<ResourceFactoryItemSetting>? onItemProcessed)
    {
        var items = new List<ResourceFactoryItemConfig>();
        foreach (var item in RuntimeEditorCode.LoadAllAssetsOfType<ResourceFactoryItemSetting>())
        {
            items.Add(
                new() { ResourceType = item.ResourceType, Prefab = item.Prefabs, OrderIndex = item.OrderIndex, LocaKey = item.LocaKey });
            // Runs after the item's record has been added, once for each asset and before the next
            // one is handled.
            onItemProcessed?.Invoke(item);
        }

        return items;
    }

    /// <summary>
    /// Fixed rows that tie entities known from constants to their types.
    /// </summary>
    public static IEnumerable<ZoneTypeConfig> VideoAdsZoneTypeConfigs() =>
    [
        new() { EntityId = EntityIdConstants.VideoAdsProcessEntityId, ZoneType = Key.VideoAdsProcess },
        new() { EntityId = EntityIdConstants.VideoAdBalloon, ZoneType = Key.VideoAdBalloon },
        new() { EntityId = EntityIdConstants.VideoAdEnergyAlarm, ZoneType = Key.VideoAdEnergyAlarm },
    ];

    public static List<ZoneStageMetaConfig> ComputeStageMetaConfigs(IEnumerable<StageMetaData> stageMetaContainers) =>
        [.. stageMetaContainers.Select(ComputeStageMetaConfig)];

    /// <summary>
    /// Finds the one building that each fragment type is spent on. The result has at most one
    /// record for a type.
    /// </summary>
    public static List<ZoneFragmentConfig> ComputeFragmentConfigs(List<ZonePricingConfig> pricingConfigs, IPipelineLogger? logger)
    {
        // Other types can cost fragments as well, but only prices in this group count as a use.
        var buildings = pricingConfigs.FindAll(pricing => ZoneKeyLookUp.IsInGroup(pricing.ZoneType, Group.FragmentBuildings));
        var fragments = new List<ZoneFragmentConfig>();
        foreach (var fragment in ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.FragmentType))
        {
            var name = GameEnum.GetName(fragment);
            // One cost in any of a building's prices is enough. The list has an entry for each
            // pricing record, so two records of the same building count as two users.
            var users = buildings.FindAll(pricing => pricing.Prices.Exists(price => price.Costs.Exists(cost => cost.ZoneType == fragment)))
                .Select(pricing => pricing.ZoneType);
            // With three users there is one error, and the record still names the first of them in
            // the order of the pricing list.
            if (users.Count > 1)
            {
                logger?.LogError($"Fragment {name} is used in multiple ({users.Count}) building pricing configs: "
                    + $"{users.Select(GameEnum.GetName).Join(", ")}. Only one building allowed per fragment type!");
            }

            // An unused type gives a warning and no record, so readers of the result can't expect
            // every fragment type in it.
            if (users.Count > 0)
                fragments.Add(new() { Key = fragment, Building = users[0] });
            else
                logger?.LogWarning($"Fragment type {name} is not used in any fragment building.");
        }

        return fragments;
    }

    /// <summary>
    /// The two home stages, the listed stage types and stages that aren't exported for production
    /// may stand without a predecessor.
    /// </summary>
    private static bool NeedsPreviousStage(StageMetaData stage) =>
        stage.StageId != EntityIdConstants.HomeStage
        && stage.StageId != EntityIdConstants.OldHomeStage
        && stage.StageType is not
            (ZoneStageType.Event or ZoneStageType.TimedStage or ZoneStageType.MazeEventStage or ZoneStageType.ProceduralStage)
        && stage.ExportType == StageExportType.Production;

    private static ZoneStageMetaConfig ComputeStageMetaConfig(StageMetaData stage)
    {
        var start = stage.PlayerStartPosition;
        // The smaller of two opposite edges becomes the origin of the grid, so an area with Left 8
        // and Right 3 gives a BuildingGridX of 3.
        var area = stage.BuildingGridArea;
        // Neither check stops the export: the stage gets its record with the values as they are.
        if (stage.PreviousStage.IsInvalid && NeedsPreviousStage(stage))
            Log.Error($"The stage: ({stage.StageId.Key}), does not has a previous stage assigned");
        // Event stages are exempt from this check, but timed stages and the other types must have
        // a start position inside the stage.
        if (stage.StageType != ZoneStageType.Event && !stage.IsValidCellPosition(start.X, start.Y))
            Log.Error($"Invalid player start position in stage: {stage.GetStageName()}, {start}, stage size: {stage.Size}");

        return new ZoneStageMetaConfig
        {
            StageId = stage.StageId,
            PreviousStage = stage.PreviousStage,
            Name = stage.GetStageName(),
            Width = stage.Size.X,
            Height = stage.Size.Y,
            OffsetX = stage.Offset.X,
            OffsetY = stage.Offset.Y,
            OffsetZ = stage.Offset.Z,
            PlayerStartX = start.X,
            PlayerStartY = start.Y,
            BuildingGridX = Math.Min(area.Left, area.Right),
            BuildingGridY = Math.Min(area.Top, area.Bottom),
            BuildingGridWidth = area.Width,
            BuildingGridHeight = area.Height,
            StageType = stage.StageType,
            IsDebugStage = stage.ExportType == StageExportType.Testing,
            WeatherCondition = stage.WeatherCondition,
            Theme = stage.Theme,
            PlayerCharacters = stage.PlayerCharacters,
        };
    }
}
