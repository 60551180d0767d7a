namespace Pallmere.Game.Events;

/// <summary>Controls the event with the trader's offers by category.</summary>
public interface IEventMerchantCategoryOfferService : IEventBaseService;

/// <summary>Controls the event with the trader's special offer.</summary>
public interface IEventMerchantSpotlightOfferService : IEventBaseService;

/// <summary>Published when one of the trader's events has started or ended, or when the player has joined one.</summary>
public readonly record struct EventMerchantOffersChangedEvent : IMessage;

/// <summary>
/// The common part of the trader's two events. They have no screens of their own, no rankings and no end screen, so they finish by
/// themselves.
/// </summary>
public abstract class EventMerchantOfferService<TConfig> : AbstractEventBaseService<BaseEventServiceState, TConfig>
{
    protected sealed override SeasonalEventService.EventType SeasonalEventUiDefinitionType => SeasonalEventService.EventType.None;

    protected abstract void FinishActiveEvent();

    protected sealed override void SetupActiveEventRunningState(IStateChartStateEditor activeEventRunning)
    {
        activeEventRunning.Entry(SetEventActiveAndLoadedStatus);
        activeEventRunning.Entry(PublishEventLoadedEvent);
    }

    protected sealed override void SetupActiveEventEndedState(IStateChartStateEditor activeEventEnded) =>
        activeEventEnded.Entry(FinishActiveEvent);

    protected sealed override void PublishOwn(EventStatus step)
    {
        base.PublishOwn(step);
        if (step != EventStatus.EventAnnounced)
            MessageHub.PublishDeferred(new EventMerchantOffersChangedEvent());
    }
}

/// <inheritdoc cref="IEventMerchantCategoryOfferService"/>
public sealed class EventMerchantCategoryOfferService
    : EventMerchantOfferService<ZoneEventMerchantCategoryOfferConfig>, IEventMerchantCategoryOfferService
{
    protected override IZoneEventAdapterInfo<ZoneEventMerchantCategoryOfferConfig> EventLogic => Player.EventMerchantCategoryOffer;

    protected override void PublishParticipateAction() =>
        MessageHub.Publish(new ZoneParticipateOnEventMerchantCategoryOfferAction { EventId = EventLogic.GetRunningEvent(Now).EventId });

    protected override void FinishActiveEvent() => MessageHub.Publish(new ZoneFinishEventMerchantCategoryOfferEventAction());
}

/// <inheritdoc cref="IEventMerchantSpotlightOfferService"/>
public sealed class EventMerchantSpotlightOfferService
    : EventMerchantOfferService<ZoneEventMerchantSpotlightOfferConfig>, IEventMerchantSpotlightOfferService
{
    protected override IZoneEventAdapterInfo<ZoneEventMerchantSpotlightOfferConfig> EventLogic => Player.EventMerchantSpotlightOffer;

    protected override void PublishParticipateAction() =>
        MessageHub.Publish(new ZoneParticipateOnEventMerchantSpotlightOfferAction { EventId = EventLogic.GetRunningEvent(Now).EventId });

    protected override void FinishActiveEvent() => MessageHub.Publish(new ZoneFinishEventMerchantSpotlightOfferEventAction());
}
