/*
 * Runs the golden pass screen through a state chart. OnLoaded builds the chart and forwards the
 * tabs' events to it, OnOpeningView gives the current model to the tabs, OnOpenedView starts the
 * chart, and SetInitialData lets it go on to a tab. The chart first applies a new model to the
 * tabs and then splits into two regions, one for the window with its tabs and purchase popups and
 * one for the character. Once loaded, tabs are shown and hidden by entry and exit actions, so code
 * that switches tabs should trigger an event.
 */
namespace Pallmere.Game.Events;

public enum GoldenPassTabType
{
    /// <summary>Opens the tab that wasn't shown last.</summary>
    Last = 0,
    Tasks = 1,
    Rewards = 2,
}

/// <summary>
/// Shows the tasks and the rewards of the golden pass. It has to open without an animation, because its chart would otherwise start before
/// it has its data.
/// </summary>
public sealed class GoldenPassScreenPresenter : EventScreenView, IStateChartSetup
{
    private const float CheerSeconds = 2;

    private static readonly IStateChartEvent ScreenClosedEvent = StateChartFactory.CreateEvent("evScreenClosed");
    private static readonly IStateChartEvent InitialDataSetEvent = StateChartFactory.CreateEvent("evInitialDataSetEvent");
    private static readonly IStateChartEvent ShowTasksTabEvent = StateChartFactory.CreateEvent("evShowTasksTab");
    private static readonly IStateChartEvent ShowRewardsTabEvent = StateChartFactory.CreateEvent("evShowRewardsTab");
    private static readonly IStateChartEvent EnergyPassUnlockRequest = StateChartFactory.CreateEvent("evEnergyPassUnlockRequest");
    private static readonly IStateChartEvent GoldenPassUnlockRequest = StateChartFactory.CreateEvent("evGoldenPassUnlockRequest");
    private static readonly IStateChartEvent GamePassBuySuccessful = StateChartFactory.CreateEvent("evBuyGamePassRequest");
    private static readonly IStateChartEvent CancelBuyGamePassEvent = StateChartFactory.CreateEvent("evCancelBuyGamePass");
    private static readonly IStateChartEvent NpcLoadedEvent = StateChartFactory.CreateEvent("evNpcLoadedEvent");
    private static readonly IStateChartEvent PlayNpcCheerAnimationEvent = StateChartFactory.CreateEvent("evPlayNpcCheerAnimation");

    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public IGoldenPassEventService GoldenPassEventService = null!;
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;

    [UiRef] public GoldenPassTasksView GoldenPassTasksView = null!;
    [UiRef] public GoldenPassRewardsView GoldenPassRewardsView = null!;
    [UiRef] public TimerWithColor EventTimer = null!;
    [UiRef] public Toggle TasksTab = null!;
    [UiRef] public Toggle RewardsTab = null!;
    [UiRef] public ZoneType3dUI NpcView = null!;
    [UiRef] public GoldenPassHelpScreenView GoldenPassHelpScreenView = null!;
    [UiRef] public Button HelpButton = null!;

    public UiViewType EnergyPassPopupViewType = null!;
    public UiViewType GoldenPassPopupViewType = null!;
    public int CheerActivity = 30;
    public int CheerVariant = 2;

    private IStateChart _stateChart = null!;
    private GoldenPassViewData _uiData;
    private GoldenPassViewModel _model = null!;
    /// <summary>
    /// The model that the tabs were last built from. It is kept when the screen closes, so opening
    /// again with the same model doesn't build them anew.
    /// </summary>
    private GoldenPassViewModel? _modelAppliedToViews;

    private IZoneGoldenPassEventInfo Pass => Player.GoldenPassEvents;

    private GoldenPassTabView[] Tabs => [GoldenPassTasksView, GoldenPassRewardsView];

    public override void SetInitialData(IUiData? data)
    {
        // Null or data of another type gives the default, which has Last as its tab.
        _uiData = data as GoldenPassViewData? ?? default;
        // Only WaitForSetInitialDataState reacts to this event, so the chart must have been
        // started before.
        _stateChart.Trigger(InitialDataSetEvent);
    }

    public void SetupStateChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("NewGoldenPassEventChoice");
        var fork = editor.Fork("Fork");
        var collect = editor.Step("CollectChoiceBranches", fork);
        var window = editor.State("OpenWindowState");
        var npc = editor.State("NpcAnimationState");

