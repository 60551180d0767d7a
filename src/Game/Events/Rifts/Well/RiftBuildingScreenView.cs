/*
 * Switches between two panels: the choice of a rift, with the ranking badge and the treasure
 * stage, and the choice of the party. Picking a card stores its index and fills the second panel,
 * and the cancel button leads back. Each place in the party opens the selection popup, whose
 * answer updates the place and the supplies. Starting settles the entry cost through the deduction
 * service and then publishes the command to enter the rift. The ranking badge runs only while the
 * first panel is shown.
 */
namespace Pallmere.Game.Events;

/// <summary>The screen of the Old Well. It first shows the available rifts, and then who enters the chosen one.</summary>
public sealed class RiftBuildingScreenView : EventScreenView
{
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public TimerWithColor SeasonEndTimer = null!;
    [UiRef] public RiftRankingBadgeView RankingBadge = null!;
    [UiRef] public SceneObject RiftChoiceRoot = null!;
    [UiRef] public RiftSelectionCardView[] RiftSelectionCards = [];
    [UiRef] public ProgressBarSizeDeltaView TreasureStageProgress = null!;
    [UiRef] public Button TreasureStageSelectButton = null!;
    [UiRef] public Animator TreasureStageSelectButtonAnimator = null!;

    [UiRef] public SceneObject NpcSelectionRoot = null!;
    [UiRef] public LocalizedMeshText RiftThemeName = null!;
    [UiRef] public RiftThemedImageContainer RiftThemedImages = null!;
    [UiRef] public RewardRowView Rewards = null!;
    [UiRef] public NpcRiftSlotItemView[] NpcRiftSlotItemViews = [];
    [UiRef] public RiftNpcSelectPopupView NpcSelectPopupView = null!;
    [UiRef] public RiftSuppliesView Supplies = null!;
    [UiRef] public LocalizedMeshText RestHint = null!;
    [UiRef] public Label RiftCostText = null!;
    [UiRef] public Button StartRiftButton = null!;
    [UiRef] public Button CancelButton = null!;

    public Color ConditionSatisfiedTextColor;
    public Color ConditionUnSatisfiedTextColor;

    /// <summary>
    /// An index into the available slots, which has a meaning only after a card was picked.
    /// </summary>
    private int _selectedRiftIndex;

    private IZoneRiftInfo Rifts => Player.RiftInfo;

    /// <summary>
    /// The slot is read from the current list each time. The list must exist and contain the index,
    /// or this throws.
    /// </summary>
    private ZoneRiftSlotState SelectedRift => Rifts.GetAvailableRiftSlots()![_selectedRiftIndex];

    /// <summary>
    /// A new list on each read, in the order of the places and without gaps: A, none, B gives A, B.
    /// </summary>
    private List<Key> Party => [.. NpcRiftSlotItemViews.Select(static slot => slot.SelectedNpc).Where(static npc => npc != Key.None)];

    public override void SetInitialData(IUiData? data)
    {
        // The slots are brought up to date before the cards are built from them.
        if (Rifts.IsRiftSlotUpdateRequired(Now))
            MessageHub.Publish(new ZoneUpdateRiftSlotsAction());
        ShowRiftChoice();
        SetupTreasureStageCard();
    }

    protected override void OnLoaded()
    {
        TreasureStageSelectButton.Clicked.Add(() => MessageHub.Publish(new ZoneState.RequestStageSwitchAction(Rifts.GetTreasureStageId())));
        CancelButton.Clicked.Add(ShowRiftChoice);
        StartRiftButton.Clicked.Add(OnStartRiftButtonClicked);
        foreach (var slot in NpcRiftSlotItemViews)
        {
            // The party, the place's character and the theme are read on the click and not when
            // the handler is added, so the popup sees the current choice.
            slot.OpenNpcSelectionButton.Clicked.Add(
                () => NpcSelectPopupView.Show(slot.SelectedNpc, Party, SelectedRift.Theme, npc => OnNpcSelected(slot, npc)));
        }
    }

    protected override void OnOpeningView() => SeasonEndTimer.StartTimerUpdate(() => Rifts.GetRunningRiftSeasonEndTime(Now) - Now);

    protected override void OnClosingView()
    {
        RankingBadge.StopUpdatingRankingBadge();
        SeasonEndTimer.StopTimerUpdate();
    }

