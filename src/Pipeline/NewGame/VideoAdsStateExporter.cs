/*
 * Creates the counters and timed processes that video ads need in a player's state and in the home
 * stage. A new game gets counters from ExportPrePlacedVideoAdStates, while AddMissingPlacements
 * completes an existing save. Both cases share ExportVideoAdProcessesToHomeStage for the
 * processes.
 */
namespace Pallmere.Pipeline;

public static class VideoAdsStateExporter
{
    /// <summary>A process that began at this time without any duration counts as finished.</summary>
    private static readonly DateTime LongAgo = new(2001, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// With ads designed for entities 5 and 9 and only 5 and 7 placed at home, the result is 5, the
    /// balloon and the energy alarm. The last two are added even without a config.
    /// </summary>
    public static List<ZoneVideoAdState> ExportPrePlacedVideoAdStates(
        IEnumerable<ZoneVideoAdConfig> videoAdConfigs, DavoStageData homeStageContent)
    {
        var placements = videoAdConfigs.Select(config => config.EntityId).ToHashSet();
        List<EntityId> owners =
        [
            .. homeStageContent.WorldObjects.Select(placed => placed.EntityId).FindAll(placements.Contains),
            EntityIdConstants.VideoAdBalloon,
            EntityIdConstants.VideoAdEnergyAlarm,
        ];
        return owners.Select(id => new ZoneVideoAdState { EntityId = id });
    }

    /// <summary>Adds counters and timers to a save for placements that were designed after it began.</summary>
    public static void AddMissingPlacements(IReadOnlyList<ZoneVideoAdConfig> adConfigs, ZoneStateContainer save)
    {
        // Stores a new list in the save if there was none, so the additions below reach the
        // player.
        var counters = save.Player.VideoAds ??= [];
        foreach (var config in adConfigs.Where(config => !counters.Exists(counter => counter.EntityId == config.EntityId)))
            counters.Add(new() { EntityId = config.EntityId });
        ExportVideoAdProcessesToHomeStage(adConfigs, save.GetStage(EntityIdConstants.HomeStage)!.ProcessData);
    }

    /// <summary>
    /// Can be repeated on the same list, because a process that is already there keeps its start
    /// time. The cooldown is optional, the cycle is not.
    /// </summary>
    public static void ExportVideoAdProcessesToHomeStage(IEnumerable<ZoneVideoAdConfig> adConfigs, List<ZoneProcessState> processStates)
    {
        foreach (var config in adConfigs)
        {
            AddIfMissing(config.CycleProcessId);
            if (config.CooldownProcessId.IsValid)
                AddIfMissing(config.CooldownProcessId);
        }

        void AddIfMissing(ProcessId id)
        {
            if (!processStates.Exists(process => process.ProcessId == id))
                processStates.Add(new() { ProcessId = id, EntityId = EntityIdConstants.VideoAdsProcessEntityId, StartTime = LongAgo });
        }
    }
}
