namespace Pallmere.Game.World;

/// <summary>
/// Has the HUD open a screen about the object, and succeeds when it closes, when another takes over, or when the HUD was busy and is back
/// without having shown it. It must be routed.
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

/// <summary>Asks for a side panel about the object, and doesn't wait for it: a panel can go without a word.</summary>
public sealed class OpenPanelStateChart() : BaseActionStateChart("OpenPanel")
{
    public required UiViewType PanelType { get; init; }

    protected override void Act() => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(PanelType, new EntityViewData(EntityId)));
}

/// <summary>Opens the storage past the HUD's chart, and doesn't wait for it.</summary>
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
