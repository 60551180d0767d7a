/*
 * Turns items into fill points and pays a reward for each milestone that the points cross.
 * ConvertItem is the main path: it validates, works out how many items fit, takes them, pays the
 * milestones and stores the new fill. Reaching the maximum starts the cooldown, during which
 * further items are refused until it ends or SkipCooldown is paid. Fill and cooldown id share one
 * record per building, and points beyond the maximum carry over into the next round.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Buildings that the player fills with surplus items. They pay a reward at each milestone and have a cooldown when they are full.
/// </summary>
public sealed class ZoneConversionBuildingLogic(
    IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneConversionBuildingState, EntityId, EntityId> data)
    : ZoneLogic(locator), IZoneConversionBuildingLogic
{
    public const int FillAmountPerMilestone = 100;
    public const int MilestoneAmount = 3;
    /// <summary>
    /// Three milestones of 100 points make 300 points for a full building.
    /// </summary>
    public const int MaxFillAmount = FillAmountPerMilestone * MilestoneAmount;

    public IZoneCompositeListWriteAccess<ZoneConversionBuildingState, EntityId, EntityId> Data => data;

    IZoneListReadAccess<ZoneConversionBuildingState, EntityId> IZoneConversionBuildingDataProvider.Data => data;

    private IZoneProcessLogic Processes => Locator.ProcessLogic;

    public ZoneConversionBuildingConfig GetConversionBuildingConfig(Key zoneType) => Design.ConversionBuildings.Get(zoneType);

    /// <summary>
    /// A missing list yields null and an unknown item yields -1. Neither matches the pattern, so
    /// both are refused as invalid items.
    /// </summary>
    public ZoneIntData GetConversionConfig(ZoneConversionBuildingConfig config, Key conversionItem) =>
        config.SourceResources?.FindIndex(source => source.ZoneType == conversionItem) is >= 0 and int index
            ? config.SourceResources[index]
            : throw InvalidItem(conversionItem);

    public int GetFillAmount(EntityId buildingId) => data.Get(buildingId).FillAmount;

    public int GetAmountUntilFull(EntityId buildingId) => MaxFillAmount - GetFillAmount(buildingId);

    /// <summary>
    /// Integer division drops the unfinished part, so 250 points are 2 milestones.
    /// </summary>
    public int GetMilestonesReached(EntityId buildingId) => GetFillAmount(buildingId) / FillAmountPerMilestone;

    /// <summary>
    /// The number of reached milestones is also the zero-based index of the next one. At 250 points
    /// that is index 2 with its threshold at 300, so 50 are missing.
    /// </summary>
    public int GetAmountUntilNextMileStone(EntityId buildingId) =>
        ThresholdOf(GetMilestonesReached(buildingId)) - GetFillAmount(buildingId);

    public ProcessId GetCooldownProcess(EntityId buildingId) => data.Get(buildingId).CooldownProcess;

    public bool IsOnCooldown(EntityId buildingId, DateTime executionTime) =>
        Processes.IsRunning(GetCooldownProcess(buildingId), executionTime);

    public TimeSpan GetRemainingCooldownTime(EntityId buildingId, DateTime executionTime) =>
        Processes.GetTimeUntilProcessFinished(GetCooldownProcess(buildingId), executionTime);

    public bool HasEnoughResources(EntityId entityId, DateTime executionTime)
    {
        var config = GetConfig(entityId);
        // Adds up the points of all accepted items that the player owns. The product is computed
        // as long, so that large stocks don't overflow int.
        var points = (config.SourceResources ?? []).Sum(source =>
            (long)Locator.ItemLogic.GetAmount(source.ZoneType, executionTime) * GetConversionConfig(config, source.ZoneType).Value);
        return points >= GetAmountUntilNextMileStone(entityId);
    }

    /// <summary>
    /// Takes no more items than the building needs. If the last item fills more than that, the rest counts for the next round.
    /// </summary>
    public void ConvertItem(EntityId buildingId, Key conversionItem, int itemAmount)
    {
        if (itemAmount < 1)
            throw Refusal("conversion building itemAmount must be greater than 0");

        var oldFill = GetFillAmount(buildingId);
        var config = GetConfig(buildingId);
        var points = GetConversionConfig(config, conversionItem).Value;
        // Also protects the division below from a zero divisor.
        if (points <= 0)
            throw InvalidItem(conversionItem);

        if (IsOnCooldown(buildingId, Now))
            throw Refusal($"conversion building of type {NameOf(config.ZoneType)} is on cooldown");

        // Counts how many items fit, rounding up. At 250 points and 30 per item, 50 are missing:
        // one whole item leaves 20, so up to 2 are accepted and the fill becomes 310.
        var (whole, rest) = Math.DivRem(MaxFillAmount - oldFill, points);
        var accepted = Math.Min(itemAmount, rest == 0 ? whole : whole + 1);
        var newFill = oldFill + points * accepted;
        // Collects the thresholds that lie above the old fill and not above the new one. Going
        // from 50 to 210 crosses 100 and 200, so indexes 0 and 1 are paid in one call.
        var milestones = ListExtensions.Range(0, MilestoneAmount).FindAll(i => oldFill < ThresholdOf(i) && newFill >= ThresholdOf(i));
        // Checked for all crossed milestones together before any item is taken.
        Locator.ItemLogic.EnsureGrantable(milestones.ConvertAll(_ => GetReward(buildingId, config)));

        Locator.ItemLogic.Deduct(conversionItem, accepted, useHardCurrency: false);
        Locator.NpcGachaBoostLogic.TryRollConversionBuildingRefundBoost(buildingId, conversionItem, accepted);
        foreach (var milestone in milestones)
            PayOut(buildingId, config, milestone);

        var isFull = newFill >= MaxFillAmount;
        // Runs the cooldown under the id stored in the record, so the building's cooldown queries
        // find it without a state change.
        if (isFull)
            Processes.Start(GetCooldownProcess(buildingId), Now, TimeSpan.FromSeconds(config.CooldownDuration));

        // Listeners must see the building full before it begins again.
        SetFillAmount(buildingId, Math.Min(newFill, MaxFillAmount));
        Publish(new ZoneConversionBuildingFillAmountChangedEvent(buildingId, HasProducedGood: milestones.Count > 0));
        // The overflow begins the next round: 310 was shown as 300 and is now stored as 10. It is
        // always less than the points of one item.
        if (isFull)
            SetFillAmount(buildingId, newFill - MaxFillAmount);
    }

    public void SkipCooldown(EntityId buildingId)
    {
        // Refuses before the payment, so that nobody pays for a cooldown that isn't running.
        if (!IsOnCooldown(buildingId, Now))
        {
            throw Refusal(
                $"Conversion of building {NameOf(TypeOf(buildingId))} cannot be skipped because is already finished");
        }

        var config = GetConfig(buildingId);
        Locator.ItemLogic.Deduct(config.CooldownSkipItem, config.CooldownSkipItemAmount, useHardCurrency: false);
        Processes.Skip(GetCooldownProcess(buildingId));
    }

    public void RescheduleCooldownProcesses(Key buildingType, DateTime executionTime)
    {
        // Copied to a list first, so that changes made while rescheduling can't disturb the
        // enumeration.
        foreach (var buildingId in Locator.EntityQuery.GetAll(Has.ZoneTypeState, buildingType).ToList())
        {
            // Buildings without a record yield null and are skipped, as are finished cooldowns.
            // Passing the process its own start time keeps the time already waited.
            if (data.TryGet(buildingId)?.CooldownProcess is { } cooldown && !Processes.IsFinished(cooldown, executionTime))
                Processes.RescheduleProcess(cooldown, Processes.GetStartTime(cooldown));
        }
    }

    private void PayOut(EntityId buildingId, ZoneConversionBuildingConfig config, int milestone)
    {
        var reward = GetReward(buildingId, config);
        // The roll may change the reward through the reference, so it must come before the grant,
        // the quest progress and the task update, which all use the final amount.
        Locator.NpcGachaBoostLogic.RollProductionAmountConversionMilestoneBoost(buildingId, milestone, ref reward);
        GrantItem(reward);
        Locator.QuestSystems.ActionPerformed(Key.QuestActionConvertItem, config.ZoneType, CurrentStage, buildingId, reward.Value);
        Locator.UpdateTaskLogic.UpdateTasks(ZoneTaskType.Produce, reward.ZoneType, reward.Value);
    }

    /// <summary>
    /// Works on a copy of the configured reward, so the design data stays unchanged. No process or
    /// duration stands behind a milestone, hence the zero time span and the invalid process id.
    /// </summary>
    private ZoneIntData GetReward(EntityId buildingId, ZoneConversionBuildingConfig config) => config.TargetResource with
    {
        Value = Locator.BoostLogic.GetBoostedProductionAmount(
            config.TargetResource.Value, Now, TimeSpan.Zero, ProcessId.Invalid, buildingId),
    };

    /// <summary>
    /// Replaces the fill alone, so the cooldown process id in the record survives.
    /// </summary>
    private void SetFillAmount(EntityId buildingId, int amount) => data.Set(data.Get(buildingId) with { FillAmount = amount });

    private ZoneConversionBuildingConfig GetConfig(EntityId buildingId) =>
        GetConversionBuildingConfig(TypeOf(buildingId));

    /// <summary>
    /// Milestones are counted from zero: index 0 lies at 100 points and index 2 at 300.
    /// </summary>
    private static int ThresholdOf(int milestone) => (milestone + 1) * FillAmountPerMilestone;

    private static ZoneSimulationException InvalidItem(Key item) => Refusal($"Invalid conversion item {NameOf(item)}");
}
