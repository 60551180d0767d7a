/*
 * Turns the id of an ended process into at most one message for the feature that owns it.
 * PublishFinishEvent looks up the entity and its zone type, and Claim then walks a chain of
 * conditions until one accepts the process. ProcessService calls this after a timer has run out
 * and after a skip; the skipped flag is passed on only in the crop, board, boat, production and
 * animal messages. The class stores nothing about a process and reads the stage and player data
 * anew on each call.
 */
namespace Pallmere.Game.Farm;

public interface IProcessFinishNotifier
{
    void PublishFinishEvent(ProcessId processId, bool skipped);
}

/// <summary>Converts the end of a process into the message of the feature to which it belongs.</summary>
public sealed class ProcessFinishNotifier : ConfiguredAsset, IProcessFinishNotifier
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    private IZoneStageDataProvider Stage => InfoService.Stage;

    public void PublishFinishEvent(ProcessId processId, bool skipped)
    {
        // A process without data can't be traced to an entity, so the call ends here with neither
        // a message nor an error.
        if (!Stage.Process.HasProcessData(processId))
            return;
        var entity = Stage.Process.GetEntityId(processId);
        if (!Claim(processId, entity, Stage.ZoneType.Get(entity), skipped))
        {
            Log.Error(
                $"Can not find a handling for publishing the finish event. You probably forgot to handle it. ProcessId: {processId.Key}");
        }
    }

    /// <summary>Uses the first matching row. Some timers have no message.</summary>
    private bool Claim(ProcessId process, EntityId entity, Key type, bool skipped)
    {
        // This is null when the process has no production data. Both production rows below then
        // fail and the later rows are tried.
        var production = Stage.Production.Data.TryGet(process);
        var npcs = InfoService.Player.NpcGachaNpcInfo;
        // The order of the rows matters, because || stops at the first one that is true. A farm
        // plot that also has production data, for example, gives FarmCropGrownEvent and never
        // reaches ProductionFinishedEvent. Rows without a Publish call, such as the one for
        // Key.CollectionQuests, claim the process silently, which keeps PublishFinishEvent from
        // logging an error.
        return (Is(ZoneArchetype.FarmPlotType) && Publish(new FarmCropGrownEvent(entity, skipped)))
            || (type is Key.RiftOrderBoardSlot or Key.OrderboardSlot && Publish(new TaskBoardSkipTimerExpiredEvent(entity, skipped)))
            || (Is(ZoneArchetype.BoatType) && Publish(new BoatSkipTimerExpiredEvent(entity, skipped)))
            || (production is { } made
                && IsProducer(made.EntityId)
                && Publish(new ProductionFinishedEvent(made.EntityId, made.ProducedType, skipped)))
            || (production is { } laid
                && Stage.Animal.Data.Contains(laid.EntityId)
                && Publish(new AnimalProcessFinishedEvent(laid.EntityId, skipped)))
            || type == Key.CollectionQuests
            || (Stage.ConversionBuildings.Data.TryGet(entity)?.CooldownProcess == process
                && Publish(new ConversionBuildingCooldownFinishedEvent(entity)))
            || (type == Key.Stages && Publish(new StageCompleteTimerExpiredEvent(entity)))
            || ZoneKeyLookUp.IsInGroup(type, ZoneTypeNames.Group.Booster)
            || ZoneKeyLookUp.IsInGroup(type, ZoneTypeNames.Group.NpcGachaBoost) || npcs.IsNpcBoostProcess(type, process, entity)
            || (npcs.IsNpcRiftCooldownProcess(type, process) && Publish(new NpcRiftCooldownTimerExpiredEvent(type)))
            || (Is(ZoneArchetype.MerchantBuildingType) && Publish(new MerchantClosedEvent(entity)))
            || (Is(ZoneArchetype.NpcHomesType) && PublishNpcHomeEvent(process, entity))
            || ((Is(ZoneArchetype.LimitedProductionBuildingType) || Is(ZoneArchetype.UpgradeableLimitedProductionBuildingType))
                && Publish(new LimitedProductionBuildingFinishedEvent(entity)))
            || (type == Key.VideoAdsProcess && PublishVideoAdCooldownOrCycleFinishedEvent(process))
            || (type == Key.RiftSlot && Publish(new RiftSlotCooldownFinishedEvent(entity)))
            || (Is(ZoneArchetype.StageResourceLootBoost) && Publish(new StageResourceLootBoostEndedEvent(type)))
            || (Is(ZoneArchetype.MergeTwoBoardItem) && Publish(new MergeTwoBoardItemProcessFinished(entity)));

        bool Is(ZoneArchetype archetype) => ZoneKeyLookUp.HasArchetypeType(type, archetype);
    }

    /// <summary>
    /// Separates the two rows that share the production data: these entities get
    /// ProductionFinishedEvent, while one found only in the animal data falls through to
    /// AnimalProcessFinishedEvent.
    /// </summary>
    private bool IsProducer(EntityId entity) =>
        Stage.ProductionBuilding.Data.Contains(entity)
            || Stage.AutoProduction.Data.Contains(entity)
            || Stage.ResourceFactory.IsResourceFactory(entity);

    /// <summary>
    /// The constant true lets a call end a row in Claim. With false the chain would go on and could
    /// publish a second message.
    /// </summary>
    private bool Publish<T>(T message)
        where T : IMessage
    {
        MessageHub.Publish(message);
        return true;
    }

    /// <summary>
    /// Tells a home's timers apart by comparing the process with the friendship production. If that
    /// production ends while no NPC is assigned, nothing is published, yet the process still counts
    /// as handled.
    /// </summary>
    private bool PublishNpcHomeEvent(ProcessId process, EntityId home)
    {
        if (Stage.NpcHomeInfo.GetFriendshipProduction(home) != process)
            MessageHub.PublishDeferred(new NpcHomeAssignmentTimerExpiredEvent(home));
        else if (Stage.NpcHomeInfo.IsNpcAssigned(home))
            MessageHub.PublishDeferred(new NpcHomeProductionReadyEvent(home));
        return true;
    }

    /// <summary>
    /// A cooldown type other than Cycle or PerAd throws, and the exception passes through
    /// PublishFinishEvent to its caller.
    /// </summary>
    private bool PublishVideoAdCooldownOrCycleFinishedEvent(ProcessId process)
    {
        var videos = InfoService.Player.VideoAdsInfo;
        var target = videos.GetAdTargetIdForProcess(process);
        return videos.GetCooldownType(target, process) switch
        {
            VideoAdsCooldownType.Cycle => Publish(new VideoAdCycleFinishedEvent(target)),
            VideoAdsCooldownType.PerAd => Publish(new VideoAdCooldownFinishedEvent(target)),
            var other => throw new ArgumentOutOfRangeException(nameof(process), other, "A video's timer is a cycle or a cooldown."),
        };
    }
}
