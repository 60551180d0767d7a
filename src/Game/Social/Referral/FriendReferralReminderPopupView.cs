namespace Pallmere.Game.Social;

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