        editor.Initial("Initial").Transition().Target(choice);
        // The tabs are built before the fork, because the window region shows a tab that relies on
        // its columns and milestones.
        choice.Transition().Condition(() => _model != _modelAppliedToViews)
            .Target(editor.Step("UpdateGoldenPassModel", collect, ApplyNewGoldenPassEventToViews));
        choice.Transition().ElseCondition().Target(collect);
        fork.Transition().Target(npc);
        fork.Transition().Target(window);
        window.Entry(InitViews);
        window.Nest(SetupWindow);
        // Closing leaves the window from whichever nested state is active, and the exit actions of
        // the open tab hide it on the way.
        window.Event(ScreenClosedEvent).Target(editor.Final());
        npc.Nest(SetupCharacter);
    }

    protected override void OnLoaded()
    {
        _stateChart = StateChartFactory.Create(SetupStateChart);
        foreach (var tab in Tabs)
        {
            tab.SceneObject.ActiveSelf = false;
            tab.EnergyPassUnlockRequest += () => _stateChart.Trigger(EnergyPassUnlockRequest);
            tab.GoldenPassUnlockRequest += () => _stateChart.Trigger(GoldenPassUnlockRequest);
            tab.RewardingEventHappened += TriggerPlayNpcCheerAnimationEvent;
            tab.OnLoaded();
        }

        Bind(TasksTab, ShowTasksTabEvent);
        Bind(RewardsTab, ShowRewardsTabEvent);
        HelpButton.Clicked.Add(GoldenPassHelpScreenView.Show);
        NpcView.ModelLoadedCallback += () => _stateChart.TriggerDelayed(NpcLoadedEvent);
    }

    /// <summary>
    /// The chart compares this _model with the one last applied, so it has to be set before
    /// OnOpenedView starts the chart.
    /// </summary>
    protected override void OnOpeningView() =>
        GoldenPassTasksView.Model = GoldenPassRewardsView.Model = _model = GoldenPassEventService.GoldenPassViewModel!;

    protected override void OnOpenedView() => _stateChart.Start();

    protected override void OnClosed()
    {
        _stateChart.Trigger(ScreenClosedEvent);
        EventTimer.StopTimerUpdate();
    }

    /// <summary>Switching a tab on triggers the chart. Only the chart switches the other tab off.</summary>
    private void Bind(Toggle tab, IStateChartEvent show) => tab.Changed.Add(isOn =>
    {
        // A click on the open tab would switch it off. This puts it back on, and as isOn is false
        // in that case, no event is sent.
        tab.SetSilently(true);
        if (isOn)
            _stateChart.TriggerDelayed(show);
    });

    private void SetupWindow(IStateChartEditor editor)
    {
        var waiting = editor.State("WaitForSetInitialDataState");
        var choice = editor.Choice("TabChoice");
        var tasks = editor.State("TasksTabState");
        var rewards = editor.State("RewardsTabState");

        editor.Initial("Initial").Transition().Target(waiting);
        waiting.Event(InitialDataSetEvent).Target(choice);
        // An explicit tab has to be tested before the stored flag, which could otherwise win over
        // a request for the tasks.
        choice.Transition().Condition(() => _uiData.TabToOpen == GoldenPassTabType.Tasks).Target(tasks);
        choice.Transition().Condition(() => _uiData.TabToOpen == GoldenPassTabType.Rewards).Target(rewards);
        choice.Transition().Condition(() => _model.WasUserLastTimeOnRewardsTab).Target(rewards);
        choice.Transition().ElseCondition().Target(tasks);

        // The flag decides where a later opening with Last goes: true leads to the rewards tab, so
        // the tasks tab stores true and the rewards tab stores false.
        tasks.Entry(() => _model.WasUserLastTimeOnRewardsTab = true);
        tasks.Entry(GoldenPassTasksView.Show);
        tasks.Entry(() => TasksTab.SetSilently(true));
        tasks.Nest(nested => SetupTab(nested, isRewardsTab: false));
        tasks.Exit(MarkCompletedTasksAsSeen);
        tasks.Exit(GoldenPassTasksView.Hide);
        tasks.Exit(() => TasksTab.SetSilently(false));
        // The target is the state itself, so the tab is hidden and shown again, which fills its
        // views anew and restarts its timers.
        tasks.EventDelayed<ZoneGoldenPassDailyTimerExpired>().Target(tasks);
        tasks.Event(ShowRewardsTabEvent).Target(rewards);
        // A lane unlocked while the tasks are open leads to the rewards tab, whose Show then
        // updates the unlocks in the model. If the rewards tab is already open, it stays and only
        // updates itself.
        tasks.EventDelayed<ZoneGoldenPassEventPassUnlockedEvent>().Effect(TriggerPlayNpcCheerAnimationEvent).Target(rewards);

        rewards.Entry(() => _model.WasUserLastTimeOnRewardsTab = false);
        rewards.Entry(() => GoldenPassRewardsView.Show(_uiData.FocusOnReward));
        rewards.Entry(() => RewardsTab.SetSilently(true));
        rewards.Nest(nested => SetupTab(nested, isRewardsTab: true));
        rewards.Exit(GoldenPassRewardsView.Hide);
        rewards.Exit(() => RewardsTab.SetSilently(false));
        rewards.Event(ShowTasksTabEvent).Target(tasks);
        rewards.EventEffect<ZoneGoldenPassEventPassUnlockedEvent>(_ => GoldenPassRewardsView.UpdateModelAndView());
    }

    /// <summary>
    /// Builds the nested chart that both tabs use. Buy requests are handled only in
    /// ListenToPassStates, so a request that comes while a popup is open doesn't open a second one.
    /// </summary>
    private void SetupTab(IStateChartEditor editor, bool isRewardsTab)
    {
        var listening = editor.State("ListenToPassStates");
        editor.Initial("Initial").Transition().Target(listening);
        IStateChartStateEditor[] states =
        [
            listening,
            Buying("BuyEnergyPassState", EnergyPassUnlockRequest,
                () => ShowBuyPopup(EnergyPassPopupViewType, Pass.GetEnergyPassShopOfferId())),
            Buying("BuyGoldenPassState", GoldenPassUnlockRequest,
                () => ShowBuyPopup(GoldenPassPopupViewType, Pass.GetGoldenPassShopOfferId())),
        ];
        // Registered on the popup states as well, and without a target, so that the update neither
        // depends on a closed popup nor leaves the current state.
        if (isRewardsTab)
            Array.ForEach(states, state => state.Event(ShowRewardsTabEvent).Effect(GoldenPassRewardsView.UpdateModelAndView));

        IStateChartStateEditor Buying(string name, IStateChartEvent request, StateChartAction showPopup)
        {
            var state = editor.State(name);
            listening.Event(request).Target(state);
            // Has no event, so it is taken when the nested chart reaches its final state, after a
            // purchase as well as after a cancellation.
            state.Transition().Target(listening);
            var nested = state.Nest();
            var open = nested.State("PassPopupOpen");
            var final = nested.Final();
            nested.Initial("Initial").Transition().Target(open);
            open.Entry(showPopup);
            // Both results only end the popup state. The unlocked lane is reported separately by
            // ZoneGoldenPassEventPassUnlockedEvent, which the tab states handle.
            open.Event(GamePassBuySuccessful).Target(final);
            open.Event(CancelBuyGamePassEvent).Target(final);
            return state;
        }
    }

    private void SetupCharacter(IStateChartEditor editor)
    {
        var choice = editor.Choice("LoadingChoice");
        var loading = editor.State("LoadingState");
        var idle = editor.State("IdleState");
        var cheer = editor.State("CheerState");

        editor.Initial("Initial").Transition().Target(choice);
        // The character may have been loaded before the chart starts. Waiting for NpcLoadedEvent
        // could then last forever, as the event has already passed.
        choice.Transition().Condition(() => NpcView.ModelInstance != null).Target(idle);
        choice.Transition().ElseCondition().Target(loading);
        loading.Event(NpcLoadedEvent).Target(idle);
        idle.Entry(() => Animate(activity: 0, variant: 0));
        // Only the idle state takes the cheer event, so a request during loading or within the two
        // seconds of a cheer doesn't restart the animation.
        idle.Event(PlayNpcCheerAnimationEvent).Target(cheer);
        cheer.Entry(() => Animate(CheerActivity, CheerVariant));
        cheer.TransitionDelayed(idle, CheerSeconds);
    }

    private void ApplyNewGoldenPassEventToViews()
    {
        _modelAppliedToViews = _model;
        Array.ForEach(Tabs, static tab => tab.ApplyNewEventModel());
    }

    private void InitViews()
    {
        EventTimer.StartTimerUpdate(() => Pass.GetTimeUntilActiveEventEnd(Now));
        GoldenPassHelpScreenView.Hide();
    }

    // Marks completed tasks as seen, except when the screen is closed because the game ends.
    private void MarkCompletedTasksAsSeen()
    {
        if (GoldenPassEventService.IsActive)
            MessageHub.Publish(new ZoneMarkGoldenPassCompletedTasksSeenEventAction());
    }

    /// <summary>
    /// OpenUi is called from an entry action, so the popup's answers wait until the chart is at
    /// rest instead of arriving in the middle of a transition.
    /// </summary>
    private void ShowBuyPopup(UiViewType popup, string offerId) => UiService.OpenUi(popup, new SingleShopOfferUiData(
        offerId, () => _stateChart.TriggerWhenAtRest(GamePassBuySuccessful), () => _stateChart.TriggerWhenAtRest(CancelBuyGamePassEvent)));

    private void TriggerPlayNpcCheerAnimationEvent() => _stateChart.TriggerDelayed(PlayNpcCheerAnimationEvent);

    private void Animate(int activity, int variant)
    {
        NpcView.TriggerActivity(activity);
        NpcView.TriggerVariant(variant);
    }

    public readonly record struct GoldenPassViewData(GoldenPassTabType TabToOpen, Key FocusOnReward = default) : IUiData;
}
