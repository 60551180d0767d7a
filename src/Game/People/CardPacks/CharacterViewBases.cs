/*
 * Gives widgets and screens the same short access to the player and the current time through
 * installed services. The properties ask the service on each read, so they can't be used before
 * the services are installed.
 */
namespace Pallmere.Game.People;

/// <summary>A part of a screen that reads the player's characters.</summary>
public abstract class CharacterWidget : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    protected IZonePlayerInfo Player => InfoService.Player;
    protected IIZoneBoostInfo BoostInfo => InfoService.Stage.Boost;
    protected DateTime Now => TimeService.GetDateTimeNow();
}

/// <summary>A screen that reads the player's characters.</summary>
public abstract class CharacterScreen : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    protected IZonePlayerInfo Player => InfoService.Player;
    protected DateTime Now => TimeService.GetDateTimeNow();

    /// <summary>
    /// Publishes a command instead of opening the view here, so a subscriber has to handle it.
    /// </summary>
    protected void OpenScreen(UiViewType view, IUiData? data = null) => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(view, data));
}
