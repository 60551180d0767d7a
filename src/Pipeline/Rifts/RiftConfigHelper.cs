/*
 * Turns the four settings assets of a rift into the generator's records. Each record gets its zone
 * type from the caller, as the settings have none of their own for it. Outline, unveil and
 * balancing settings are copied field by field, whereas the options for placed objects are rebuilt
 * as the generator's own types by the smaller methods at the end. Nothing is validated or looked
 * up here, so the records are only as consistent as the settings.
 */
using Settings = Pallmere.Pipeline.StageWorldObjectGenerationSettings;

namespace Pallmere.Pipeline;

/// <summary>Converts a designer's settings to the records that the stage generator reads.</summary>
public static class RiftConfigHelper
{
    /// <summary>
    /// Copies field by field, so a field added to the settings reaches the generator only once it
    /// is assigned here too. The compiler doesn't report one that is left out.
    /// </summary>
    public static ZoneRiftBaseShapeGenerationConfig ConvertBaseShapeGenerationSettings(
        Key zoneType, BaseShapeGenerationSettings settings) =>
        new()
        {
            ZoneType = zoneType,
            RiftTheme = settings.RiftTheme,
            MinSize = settings.MinSize,
            MaxSize = settings.MaxSize,
            MaxDistance = settings.MaxDistance,
            EdgeDistanceX = settings.EdgeDistanceX,
            EdgeDistanceY = settings.EdgeDistanceY,
            SimulationSteps = settings.SimulationSteps,
            StartPoint = settings.StartPoint,
            PathfindingDistanceScale = settings.PathfindingDistanceScale,
            AliveWidth = settings.AliveWidth,
            FixedAliveLineWidth = settings.FixedAliveLineWidth,
            CellularSteps = settings.CellularSteps,
            InnerAliveCircle = settings.InnerAliveCircle,
            DeathLimit = settings.DeathLimit,
            BirthLimit = settings.BirthLimit,
            RemoveNonWalkableIslands = settings.RemoveNonWalkableIslands,
        };

    /// <summary>
    /// Holds only plain values, so later edits to the settings don't change a record that was
    /// already converted.
    /// </summary>
    public static ZoneRiftUnveilGenerationConfig ConvertUnveilGenerationSettings(Key zoneType, UnveilGenerationSettings settings) => new()
    {
        ZoneType = zoneType,
        RiftTheme = settings.RiftTheme,
        UnveilSeedSpacing = settings.UnveilSeedSpacing,
        MainPathSegmentWidth = settings.MainPathSegmentWidth,
        MainPathWidth = settings.MainPathWidth,
        FenceWidth = settings.FenceWidth,
        MinFenceLength = settings.MinFenceLength,
        MaxFenceLength = settings.MaxFenceLength,
        FencePushSteps = settings.FencePushSteps,
        FloodUnveilFenceConnections = settings.FloodUnveilFenceConnections,
        FloodUnveilCombineSmallFences = settings.FloodUnveilCombineSmallFences,
    };

    /// <summary>Converts the settings. The record uses the same lists.</summary>
    public static ZoneRiftBalancingConfig ConvertRiftBalancingSettings(Key zoneType, RiftBalancingSettings settings) => new()
    {
        ZoneType = zoneType,
        RiftEndRewardLootTable = settings.RiftEndRewardLootTable!,
        RiftEndRewardRollCount = settings.RiftEndRewardRollCount,
        RiftAreaCount = settings.RiftAreaCount,
        RiftPlayableAreaPercentage = settings.RiftPlayableAreaPercentage,
        RiftMissions = settings.RiftMissions,
        EasyMissionTargetDistances = settings.EasyMissionTargetDistances,
        MediumMissionTargetDistances = settings.MediumMissionTargetDistances,
        HardMissionTargetDistances = settings.HardMissionTargetDistances,
        MissionTargetDistanceRandomRange = settings.MissionTargetDistanceRandomRange,
        MissionTargetMinDistance = settings.MissionTargetMinDistance,
        RiftTaskCount = settings.RiftTaskCount,
        RiftTaskTargetEnergy = settings.RiftTaskTargetEnergy,
        RiftTaskRewards = settings.RiftTaskRewards,
        MinLockedChests = settings.MinLockedChests,
        MaxLockedChests = settings.MaxLockedChests,
        MinLockedChestKeys = settings.MinLockedChestKeys,
        MaxLockedChestKeys = settings.MaxLockedChestKeys,
        MinLockedChestKeyDistance = settings.MinLockedChestKeyDistance,
        MaxLockedChestKeyDistance = settings.MaxLockedChestKeyDistance,
        MinTreasurePockets = settings.MinTreasurePockets,
        MaxTreasurePockets = settings.MaxTreasurePockets,
        RiftEnergyTreasureCount = settings.RiftEnergyTreasureCount,
        TreasureInUnveilGroupChance = settings.TreasureInUnveilGroupChance,
    };

