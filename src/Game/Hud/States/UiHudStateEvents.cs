namespace Pallmere.Game.Hud;

/// <summary>The messages between screens and the chart of the HUD.</summary>
public static class UiHudStateEvents
{
    /// <summary>Asks the chart to open a screen.</summary>
    public readonly record struct OpenUiCommand(UiViewType ViewType, IUiData? Data = null) : IMessage;

    /// <summary>Tells the chart that a screen closes.</summary>
    public readonly record struct CloseUiCommand(UiViewType ViewType, bool ForceReturnMainHud = false) : IMessage;

    /// <summary>Asks the current screen to close.</summary>
    public readonly record struct CloseCurrentScreenCommand : IMessage;

    public readonly record struct ReturnToMainHudScreenCommand : IMessage;

    public readonly record struct UiOpeningEvent(UiViewType ViewType, IUiData? Data = null) : IMessage;

    /// <summary>Published when a screen has opened. The view type is null if it wasn't opened by the chart.</summary>
    public readonly record struct GameUiLoadedAndOpenedEvent(UiViewType? ViewType) : IMessage;
}
