namespace Pallmere.Game.Social;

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
