/*
 * Shows one main prize of the event with its progress, and leads the player to where it can be
 * won. UpdateView reads the player's state and fills the reward image, check mark and bar, with a
 * separate path for costumes. A click on the guidance button is turned into a UI command by the
 * same MainPrizeType that chose the data. The view doesn't refresh itself, so its owner must call
 * UpdateView again after a change.
 */
namespace Pallmere.Game.Events;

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
        var progress = Info.GetMainPrizeProgress(MainPrizeType);
        var goal = Info.GetMainPrizeGoalAmount(MainPrizeType);
        var isReached = Info.IsMainPrizeReached(MainPrizeType);
        var rewards = Info.GetMainPrizeOverviewReward(MainPrizeType);
        GuidanceButton.SceneObject.ActiveSelf = !isReached;
        ReachedMark.Show(isReached);
        // Only the costume path lights these marks again; other prize types leave them off.
        Array.ForEach(ProgressCheckmarks, static mark => mark.ActiveSelf = false);
        if (MainPrizeType == MainChestEventPrizeType.AllGrandPrizeCostumes)
        {
            ShowCostumes(rewards, progress);
            return;
        }

        if (rewards.Count > 0)
            Show(RewardImage, rewards[0]);
        // The bar is capped at the goal, so 7 of 5 shows 5/5. Without a goal it is left as it is.
        if (goal > 0)
            ProgressBar.Show(Math.Min(progress, goal), goal);
    }

    protected override void OnCreated() => GuidanceButton.Clicked.Add(OnGuidanceButtonClicked);

    private static void Show(RewardImageWithTooltip image, Key prize)
    {
        image.SceneObject.ActiveSelf = true;
        image.SetZoneType(prize);
    }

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
        var index = Info.GetNextGrandPrizeIndex();
        var cost = Info.GetActiveEventConfig().GrandPrizeProgressCost;
        // The search starts at the next prize, but the result is a position in the whole list, or
        // -1. With cost 100, progress 30, index 2 and a costume at 4, the bar shows 230 of 500.
        // Math.Max turns -1 into 0, so the goal is then one cost and not zero.
        var next = Info.GetActiveEventGrandPrizeConfig()
            .FindIndex(index, static prize => ZoneKeyLookUp.HasArchetypeType(prize.ZoneType, ZoneArchetype.CharacterCustomization));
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
            // The pass comes first: at 3/5 from the pass and 2/4 from prizes the click opens the
            // pass, at 5/5 and 2/4 the grand prizes, and with both reached nothing.
            case MainChestEventPrizeType.EventMerchantCurrency:
                Info.GetEventMerchantGoalAmount(out var passGoal, out var prizesGoal);
                Info.GetEventMerchantCurrencyProgress(out var fromPass, out var fromPrizes);
                if (fromPass < passGoal || fromPrizes < prizesGoal)
                    MessageHub.Publish(fromPass < passGoal ? pass : grandPrizes);
                break;
            // A new enum value needs its own case, or the click throws.
            default:
                throw new InvalidOperationException($"Unknown main prize {MainPrizeType}");
        }
    }
}
