namespace Pallmere.Game.Events;

/// <summary>The parts that all end screens have.</summary>
public sealed class EventEndWindow : Component
{
    /// <summary>The title, whose text contains the event's name.</summary>
    [UiRef] public LocalizedMeshText BannerText = null!;
    [UiRef] public SceneObject WaitingForRankingPanel = null!;
    [UiRef] public EventPlacesView RankingPanel = null!;
    [UiRef] public EventRewardListView ClaimableRewardsPanel = null!;
    [UiRef] public Button ShowRankingButton = null!;
    [UiRef] public Button ClaimRewardButton = null!;
    [UiRef] public LocalizedMeshText ConfirmText = null!;
    [UiRef] public Button CloseButton = null!;
}
