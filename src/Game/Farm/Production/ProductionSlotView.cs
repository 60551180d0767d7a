using static Pallmere.Game.Farm.ProductionScreenView;

namespace Pallmere.Game.Farm;

/// <summary>A slot in the queue of a workshop.</summary>
public sealed class ProductionSlotView : Component, IProductionSlot
{
    [Install] public IItemDeductionService ItemDeductionService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public SceneObject WaitingState = null!;
    [UiRef] public ZoneTypeImage GoodImage = null!;
    [UiRef] public TooltipSource RecipeTooltip = null!;
    [UiRef] public Label BatchSingleItemCount = null!;
    [UiRef] public ProductionBoostOverlayView BoostOverlay = null!;
    [UiRef] public PremiumButtonView BuyButton = null!;
    [UiRef] public Button GoldenPassLockedState = null!;
    [UiRef] public SceneObject GoldenPassUnlockedState = null!;
    [UiRef] public TimerWithColor GoldenPassTimer = null!;

    public SlotState State { get; private set; }

    public int SlotIndex { get; private set; }

    public void SetInitialData(int index, Action unlockSlotAction, Action unlockGoldenPassSlot)
    {
        SlotIndex = index;
        BuyButton.PremiumButton.Clicked.Add(() => ItemDeductionService.PayDiamonds(BuyButton, unlockSlotAction));
        GoldenPassLockedState.Clicked.Add(unlockGoldenPassSlot);
    }

    public void SetState(SlotState state, bool goldenPassUnlocked)
    {
        State = state;
        SceneObject.ActiveSelf = state != SlotState.Disabled;
        WaitingState.ActiveSelf = state == SlotState.Waiting;
        GoodImage.SceneObject.ActiveSelf = state is SlotState.Waiting or SlotState.Filled;
        RecipeTooltip.Enabled = state == SlotState.Filled;
        BuyButton.SceneObject.ActiveSelf = state == SlotState.Locked;
        GoldenPassLockedState.SceneObject.ActiveSelf = state == SlotState.GoldenPassLocked;
        GoldenPassUnlockedState.ActiveSelf = goldenPassUnlocked;
        StopTimer();
        if (goldenPassUnlocked)
            GoldenPassTimer.StartTimerUpdate(GetRemainingEventTime);
    }

    public void StopTimer() => GoldenPassTimer.StopTimerUpdate();

    public bool IsEmptyState() => State == SlotState.Empty;

    public bool IsWaitingState() => State == SlotState.Waiting;

    public void SetGoodInSlot(Key recipe)
    {
        GoodImage.ZoneType = RecipeTooltip.ZoneTypeSource = recipe;
        BatchLabel.Show(BatchSingleItemCount, recipe, InfoService);
    }

    private TimeSpan GetRemainingEventTime()
    {
        var pass = InfoService.Player.GoldenPassEvents;
        if (pass.HasActiveEvent())
            return pass.GetTimeUntilActiveEventEnd(TimeService.GetDateTimeNow());
        StopTimer();
        return TimeSpan.Zero;
    }
}
