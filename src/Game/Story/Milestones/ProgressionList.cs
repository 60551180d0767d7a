namespace Pallmere.Game.Story;

/// <summary>Contains the elements that the lists of milestones and challenges share.</summary>
public sealed class ProgressionList : Component
{
    [UiRef] public UiPooledItemsHandler Rows = null!;
    [UiRef] public ProgressBarSizeDeltaView RewardProgress = null!;
    [UiRef] public RewardRowView FinalRewards = null!;
    [UiRef] public Button RewardClaimButton = null!;
    [UiRef] public SceneObject ClaimedTick = null!;

    /// <summary>The markers along the bar, for a list with thresholds.</summary>
    [UiRef(Optional = true)] public StageMilestoneMarkers? Markers;
}
