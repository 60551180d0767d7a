/*
 * Initialize sets the look of the entry from its state and price, and keeps the day and the next
 * midnight for later. Both claim buttons lead to OnClaim, the premium one only when the deduction
 * service calls back. OnClaim just publishes the claim action; the reward flies out when the
 * claimed event for this day arrives.
 */
namespace Pallmere.Game.Shop;

/// <summary>Shows one day of the calendar.</summary>
public sealed class LoginRewardEntryView : Component
{
    [Install] public ITimeProvider TimeService = null!;
    [Install] public MessageHub MessageHub = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public RewardImageWithTooltip Reward = null!;
    [UiRef] public Label HeaderText = null!;
    [UiRef] public Animator Animator = null!;
    [UiRef] public Button ClaimButton = null!;
    [UiRef] public PremiumButtonView PremiumClaimButton = null!;
    [UiRef] public TimerWithColor PremiumTimer = null!;
    [UiRef] public SceneObject FreeContainer = null!;
    [UiRef] public SceneObject PremiumCostContainer = null!;
    [UiRef] public Label PremiumCostInContainer = null!;

    private int _rewardDay;
    private DateTime _nextMidnight;

    /// <summary>
    /// The numbers are passed unchanged to the animator's "RewardStates" parameter, so they must
    /// agree with its transitions.
    /// </summary>
    public enum State
    {
        Normal = 1,
        Active = 2,
        Finish = 3,
        PremiumActive = 4,
    }

    /// <param name="day">The number of the day, beginning with 1.</param>
    public void Initialize(int day, ZoneLoginRewardCalendarEntryConfig config, State state, DateTime nextMidnight)
    {
        _rewardDay = day;
        _nextMidnight = nextMidnight;
        Animator.SetInteger("RewardStates", (int)state);
        Reward.Set(config.Reward);
        Reward.Get<TooltipSource>()!.Enabled = state != State.Finish;
        HeaderText.Text = Loca.GetText("dailyReward.day", $"{day}");

        // These two containers are for days still to come: a cost of 0 shows the free one, a cost
        // of 50 shows the other with "50". On the current day the claim buttons take their place.
        FreeContainer.ActiveSelf = state == State.Normal && config.PremiumCost < 1;
        PremiumCostContainer.ActiveSelf = state == State.Normal && config.PremiumCost > 0;
        PremiumCostInContainer.Text = $"{config.PremiumCost}";
        PremiumClaimButton.PremiumPrice = config.PremiumCost;
        ClaimButton.SceneObject.ActiveSelf = state == State.Active;
        PremiumClaimButton.SceneObject.ActiveSelf = PremiumTimer.SceneObject.ActiveSelf = state == State.PremiumActive;
        if (state == State.PremiumActive)
            PremiumTimer.StartTimerUpdate(() => nextMidnight - TimeService.GetDateTimeNow());
    }

    protected override void OnCreated()
    {
        ClaimButton.Clicked.Add(OnClaim);
        PremiumClaimButton.PremiumButton.Clicked.Add(OnPremiumClaim);
    }

    protected override void OnEnabled() => MessageHub.Subscribe<ZoneLoginRewardCalendarClaimedEvent>(OnClaimed, this);

    protected override void OnDisabled()
    {
        PremiumTimer.StopTimerUpdate();
        MessageHub.Forget(this);
    }

    private void OnClaim()
    {
        // Both buttons are locked before the action is published, so that a second click can't
        // send another claim.
        ClaimButton.Interactable = PremiumClaimButton.PremiumButton.Interactable = false;
        MessageHub.Publish(new ZoneLoginRewardClaimCurrentRewardAction());
    }

    /// <summary>
    /// The price is the one that Initialize stored in the button, and the deduction gets the next
    /// midnight as its time limit, when the day's gift ends.
    /// </summary>
    private void OnPremiumClaim() => ItemDeductionService.Deduct(new ItemDeductionService.DeductionData
    {
        Costs = [new ZoneIntData(Key.HardCurrency, PremiumClaimButton.PremiumPrice)],
        PremiumButton = PremiumClaimButton,
        TimeOut = _nextMidnight,
        OnPlayerExecuteDeductionAction = _ => OnClaim(),
    });

    private void OnClaimed(ZoneLoginRewardCalendarClaimedEvent claimed)
    {
        // Each enabled entry receives the event, so the day decides which one reacts.
        if (claimed.RewardDay != _rewardDay)
            return;
        // Only the button that belongs to the state is active, so this finds the place where the
        // player clicked.
        var button = ClaimButton.SceneObject.ActiveSelf ? ClaimButton : PremiumClaimButton.PremiumButton;
        FlyingResourceUtilities.Spawn([claimed.ClaimedReward], button.Rectangle, MessageHub);
    }
}
