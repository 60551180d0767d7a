/*
 * Derives the look of one rift slot's card from the player's rift info. SetInitialData must come
 * first: it stores the index and the callback on which the rest depends, then runs
 * UpdateSlotState, which picks the state and starts the timer and the subscription only for a slot
 * on cooldown. The buttons don't change the card themselves but call back or publish actions. When
 * the cooldown ends, the finished event leads back to UpdateSlotState after a delay.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows one slot of the well. Its rift can be available, running, blocked by another one, or waiting for its cooldown.</summary>
public sealed class RiftSelectionCardView : CharacterWidget
{
    private const int DefaultAnimatorState = 0, RiftRunningAnimatorState = 1, OtherRiftRunningAnimatorState = 2;

    [Install] public IItemDeductionService ItemDeductionService = null!;
    [Install] public ITickProvider TickProvider = null!;

    [UiRef] public LocalizedMeshText ThemeName = null!;
    [UiRef] public RiftThemedImageContainer RiftThemedImages = null!;
    [UiRef] public UiPooledItemsHandler CommonRewardsItemPool = null!;
    [UiRef] public TooltipSource CommonRewardsThemeTooltip = null!;
    [UiRef] public Animator RunningAnimator = null!;
    [UiRef] public Button SelectButton = null!;
    [UiRef] public SceneObject RunningStateRoot = null!;
    [UiRef] public Label RiftPointsAmountText = null!;
    [UiRef] public ProgressBarSizeDeltaView EnergyBar = null!;
    [UiRef] public Button ContinueRiftButton = null!;
    [UiRef] public SceneObject CooldownRoot = null!;
    [UiRef] public TimerWithColor CooldownTimer = null!;
    [UiRef] public PremiumButtonView SkipCooldownButton = null!;

    private Action<int>? _onSelected;
    private int _slotIndex;
    private ProcessId _cooldown;

    /// <summary>
    /// Looked up on every access, so the card follows changes in the list of slots. The list must
    /// exist and reach the index.
    /// </summary>
    public ZoneRiftSlotState Slot => Rifts.GetAvailableRiftSlots()![_slotIndex];

    private IZoneRiftInfo Rifts => Player.RiftInfo;

    public void SetInitialData(int slotIndex, Action<int> onSelected)
    {
        _slotIndex = slotIndex;
        _onSelected = onSelected;
        UpdateSlotState();
    }

    protected override void OnCreated()
    {
        SelectButton.Clicked.Add(() => _onSelected?.Invoke(_slotIndex));
        ContinueRiftButton.Clicked.Add(
            () => MessageHub.PublishDeferred(new ZoneState.RequestStageSwitchAction(EntityIdConstants.RiftStage)));
        SkipCooldownButton.PremiumButton.Clicked.Add(OnSkipCooldown);
    }

    protected override void OnDisabled() => CleanData();

    private void CleanData()
    {
        CooldownTimer.StopTimerUpdate();
        MessageHub.Forget(this);
    }

    private void UpdateSlotState()
    {
        // Ends the timer and subscription of the previous state, so that a repeated call can't
        // leave a second subscription behind.
        CleanData();
        var slot = Slot;
        var hasActive = Rifts.TryGetActiveRiftSlot(out var active);
        // A cooldown takes precedence over the other states, which is why both lines below test
        // for it. The process id found here is what UpdateCooldownTime measures.
        CooldownRoot.ActiveSelf = Rifts.TryGetRunningCooldown(slot.RiftSlotId, Now, out _cooldown);
        RunningStateRoot.ActiveSelf = !CooldownRoot.ActiveSelf && active.RiftSlotId == slot.RiftSlotId;
        SelectButton.SceneObject.ActiveSelf = !CooldownRoot.ActiveSelf && !hasActive;
        // While slot A's rift runs, A gets 1 and an idle slot B gets 2. A slot on cooldown gets 2
        // as well, even if no rift is running, because neither its select button nor its running
        // root is visible.
        RunningAnimator.SetInteger(
            "RunningState",
            SelectButton.SceneObject.ActiveSelf ? DefaultAnimatorState
            : RunningStateRoot.ActiveSelf ? RiftRunningAnimatorState
            : OtherRiftRunningAnimatorState);
        UpdateRiftThemedUi(slot);

        if (RunningStateRoot.ActiveSelf)
        {
            EnergyBar.Show(Player.RiftEnergy.GetCurrentEnergy(Now), Player.RiftEnergy.GetCurrentMaxEnergy(Now));
            RiftPointsAmountText.Text =
                $"{Rifts.GetCurrentRiftPointsOfActiveRift()}/{Rifts.GetMaxPossibleFinishRiftPoints(slot.RiftSlotId)}";
        }
        else if (CooldownRoot.ActiveSelf)
        {
            CooldownTimer.StartTimerUpdate(UpdateCooldownTime);
            MessageHub.Subscribe<RiftSlotCooldownFinishedEvent>(OnRiftSlotCooldownFinished, this);
        }
    }

    private void UpdateRiftThemedUi(ZoneRiftSlotState slot)
    {
        ThemeName.Key = UiLoca.LocaName(slot.Theme);
        CommonRewardsThemeTooltip.ReferenceId = slot.RiftSlotId;
        RiftThemedImages.ApplyThemedImages(slot.Theme);
        // Rift points aren't part of the theme's configured rewards, so they are put in front of
        // them here.
        CommonRewardsItemPool.Show(
            InfoService.GameDesign.RiftThemeConfigs.Get(slot.Theme).CommonRewards.Prepend(Key.RiftPoints),
            static (ZoneTypeImage image, Key reward) => image.ZoneType = reward);
    }

    /// <summary>
    /// Gives the timer the time that is left and renews the skip price along with it, since the
    /// price depends on the current time too.
    /// </summary>
    private TimeSpan UpdateCooldownTime()
    {
        SkipCooldownButton.PremiumPrice = Rifts.GetSkipTimerCost(Slot.RiftSlotId, Now);
        return InfoService.Stage.Process.GetTimeUntilProcessFinished(_cooldown, Now);
    }

    private void OnSkipCooldown()
    {
        var id = Slot.RiftSlotId;
        // The cooldown may have run out by the time of the click, and then there is nothing to pay
        // for.
        if (!Rifts.TryGetRunningCooldown(id, Now, out _cooldown))
            return;

        // The skip is only requested from the callback of the deduction, not on the click itself.
        // The end of the cooldown is passed as the time-out.
        ItemDeductionService.Deduct(new()
        {
            Costs = [new ZoneIntData(Key.HardCurrency, Rifts.GetSkipTimerCost(id, Now))],
            ProcessId = _cooldown,
            PremiumButton = SkipCooldownButton,
            TimeOut = InfoService.Stage.Process.GetEndTime(_cooldown),
            OnPlayerExecuteDeductionAction = _ => MessageHub.Publish(new ZoneSkipTimerAction { Id = id, PayWithHardCurrency = true }),
        });
    }

    private void OnRiftSlotCooldownFinished(RiftSlotCooldownFinishedEvent finished)
    {
        // The event is published for whichever slot has finished, so the other cards receive it
        // too.
        if (finished.EntityId != Slot.RiftSlotId)
            return;

        // The message may be published during the action that has skipped the time.
        CleanData();
        TickProvider.TriggerDelayed(() =>
        {
            // The card may have been destroyed or stopped during the delay.
            if (!this.IsAlive() || !IsRunning)
                return;
            // Has to precede UpdateSlotState, which reads the slots anew and would otherwise show
            // the outdated one.
            if (Rifts.IsRiftSlotUpdateRequired(Now))
                MessageHub.Publish(new ZoneUpdateRiftSlotsAction());
            UpdateSlotState();
            RunningAnimator.SetTrigger("Offered");
        });
    }
}
