/*
 * Runs an event that spans several stages by filling the hooks of EventLifeCycleService with this
 * event's data, messages and server calls. A ParticipateOnEventActionEvent stores in State whether
 * the player wants to travel; the entry steps of the running state act on that wish, then set the
 * status and announce that the event is loaded. EnterActiveStage and EnterEventStage travel only
 * while that status holds. When the player closes the screen of building stages, the service may
 * also open the cash shop.
 */
namespace Pallmere.Game.Events;

/// <inheritdoc cref="IMultiStageEventService"/>
public sealed class MultiStageEventService : EventLifeCycleService<BaseEventServiceState>, IMultiStageEventService
{
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;

    public required UiViewType CashShopView { get; init; }

    protected override Key EventType => Key.MultiStageEvent;

    protected override SeasonalEventService.EventType SeasonalEventUiDefinitionType => SeasonalEventService.EventType.MultiStageEvent;

    /// <summary>
    /// True with a place in the normal ranking or with at least one reward left after the
    /// conversion. If it is false, SetupActiveEventEndedState finishes the event without waiting
    /// for a screen.
    /// </summary>
    protected override bool HasEndToShow =>
        Info.IsParticipatingOnRanking(EventRankingType.Normal) || Info.GetEventEndRewardsAfterConversion(Now) is not [];

    private IZoneMultiStageEventInfo Info => Player.MultiStageEventInfo;

    public override bool IsEventFeatureFlagEnabled() => Info.IsEventFeatureFlagEnabled();

    public override bool IsEventFeatureUnlocked() => Info.IsEventFeatureUnlocked();

    /// <summary>
    /// Needs an event with at least one stage, because index 0 of an empty list throws.
    /// </summary>
    public EntityId GetFirstStage(EntityId eventId) => Info.GetEventInfo(eventId).EventStages[0];

    public void EnterActiveStage() => EnterEventStage(Info.GetActiveEventStage());

    public void EnterEventStage(EntityId stageId)
    {
        if (GetCurrentStatus() == EventStatus.EventActiveAndLoaded)
            TravelTo(stageId);
        else
            ExplainAbsence();
    }

    /// <summary>
    /// The event that runs must also be the one that the player has joined. If the player still
    /// holds an earlier event, the ids differ and the result is false.
    /// </summary>
    protected override bool IsActiveEventRunning() => IsEventRunning() && RunningEvent.EventId == Info.GetActiveEventId();

    /// <summary>
    /// Only remembers the wish. The journey itself waits for SwitchStageIfNeeded, when the event is
    /// active.
    /// </summary>
    protected override IStateChartTransitionEditor OnParticipation(IStateChartStateEditor eventRunning) =>
        OnJoinRequest<ParticipateOnEventActionEvent>(eventRunning, request => State.WantsToEnter = request.EnterStage);

    /// <summary>
    /// The ended state is left on this message, not by publishing ZoneFinishMultiStageEventAction,
    /// which only asks for the end.
    /// </summary>
    protected override IStateChartTransitionEditor OnFinished(IStateChartStateEditor activeEventEnded) =>
        activeEventEnded.EventDelayed<ZoneFinishedMultiStageEventEvent>();

    protected override void PublishParticipateAction() =>
        MessageHub.Publish(new ZoneParticipateOnMultiStageEventAction { EventId = RunningEvent.EventId });

    protected override EndRankingEventModule CreateEndRankingModule() => new(
        RankingRequest.Until<ZoneMultiStageEventEndRankingDeterminedEvent>(
            onFail => InfoService.Server.MultiStageEventModel.RequestEndRanking(Info.GetActiveEventId(), null, onFail)),
        () => Info.IsMissingEventEndRanking());

    protected override void SetupActiveEventRunningState(IStateChartStateEditor activeEventRunning)
    {
        // This step calls TravelTo directly, since EnterEventStage would refuse: the status that
        // it checks is set only by the next entry.
        activeEventRunning.Entry(SwitchStageIfNeeded);
        activeEventRunning.Entry(SetEventActiveAndLoadedStatus);
        activeEventRunning.Entry(PublishEventLoadedEvent);
        activeEventRunning.EventEffect<CloseBuildingStagesScreenEvent>(OpenCashShopIfShort);
    }

    protected override void SetupActiveEventEndedState(IStateChartStateEditor activeEventEnded) => activeEventEnded.Entry(() =>
    {
        if (!HasEndToShow)
            MessageHub.Publish(new ZoneFinishMultiStageEventAction());
    });

    protected override void PublishOwn(EventStatus step)
    {
        // Turns the general status into a message type of this event, so listeners can subscribe
        // to it alone. A status without a case publishes nothing.
        switch (step)
        {
            case EventStatus.EventAnnounced: MessageHub.PublishDeferred(new EventAnnounceEvent()); break;
            case EventStatus.EventRunning: MessageHub.PublishDeferred(new EventStartedEvent()); break;
            case EventStatus.EventActiveAndLoaded: MessageHub.PublishDeferred(new EventLoadedEvent()); break;
            case EventStatus.EventEnded: MessageHub.PublishDeferred(new EventEndedEvent()); break;
            case EventStatus.EventFinished: MessageHub.PublishDeferred(new EventFinishedEvent()); break;
            case EventStatus.EventDisabled: MessageHub.PublishDeferred(new EventDisabledEvent()); break;
        }
    }

    private void SwitchStageIfNeeded()
    {
        if (TakeWishToEnter())
            TravelTo(GetFirstStage(Info.GetActiveEventId()));
    }

    private void OpenCashShopIfShort(CloseBuildingStagesScreenEvent closed)
    {
        // The shop opens only if the player closed the screen by hand, the building is one of the
        // event's triggers, the offer exists and the building needs more of the offered resource
        // than the player owns. With 50 needed, owning 30 opens it and owning 50 doesn't.
        if (ShouldOpenCashShop(closed))
            MessageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(CashShopView, new CashShopData(OfferType.Offers)));
    }

    /// <summary>Whether to open the shop. It has no offers while it isn't running.</summary>
    private bool ShouldOpenCashShop(CloseBuildingStagesScreenEvent closed) =>
        closed.ClosedManually
        && Info.GetActiveEventInfo() is { BuildingStagesScreenCloseShopOpenTriggers: { } triggers } active
        && triggers.Contains(closed.BuildingId)
        && ShopServiceWrapper.ShopModel.HasShopOffer(active.ShopOfferId)
        && InfoService.Stage.Construction.GetRequiredMaterials(closed.BuildingId)
            .Find(material => material.ZoneType == active.ShopOfferResource) is { Value: > 0 } needed
        && Player.Items.GetAmount(needed.ZoneType, Now) < needed.Value;

    public readonly record struct EventAnnounceEvent : IMessage;

    public readonly record struct EventStartedEvent : IMessage;

    public readonly record struct EventLoadedEvent : IMessage;

    public readonly record struct EventEndedEvent : IMessage;

    public readonly record struct EventFinishedEvent : IMessage;

    public readonly record struct EventDisabledEvent : IMessage;

    /// <param name="EnterStage">Whether the player travels to the first stage after joining.</param>
    public readonly record struct ParticipateOnEventActionEvent(bool EnterStage) : IMessage;
}
