/*
 * Runs the whole generation of a rift stage, with retries. GenerateStage calls
 * GenerateStageWithSettings with successive seeds and returns the first result that comes back
 * without an exception. Each attempt creates its own random source and MapGenerator, so nothing
 * carries over from a failed one. The generator keeps the intermediate results between its steps,
 * which therefore have to run in the order given here.
 */
using System.Diagnostics;

namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>
/// Generates rift stages. The game server generates the same stage from the same inputs, so no draw, list order or rounding may change.
/// </summary>
public static partial class ZoneProceduralStageGenerator
{
    /// <summary>
    /// With seed 7, the attempts use 7, 8, 9, 10 and 11.
    /// </summary>
    private const int MaxAttempts = 5;

    /// <summary>
    /// Tries one seed after the other, beginning with the given one, until a stage can be generated. Only square maps have space for large
    /// objects.
    /// </summary>
    public static ZoneProceduralStageData GenerateStage(
        EntityId stageId, int mapWidth, int mapHeight, uint seed, int matchingNpcCount, ZoneRiftBalancingConfig balancingConfig,
        List<QuestRiftMissionConfig> availableMissions, ZoneRiftBaseShapeGenerationConfig baseShapeSettings,
        ZoneRiftUnveilGenerationConfig unveilSettings, ZoneRiftStageWorldObjectGenerationConfig stageObjectSettings,
        List<ZoneStageChallengeItemsConfig> availableTasks,
        IZoneListReadAccess<ZoneFootprintConfig, Key> footprintResolver,
        IZoneListReadAccess<ZoneCollectableLootConfig, Key> collectableLootResolver,
        IZoneListReadAccess<ZoneEnergyCostConfig, Key> energyCostResolver)
    {
        for (var attempt = 0u; attempt < MaxAttempts; attempt++)
        {
            // Seed 0 is replaced by 1, so an attempt never runs with 0.
            var attemptSeed = Math.Max(1, seed + attempt);
            try
            {
                // The two methods take the tasks at different positions in their parameter lists.
                return GenerateStageWithSettings(
                    stageId, mapWidth, mapHeight, attemptSeed, matchingNpcCount, balancingConfig, availableMissions, availableTasks,
                    baseShapeSettings, unveilSettings, stageObjectSettings, footprintResolver, collectableLootResolver, energyCostResolver);
            }
            catch (Exception exception) when (attempt < MaxAttempts - 1)
            {
                // Reached by attempts 0 to 3. The loop then goes on with the next seed.
                PallmereCoreLogger.Warning($"Generating Stage with seed {attemptSeed} failed: {exception.Message}");
            }
            catch (Exception exception)
            {
                // Only the last attempt gets here. It logs the full exception, then the loop ends
                // and the throw below reports the failure to the caller.
                PallmereCoreLogger.Error($"Generating Stage with seed {attemptSeed} failed");
                PallmereCoreLogger.Exception(exception);
            }
        }

        // Names the initial seed, from which the seeds of all attempts follow.
        throw new ZoneSimulationException(
            $"Could not generate any stage without errors after {MaxAttempts} tries using initial seed {seed}");
    }

    /// <summary>Makes one attempt. It throws for seeds whose shape can't be fenced or filled.</summary>
    public static ZoneProceduralStageData GenerateStageWithSettings(
        EntityId stageId, int mapWidth, int mapHeight, uint seed, int matchingNpcCount, ZoneRiftBalancingConfig balancingSettings,
        List<QuestRiftMissionConfig> availableMissions, List<ZoneStageChallengeItemsConfig> availableTasks,
        ZoneRiftBaseShapeGenerationConfig baseShapeSettings, ZoneRiftUnveilGenerationConfig unveilSettings,
        ZoneRiftStageWorldObjectGenerationConfig stageObjectSettings,
        IZoneListReadAccess<ZoneFootprintConfig, Key> footprintResolver,
        IZoneListReadAccess<ZoneCollectableLootConfig, Key> collectableLootResolver,
        IZoneListReadAccess<ZoneEnergyCostConfig, Key> energyCostResolver)
    {
        PallmereCoreLogger.Log($"Generating new map with seed {seed} - matchingnpcs {matchingNpcCount}");
        // The time is only logged. It must not influence the stage, which has to come out the same
        // on slow and fast machines.
        var startTime = Stopwatch.GetTimestamp();

        // All steps draw from this one source, so an extra draw in one step changes every later
        // one, even if its own result stays the same.
        var random = new ProceduralStageRandom(seed);
        var generator = new MapGenerator(mapWidth, mapHeight);
        // Draws before the map shape does, so moving it would change the shape that a seed gives.
        generator.GenerateRiftStageBalancing(balancingSettings, availableMissions, stageObjectSettings, matchingNpcCount, random);
        generator.GenerateMapShape(baseShapeSettings, random);
        // Divides the cells of the finished shape, so it can't run before GenerateMapShape.
        generator.GenerateUnveilGroups(unveilSettings, random);
        generator.GenerateStageObjects(stageObjectSettings, footprintResolver, random);
        generator.GenerateTasks(
            balancingSettings.RiftTaskCount, balancingSettings.RiftTaskTargetEnergy, availableTasks,
            collectableLootResolver, energyCostResolver, random);
        // Stores the seed of this attempt, not the initial one. Passing it in again with the same
        // inputs gives this stage at the first attempt.
        var stageData = generator.CreateResultStageData(stageId, seed);

        PallmereCoreLogger.Log($"Generation finished {(int)Stopwatch.GetElapsedTime(startTime).TotalMilliseconds}ms");
        return stageData;
    }
}