    /// <summary>
    /// The options are copied to new lists, so the record doesn't share the arrays of the settings.
    /// Note that NonFenceOptions becomes AreaOptions. The energy and key options are single objects
    /// without a weight, so they use ConvertStageObjectOption.
    /// </summary>
    public static ZoneRiftStageWorldObjectGenerationConfig ConvertStageWorldObjectGenerationSettings(Key zoneType, Settings settings) =>
        new()
        {
            ZoneType = zoneType,
            RiftTheme = settings.RiftTheme,
            FenceOptions = ConvertWeightedOptions(settings.FenceOptions),
            AreaOptions = ConvertWeightedOptions(settings.NonFenceOptions),
            TreasureOptions = ConvertWeightedOptions(settings.TreasureOptions),
            SmallRiftEnergyOption = ConvertStageObjectOption(settings.SmallRiftEnergyOption),
            MediumRiftEnergyOption = ConvertStageObjectOption(settings.MediumRiftEnergyOption),
            LargeRiftEnergyOption = ConvertStageObjectOption(settings.LargeRiftEnergyOption),
            LockedChestOptions = ConvertWeightedOptions(settings.LockedChestOptions),
            LockedChestKeyOption = ConvertStageObjectOption(settings.LockedChestKeyOption),
            TreasurePocketOptions = ConvertTreasurePocketOptions(settings.TreasurePocketOptions),
        };

    /// <summary>
    /// The Settings prefix tells the designer's type from the generator's type of the same name.
    /// The order of the numbers changes: weight 3, spacing 2 and upper edge 1 become an inner
    /// option with spacing 2 and upper edge 1, and the weight 3 goes outside it. All are integers,
    /// so the compiler wouldn't notice a swap.
    /// </summary>
    public static List<StageGenerationWeightedOption> ConvertWeightedOptions(IEnumerable<Settings.StageGenerationWeightedOption> options) =>
        [.. options.Select(x => new StageGenerationWeightedOption(new(x.ZoneType, x.Spacing, x.UpperEdge), x.Weight))];

    /// <summary>
    /// The designer's option has no upper edge, so it is set to 0.
    /// </summary>
    public static StageGenerationOption ConvertStageObjectOption(Settings.StageGenerationOption option) =>
        new(option.ZoneType, option.Spacing, upperEdge: 0);

    /// <summary>
    /// Keeps the order of the options and builds the list at once. An empty source gives an empty
    /// list.
    /// </summary>
    public static List<StageGenerationOption> ConvertStageObjectOptions(IEnumerable<Settings.StageGenerationOption> options) =>
        [.. options.Select(ConvertStageObjectOption)];

    /// <summary>
    /// Converts two levels: a pocket with two objects and weight 5 becomes one option that holds a
    /// list of two and the weight 5. The weight belongs to the pocket, and its objects have none.
    /// </summary>
    public static List<StageGenerationTreasurePocketOption> ConvertTreasurePocketOptions(
        IEnumerable<Settings.StageGenerationTreasurePocketOption> options) =>
        [.. options.Select(x => new StageGenerationTreasurePocketOption(ConvertStageObjectOptions(x.PockedObjects), x.Weight))];
}
