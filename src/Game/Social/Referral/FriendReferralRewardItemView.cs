namespace Pallmere.Game.Social;

public enum MilestoneViewState
{
    Default = 0,
    Claimable = 1,
    Claimed = 2,
}

/// <summary>Shows the reward for a number of invited friends.</summary>
public sealed class FriendReferralRewardItemView : Component
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IPallmereTooltipService PallmereTooltipService = null!;

    [UiRef] public Button ClaimButton = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public SceneObject DefaultGiftIcon = null!;
    [UiRef] public TooltipSource TooltipSource = null!;
    [UiRef] public SceneObject DoneTick = null!;
    [UiRef] public Animator Animator = null!;
    [UiRef] public Label Requirement = null!;

    private ZoneFriendReferralMilestoneConfig _activeMilestone;

    public MilestoneViewState ViewState { get; private set; }

    public void Refresh(ZoneFriendReferralMilestoneConfig config, List<EntityId> claimedMilestones, int completedMilestones)
    {
        _activeMilestone = config;
        Requirement.Text = $"{config.RequiredReferralsAmount}";
        if (config.Rewards is { } rewards)
        {
            PallmereTooltipService.SetupTooltipMilestone(
                rewards, TooltipSource,
                new MilestoneTooltipViewData(
                    completedMilestones, config.RequiredReferralsAmount, rewards, Loca.GetText("ui.referral.milestone")));
        }

        DefaultGiftIcon.ActiveSelf = config.Icon == Key.None;
        Icon.ShowOrHide(config.Icon);
        DisplayViewState(
            claimedMilestones.Contains(config.EntityId) ? MilestoneViewState.Claimed
            : completedMilestones >= config.RequiredReferralsAmount ? MilestoneViewState.Claimable
            : MilestoneViewState.Default);
    }

    protected override void OnCreated() => ClaimButton.Clicked.Add(OnClaim);

    private void DisplayViewState(MilestoneViewState state)
    {
        ViewState = state;
        ClaimButton.SceneObject.ActiveSelf = state == MilestoneViewState.Claimable;
        DoneTick.ActiveSelf = state == MilestoneViewState.Claimed;
        Animator.SetBool("IsClaimable", state == MilestoneViewState.Claimable);
    }

    private void OnClaim()
    {
        if (_activeMilestone.EntityId.IsInvalid)
            return;
        var rewards = _activeMilestone.Rewards ?? [];
        var origin = (Rectangle)ClaimButton.Transform;
        var hub = MessageHub;
        DisplayViewState(MilestoneViewState.Claimed);
        hub.Publish(new ZoneFriendReferralClaimMilestoneRewardAction { Id = _activeMilestone.EntityId });
        hub.Publish(new UiHudStateEvents.CloseCurrentScreenCommand());
        hub.Publish(new OpenRewardScreenCommand(rewards, RewardAlreadyApplied: true, CompleteCallback: () =>
        {
            if (this.IsAlive())
                FlyingResourceUtilities.Spawn(rewards, origin, hub);
        }));
    }
}
