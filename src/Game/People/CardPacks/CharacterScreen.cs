namespace Pallmere.Game.People;

/// <summary>The base class of screens that show the player's characters.</summary>
public abstract class CharacterScreen : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    protected IZonePlayerInfo Player => InfoService.Player;
    protected DateTime Now => TimeService.GetDateTimeNow();

    protected void OpenScreen(UiViewType view, IUiData? data = null) => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(view, data));
}
