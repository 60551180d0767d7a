using static Pallmere.Game.Hud.UiHudStateEvents;

namespace Pallmere.Game.Hud;

// The transitions between screens. All of them lead through one choice, and a stack remembers the screens to which the player returns. A
// screen therefore only needs one transition in and one out, however many screens there are.
public abstract partial class SharedUiHudState
{
    private readonly OrderedDictionary<UiViewType, Route> _routes = [];
    private readonly HashSet<(UiViewType Origin, UiViewType SubScreen)> _subScreens = [];
    private readonly HashSet<UiViewType> _popups = [];
    private readonly List<OriginUiData> _origins = [];
    private UiViewType? _nextUiView;
    private OpenUiCommand? _keptCommand;

    /// <summary>Where the command to open a screen is accepted.</summary>
    protected enum Reach
    {
        /// <summary>Only on those screens to which it belongs as a sub-screen.</summary>
        Origins,
        MainHud,
        Anywhere,
    }

    /// <summary>Leads to the screen whose command was accepted.</summary>
    protected IStateChartVertexEditor ScreenChoice { get; private set; } = null!;

    /// <summary>Leads to the screen from which the closed one was opened, or else to the main HUD.</summary>
    protected IStateChartVertexEditor ReturnToOrigin { get; private set; } = null!;

    private IStateChartStateEditor IntermediateRewardScreen { get; set; } = null!;

    /// <summary>Whether the finished chart has a state for the view.</summary>
    public virtual bool Routes(UiViewType view) => _routes.ContainsKey(view) || _popups.Contains(view) || Wires.Overlays.Contains(view)
        || Wires.Modes.Any(mode => mode.OwnViews.Contains(view));

    protected void AddRoute(UiViewType view, IStateChartVertexEditor target, Reach reach) => _routes.Add(view, new Route(target, reach));

    protected IStateChartVertexEditor? StateOf(UiViewType view) => _routes.TryGetValue(view, out var route) ? route.Target : null;

    /// <summary>Adds a transition for the command that opens a view. The caller sets its target.</summary>
    protected IStateChartTransitionEditor AddScreenTransition(IStateChartStateEditor source, UiViewType targetUi)
    {
        _popups.Add(targetUi);
        return source.On<OpenUiCommand>(command => command.ViewType == targetUi && CanOpen(targetUi) && Take(command));
    }

    /// <param name="comesBack">Whether the view opens again after any screen that has replaced it, and not only after its
    /// sub-screens.</param>
    protected void GiveWayToOtherScreens(
        IStateChartStateEditor state, UiViewType? view, Func<UiViewType, bool>? except = null, bool comesBack = false) =>
        state.On<OpenUiCommand>(command => except?.Invoke(command.ViewType) != true && TakeInScreen(view, command, comesBack))
            .Target(ScreenChoice);

    /// <summary>Keeps the commands that come during this state, and opens their screens after it.</summary>
    protected void KeepOpenCommands(IStateChartStateEditor state) => state.EventEffect<OpenUiCommand>(command =>
    {
        if (IsTakenInMainHud(command))
            _keptCommand = command;
    });

    protected void AddWayToKeptCommand(IStateChartVertexEditor choice) => choice.Transition()
        .Condition(() => _keptCommand is { } command && IsTakenInMainHud(command)).Effect(TakeKeptCommand).Target(ScreenChoice);

    protected void ForgetKeptCommand() => _keptCommand = null;

    /// <summary>Adds a screen that the origin opens. Closing it leads back to the origin, which opens with the data that it had.</summary>
    protected void CreateSubScreen(UiViewType screenType, UiViewType origin)
    {
        _subScreens.Add((origin, screenType));
        if (!_routes.ContainsKey(screenType))
            AddScreen($"SubScreen{screenType.Name}", screenType, Reach.Origins);
    }

    /// <summary>
    /// Lets rewards interrupt a screen, for example those for a purchase. The screen opens again after them. The shop itself leads back to
    /// every screen.
    /// </summary>
    protected void CreateHardCurrencyShopSubScreen(IStateChartStateEditor originScreen, UiViewType origin) =>
        originScreen.EventDelayed<OpenRewardScreenCommand>().Condition(HasRewardsToShow).Effect(() => Remember(origin))
            .Target(IntermediateRewardScreen);

    protected void CreateRewardSubScreen(IStateChartStateEditor originScreen, UiViewType origin) =>
        AddScreenTransition(originScreen, Shared.RewardScreenViewType).Effect(() => Remember(origin)).Target(IntermediateRewardScreen);

