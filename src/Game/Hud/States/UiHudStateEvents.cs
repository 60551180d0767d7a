namespace Pallmere.Game.Hud;

/// <summary>What screens and the HUD's chart tell each other.</summary>
public static class UiHudStateEvents
{
    /// <summary>Asks the chart to open a screen.</summary>
    public readonly record struct OpenUiCommand(UiViewType ViewType, IUiData? Data = null) : IMessage;

    /// <summary>Tells the chart that a screen closes.</summary>
    public readonly record struct CloseUiCommand(UiViewType ViewType, bool ForceReturnMainHud = false) : IMessage;

    /// <summary>The chart's screen closes itself.</summary>
    public readonly record struct CloseCurrentScreenCommand : IMessage;

    public readonly record struct ReturnToMainHudScreenCommand : IMessage;

    public readonly record struct UiOpeningEvent(UiViewType ViewType, IUiData? Data = null) : IMessage;

    /// <summary>Without a view type when the screen was opened by other means.</summary>
    public readonly record struct GameUiLoadedAndOpenedEvent(UiViewType? ViewType) : IMessage;
}
