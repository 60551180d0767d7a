/*
 * Presents the event's main prizes in two places, a detailed overview and a compact HUD row, and
 * decides which of them the player can win. The overview runs a countdown, tells each slot to
 * update and hides the slots that CanWin rejects. Each slot reads its own prize type's progress
 * and sends the player onwards on a click. The HUD row applies the same CanWin check and redraws
 * itself on progress events, while the overview fills its slots when it opens.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows the event's main prizes, each with a button that leads to where it can be won.</summary>
public sealed class ChestEventMainPrizeOverviewView : EventScreenView
{
    [UiRef] public TimerWithColor MainPrizeOverviewTimer = null!;
    [UiRef] public ChestEventMainPrizeOverviewSlotView[] MainPrizeSlots = [];

    [Install] public IShopServiceWrapper ShopService = null!;

    protected override void OnOpeningView()
    {
        // The countdown gets a function and not a fixed time, and OnClosed has to stop what is
        // started here.
        MainPrizeOverviewTimer.StartTimerUpdate(() => Player.ChestEvents.GetTimeUntilActiveEventEnd(Now));
        Array.ForEach(MainPrizeSlots, static slot => slot.UpdateView());
        foreach (var slot in MainPrizeSlots)
            slot.SceneObject.ActiveSelf = Player.CanWin(slot.MainPrizeType, ShopService);
    }

    protected override void OnClosed() => MainPrizeOverviewTimer.StopTimerUpdate();
}

/// <summary>
/// MainPrizeType selects both the data shown and the target of the guidance button, so it must be
/// set before UpdateView runs.
/// </summary>
public sealed class ChestEventMainPrizeOverviewSlotView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [UiRef] public RewardImageWithTooltip RewardImage = null!;

    /// <summary>The hair that belongs to a costume.</summary>
    [UiRef] public RewardImageWithTooltip ExtraRewardImage = null!;
    [UiRef] public CheckMarkView ReachedMark = null!;
    [UiRef] public Button GuidanceButton = null!;
    [UiRef] public ProgressBarSizeDeltaView ProgressBar = null!;
    [UiRef(Optional = true)] public SceneObject[] ProgressCheckmarks = [];

    public UiViewType EventPassViewType = null!;
    public UiViewType GrandPrizeOverviewViewType = null!;
    public MainChestEventPrizeType MainPrizeType;

    private IZoneChestEventInfo Info => InfoService.Player.ChestEvents;

    public void UpdateView()
    {
        var (progress, goal) = (Info.GetMainPrizeProgress(MainPrizeType), Info.GetMainPrizeGoalAmount(MainPrizeType));
        var (isReached, rewards) = (Info.IsMainPrizeReached(MainPrizeType), Info.GetMainPrizeOverviewReward(MainPrizeType));
        GuidanceButton.SceneObject.ActiveSelf = !isReached;
        ReachedMark.Show(isReached);
        Array.ForEach(ProgressCheckmarks, static mark => mark.ActiveSelf = false);
        // Costumes need up to two images and count their goal in event progress, so they take
        // their own path and skip the general one below.
        if (MainPrizeType == MainChestEventPrizeType.AllGrandPrizeCostumes)
        {
            ShowCostumes(rewards, progress);
            return;
        }

        if (rewards.Count > 0)
            Show(RewardImage, rewards[0]);
        if (goal > 0)
            ProgressBar.Show(Math.Min(progress, goal), goal);
    }

    protected override void OnCreated() => GuidanceButton.Clicked.Add(OnGuidanceButtonClicked);

    private static void Show(RewardImageWithTooltip image, Key prize)
    {
        image.SceneObject.ActiveSelf = true;
        image.SetZoneType(prize);
    }

    /// <summary>
    /// Outfits go to the main image and hair to the extra one; with several of a kind, the last one
    /// stays. A piece of any other group ends the method, so the marks stay off and the bar isn't
    /// updated.
    /// </summary>
    private void ShowCostumes(IReadOnlyList<Key> pieces, int won)
    {
        foreach (var piece in pieces)
        {
            var isOutfit = ZoneKeyLookUp.IsInGroup(piece, ZoneTypeNames.Group.Outfit);
            if (!isOutfit && !ZoneKeyLookUp.IsInGroup(piece, ZoneTypeNames.Group.HairStyle))
                return;
            Show(isOutfit ? RewardImage : ExtraRewardImage, piece);
        }

        foreach (var (i, mark) in ProgressCheckmarks.Index())
            mark.ActiveSelf = i < won;
        var (index, cost) = (Info.GetNextGrandPrizeIndex(), Info.GetActiveEventConfig().GrandPrizeProgressCost);
        var next = Info.GetActiveEventGrandPrizeConfig()
            .FindIndex(index, static prize => ZoneKeyLookUp.HasArchetypeType(prize.ZoneType, ZoneArchetype.CharacterCustomization));
        // Both numbers count from the start of the round. With cost 50, progress 20, index 1 and
        // next 3, the bar shows 70 of 200; if no costume lies ahead, next is -1 and the goal
        // becomes 50.
        ProgressBar.Show(Info.GetActiveEventProgressAmount() + index * cost, cost * (Math.Max(next, 0) + 1));
    }

    private void OnGuidanceButtonClicked()
    {
        var grandPrizes = new UiHudStateEvents.OpenUiCommand(GrandPrizeOverviewViewType);
        var pass = new UiHudStateEvents.OpenUiCommand(
            EventPassViewType, new ChestEventMainScreenView.UiData(ChestEventMainScreenView.TabTypes.EventPass));
        switch (MainPrizeType)
        {
            case MainChestEventPrizeType.MainGrandPrize:
                MessageHub.PublishDeferred(grandPrizes);
                break;
            case MainChestEventPrizeType.AllGrandPrizeCostumes:
                MessageHub.Publish(grandPrizes);
                break;
            case MainChestEventPrizeType.EventPass:
                MessageHub.Publish(pass);
                break;
            case MainChestEventPrizeType.ChestDropsFragmentBuilding:
                MessageHub.Publish(new UiHudStateEvents.CloseCurrentScreenCommand());
                break;
            // Sends the player to whichever source is still short, the pass before the grand
            // prizes. With both goals met, nothing is published.
            case MainChestEventPrizeType.EventMerchantCurrency:
                Info.GetEventMerchantGoalAmount(out var passGoal, out var prizesGoal);
                Info.GetEventMerchantCurrencyProgress(out var fromPass, out var fromPrizes);
                if (fromPass < passGoal || fromPrizes < prizesGoal)
                    MessageHub.Publish(fromPass < passGoal ? pass : grandPrizes);
                break;
            default:
                throw new InvalidOperationException($"Unknown main prize {MainPrizeType}");
        }
    }
}

/// <summary>Shows the main prizes as a row of small pictures.</summary>
public sealed class ChestEventHudMainPrizeOverviewView : SubPresenter
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IShopServiceWrapper ShopService = null!;
    [UiRef] public MazeEventMainPrizeItemView[] MainPrizeItemViews = [];

    /// <summary>The names of the prizes, one for each picture.</summary>
    public string MainPrizeTypes = "";

    protected override void OnOpened()
    {
        UpdateMainPrizeOverviewItems();
        MessageHub.Subscribe<ZoneEventPassProgressEvent>(_ => UpdateMainPrizeOverviewItems(), this);
        MessageHub.Subscribe<ZoneChestEventGrandPrizeCollectedEvent>(_ => UpdateMainPrizeOverviewItems(), this);
    }

    /// <summary>
    /// Matches the subscriptions made with this as owner in OnOpened; left in place, they would
    /// keep redrawing a closed row.
    /// </summary>
    protected override void OnClosed() => MessageHub.UnsubscribeAll(this);

    private void UpdateMainPrizeOverviewItems()
    {
        var info = InfoService.Player.ChestEvents;
        // Position ties each name to its picture, so the order of the names matters, and surplus
        // pictures are left as they are.
        foreach (var (item, kind) in MainPrizeItemViews.Zip(MainPrizeTypes.Split(' ').Select(Enum.Parse<MainChestEventPrizeType>)))
        {
            item.SceneObject.ActiveSelf = InfoService.Player.CanWin(kind, ShopService);
            item.UpdateView(info.GetMainPrizeOverviewReward(kind), info.IsMainPrizeReached(kind));
        }
    }
}

/// <summary>
/// Answers for both prize displays whether a prize is winnable. Everything but the pass prize is
/// accepted at once, without reading the config. The pass prize also needs a pass that counts and a
/// shop that shows the lane for its unlock state.
/// </summary>
public static class ChestEventPrizeQueries
{
    /// <summary>Whether the player can win the prize. The main prize of the pass is on the lane that has to be bought.</summary>
    public static bool CanWin(this IZonePlayerInfo player, MainChestEventPrizeType prize, IShopServiceWrapper shop) =>
        prize != MainChestEventPrizeType.EventPass
        || (player.ChestEvents.GetActiveEventConfig().PassEventId is var pass
            && player.EventPassEvents.Counts(pass) && shop.ShowsPassLane(player.EventPassEvents.IsPassUnlocked(pass)));
}
