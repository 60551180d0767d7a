namespace Pallmere.Game.Social;

/// <summary>Celebrates each successful invitation with the figures of both players. The rewards have already been granted.</summary>
public sealed class FriendReferralRewardPopupView : GameUiView
{
    private const int Unboosted = 100;

    [Install] public IInfoService InfoService = null!;

    [UiRef] public PlayerVisualizationView SelfPlayerVisualization = null!;
    [UiRef] public PlayerVisualizationView OtherPlayerVisualization = null!;
    [UiRef] public Label Headline = null!;
    [UiRef] public Button ClaimButton = null!;
    [UiRef] public UiPooledItemsHandler RewardItems = null!;

    public int PlayerAnimationActivity;

    private int _successesShown;

    private IZoneFriendReferralInfo Referrals => InfoService.Player.FriendReferralInfo;

    protected override void OnLoaded() => ClaimButton.Clicked.Add(OnClaimReward);

    protected override void OnOpeningView()
    {
        OtherPlayerVisualization.SceneObject.ActiveSelf = false;
        Headline.Text = "";
        SelfPlayerVisualization.OpenView(InfoService.Player.Customization.Customization);
        RewardItems.DespawnAll();
    }

    protected override void OnOpenedView()
    {
        if (Referrals.GetSuccessfulUnseenReferrals() is not [var success, ..])
            return;
        var model = InfoService.Server.FriendReferralModel;
        var turn = ++_successesShown;
        if (success.SuccessType == ZoneFriendReferralSuccessType.Initiator)
            model.RequestFriendReferralGetReferredInfo(success.AccountId, friend => ShowFriend(turn, friend, "ui.referral.invited"), null);
        else
            model.RequestFriendReferralGetInfo(friend => ShowFriend(turn, friend, "ui.referral.invitedBy"), null);
        RewardItems.Show(Referrals.GetBaseReferralReward(), static (ItemRewardItemView card, ZoneIntData reward) =>
        {
            card.SetData(reward.ZoneType, reward.Value, Unboosted);
            card.Show(true);
        });
        MessageHub.Publish(new ZoneFriendReferralSeenSuccessAction());
    }

    private void ShowFriend(int turn, FriendReferralInfo friend, string headline)
    {
        if (!this.IsAlive() || !IsOpen || turn != _successesShown)
            return;
        Headline.Text = Loca.GetText(headline, [friend.PlayerName ?? ""]);
        OtherPlayerVisualization.SceneObject.ActiveSelf = true;
        OtherPlayerVisualization.OpenView(friend.PlayerCustomization);
        SelfPlayerVisualization.TriggerActivity(PlayerAnimationActivity);
        OtherPlayerVisualization.TriggerActivity(PlayerAnimationActivity);
    }

    private void OnClaimReward()
    {
        if (RewardItems.SpawnedItems.Count > 0)
            FlyingResourceUtilities.Spawn(Referrals.GetBaseReferralReward(), (Rectangle)ClaimButton.Transform, MessageHub);
        if (Referrals.GetSuccessfulUnseenReferrals().Count == 0)
        {
            CloseView();
            return;
        }

        // The HUD opens a screen only once before it becomes visible itself, so the screen has to start the next celebration.
        OnOpeningView();
        OnOpenedView();
    }
}
