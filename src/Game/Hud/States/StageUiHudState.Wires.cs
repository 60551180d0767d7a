using static Pallmere.Game.Hud.UiHudStateEvents;

namespace Pallmere.Game.Hud;

// Converts the rows of the tables into states and transitions of the chart.
public abstract partial class StageUiHudState
{
    private readonly HashSet<HudChoiceRow> _takenChoices = [];

    /// <summary>
    /// The announcements that were shown already. One that is still due, such as an end that waits for its ranking, comes after everything
    /// else.
    /// </summary>
    private readonly HashSet<HudChoiceRow> _announced = [];

    protected sealed override void SetupWires()
    {
        if (WorldObjectViewTypes != null)
            SetupWorldObjectScreens(WorldObjectViewTypes);
        Wires.Complete(this, new HudWires.MainHudVertices(MainHud, HudChoice));
        SetupModes(SetupWiredScreens());
        SetupChoices();
        AddWayToKeptCommand(HudChoice);
        HudChoice.Transition().Target(MainHud);
    }

    /// <summary>Adds what the buttons in bubbles do, to every state in which the bubbles are visible.</summary>
    protected virtual void AddBubbleActions(IStateChartStateEditor state) { }

    private Dictionary<string, IStateChartStateEditor> SetupWiredScreens()
    {
        // These views open by themselves or over the workbench, so their rows only add settings.
        UiViewType[] unrouted = [Shared.RewardScreenViewType, Views.LevelUpScreenViewType, Views.KickOutOfStageViewType];
        var states = new Dictionary<string, IStateChartStateEditor>();
        foreach (var row in Wires.Screens.Where(row => !unrouted.Contains(row.View)))
        {
            if (StateOf(row.View) == null && !Wires.Modes.Any(mode => mode.View == row.View))
            {
                var state = AddScreen(row.View.Name, row.View, HideAll);
                if (row.ShowsRewards)
                    ShowRewardsOver(state, row.RewardView ?? Shared.RewardScreenViewType);
            }

            if (StateOf(row.View) is IStateChartStateEditor screen)
                states[row.View.Name] = screen;
        }

        return states;
    }

    /// <summary>Shows rewards over a screen without closing it, because the callback of the reward may still need it.</summary>
    private void ShowRewardsOver(IStateChartStateEditor state, UiViewType rewardView)
    {
        var isShown = false;
        state.Entry(() => isShown = false);
        state.EventDelayed<OpenRewardScreenCommand>().Effect(ShowNext);
        state.EventDelayed<CloseUiCommand>(command => command.ViewType == rewardView).Effect(() => isShown = false).Effect(ShowNext);

        void ShowNext()
        {
            if (isShown || !rewardView.HasTemplate || !MainHudService.HasRewardData())
                return;
            isShown = true;
            UiService.OpenUi(rewardView);
        }
    }

    private void SetupModes(Dictionary<string, IStateChartStateEditor> states)
    {
        foreach (var mode in Wires.Modes)
            states.Add(mode.Name, SetupMode(mode));
        foreach (var mode in Wires.Modes)
        {
            foreach (var entrance in mode.Entrances)
            {
                foreach (var source in entrance.From.Select(Source).Append(MainHud))
                    entrance.AddTo(source).Target(states[mode.Name]);
            }
        }

        IStateChartStateEditor Source(string name) => states.GetValueOrDefault(name)
            ?? throw new InvalidOperationException($"A mode is entered from \"{name}\", which is no screen or mode of the HUD's tables.");
    }

    private IStateChartStateEditor SetupMode(HudMode mode)
    {
        var state = Editor.State(mode.Name);
        if (mode.KeepsTop)
        {
            Enter(state, HideBottomHud, ShowTopHud, ShowGameWorldOverlays, ShowGameWorldHighlights, ActivatePlayerControls);
            AddBubbleActions(state);
        }
        else
        {
            Enter(state, HideAll, ShowCurrencyHud, ActivatePlayerControls, () => WorldObjectSelectionService.DeselectGameWorldObject());
        }

        if (mode.ShowsRewards)
            ShowRewardsOver(state, Shared.RewardScreenViewType);
        if (mode.ShowsEnergy)
            state.Entry(() => ShowEnergyHud(false, true));
        Leave(state, HideGameWorldHighlights, HideGameWorldOverlays, DeactivatePlayerControls);
        AddActions(state, mode.Actions);

        if (mode.View is { } view)
        {
            AddRoute(view, state, Reach.Anywhere);
            AddCloseCommandFunctionality(state, view, ReturnToMainHud, closeUponAndroidBackButtonOrEscAction: false);
            state.Entry(() => OpenScreenView(view));
            state.Exit(() => UiService.CloseUi(view));
        }

        if (mode.EndsOnBackKey)
            state.EventDelayed<AndroidBackButtonPressedEvent>().Target(ReturnToMainHud);
        foreach (var end in mode.Ends)
            end(state).Target(ReturnToMainHud);
        GiveWayToOtherScreens(state, null, except: other => other == mode.View || mode.OwnViews.Contains(other));
        state.Nest(mode.Chart.SetupStateChart);
        state.Transition().Target(ReturnToMainHud);
        return state;
    }