    private void ShowRiftChoice()
    {
        NpcSelectPopupView.Hide();
        RiftChoiceRoot.ActiveSelf = true;
        NpcSelectionRoot.ActiveSelf = false;
        // Without a slot list the count is 0 and no card gets data.
        RiftSelectionCards.ShowEach(
            [.. Enumerable.Range(0, Rifts.GetAvailableRiftSlots()?.Count ?? 0)], (card, index) =>
                card.SetInitialData(index, OnRiftSlotSelected));
        RankingBadge.StartUpdatingRankingBadge();
    }

    private void SetupTreasureStageCard()
    {
        TreasureStageSelectButton.Interactable = Rifts.CanEnterTreasureRift(Now);
        TreasureStageSelectButtonAnimator.SetBool("Unlocked", TreasureStageSelectButton.Interactable);
        TreasureStageProgress.Show(Player.Items.GetAmount(Key.RiftPoints, Now), Rifts.GetTreasureStageRequiredRiftPoints());
    }

    private void OnRiftSlotSelected(int slotIndex)
    {
        _selectedRiftIndex = slotIndex;
        RankingBadge.StopUpdatingRankingBadge();
        RiftChoiceRoot.ActiveSelf = false;
        NpcSelectionRoot.ActiveSelf = true;
        // There is no party yet, so starting is blocked until a selection changes a place.
        StartRiftButton.Interactable = false;
        // This clears the party of a rift that was looked at before.
        Array.ForEach(NpcRiftSlotItemViews, static slot => slot.SetSelectedNpc(Key.None, Key.None));

        var rift = SelectedRift;
        RiftThemeName.Key = UiLoca.LocaName(rift.Theme);
        RiftThemedImages.ApplyThemedImages(rift.Theme);
        Rewards.Show(rift.EndRewards);
        Supplies.Begin(rift.Theme);
        var rests = InfoService.GameDesign.RiftGlobalConfig.NpcCooldownPerLevel;
        // The pattern requires at least one entry. It hides the hint for an empty list and keeps
        // Max from throwing on it.
        RestHint.SceneObject.ActiveSelf = rests is [_, ..];
        // The hint shows the longest rest divided by 3600, so entries of 3600 and 7200 give 2.
        if (rests is [_, ..])
            RestHint.SetParameters(rests.Max() / 3600);

        var cost = Rifts.GetCostsToEnterRift(rift.RiftSlotId);
        var held = Player.Items.GetAmount(cost.ZoneType, Now);
        RiftCostText.Text = $"{held}/{cost.Value}";
        // Holding exactly the cost is enough: 2/2 gets the satisfied colour, 1/2 the other.
        RiftCostText.Color = held < cost.Value ? ConditionUnSatisfiedTextColor : ConditionSatisfiedTextColor;
    }

    private void OnNpcSelected(NpcRiftSlotItemView slot, Key npc)
    {
        // Choosing the same character again leaves the place and its supplies as they are.
        if (npc == slot.SelectedNpc)
            return;

        slot.SetSelectedNpc(npc, SelectedRift.Theme);
        Supplies.Assign(Array.IndexOf(NpcRiftSlotItemViews, slot), npc, slot.Transform);
        StartRiftButton.Interactable = true;
    }

    private void OnStartRiftButtonClicked()
    {
        // The command, cost and payment are fixed on the click, so the callback below works with
        // the rift and party that were chosen then.
        var command = new RiftsService.EnterRiftSlotCommand(_selectedRiftIndex, Party);
        var cost = Rifts.GetCostsToEnterRift(SelectedRift.RiftSlotId);
        var payment = Player.Items.CanDeduct(cost, useHardCurrency: false);
        ItemDeductionService.Deduct(new()
        {
            Costs = [cost],
            SkipDeductionFeedback = true,
            OnPlayerMissingBuildingAction = CloseView,
            OnPlayerExecuteDeductionAction = _ =>
            {
                // Only the missing part is bought: with a cost of 5 and 2 missing, the action asks
                // for 2. It goes out before the command, so the purchase precedes the entry that
                // needs it.
                if (!payment.HasEnough)
                    MessageHub.Publish(new ZoneBuyItemAction { Item = cost with { Value = payment.MissingAmount } });
                MessageHub.Publish(command);
            },
        });
    }
}
