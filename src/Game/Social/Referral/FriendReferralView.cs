/*
 * Fills the invitation page from the player's referral data whenever the component is enabled,
 * provided there is a player and the feature flag is on. Refresh scales the bar and the milestone
 * items by the same maximum, so that the two line up, and hides the share button while there is no
 * link. A press on that button, hooked up in OnCreated, publishes an event and hands the link to
 * the device's share service.
 */
namespace Pallmere.Game.Social;

/// <summary>
/// The page of the settings for inviting friends. It shows the reward for each friend, the milestones along a bar, and the button to
/// invite.
/// </summary>
public sealed class FriendReferralView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IDeviceShareService DeviceShareService = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public ITrackingService TrackingService = null!;

    [UiRef] public Button ShareLinkButton = null!;
    [UiRef] public ProgressBarSizeDeltaView RewardProgress = null!;
    [UiRef] public UiPooledItemsHandler ItemLayoutGroup = null!;
    [UiRef] public ImageWithNumber GenericReferralReward = null!;
    [UiRef] public Label RewardRequirement = null!;
    [UiRef] public Label RewardRequirementShort = null!;

    public IEnumerable<FriendReferralRewardItemView> SpawnedItems => ItemLayoutGroup.SpawnedItems.Cast<FriendReferralRewardItemView>();

    /// <summary>
    /// Read anew at each use, and needs a loaded player. OnEnabled checks for one first; whoever
    /// calls Refresh directly has to do the same.
    /// </summary>
    private IZoneFriendReferralInfo Referrals => InfoService.Player.FriendReferralInfo;

    private string? Link => TrackingService.GetInvitationLink(NetworkService);

    public void Refresh()
    {
        var level = $"{Referrals.GetReferralConditionPlayerLevel()}";
        RewardRequirement.Text = Loca.GetText("ui.referral.requirement", [level]);
        RewardRequirementShort.Text = level;
        FriendReferralAdvert.ShowBaseReward(GenericReferralReward, Referrals, prefix: "");
        ShareLinkButton.SceneObject.ActiveSelf = Link != null;

        var milestones = Referrals.GetActiveReferralMilestones();
        var done = Referrals.GetSuccessfulReferralsAmount();
        // The last milestone sets the full length of the bar, so the list has to be in ascending
        // order. With milestones at 3, 5 and 10 and 4 successful referrals the bar shows 0.4; 12
        // referrals are capped at 1. Without milestones this is 0, which gives an empty bar and no
        // items instead of a division by zero.
        var most = milestones is [.., var last] ? last.RequiredReferralsAmount : 0;
        RewardProgress.SetPercentageInstantly(most > 0 ? Math.Min(1, (float)done / most) : 0);
        ItemLayoutGroup.Show(most > 0 ? milestones : [], (FriendReferralRewardItemView view, ZoneFriendReferralMilestoneConfig milestone) =>
        {
            var place = (Rectangle)view.Transform;
            // Equal anchors pin the item to one point of its parent. With a maximum of 10, the
            // milestone for 3 sits at 0.3 of the width and at half the height.
            place.AnchorMin = place.AnchorMax = new Vector2(Math.Clamp((float)milestone.RequiredReferralsAmount / most, 0, 1), 0.5f);
            view.Refresh(milestone, Referrals.GetClaimedReferralMilestones(), done);
        });
    }

    protected override void OnCreated() => ShareLinkButton.Clicked.Add(ShareInviteLink);

    protected override void OnEnabled()
    {
        // If the feature is turned off, the simulation throws an exception for these calls.
        if (InfoService.Player?.FriendReferralInfo.IsFeatureFlagEnabled() == true)
            Refresh();
    }

    private void ShareInviteLink()
    {
        MessageHub.Publish(new FriendReferralShareLinkEvent());
        // The link is read again at the press, so one that has gone since the last Refresh opens
        // no share dialog.
        if (Link is { } link)
            DeviceShareService.Share(new DeviceShareInfo(link, Loca.GetText(LocaKeys.FriendReferral.InvitationText)));
    }
}
