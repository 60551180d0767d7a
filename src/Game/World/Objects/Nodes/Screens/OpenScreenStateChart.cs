namespace Pallmere.Game.World;

/// <summary>
/// Asks the HUD to open a screen about the object. The node succeeds when the screen closes, when another screen replaces it, or when the
/// HUD was busy and has returned without showing it. The HUD's chart must have a route to the screen.
/// </summary>
public class OpenScreenStateChart : BaseStateChart
{
    public required UiViewType ScreenType { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var screen = editor.State("ScreenState");
        init.Transition().Target(screen);
        screen.Entry(() => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(ScreenType, new EntityViewData(EntityId))));
        screen.Event<UiHudStateEvents.UiOpeningEvent>(opening => opening.ViewType != ScreenType).Target(success);
        screen.Event<UiHudStateEvents.CloseUiCommand>(command => command.ViewType == ScreenType).Target(success);
        screen.Event<MainHudStateEnteredEvent>().Target(success);
    }
}
