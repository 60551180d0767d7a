/*
 * Displays the slot with index 0 of the production screen. SetState switches the animator, image,
 * timer area and hint together, SetGoodInSlot fills in the recipe, and
 * UpdateProductionTimeAndPrice refreshes the values that change with time. The screen's chart
 * calls the latter on a timer while the slot is filled. In return, the slot publishes an animator
 * event, upon which the chart updates the slots.
 */
using static Pallmere.Game.Farm.ProductionScreenView;

namespace Pallmere.Game.Farm;

/// <summary>Shows the good that is being made, with its remaining time and the price for skipping it.</summary>
[NeedsAnimationEvent("Emptied")]
public sealed class ProductionMainSlotView : Component, IProductionSlot
{
    /// <summary>The event at which the slot has animated the end of its good and can show the next one of the queue.</summary>
    public static readonly AnimatorEventDefinition MainSlotDefinition = new();

    [Install] public IInfoService ZoneInfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    [UiRef] public SceneObject SlotImage = null!;
    [UiRef] public Animator SlotAnimator = null!;
    [UiRef] public AnimationEventHandler SlotEvents = null!;
    [UiRef] public ZoneTypeImage GoodImage = null!;
    [UiRef] public Label BatchSingleItemCount = null!;
    [UiRef] public ProductionBoostOverlayView BoostOverlay = null!;

    /// <summary>Contains the time and the buttons. A hint replaces it while nothing is being made.</summary>
    [UiRef] public SceneObject FilledMainSlot = null!;

    [UiRef] public SceneObject EmptyHint = null!;
    [UiRef] public Label ProductionTimer = null!;
    [UiRef] public ProgressBarSizeDeltaView SlotFillBackground = null!;
    [UiRef] public PremiumButtonView SpeedUpButton = null!;

    public Color NormalTextColor = Color.White;
    public Color BoostedTextColor = new(0.37f, 0.56f, 0.15f);

    public SlotState State { get; private set; }

    public int SlotIndex => 0;

    /// <summary>
    /// To be called once for a slot: a second call would add both handlers again, and one animation
    /// event would then publish two messages.
    /// </summary>
    public void Init(Action speedUpProductionClicked)
    {
        SpeedUpButton.PremiumButton.Clicked.Add(speedUpProductionClicked);
        SlotEvents.OnAnimationEvent += () => MessageHub.Publish(new AnimatorEvent(MainSlotDefinition, EntityId.Invalid, EntityId.Invalid));
    }

    public void SetState(SlotState state, bool goldenPassUnlocked = false)
    {
        State = state;
        // A state outside this range is logged and leaves the animator, image and hint as they
        // were.
        if (state is < SlotState.Empty or > SlotState.EnergyFinish)
        {
            PallmereCoreLogger.Error($"Wrong state for the main slot: {state}", this);
            return;
        }

        // The animator counts from Empty, which becomes 0, and the state after it 1. Changing the
        // order of SlotState therefore changes what the animator plays.
        SlotAnimator.SetInteger("State", state - SlotState.Empty);
        GoodImage.SceneObject.ActiveSelf = state != SlotState.Empty;
        // Rests on the order of SlotState as well: Filled and the states after it show the timer
        // area, the ones before it the hint.
        FilledMainSlot.ActiveSelf = state >= SlotState.Filled;
        EmptyHint.ActiveSelf = !FilledMainSlot.ActiveSelf;
        if (state == SlotState.Empty)
            BoostOverlay.HideBoosts();
    }

    public bool IsEmptyState() => State == SlotState.Empty;

    public bool IsWaitingState() => State == SlotState.Waiting;

    public void SetGoodInSlot(Key recipe)
    {
        GoodImage.ZoneType = recipe;
        BatchLabel.Show(BatchSingleItemCount, recipe, ZoneInfoService);
    }

    public void UpdateProductionTimeAndPrice(EntityId buildingId)
    {
        var stage = ZoneInfoService.Stage;
        var now = TimeService.GetDateTimeNow();
        var info = stage.ProductionBuilding.GetInfo(buildingId, now);
        // With nothing in production there is no start time to count from, so the last values
        // stay.
        if (!info.GoodInProduction.IsValid)
            return;
        var duration = (int)stage.Production.GetProductionDuration(info.GoodInProduction).TotalSeconds;
        // Whole seconds are used throughout. With a duration of 90 and a start 30.6 seconds ago,
        // elapsed is 30, remaining is 60 and the bar stands at a third.
        var elapsed = (int)(now - info.ProductionStartTime).TotalSeconds;
        var remaining = duration - elapsed;
        ProductionTimer.Text = StringViewFormatter.TimeToString(remaining);
        // The raw duration serves as the measure: if the actual one differs from it in whole
        // seconds, the time is shown in the colour for boosts.
        ProductionTimer.Color = duration == (int)stage.Process.GetRawDuration(info.GoodInProduction).TotalSeconds
            ? NormalTextColor
            : BoostedTextColor;
        SlotFillBackground.SetPercentageInstantly((float)elapsed / duration);
        // The price is asked for the remaining seconds, so it has to be renewed along with the
        // timer.
        SpeedUpButton.PremiumPrice = ZoneInfoService.Player.HardCurrency.CanPayWithHardCurrency(Key.ProductionTime, remaining)
            .NeededAmount;
    }
}
