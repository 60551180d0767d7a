/*
 * Fills the invitation from the running event and keeps its countdown going until the screen
 * closes. Subclasses supply the service, the content and the participation message, while the
 * buttons only differ in whether that message asks to enter the stage.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// Invites the player to an event. Closing the screen in any way joins the event. The buttons that enter it also travel there.
/// </summary>
public abstract class StageEventStartScreenView : EventScreenView
{
    [UiRef] public Button[] CloseButtons = [];
    [UiRef] public Button[] EnterStageButtons = [];
    [UiRef] public TimerWithColor TimerText = null!;

    protected abstract IStageEventService Service { get; }

    protected abstract void Show(EntityId runningEventId);

    protected abstract void PublishParticipation(bool enterStage);

    protected override void OnLoaded()
    {
        Array.ForEach(CloseButtons, button => button.Clicked.Add(() => ParticipateInEvent(enterStage: false)));
        Array.ForEach(EnterStageButtons, button => button.Clicked.Add(() => ParticipateInEvent(enterStage: true)));
    }

    protected sealed override void OnOpeningView()
    {
        // Without a valid running event the screen stays unfilled and has no countdown, but its
        // buttons still close it.
        if (Service.RunningEvent is not { EventId.IsValid: true } running)
            return;
        Show(running.EventId);
        TimerText.StartTimerUpdate(() => running.EndTime - Now);
    }

    protected override void OnClosed() => TimerText.StopTimerUpdate();

    private void ParticipateInEvent(bool enterStage)
    {
        // The event can end while the screen is open, so both conditions are checked at the click.
        if (!Service.HasActiveEvent() && Service.RunningEvent.EventId.IsValid)
            PublishParticipation(enterStage);
        CloseView();
    }
}
