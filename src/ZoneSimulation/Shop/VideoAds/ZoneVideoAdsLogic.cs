namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Decides when an advertisement may be shown at a placement: a number of times in each cycle, with a cooldown between them. The home stage
/// contains both timers, and this class only starts them.
/// </summary>
public sealed class ZoneVideoAdsLogic(
    IZoneLocator locator, IGlobalVideoAdDataResolver allAds, IZoneListWriteAccess<ZoneVideoAdState, EntityId> placements)
    : ZoneLogic(locator), IZoneVideoAdsLogic
{
    private IZoneProcessLogic Processes => Locator.ProcessLogic;

    public int GetCurrentAdWatchId() => allAds.GlobalVideoAdState.CurrentAdWatchId;

    public int GetCycleAdCap(EntityId entityId) => entityId.IsValid ? Design.VideoAds.Get(entityId).AdCapPerCycle : 0;

    public ProcessId GetCycleProcessId(EntityId entityId) => Design.VideoAds.Get(entityId).CycleProcessId;

    public ProcessId GetCooldownProcessId(EntityId entityId) => Design.VideoAds.Get(entityId).CooldownProcessId;

    public int GetWatchedAdsInCycle(EntityId entityId, DateTime executionTime) =>
        entityId.IsInvalid || Processes.IsFinished(GetCycleProcessId(entityId), executionTime)
            ? 0
            : placements.Get(entityId).WatchedAdsInCycle;

    public bool IsCycleAdCapReached(EntityId entityId, DateTime executionTime) =>
        GetWatchedAdsInCycle(entityId, executionTime) >= GetCycleAdCap(entityId);

    /// <summary>
    /// Returns the timer that has to end before the next advertisement. If the cycle's number isn't used up, it is the one that ends first.
    /// </summary>
    public ProcessId GetProcessIdForNextPossibleAdWatch(EntityId entityId, DateTime executionTime)
    {
        if (!Design.VideoAds.TryGet(entityId, out var config))
            return ProcessId.Invalid;

        var cycle = config.CycleProcessId;
        var cooldown = config.CooldownProcessId;
        return IsCycleAdCapReached(entityId, executionTime)
            || cooldown.IsInvalid
            || Processes.GetEndTime(cycle) < Processes.GetEndTime(cooldown)
            ? cycle
            : cooldown;
    }

    public TimeSpan GetTimeToNextPossibleAdWatch(EntityId entityId, DateTime executionTime)
    {
        var left = Processes.GetTimeUntilProcessFinished(GetProcessIdForNextPossibleAdWatch(entityId, executionTime), executionTime);
        return left > TimeSpan.Zero ? left : TimeSpan.Zero;
    }

    public DateTime GetLastAdWatchedTime(EntityId entityId) =>
        Processes.GetStartTime(GetCooldownProcessId(entityId) is { IsValid: true } cooldown ? cooldown : GetCycleProcessId(entityId));

    public EntityId GetAdTargetIdForProcess(ProcessId processId) =>
        Design.VideoAds.FilteredList(
            config => config.CycleProcessId == processId || config.CooldownProcessId == processId) is [var first, ..]
            ? first.EntityId
            : throw Refusal($"ProcessId {processId} could not be found in any ZoneVideoAdConfig");

    public VideoAdsCooldownType GetCooldownType(EntityId entityId, ProcessId process) =>
        process == GetCycleProcessId(entityId) ? VideoAdsCooldownType.Cycle : VideoAdsCooldownType.PerAd;

    public string GetPlacementTypeName(EntityId entityId)
    {
        if (entityId.IsInvalid)
            return "cheat";

        var type = TypeOf(entityId);
        var name = NameOf(type).ToLowerInvariant();
        return ZoneKeyLookUp.GetArchetype(type) == ZoneArchetype.ConversionBuilding ? $"conversion_{name}" : name;
    }

    public void GenerateNewAdWatchId() => allAds.GlobalVideoAdState = new() { CurrentAdWatchId = GetCurrentAdWatchId() + 1 };

    public void AddIfNeeded(EntityId entityId)
    {
        if (!placements.Contains(entityId))
            placements.Add(new() { EntityId = entityId });
    }

    public void ValidateAdPlayAllowed(EntityId entityId, DateTime executionTime)
    {
        var cap = Design.VideoAds.Get(entityId).AdCapPerCycle;
        var watched = placements.Get(entityId).WatchedAdsInCycle;
        var wait = GetTimeToNextPossibleAdWatch(entityId, executionTime);
        if (wait > TimeSpan.Zero)
        {
            throw Refusal(
                $"Not allowed to finish ad, since the time to next ad is greater than zero for {NameOf(entityId)}. "
                + $"TimeToNextAd: {wait}, WatchedAdsInCycle: {watched + 1}/{cap}");
        }
    }

    public void AdPlayed(EntityId entityId)
    {
        ValidateAdPlayAllowed(entityId, Now);
        RestartTimers(entityId, countedWatches: 1);
    }

    public void AdDismissed(EntityId entityId) => RestartTimers(entityId, countedWatches: 0);

    private void RestartTimers(EntityId entityId, int countedWatches)
    {
        var config = Design.VideoAds.Get(entityId);
        var placement = placements.Get(entityId);
        if (Processes.IsFinished(config.CycleProcessId, Now))
        {
            Processes.Start(config.CycleProcessId, Now, GetLengthOfNewCycle(config));
            placement.WatchedAdsInCycle = 0;
        }

        if (config.CooldownProcessId.IsValid)
            Processes.Start(config.CooldownProcessId, Now, TimeSpan.FromSeconds(config.AdCooldownInSeconds));

        placement.WatchedAdsInCycle += countedWatches;
        placements.Set(placement);
    }

    private TimeSpan GetLengthOfNewCycle(ZoneVideoAdConfig config)
    {
        var period = TimeSpan.FromHours(config.AdCycleDurationInHours);
        return config.UseFixedCooldownInterval
            ? TimePeriodUtils.GetRemainingTimeInTimePeriod(Now, period, TimeSpan.FromHours(config.FixedCooldownIntervalOffsetInHours))
            : period;
    }
}
