namespace Pallmere.Game.Events;

/// <summary>Invites the player to the event. Closing it in any way joins the event, and the large button also leads there.</summary>
public sealed class MapEventStartScreenView : AbstractEventStartScreenView
{
    [UiRef] public Button CloseButton = null!;
    [UiRef] public Button JoinButton = null!;

    public Key EventKind;

    protected override Key EventType => EventKind;

    protected override void OnLoaded()
    {
        CloseButton.Clicked.Add(() => CloseWith(MapEventStep.Join));
        JoinButton.Clicked.Add(() => CloseWith(MapEventStep.JoinAndEnter));
    }

    private void CloseWith(MapEventStep joining)
    {
        if (!Player.Events.HasActiveEvent(EventKind) && Player.Events.TryGetRunningEvent(EventKind, Now, out _))
            MapEventSource.Of(EventKind, InfoService, MessageHub).Ask(joining);
        CloseView();
    }
}