    protected bool CanOpen(UiViewType view) => (view != Shared.HardCurrencyShopViewType || ShopServiceWrapper.IsActive)
        && Wires.Find(view)?.Conditions.TrueForAll(static holds => holds()) != false;

    /// <summary>Called when a screen was replaced with another one that doesn't lead back to it.</summary>
    protected virtual void OnReplaced(UiViewType? view) { }

    /// <summary>
    /// Whether a view may open by itself. A placeholder may not: it can't resolve the reason for which it opens, and would come back for
    /// ever.
    /// </summary>
    protected bool CanComeByItself(UiViewType view) => view.HasTemplate && CanOpen(view) && !InterruptionService.IsShowingNews();

    protected bool HasRewardsToShow() => MainHudService.HasRewardData() && CanComeByItself(Shared.RewardScreenViewType);

    private void SetupRouting()
    {
        ScreenChoice = Editor.Choice("ScreenChoice");
        ReturnToOrigin = Editor.Choice("ReturnToOrigin");
        AddWayToKeptCommand(ReturnToOrigin);
        // The event to which the original screen belongs may have ended meanwhile.
        ReturnToOrigin.Transition()
            .Condition(() => _origins is [.., var last] && CanOpen(last.View))
            .Effect(RecallOrigin)
            .Target(ScreenChoice);
        ReturnToOrigin.Transition().Target(ReturnToMainHud);
        ReturnToMainHud.Entry(() =>
        {
            _origins.Clear();
            NextUiData = null;
        });

        IntermediateRewardScreen = AddConfirmedScreen("IntermediateRewardScreen", Shared.RewardScreenViewType);
        KeepOpenCommands(IntermediateRewardScreen);
        IntermediateRewardScreen.Transition().Target(ReturnToOrigin);
    }

    private void SetupScreenChoice()
    {
        foreach (var (view, route) in _routes)
            ScreenChoice.Transition().Condition(() => _nextUiView == view).Target(route.Target);
    }

    private bool TakeInMainHud(OpenUiCommand command) => IsTakenInMainHud(command) && Take(command);

    private bool IsTakenInMainHud(OpenUiCommand command) =>
        _routes.TryGetValue(command.ViewType, out var route) && route.Reach != Reach.Origins && CanOpen(command.ViewType);

    /// <param name="shown">The view that is open now, or null in a mode without one.</param>
    private bool TakeInScreen(UiViewType? shown, OpenUiCommand command, bool comesBack)
    {
        var next = command.ViewType;
        var isRepeated = next == shown && Equals(command.Data, _shownData.GetValueOrDefault(next));
        if (isRepeated || !_routes.TryGetValue(next, out var route) || !CanOpen(next))
            return false;

        var origin = _origins.FindIndex(origin => origin.View == next);
        if (origin >= 0)
        {
            command = command with { Data = command.Data ?? _origins[origin].Data };
            _origins.RemoveRange(origin, _origins.Count - origin);
        }
        else if (shown != null && next != shown && IsSubScreen(next, shown) && Wires.Find(shown)?.IsReturnedTo != false)
        {
            Remember(shown);
        }
        else if (route.Reach != Reach.Anywhere)
        {
            return false;
        }
        else if (comesBack && next != shown)
        {
            Remember(shown!);
        }
        else if (next != shown)
        {
            _origins.Clear();
            OnReplaced(shown);
        }

        return Take(command);
    }

    private bool IsSubScreen(UiViewType view, UiViewType origin) => view == Shared.HardCurrencyShopViewType
        || _subScreens.Contains((origin, view))
        || Wires.Find(view) is { IsSubScreen: true }
        || Wires.Find(origin)?.SubScreens.Contains(view) == true;

    private bool Take(OpenUiCommand command)
    {
        (_nextUiView, NextUiData) = command;
        return true;
    }

    private void TakeKeptCommand()
    {
        Take(_keptCommand!.Value);
        ForgetKeptCommand();
    }

    private void Remember(UiViewType origin) => _origins.Add(new OriginUiData(origin, _shownData.GetValueOrDefault(origin)));

    private void RecallOrigin()
    {
        (_nextUiView, NextUiData) = _origins[^1];
        _origins.RemoveAt(_origins.Count - 1);
    }

    private readonly record struct Route(IStateChartVertexEditor Target, Reach Reach);

    private readonly record struct OriginUiData(UiViewType View, IUiData? Data);
}
