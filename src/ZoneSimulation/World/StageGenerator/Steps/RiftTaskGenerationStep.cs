/*
 * Turns challenge configurations into tasks for the objects placed on a stage, so
 * StageObjectGenerationStep must have filled ResultPlacedObjects before. GenerateTasks counts the
 * placed objects by type, prices the items of each task with GetEnergyCostFor, and lets
 * GetStageChallengeAmount convert the target energy into a number of items.
 */
namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>Creates tasks to collect objects of a stage. All tasks need about the same energy.</summary>
public class RiftTaskGenerationStep
{
    public List<ZoneStageChallengeConfig> ResultTasks = [];

    public void GenerateTasks(
        int taskAmount, int targetEnergy, List<ZoneStageChallengeItemsConfig> availableTasks,
        StageObjectGenerationStep stageObjectGenerationStep,
        IZoneListReadAccess<ZoneCollectableLootConfig, Key> collectableLootResolver,
        IZoneListReadAccess<ZoneEnergyCostConfig, Key> energyCostResolver,
        ProceduralStageRandom random)
    {
        ResultTasks = [];
        var counts = stageObjectGenerationStep.ResultPlacedObjects.CountBy(placed => placed.ZoneType).ToDictionary();

        foreach (var task in availableTasks)
        {
            // Keeping only items that exist on the stage makes the lookups in counts below
            // succeed. A task must not list an item twice, because ToDictionary throws on a
            // repeated key.
            var energies = task.Items
                .Where(counts.ContainsKey)
                .ToDictionary(item => item, item => GetEnergyCostFor(item, collectableLootResolver, energyCostResolver));
            if (energies.Count == 0)
                continue;

            ResultTasks.Add(new ZoneStageChallengeConfig
            {
                ChallengeKey = task.ChallengeKey,
                StageItemCount = energies.Keys.Sum(item => counts[item]),
                StageRequiredAmount = GetStageChallengeAmount(targetEnergy, counts, energies),
            });
        }

        // Surplus tasks are dropped at random only now, so a task without items on this stage
        // never takes up a place. Fewer than taskAmount may remain.
        while (ResultTasks.Count > taskAmount)
            ResultTasks.RemoveAt(random.Range(ResultTasks.Count));
    }

    public static int GetEnergyCostFor(
        Key zoneType,
        IZoneListReadAccess<ZoneCollectableLootConfig, Key> collectableLootResolver,
        IZoneListReadAccess<ZoneEnergyCostConfig, Key> energyCostResolver)
    {
        var isCollectable = ZoneKeyLookUp.HasArchetypeType(zoneType, ZoneArchetype.Collectable)
            || ZoneKeyLookUp.HasArchetypeType(zoneType, ZoneArchetype.ResourceFactoryCollectableType);
        // The 0 makes GetStageChallengeAmount treat the item as free and require all of its kind.
        if (!isCollectable || !collectableLootResolver.TryGet(zoneType, out var config))
            return 0;

        if (config.IsEnergyCostOverriden)
            return config.OverrideEnergyValue;

        // Only the first loot entry counts: a value of 5 and a resource cost of 3 give 15. A
        // resource without a cost entry gives 0.
        var loot = config.Loot[0];
        return loot.DefaultValue * (energyCostResolver.TryGet(loot.Resource)?.Cost ?? 0);
    }

    /// <summary>
    /// Returns how many items have to be collected to use this much energy, beginning with the cheapest. Items that cost nothing are always
    /// included.
    /// </summary>
    public static int GetStageChallengeAmount(
        int targetEnergy, Dictionary<Key, int> countDict, Dictionary<Key, int> countEnergyDict)
    {
        // Take a target of 50 with 2 free items, 3 items at 10 and 4 at 15. The free ones count 2,
        // the next 3 use up 30, and the remaining 20 need 2 more, rounded up from 1.33, so the
        // result is 7.
        var remaining = targetEnergy;
        var amount = 0;
        foreach (var (item, energy) in countEnergyDict.OrderBy(pair => pair.Value))
        {
            if (energy == 0)
            {
                amount += countDict[item];
                continue;
            }

            // Rounding up can overshoot the target, which leaves remaining below zero. The limit
            // keeps the amount within what the stage holds.
            var taken = Math.Min(countDict[item], (int)Math.Ceiling((double)remaining / energy));
            remaining -= taken * energy;
            amount += taken;
            if (remaining < 1)
                break;
        }

        return amount;
    }
}