    private void SetupChoices()
    {
        var choices = Wires.Choices.Select(row => (Row: row, State: SetupChoiceRow(row))).ToArray();
        foreach (var (row, state) in choices)
            AddWayTo(row, state, () => !_announced.Contains(row));
        foreach (var (row, state) in choices.Where(static choice => choice.Row.IsAnnouncement))
            AddWayTo(row, state, () => _announced.Contains(row));
    }

    /// <summary>
    /// Adds the transition to a row. It is taken at most once between two entries of the main HUD, so that a row which stays due can't lock
    /// the player out.
    /// </summary>
    private void AddWayTo(HudChoiceRow row, IStateChartStateEditor state, Func<bool> isItsTurn) => HudChoice.Transition()
        .Condition(() => isItsTurn() && !_takenChoices.Contains(row) && !IsHeldBack(row) && IsDue(row))
        .Effect(() => Take(row))
        .Target(state);

    private IStateChartStateEditor SetupChoiceRow(HudChoiceRow row)
    {
        var state = Editor.State($"Due{row.Turn}");
        if (row.View == null)
        {
            state.Entry(row.Action!.Invoke);
            state.Transition().Target(ReturnToMainHud);
            return state;
        }

        Enter(state, CloseLoadingScreenAndPublishReadyToPlayEvent, () => NextUiData = row.Data?.Invoke());
        state.Transition().Target(AfterRewards($"Due{row.Turn}Screen", StateOf(row.View)!));
        return state;
    }

    private void Take(HudChoiceRow row)
    {
        _takenChoices.Add(row);
        if (!row.IsAnnouncement)
            return;
        _announced.Add(row);
        InterruptionService.Announce();
    }

    private bool IsDue(HudChoiceRow row) => !MainHudService.IsCinematicRunning() && row.AppliesOn(StageType)
        && (row.View == null || CanComeByItself(row.View)) && row.IsDue();

    /// <summary>
    /// Returns whether an announcement has to wait. After a week away there are many, and they appear one at a time, with time to play
    /// between them. Only the story's last words can delay the end of an event.
    /// </summary>
    private bool IsTooEarly(HudChoiceRow row) => row.IsAnnouncement
        && (row.IsEnd && !_announced.Contains(row) ? InterruptionService.IsKeepingSilence() : InterruptionService.IsKeepingQuiet());

    /// <summary>An announcement also waits until the player's hand rests, because it would take the place of the next click.</summary>
    private bool IsHeldBack(HudChoiceRow row) => IsTooEarly(row) || row.IsAnnouncement && InterruptionService.IsPlayerBusy();

    /// <summary>If the end of an event was replaced before anyone has read it, it opens again at once.</summary>
    protected override void OnReplaced(UiViewType? view)
    {
        _announced.RemoveWhere(row => row.IsEnd && row.View == view);
        _takenChoices.RemoveWhere(row => row.IsEnd && row.View == view);
    }

    private void AwaitQuiet()
    {
        var waiting = Wires.Choices.Where(row => IsHeldBack(row) && IsDue(row)).ToList();
        InterruptionService.AwaitQuiet(waiting.Count > 0);
        if (waiting.Exists(row => !IsTooEarly(row)))
            InterruptionService.AwaitRest();
    }

    private void ForgetChoices()
    {
        _takenChoices.Clear();
        _announced.RemoveWhere(static row => !row.IsDue());
        _hasCleanedUpStages = false;
    }

    private void ShowElements(bool isTop)
    {
        var stage = StageType;
        foreach (var element in Wires.Elements.Where(element => element.IsTop == isTop))
        {
            if (element.IsShownOn(stage))
                Show(element.View);
            else
                Hide(element.View);
        }
    }

    private void HideElements(bool isTop)
    {
        foreach (var element in Wires.Elements.Where(element => element.IsTop == isTop))
            Hide(element.View);
    }
}
