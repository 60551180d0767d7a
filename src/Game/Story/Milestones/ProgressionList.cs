namespace Pallmere.Game.Story;

/// <summary>The elements that the lists of milestones and challenges share.</summary>
public sealed class ProgressionList : Component
{
    [UiRef] public UiPooledItemsHandler Rows = null!;
    [UiRef] public ProgressBarSizeDeltaView RewardProgress = null!;
    [UiRef] public RewardRowView FinalRewards = null!;
    [UiRef] public Button RewardClaimButton = null!;
    [UiRef] public SceneObject ClaimedTick = null!;

    /// <summary>Along the bar, for a list that has thresholds.</summary>
    [UiRef(Optional = true)] public StageMilestoneMarkers? Markers;
}

internal static class ProgressionBars
{
    /// <summary>Nothing of nothing is an empty bar.</summary>
    public static void ShowCount(this ProgressBarSizeDeltaView bar, int current, int total, bool animated = false)
    {
        var share = total > 0 ? (float)current / total : 0;
        if (animated && share >= bar.FillAmount)
            bar.SetPercentage(share);
        else
            bar.SetPercentageInstantly(share);
        bar.SetText($"{current}/{total}");
    }
}
