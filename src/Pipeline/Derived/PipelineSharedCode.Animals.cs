/*
 * Derives the records for animals from the objects, feeding slots and spawn points of a stage.
 * Initial productions can be computed for any stage, while feeding slots and spawn points are for
 * the home stage, which IsHome checks first. The spawn points are compared with feeding slots that
 * the caller passes in, so those must be computed before. Most problems only go to the logger,
 * which may be null, but an animal without a recipe ends the computation with an exception.
 */
namespace Pallmere.Pipeline;

public static partial class PipelineSharedCode
{
    public static List<ZoneInitialProductionConfig> ComputeInitialProductionConfig(
        DavoStageData stageData, IEnumerable<ZoneRecipeConfig> recipes, IZoneTypeForWorldObject gameIdStorage, IPipelineLogger? logger)
    {
        var result = new List<ZoneInitialProductionConfig>();
        CreateAnimalInitialProductions(stageData, recipes, gameIdStorage, logger, result);
        return result;
    }

    /// <summary>
    /// Appends one record for each animal to the caller's list. If a later animal throws, the
    /// records of the earlier ones stay in it.
    /// </summary>
    public static void CreateAnimalInitialProductions(
        DavoStageData stageData,
        IEnumerable<ZoneRecipeConfig> recipes,
        IZoneTypeForWorldObject gameIdStorage,
        IPipelineLogger? logger,
        List<ZoneInitialProductionConfig> result)
    {
        // Only the first production location of a recipe counts, so an animal named further back
        // in the list doesn't get that recipe. A lookup returns an empty sequence for a missing
        // type, which the count below relies on.
        var goods = recipes.ToLookup(recipe => recipe.ProductionLocations.GetFirst(), recipe => recipe.ProducedGood);
        foreach (var animal in GetAnimals(stageData, gameIdStorage))
        {
            var candidates = goods[animal.Type].ToList();
            if (candidates.Count == 0)
            {
                var message = $"Could not find recipe for animal: {animal}";
                logger?.LogError(message);
                throw new InvalidOperationException(message);
            }

            // Reported but not fatal: the good of the first matching recipe is used. Two recipes
            // with the same good count as ambiguous too, because duplicates aren't merged.
            if (candidates.Count > 1)
            {
                logger?.LogError($"Ambiguous recipes for animal: {animal}, {candidates.Select(GameEnum.GetName).Join(", ")}. "
                    + "Only one produced good per recipe is allowed");
            }

            result.Add(new()
            {
                EntityId = animal.Id,
                ProducedGood = candidates[0],
                ProductionCycles = PipelineZoneStateSharedCode.InitialAnimalProductionCycles,
            });
        }
    }

    public static List<ZoneFeedingSlotConfig> ComputeAnimalFeedingSlot(
        StageMetaData homeStageMeta, DavoStageData homeStage, IZoneTypeForWorldObject zoneTypeResolver, IPipelineLogger? logger)
    {
        if (!IsHome(homeStageMeta, nameof(ComputeAnimalFeedingSlot), logger))
            return [];
        // The type stands first in the tuple because Order compares the items from left to right.
        // That sorts by type and then by index, which the check for gaps needs.
        var slots = homeStage.FeedingSlots.Select(
            slot => (Type: zoneTypeResolver.GetZoneType(homeStage.StageId, slot.EntityId.Key), slot.SlotIndex));
        foreach (var ofType in slots.Order().GroupBy(slot => slot.Type))
        {
            int? previous = null;
            foreach (var slot in ofType)
            {
                // For the first slot previous is null, so the sum is null and 0 is expected.
                // Indexes 0, 1, 1, 3 report a duplicate at the second 1 and then a missing 2. A
                // wider gap gives one message: after 0, a 3 reports only the missing 1.
                var expected = previous + 1 ?? 0;
                if (slot.SlotIndex == previous)
                    logger?.LogError($"Duplicated feeding slot index: {slot} for type: {slot.Type}");
                else if (slot.SlotIndex != expected)
                    logger?.LogError($"Missing feeding slot index: {expected} for type: {slot.Type}");
                previous = slot.SlotIndex;
            }
        }

        // The check filters nothing, so slots with reported indexes are returned too, in the order
        // of the stage.
        return [.. homeStage.FeedingSlots];
    }

    public static List<ZoneAnimalSpawnPointConfig> ComputeAnimalSpawnPoint(
        StageMetaData homeStageMeta,
        DavoStageData homeStage,
        IEnumerable<ZoneStageConfig> stages,
        IReadOnlyList<ZoneFeedingSlotConfig> feedingSlots,
        IZoneTypeForWorldObject zoneTypeResolver,
        IPipelineLogger? logger)
    {
        if (!IsHome(homeStageMeta, nameof(ComputeAnimalSpawnPoint), logger))
            return [];
        // Throws if the home stage isn't among the given stages.
        var types = stages.First(stage => stage.StageId == homeStageMeta.StageId).ZoneTypeConfigs;
        var slots = feedingSlots.Select(slot => (types.Find(type => type.EntityId == slot.EntityId).ZoneType, slot.SlotIndex));
        var points = homeStage.AnimalSpawnPoints.Select(point =>
            (Type: zoneTypeResolver.GetZoneType(homeStage.StageId, point.SpawnPointId.Key), Config: point));
        // This loop only reports. The points it finds still go through the next loop and can end
        // up in the result.
        foreach (var (type, point) in points.FindAll(point => slots.Contains((point.Type, point.Config.InstanceOrderIndex))))
        {
            var name = GameEnum.GetName(type);
            logger?.LogError($"SpawnPointIndex of {point.InstanceOrderIndex} is already used by {name}. Can't use it for {name}");
        }

        var result = new List<ZoneAnimalSpawnPointConfig>();
        // The result is ordered by index, and points with the same index keep their order from the
        // stage.
        foreach (var (type, point) in points.OrderBy(point => point.Config.InstanceOrderIndex))
        {
            // A new kind of spawn point must be added here, or it is logged and left out.
            if (type is Key.PigSpawnPoint or Key.SheepSpawnPoint or Key.ChickenSpawnPoint or Key.CowSpawnPoint)
                result.Add(point);
            else
                logger?.LogError($"Unhandled SpawnPoint type of {type}");
        }

        return result;
    }

    /// <summary>
    /// The type isn't stored with the placed object, so it is resolved from the stage and the
    /// entity key before the archetype can be tested.
    /// </summary>
    internal static List<(EntityId Id, Key Type)> GetAnimals(DavoStageData stage, IZoneTypeForWorldObject types) => stage.WorldObjects
        .Select(placed => (Id: placed.EntityId, Type: types.GetZoneType(placed.StageId, placed.EntityId.Key)))
        .FindAll(placed => ZoneKeyLookUp.HasArchetypeType(placed.Type, ZoneArchetype.Animals));

    /// <summary>
    /// Logs a wrong stage under the name of the calling operation. The callers then return an empty
    /// list.
    /// </summary>
    private static bool IsHome(StageMetaData stage, string operation, IPipelineLogger? logger)
    {
        if (stage.StageId != EntityIdConstants.HomeStage)
            logger?.LogError($"{operation} was called with stage: {stage.Name}, but only the HomeStage is allowed");
        return stage.StageId == EntityIdConstants.HomeStage;
    }
}
