/*
 * Builds a rift stage straight from the design, without a running game. One random source, begun
 * with the seed, picks the shape, the fog and the objects for the theme, and the generator
 * receives these picks with the seed itself.
 */
using Modules.ZoneSimulation.Logic.ProceduralStageGeneration;
using static Modules.ZoneSimulation.Logic.ProceduralStageGeneration.ZoneProceduralStageGenerator;

namespace Pallmere.Design.Tests;

public static class ShippedRifts
{
    /// <summary>Generates a rift with the usual size, for a player without friends. The theme must have all its own settings.</summary>
    public static ZoneProceduralStageData Generate(IZoneGameDesign design, Key theme, uint seed)
    {
        var stage = design.StageConfigs.Get(RiftStage);
        var random = new ProceduralStageRandom(seed);
        // Arguments are evaluated from top to bottom, and the three picks share one random source.
        // Changing their order would give other rifts for the same seeds. Assert.Fail is passed as
        // the error handler, so a missing setting fails the test.
        return GenerateStage(
            RiftStage, stage.Width, stage.Height, seed, matchingNpcCount: 0,
            design.RiftBalancingGenerationConfigs.Get(RiftBalancing_Default),
            FindAvailableRiftMissionsForTheme(theme, design, Assert.Fail),
            PickRandomBaseShapeSettingForTheme(theme, design, random, Assert.Fail),
            PickRandomUnveilSettingForTheme(theme, design, random, Assert.Fail),
            PickRandomStageObjectSettingForTheme(theme, design, random, Assert.Fail),
            [.. design.StageChallengeItems.GetList()], design.Footprints, design.CollectableLoot, design.EnergyCost);
    }
}
