namespace Pallmere.Game.Shop;

/// <summary>Shows the gifts for a certain number of claimed days, each at its position along a bar.</summary>
public sealed class LoginRewardMilestonesView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public MessageHub MessageHub = null!;

    [UiRef] public ProgressBarSizeDeltaView RewardProgress = null!;
    [UiRef] public UiPooledItemsHandler Items = null!;

    /// <summary>Shows the milestones and updates them until the view is disabled.</summary>
    public void Show()
    {
        MessageHub.UnsubscribeAll(this);
        MessageHub.Subscribe<ZoneLoginRewardMilestoneProgressChangedEvent>(_ => Refresh(), this);
        Refresh();
    }

    protected override void OnDisabled()
    {
        MessageHub.Forget(this);
    }

    private void Refresh()
    {
        var track = InfoService.Player.LoginRewardMilestones;
        var (milestones, unclaimed, progress) = (track.GetAllMilestones(), track.GetUnclaimedMilestones(), track.GetCurrentProgress());
        var last = milestones.LastOrDefault().ProgressRequirement;
        Items.Show(milestones, (LoginRewardMilestoneItemView item, ZoneLoginRewardMilestoneEntryConfig milestone) =>
        {
            var place = (Rectangle)item.Transform;
            place.AnchorMin = place.AnchorMax = new Vector2(ShareOf(milestone.ProgressRequirement), 0.5f);
            item.Refresh(milestone, !unclaimed.Contains(milestone.EntityId) && progress >= milestone.ProgressRequirement, progress);
        });
        RewardProgress.SetPercentageInstantly(ShareOf(progress));

        float ShareOf(int days) => last > 0 ? Math.Clamp((float)days / last, 0, 1) : 1;
    }
}

public sealed class LoginRewardMilestoneItemView : Component
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IPallmereTooltipService PallmereTooltipService = null!;

    [UiRef] public Button ClaimButton = null!;
    [UiRef] public TooltipSource[] TooltipSources = [];
    [UiRef] public SceneObject DoneTick = null!;
    [UiRef] public Animator Animator = null!;
    [UiRef] public Label Requirement = null!;

    public string MilestoneTooltipDescription = "";

    private ZoneLoginRewardMilestoneEntryConfig _activeMilestone;

    public void Refresh(ZoneLoginRewardMilestoneEntryConfig config, bool claimed, int progress)
    {
        _activeMilestone = config;
        Requirement.Text = $"{config.ProgressRequirement}";
        if (config.Rewards is [var first, ..])
        {
            var data = new MilestoneTooltipViewData(
                progress, config.ProgressRequirement, config.Rewards, Loca.GetText(MilestoneTooltipDescription));
            foreach (var source in TooltipSources)
            {
                source.ZoneTypeSource = first.ZoneType;
                PallmereTooltipService.SetupTooltipMilestone(config.Rewards, source, data);
            }
        }

        Show(claimed ? MilestoneViewState.Claimed
            : progress >= config.ProgressRequirement ? MilestoneViewState.Claimable
            : MilestoneViewState.Default);
    }

    protected override void OnCreated() => ClaimButton.Clicked.Add(OnClaim);

    private void Show(MilestoneViewState state)
    {
        ClaimButton.SceneObject.ActiveSelf = state == MilestoneViewState.Claimable;
        DoneTick.ActiveSelf = state == MilestoneViewState.Claimed;
        Animator.SetInteger("state", (int)state);
    }

    private void OnClaim()
    {
        // After the last claim the row starts again, and this item may then belong to another milestone.
        var milestone = _activeMilestone;
        if (milestone.EntityId.IsInvalid)
            return;
        Show(MilestoneViewState.Claimed);
        FlyingResourceUtilities.Spawn(milestone.Rewards ?? [], ClaimButton.Rectangle, MessageHub);
        MessageHub.Publish(new ZoneLoginRewardClaimMilestoneAction { Id = milestone.EntityId });
    }
}
