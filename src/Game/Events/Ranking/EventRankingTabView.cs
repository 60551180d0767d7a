/*
 * Drives the ranking tab with a state chart that starts one frame after the tab is enabled and is
 * left when it is disabled. Each pass begins with Prepare and leads to the introduction if the
 * player doesn't take part, or else to the list, with a request first if the server model has no
 * usable data. Another toggle or the retry button starts a new pass. The states share _source and
 * SelectedRankingType, which say what to show, and _loaded, which says what the list holds.
 * EventType must be set before Open reads it.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// Shows the rankings of an event, with a toggle for each. While it is switched on, it asks the server if its data are too old, and only
/// builds its list again for a new answer.
/// </summary>
public sealed class EventRankingTabView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IEventRankingService EventRankingService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public INetworkService NetworkService = null!;

    /// <summary>The toggles in the order of <see cref="EventRankingType"/>.</summary>
    [UiRef] public Toggle[] RankingToggles = [];
    [UiRef] public SceneObject Toggles = null!;
    [UiRef] public LocalizedMeshText RankingNameText = null!;
    [UiRef] public SceneObject IntroductionPanel = null!;
    [UiRef] public RewardImageWithTooltip IntroductionPanelIcon = null!;
    [UiRef] public LocalizedMeshText IntroductionText = null!;

    /// <summary>The banner of the leading guild, on the toggle for guilds.</summary>
    [UiRef] public GuildBannerImage TabGuildBanner = null!;
    [UiRef] public SceneObject LoadingSpinner = null!;

    /// <summary>Shown instead of the list while the server doesn't answer or refuses the request.</summary>
    [UiRef] public SceneObject UnavailablePanel = null!;
    [UiRef] public Button RetryButton = null!;
    [UiRef] public RankingListView List = null!;
    [UiRef] public RankingLeadersView Leaders = null!;

    public Key EventType;
    public EventRankingType SelectedRankingType;

    /// <summary>Whether only the selected ranking is shown, without the toggles.</summary>
    public bool IsFixed;

    private const float LongestWaitSeconds = 5;

    private readonly IStateChartEvent _changeRankingTypeEvent = StateChartFactory.CreateEvent("OnChangedRankingTypeEvent");
    private readonly IStateChartEvent _requestFailedEvent = StateChartFactory.CreateEvent("OnRankingRequestFailedEvent");
    private readonly IStateChartEvent _tabClosedEvent = StateChartFactory.CreateEvent("OnTabClosedEvent");
    /// <summary>
    /// The ranking and request time for which the list was last built. It is compared with Wanted
    /// to decide whether the rows can stay.
    /// </summary>
    private (EventRankingType Type, DateTime RequestTime) _loaded;
    private IStateChart _stateChart = null!;
    private RankingSource _source = null!;

    private IZoneEventInfo Events => InfoService.Player.Events;

    /// <summary>
    /// Differs from _loaded after a change of ranking, but also after a newer request for the same
    /// ranking, so both cases build the list again.
    /// </summary>
    private (EventRankingType, DateTime) Wanted => (SelectedRankingType, _source.Model.GetRankingRequestTime(SelectedRankingType));

    protected override void OnCreated()
    {
        _stateChart = StateChartFactory.Create(SetupStateChart);
        // A toggle that goes off passes the current selection, which Select ignores. So a change
        // from one toggle to another, which touches two of them, starts just one new pass.
        foreach (var (index, toggle) in RankingToggles.Index())
            toggle.Changed.Add(isOn => Select(isOn ? (EventRankingType)index : SelectedRankingType));
        // Uses the same event as a change of ranking: the pass is repeated from Prepare with the
        // selection unchanged.
        RetryButton.Clicked.Add(() => _stateChart.Trigger(_changeRankingTypeEvent));
    }

    // The tab opens a moment later, because the parts of a screen are switched on briefly while it is loading.
    protected override void OnEnabled() => StartRoutine(Open());

    protected override void OnDisabled() => _stateChart.Trigger(_tabClosedEvent);

    private IEnumerator Open()
    {
        // Comes before the yield, so that content from the last visit isn't seen during the frame
        // of waiting.
        HideAll();
        yield return null;
        _source = EventRankingService.SourceOf(EventType);
        // A fixed tab keeps its ranking even if it isn't offered, since there are no toggles to
        // choose another.
        if (!IsFixed && !IsOffered(SelectedRankingType))
            SelectedRankingType = EventRankingType.Normal;
        _stateChart.Start();
    }

    private void Select(EventRankingType type)
    {
        if (type == SelectedRankingType)
            return;
        SelectedRankingType = type;
        _stateChart.Trigger(_changeRankingTypeEvent);
    }

    private void SetupStateChart(IStateChartEditor editor)
    {
        // The close event leaves this outer state whichever inner state is active, so the exit
        // below also stops the timer in the middle of a request.
        var visible = editor.StateUntil("TabVisible", _tabClosedEvent);
        visible.Entry(StartDailyTimer);
        visible.Nest(SetupVisibleChart);
        visible.Exit(Leaders.DailyRankingTimer.StopTimerUpdate);
    }

    private void SetupVisibleChart(IStateChartEditor editor)
    {
        var participating = editor.Choice("IsParticipatingOnRanking");
        var required = editor.Choice("IsRankingRequestRequired");
        var loaded = editor.Choice("IsViewContentLoaded");
        var request = editor.State("RequestDataState");
        var late = editor.State("AnswerIsLate");
        var failed = editor.State("RequestFailed");
        var updateDelayed = editor.State("UpdateViewContentDelayed");
        var update = editor.State("UpdateViewContent");
        var rankings = editor.State("RankingsVisible");
        var introduction = editor.State("IntroductionPanel");

        editor.Initial().Transition().Effect(Prepare).Target(participating);
        participating.Transition().Condition(() => _source.IsParticipatingOnRanking(SelectedRankingType)).Target(required);
        participating.Transition().ElseCondition().Target(introduction);
        required.Transition().Condition(() => _source.Model.IsRankingDataAvailable(SelectedRankingType)).Target(loaded);
        required.Transition().ElseCondition().Target(request);
        // The rows stay only if there are some and both ranking and request time match. Just one
        // ranking is remembered: going from Normal to Global and back builds the list each time.
        loaded.Transition().Condition(() => !List.IsEmpty && _loaded == Wanted).Target(rankings);
        loaded.Transition().ElseCondition().Target(updateDelayed);

        request.Entry(List.DespawnAll);
        request.Entry(() => LoadingSpinner.ActiveSelf = true);
        request.Exit(() => LoadingSpinner.ActiveSelf = false);
        // After 5 seconds the chart doesn't give up. AnswerIsLate shows the unavailable panel and
        // allows switching, but runs RequestData as its own activity, so an answer still leads to
        // the list.
        request.TransitionDelayed(late, LongestWaitSeconds);
        foreach (var waiting in new[] { request, late })
        {
            waiting.Do(RequestData);
            waiting.Event(_requestFailedEvent).Target(failed);
            waiting.Transition().Target(update);
        }

        foreach (var unavailable in new[] { late, failed })
        {
            unavailable.Entry(() => UnavailablePanel.ActiveSelf = true);
            unavailable.Exit(() => UnavailablePanel.ActiveSelf = false);
        }

        updateDelayed.Entry(List.DespawnAll);
        // Old rows are removed in one state and new ones built in the next, so the two don't
        // happen in the same step.
        updateDelayed.TransitionDelayed(update);
        update.Entry(UpdateViewContent);
        update.TransitionDelayed(rankings);

        rankings.Entry(ShowRanking);
        introduction.Entry(ShowIntroductionPanel);
        // The states in which the tab can rest. Only they react to a change of ranking, so it
        // can't cut into a first request or a half-built list. Prepare locks the toggles again,
        // and the next of these states unlocks them.
        foreach (var state in new[] { rankings, introduction, late, failed })
        {
            state.Entry(() => AllowSwitching(true));
            state.Event(_changeRankingTypeEvent).Effect(Prepare).Target(participating);
            state.Exit(List.HideContextMenu);
        }
    }

    private void HideAll()
    {
        IntroductionPanel.ActiveSelf = LoadingSpinner.ActiveSelf = UnavailablePanel.ActiveSelf = List.SceneObject.ActiveSelf = false;
        Leaders.ShowPanelOf(null);
        AllowSwitching(false);
    }

    private void Prepare()
    {
        HideAll();
        RankingNameText.Key = _source.GetKeyForRankingName(SelectedRankingType);
        Toggles.ActiveSelf = !IsFixed && _source.Kind.Rankings.Length > 1;
        foreach (var (index, toggle) in RankingToggles.Index())
        {
            toggle.SceneObject.ActiveSelf = IsOffered((EventRankingType)index);
            toggle.SetSilently(index == (int)SelectedRankingType);
        }
    }

    // Disables the toggles while the tab is loading. Hiding them would move the whole page.
    private void AllowSwitching(bool isAllowed) => Array.ForEach(RankingToggles, toggle => toggle.Interactable = isAllowed);

    /// <summary>
    /// The event must have the ranking. Daily is also dropped once the event is over, and Team
    /// while the game is permanently offline.
    /// </summary>
    private bool IsOffered(EventRankingType type) =>
        _source.Has(type) && !(type == EventRankingType.Daily && Events.IsActiveEventOver(EventType, TimeService.GetDateTimeNow()))
        && !(type == EventRankingType.Team && NetworkService.PermanentlyOffline);

    private void StartDailyTimer()
    {
        if (_source.Has(EventRankingType.Daily))
        {
            // Evaluated again for each update. The event can disappear while the tab is open, and
            // then the timer gets 0 instead of asking for the next day of a missing event.
            Leaders.DailyRankingTimer.StartTimerUpdate(() => TimeSpan.FromSeconds(
                Events.HasActiveEvent(EventType) ? Events.GetSecondsUntilNextEventDay(EventType, TimeService.GetDateTimeNow()) : 0));
        }
    }

    private void RequestData(IStateChartDoActivity activity) => _source.RequestEventRanking(SelectedRankingType, activity, _ =>
    {
        // A player who has closed the ranking may have ended the event too, and then the request fails.
        if (IsRunning)
        {
            SystemPopupService.OpenGenericPopup(
                new(BodyTextLocaKey: "ui.GenericNotifications.errorMesage", OptionalGreenButtonTextLocaKey: "ok"));
            // Delayed, because the failure can arrive while RequestData is still running: the rift
            // source calls onFail at once if there is no season.
            _stateChart.TriggerDelayed(_requestFailedEvent);
        }
    });

    private void UpdateViewContent()
    {
        _loaded = Wanted;
        // Must come before Fill, which receives the key. A source without GetProgressKey leaves
        // the list's own key in place.
        List.ProgressKey = _source.GetProgressKey?.Invoke() ?? List.ProgressKey;
        List.SceneObject.ActiveSelf = true;
        List.ShowNavigationButtons(top: false, own: false);
        Leaders.Fill(_source, SelectedRankingType, List.ProgressKey);
        List.Show(_source, SelectedRankingType);
        // The first entry is the leading guild. With an empty ranking the banner on the toggle
        // stays as it was.
        if (SelectedRankingType == EventRankingType.Team && _source.Model.GetTeamRankingInfo() is [var leader, ..])
        {
            TabGuildBanner.SceneObject.ActiveSelf = true;
            TabGuildBanner.Show(leader.GuildInfo.Banner);
        }
    }

    private void ShowIntroductionPanel()
    {
        // Takes the prizes of the first section of the normal ranking, whichever ranking is
        // selected. The icon shows the last of them: for three prizes it is the third, and without
        // prizes it is hidden.
        var firstPrizes = _source.GetRankingSectionInfo(0, EventRankingType.Normal).Rewards;
        IntroductionPanel.ActiveSelf = true;
        IntroductionText.Key = _source.IntroductionKey;
        IntroductionPanelIcon.SceneObject.ActiveSelf = firstPrizes is [_, ..];
        if (firstPrizes is [.., var last])
            IntroductionPanelIcon.Set(last);
    }

    private void ShowRanking()
    {
        // Needed when the rows were kept: that path skips UpdateViewContent, and Prepare has
        // hidden the list.
        List.SceneObject.ActiveSelf = true;
        Leaders.ShowPanelOf(SelectedRankingType);
        // A player without a guild has no own place to jump to in the guild ranking, so that
        // button stays hidden.
        List.ShowNavigationButtons(
            top: true, own: SelectedRankingType != EventRankingType.Team || InfoService.Server.GuildInfo.IsInGuild());
        List.ScrollToPlayer();
    }
}
