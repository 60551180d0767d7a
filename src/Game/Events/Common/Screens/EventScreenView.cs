namespace Pallmere.Game.Events;

/// <summary>The base class of an event's screens. It reads the player's state at the current time of the game's clock.</summary>
public abstract class EventScreenView : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    protected IZonePlayerInfo Player => InfoService.Player;

    protected DateTime Now => TimeService.GetDateTimeNow();
}
