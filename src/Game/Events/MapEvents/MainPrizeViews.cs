/*
 * Holds the parts of an event screen that show its main prizes and its remaining time. Each
 * MapEventPart fills itself on opening from the event's source or the player's events.
 * MainPrizeSlotsView spawns a MainPrizeSlotView for each prize that has a reward and hands it the
 * action for its guidance button.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows the event's main prizes as a row of small pictures.</summary>
public sealed class MainPrizeItemsView : MapEventPart
{
    [UiRef(Own = true)] public UiPooledItemsHandler Items = null!;

    protected override void OnOpening()
    {
        // Both events can change which prizes count as reached while the screen stays open, so the
        // row is drawn again after each.
        On<ZoneEventPassProgressEvent>(Refresh);
        On<TileEventMainScreenView.TileEventMainScreenClosedEvent>(Refresh);
        Refresh();
    }

    private void Refresh()
    {
        // The rewards at the end of the event may advance a pass while the end screen is still open.
        if (!Player.Events.HasActiveEvent(EventType))
            return;

        Items.Show(Source.MainPrizes, (MazeEventMainPrizeItemView item, MainPrizeType prize) =>
            item.UpdateView(Source.Info.GetMainPrizeReward(prize), Source.Info.IsMainPrizeReached(prize)));
    }
}

/// <summary>Counts down to the end of the player's event while its screen is open.</summary>
public sealed class EventEndTimerView : MapEventPart
{
    [Install] public ITimedStageEventService TimedStageEventService = null!;
    [UiRef(Own = true)] public TimerWithColor Timer = null!;

    /// <summary>
    /// The timed stage event has its end in its own service. For the others, an event the player
    /// has joined goes before one that is merely running, and the time is zero without either.
    /// </summary>
    protected override void OnOpening() => Timer.StartTimerUpdate(() =>
        EventType == Key.TimedStageEvent ? TimedStageEventService.ActiveEvent.EndTime - Now
        : Player.Events.HasActiveEvent(EventType) ? Player.Events.GetTimeUntilActiveEventEnd(EventType, Now)
        : Player.Events.TryGetRunningEvent(EventType, Now, out _) ? Player.Events.GetTimeUntilRunningEventEnd(EventType, Now)
        : TimeSpan.Zero);

    protected override void OnClosed() => Timer.StopTimerUpdate();
}

/// <summary>Shows each main prize with its progress and a button that leads to where it can be won.</summary>
public sealed class MainPrizeSlotsView : MapEventPart
{
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;

    [UiRef] public UiPooledItemsHandler MainPrizeSlots = null!;

    /// <summary>
    /// The filter keeps out prizes without rewards, since a slot may read the first reward without
    /// checking the count.
    /// </summary>
    protected override void OnOpening() => MainPrizeSlots.Show(
        Source.MainPrizes.Where(prize => Source.Info.GetMainPrizeReward(prize).Count > 0),
        (MainPrizeSlotView slot, MainPrizeType prize) => slot.UpdateView(
            Source, prize, () => Source.GuideTo(prize, DeepLinkGuidanceService, SceneObject.GetInParents<GameUiView>()!.CloseView)));
}

public sealed class MainPrizeSlotView : Component
{
    [UiRef] public RewardImageWithTooltip RewardImage = null!;
    [UiRef] public CheckMarkView Reached = null!;
    [UiRef] public LocalizedMeshText Title = null!;
    [UiRef] public ProgressBarSizeDeltaView ProgressBar = null!;
    [UiRef] public Button GuidanceButton = null!;
    [UiRef] public UiPooledItemsHandler StarMilestones = null!;

    /// <summary>
    /// Replaced on each update, while the click handler is added once in OnCreated. A slot that is
    /// filled again therefore runs only its latest action.
    /// </summary>
    private Action? _onGuidanceClickedAction;

    public void UpdateView(MapEventSource source, MainPrizeType prize, Action onGuidanceClickedAction)
    {
        var (info, special) = (source.Info, prize == MainPrizeType.StarRating ? source.SpecialMilestones : []);
        var (progress, goal) = (info.GetMainPrizeProgress(prize), info.GetMainPrizeGoalAmount(prize));
        _onGuidanceClickedAction = onGuidanceClickedAction;
        Title.Key = $"MapEvent.Prize.{prize}";
        // Shows the first milestone that needs more than the current progress, or the last when
        // none does. With milestones at 5 and 10, a progress of 5 shows the one at 10, and so does
        // a progress of 12.
        RewardImage.Set(new ZoneIntData(special.Count == 0
            ? info.GetMainPrizeReward(prize)[0]
            : special.FirstOrDefault(next => next.ProgressRequirement > progress, special[^1]).Rewards[0].ZoneType, 1));
        RewardImage.SetCustomText("");
        Reached.Show(info.IsMainPrizeReached(prize));
        ProgressBar.SceneObject.ActiveSelf = goal > 0;
        // Progress beyond the goal is cut, so 12 of 10 appears as 10 of 10.
        ProgressBar.Show(Math.Min(progress, goal), goal);
        StarMilestones.Show(
            special, (Image star, ZoneMilestoneEntryConfig milestone) => star.IsGrey = progress < milestone.ProgressRequirement);
    }

    protected override void OnCreated() => GuidanceButton.Clicked.Add(() => _onGuidanceClickedAction?.Invoke());
}
