using static Pallmere.Game.Hud.UiHudStateEvents;

namespace Pallmere.Game.Hud;

// The state of a screen: how it opens, and what closes it.
public abstract partial class SharedUiHudState
{
    // Of each view, since some lie over others.
    private readonly Dictionary<UiViewType, IUiData?> _shownData = [];

    /// <summary>For the screen that opens next.</summary>
    protected IUiData? NextUiData { get; set; }

    /// <summary>A screen that its open command reaches from the main HUD and from other screens, and that gives way to those.</summary>
    protected IStateChartStateEditor AddScreen(string name, UiViewType view, params StateChartAction[] entry) =>
        AddScreen(name, view, Reach.Anywhere, entry);

    protected IStateChartStateEditor AddScreen(string name, UiViewType view, Reach reach, params StateChartAction[] entry)
    {
        var state = AddScreenState(name, view, Wires.Find(view)?.ClosesOnBackKey ?? true, entry);
        state.Transition().Target(ReturnToOrigin);
        AddRoute(view, state, reach);
        GiveWayToOtherScreens(state, view);
        return state;
    }

    /// <summary>A screen that has something to settle when it goes, and so hears the back key itself. The caller says where it leads.</summary>
    protected IStateChartStateEditor AddConfirmedScreen(string name, UiViewType view, params StateChartAction[] entry) =>
        AddScreenState(name, view, closesOnBackKey: false, entry);

    /// <summary>A state that is done when its screen has closed.</summary>
    protected IStateChartStateEditor AddScreenState(string name, UiViewType view, bool closesOnBackKey, params StateChartAction[] entry)
    {
        var state = Editor.State(name);
        Enter(state, entry);
        var screen = SetupScreenState(state.Nest(), view, closesOnBackKey);
        if (Wires.Find(view) is { } row)
            Refine(state, row);
        OnScreenStateAdded(screen, view);
        return state;
    }

    /// <summary>The state in which the view is open, for charts that run inside it.</summary>
    protected virtual void OnScreenStateAdded(IStateChartStateEditor screen, UiViewType view) { }

    protected IStateChartStateEditor SetupScreenState(IStateChartEditor editor, UiViewType view, bool closeUponAndroidBackButtonAction)
    {
        if (view == null)
        {
            var fault = $"ViewType is not assigned in {Name}";
            CoreLogger.Error(PallmereClientLoggerCategory.PallmereClient_Main, fault);
            throw new InvalidOperationException(fault);
        }

        var screen = editor.State($"Ui{view.Name}Active");
        editor.Initial().Transition().Target(screen);
        // It listens first: a screen may close while it opens.
        AddCloseCommandFunctionality(screen, view, editor.Final(), closeUponAndroidBackButtonAction || !view.HasTemplate);
        screen.Entry(() => OpenScreenView(view));
        screen.Exit(() => UiService.CloseUi(view));
        return screen;
    }

    protected void AddCloseCommandFunctionality(
        IStateChartStateEditor state, UiViewType view, IStateChartVertexEditor final, bool closeUponAndroidBackButtonOrEscAction)
    {
        state.On<CloseUiCommand>(command => command.ViewType == view && command.ForceReturnMainHud).Target(ReturnToMainHud);
        state.On<CloseUiCommand>(command => command.ViewType == view && !command.ForceReturnMainHud).Target(final);
        state.EventEffect<CloseCurrentScreenCommand>(_ => MessageHub.PublishDeferred(new CloseUiCommand(view)));
        state.EventEffect<ReturnToMainHudScreenCommand>(
            _ => MessageHub.PublishDeferred(new CloseUiCommand(view, ForceReturnMainHud: true)));
        if (closeUponAndroidBackButtonOrEscAction)
            state.EventEffect<AndroidBackButtonPressedEvent>(_ => CloseUnlessPopupIsOpen(view));
    }

    protected void CloseUnlessPopupIsOpen(UiViewType view)
    {
        if (!UiService.IsUiOpen(SystemPopupService.IsViewAClosablePopUp))
            MessageHub.PublishDeferred(new CloseUiCommand(view));
    }

    protected void OpenScreenView(UiViewType view)
    {
        var data = NextUiData;
        _shownData[view] = data;
        NextUiData = null;
        if (!view.HasTemplate)
        {
            OpenPlaceholder(view);
            return;
        }

        UiService.OpenUi(view, data);
        MessageHub.Publish(new UiOpeningEvent(view, data));
    }

    protected static void AddActions(IStateChartStateEditor state, List<(Action? Enter, Action? Leave)> actions)
    {
        foreach (var (enter, leave) in actions)
        {
            if (enter != null)
                state.Entry(enter.Invoke);
            if (leave != null)
                state.Exit(leave.Invoke);
        }
    }

    private void OpenPlaceholder(UiViewType view)
    {
        var none = view.PrefabAssetReference;
        view.PrefabAssetReference = Shared.DummyScreenViewType.PrefabAssetReference;
        UiService.OpenUi(view, new DummyScreen.DummyScreenUiData(view));
        view.PrefabAssetReference = none;
    }

    private void Refine(IStateChartStateEditor state, HudScreen row)
    {
        if (row.Currencies != 0)
        {
            state.Entry(() => ShowHorizontalCurrenciesHud(row.Currencies));
            state.Exit(HideHorizontalCurrenciesHud);
        }

        if (row.Energy is { } energy)
        {
            state.Entry(() => ShowEnergyHud(energy.ShowMergeEnergy, energy.ShowExplorationEnergy));
            state.Exit(HideEnergyHud);
        }

        AddActions(state, row.Actions);
        foreach (var end in row.Ends)
            end(state).Target(ReturnToMainHud);
    }
}
