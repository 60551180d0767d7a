/*
 * Anchors an overlay to a world object and fills a fixed array of bubbles from a list of friends.
 * SetData keeps that list, because a bubble's position in Bubbles is also the index of its friend
 * in _infos. A click highlights the bubble and publishes the friend's name at the anchor's
 * position, so it needs a preceding SetData.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows the portraits of friends over a world object. A click on one shows the friend's name for a moment.</summary>
public sealed class AvatarBubbleSetView : Component
{
    [UiRef] public AvatarBubbleView[] Bubbles = [];

    /// <summary>The duration for which the name is visible, in seconds.</summary>
    public float TextFloatingTime = 2;

    [Install] private readonly IMessageHubService _messageHub = null!;
    [Install] private readonly IGameWorldReferenceService _gameWorldReferenceService = null!;
    [UiRef(Own = true)] private readonly ScreenSpaceOverlay _overlay = null!;
    private List<FriendReferralInfo> _infos = [];

    public void SetData(EntityId entityId, List<FriendReferralInfo> infos)
    {
        _overlay.WorldSpaceAnchor = _gameWorldReferenceService.GetWorldReference(entityId).Transform;
        _infos = infos;
        // The shorter side decides: with 3 bubbles, 2 friends hide the third bubble, and a fourth
        // friend isn't shown.
        Bubbles.ShowEach(infos, static (bubble, friend) => bubble.SetData(friend));
        Highlight(Bubbles[0]);
    }

    protected override void OnCreated()
    {
        foreach (var bubble in Bubbles)
            bubble.Button.Clicked.Add(() => OnBubbleClicked(bubble));
    }

    private void OnBubbleClicked(AvatarBubbleView clicked)
    {
        Highlight(clicked);
        // ShowEach hides bubbles that have no friend, so a visible one has an entry at its own
        // index.
        _messageHub.Publish(new ShowNotificationTextEvent(
            _infos[Array.IndexOf(Bubbles, clicked)].PlayerName, SpawnPositions.WorldSpacePosition, _overlay.WorldSpaceAnchor!.Position,
            FloatingTime: TextFloatingTime));
    }

    private void Highlight(AvatarBubbleView chosen)
    {
        foreach (var bubble in Bubbles)
            bubble.SetHighlightState(bubble == chosen);
    }
}
