namespace Pallmere.Game.Social;

/// <summary>Advertises inviting a friend on another screen.</summary>
public sealed class FriendReferralCardView : Component
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;

    [UiRef] public Button ShareLinkButton = null!;
    [UiRef] public ImageWithNumber Reward = null!;

    private string _source = "";

    /// <param name="source">The name of the screen that contains the card, for tracking.</param>
    public void SetSource(string source)
    {
        _source = source;
        FriendReferralAdvert.ShowBaseReward(Reward, InfoService.Player.FriendReferralInfo, prefix: "+");
    }

    protected override void OnCreated() => ShareLinkButton.Clicked.Add(() => FriendReferralAdvert.GoToFriendReferral(MessageHub, _source));
}

/// <summary>Opens by itself from time to time, with the same offer as the card.</summary>
public sealed class FriendReferralReminderPopupView : GameUiView
{
    [Install] public ITimedReminderService TimedReminderService = null!;
    [Install] public IInfoService InfoService = null!;

    [UiRef] public Button ShareLinkButton = null!;
    [UiRef] public ImageWithNumber Reward = null!;

    protected override void OnLoaded() =>
        ShareLinkButton.Clicked.Add(
            () => FriendReferralAdvert.GoToFriendReferral(MessageHub, nameof(ScreenType.FriendReferralReminderScreen)));

    protected override void OnOpeningView() =>
        FriendReferralAdvert.ShowBaseReward(Reward, InfoService.Player.FriendReferralInfo, prefix: "+");

    protected override void OnOpenedView() => TimedReminderService.MarkFriendReferralPopupAsShown();
}

public static class FriendReferralAdvert
{
    /// <summary>Returns the player's invitation, or null if the game has no address for invitations.</summary>
    public static string? GetInvitationLink(this ITrackingService tracking, INetworkService network) =>
        network is { AccountId: { } account, ConnectedMarketId: { } market }
            ? tracking.GenerateFriendReferralLink(account, market)
            : null;

    public static void ShowBaseReward(ImageWithNumber place, IZoneFriendReferralInfo referrals, string prefix)
    {
        var rewards = referrals.GetBaseReferralReward();
        place.SceneObject.ActiveSelf = rewards.Count > 0;
        if (rewards.Count > 0)
            place.Set(rewards[0], prefix);
    }

    public static void GoToFriendReferral(IMessageHubService hub, string source)
    {
        hub.Publish(new ScreenOpenEvent(source, nameof(ScreenType.FriendReferralScreen), TrackingEventScope.User));
        hub.Publish(new UiHudStateEvents.OpenUiCommand(
            UiViewTypes.Get(nameof(SettingsView)), new SettingsView.UiData(SettingsView.TabType.FriendReferral)));
    }
}
