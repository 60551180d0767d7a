namespace Pallmere.Game.Events;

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
