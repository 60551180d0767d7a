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

/// <summary>Requests a side panel about the object. The node doesn't wait for the panel, which can close without a message.</summary>
public sealed class OpenPanelStateChart() : BaseActionStateChart("OpenPanel")
{
    public required UiViewType PanelType { get; init; }

    protected override void Act() => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(PanelType, new EntityViewData(EntityId)));
}

/// <summary>Opens the storage directly, without the HUD's chart, and doesn't wait for it.</summary>
[Spare]
public sealed class ShowStorageScreenStateChart() : BaseActionStateChart("OpenScreen")
{
    [Install] public IUiServiceWrapper UiService = null!;

    public required UiViewType StorageScreenViewType { get; init; }

    protected override void Act() => UiService.OpenUi(StorageScreenViewType, new StorageInitialData(WorldObject.ZoneType));
}

[Spare]
public sealed class TriggerGuidanceStateChart() : BaseActionStateChart("TriggerGuidance")
{
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;

    public required Key GuidanceTarget { get; init; }

    protected override void Act() => DeepLinkGuidanceService.GuideMeTo(GuidanceTarget, null);
}
