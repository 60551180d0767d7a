using static Pallmere.Game.Hud.UiHudStateEvents;

namespace Pallmere.Game.Hud;

// The state of a screen, with what opens and closes it.
public abstract partial class SharedUiHudState
{
    // The data of each open view, because several can lie over each other.
    private readonly Dictionary<UiViewType, IUiData?> _shownData = [];

    /// <summary>The data for the screen that opens next.</summary>
    protected IUiData? NextUiData { get; set; }

    /// <summary>Adds a screen that can be opened from the main HUD and from other screens, and that makes way for other screens.</summary>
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

    /// <summary>
    /// Adds a screen that handles the back key itself, because closing it needs a decision. The caller adds its transitions.
    /// </summary>
    protected IStateChartStateEditor AddConfirmedScreen(string name, UiViewType view, params StateChartAction[] entry) =>
        AddScreenState(name, view, closesOnBackKey: false, entry);

    /// <summary>Adds a state that has completed when its screen is closed.</summary>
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

    /// <summary>Called with the state in which the view is open, so that charts can be added inside it.</summary>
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
        // The chart must listen before the screen opens, because a screen may close itself while it opens.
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
