/*
 * Shows the weekly milestones in pages of up to four, with a bar that is filled for the visible
 * page only. UpdateView spawns the markers and GetFill computes the bar; both take the page from
 * GetShown, which keeps them aligned.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Shows the next weekly prizes. The distances between them are equal, however many points they need.</summary>
public sealed class MergeTwoWeeklyChallengeView : Component
{
    private const int PrizesShown = 4;

    [UiRef] public ProgressBarSizeDeltaView ProgressBar = null!;
    [UiRef] public Label ProgressText = null!;
    [UiRef] public UiPooledItemsHandler MilestoneList = null!;

    /// <summary>
    /// Each milestone takes an equal part of the bar, and the points only fill the part in
    /// progress. With milestones at 10, 30, 60 and 100, 45 points and 2 claimed, the share is (45 -
    /// 30) / (60 - 30) = 0.5 and the fill (2 + 0.5) / 4 = 0.625.
    /// </summary>
    public static float GetFill(IReadOnlyList<WeeklyChallengeMilestone> milestones, int progress, int claimedMilestoneCount)
    {
        // Also covers an empty list, and keeps the index below within range.
        if (claimedMilestoneCount >= milestones.Count)
            return 1;

        var last = claimedMilestoneCount > 0 ? milestones[claimedMilestoneCount - 1].RequiredProgressPoints : 0;
        var share = (float)(progress - last) / (milestones[claimedMilestoneCount].RequiredProgressPoints - last);
        var shown = GetShown(milestones.Count, claimedMilestoneCount);
        return (claimedMilestoneCount - shown.Start.Value + share) / (shown.End.Value - shown.Start.Value);
    }

    public void UpdateView(IZoneDailyChallengeInfo challenge)
    {
        var milestones = challenge.GetCurrentWeeklyChallenge().Milestones;
        var progress = challenge.GetWeeklyProgress();
        var claimed = challenge.GetAutoClaimedWeeklyMilestoneCount();
        ProgressText.Text = $"{progress}";
        ProgressBar.SetPercentageInstantly(GetFill(milestones, progress, claimed));

        MilestoneList.DespawnAll();
        var shown = milestones.Take(GetShown(milestones.Count, claimed)).ToList();
        foreach (var (index, milestone) in shown.Index())
        {
            var marker = MilestoneList.Spawn<MergeTwoWeeklyChallengeMilestoneView>();
            var place = (Rectangle)marker.Transform;
            // Four markers stand at 0.25, 0.5, 0.75 and 1, so the last one marks the end of the
            // bar.
            place.AnchorMin = place.AnchorMax = new Vector2((index + 1f) / shown.Count, 0.5f);
            marker.UpdateView(milestone, isClaimed: milestone.RequiredProgressPoints <= progress);
        }
    }

    private static Range GetShown(int count, int claimed)
    {
        // Integer division rounds down to the start of a page: 5 claimed of 6 gives 4..6. The
        // limit of count - 1 keeps the last page visible once all are claimed; without it, 8 of 8
        // would give the empty range 8..8.
        var first = Math.Min(claimed, count - 1) / PrizesShown * PrizesShown;
        return first..Math.Min(first + PrizesShown, count);
    }
}
