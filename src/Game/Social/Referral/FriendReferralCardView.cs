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
