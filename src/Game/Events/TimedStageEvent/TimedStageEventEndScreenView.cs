/*
 * Supplies the shared end screen with what is particular to a timed stage: its name and icon, the
 * end rewards, whether the player took part, and the action that finishes the event. The values
 * are read again at each call and not stored.
 */
namespace Pallmere.Game.Events;

public sealed class TimedStageEventEndScreenView : AbstractEventEndScreenView
{
    [Install] public ITimedStageEventService TimedStageEventService = null!;
    [UiRef] public ZoneTypeImage StageIcon = null!;

    protected override Key EventType => Key.TimedStageEvent;

    protected override string EventName => Translate(Player.Stage.GetStageName(Info.GetActiveEventStageId()));

    protected override bool HasTakenPart => TimedStageEventService.HasTakenPart;

    /// <summary>
    /// Asks for an active event first, so the end is not looked up when there is none.
    /// </summary>
    protected override bool IsOver => Info.HasActiveEvent() && Info.IsActiveEventOver(Now);

    private IZoneTimedStageEventInfo Info => Player.TimedStageEvents;

    protected override IReadOnlyList<ZoneIntData> GetEndRewards() => Info.GetEventEndRewardsAfterConversion(Now);

    protected override void PublishFinishAction() => MessageHub.Publish(new ZoneFinishTimedStageEventAction());

    protected override void OnOpeningView()
    {
        base.OnOpeningView();
        StageIcon.SetEntityId(Info.GetActiveEventStageId());
    }
}
