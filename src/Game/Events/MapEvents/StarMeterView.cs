namespace Pallmere.Game.Events;

/// <summary>The milestones that the star meter shows at once: either those that come only once, or one round of the others.</summary>
/// <param name="FirstNumber">The running number of the first milestone.</param>
/// <param name="BaseStars">The number of stars from which the page's requirements are counted.</param>
public readonly record struct StarMeterPage(IReadOnlyList<ZoneMilestoneEntryConfig> Milestones, int FirstNumber, int BaseStars)
{
    /// <summary>Returns the page with the oldest milestone that can be claimed, or else the one that the stars have reached.</summary>
    public static StarMeterPage Of(MilestoneTrack track, int stars, int? oldestUnclaimed)
    {
        var (once, round) = track;
        var onceStars = once.Count > 0 ? once[^1].ProgressRequirement : 0;
        if (round.Count == 0 || (oldestUnclaimed is { } waiting ? waiting < once.Count : stars < onceStars))
            return new StarMeterPage(once, 0, 0);
        var rounds = (oldestUnclaimed - once.Count) / round.Count ?? (stars - onceStars) / round[^1].ProgressRequirement;
        return new StarMeterPage(round, once.Count + rounds * round.Count, onceStars + rounds * round[^1].ProgressRequirement);
    }

    /// <summary>Returns which share of the bar is filled. The markers have equal distances, although their required stars don't.</summary>
    public float GetFill(int stars)
    {
        var progress = stars - BaseStars;
        var reached = Milestones.Count(milestone => milestone.ProgressRequirement <= progress);
        if (reached == Milestones.Count)
            return 1;
        var last = reached > 0 ? Milestones[reached - 1].ProgressRequirement : 0;
        return (reached + (float)(progress - last) / (Milestones[reached].ProgressRequirement - last)) / Milestones.Count;
    }
}

/// <summary>Shows all stars of the event, and the prizes for them.</summary>
public sealed class StarMeterView : MapEventPart
{
    [UiRef] public ProgressBarSizeDeltaView RewardProgress = null!;
    [UiRef] public UiPooledItemsHandler Markers = null!;
    [UiRef] public LocalizedMeshText TotalStarsText = null!;

    public IEnumerable<StarMeterMilestoneItemView> SpawnedItems => Markers.SpawnedItems.Cast<StarMeterMilestoneItemView>();

    protected override void OnOpening()
    {
        On<ZoneTileEventStarMeterProgressChangedEvent>(Refresh);
        On<ZoneMazeEventStarMeterProgressChangedEvent>(Refresh);
        Refresh();
    }

    private void Refresh()
    {
        var stars = Source.Info.GetTotalStarMeterProgress();
        var unclaimed = Source.UnclaimedMilestones;
        var page = StarMeterPage.Of(Source.StarMeter, stars, unclaimed.Count > 0 ? unclaimed[0] : null);
        TotalStarsText.SetParameters($"{stars}");
        RewardProgress.SetPercentageInstantly(page.GetFill(stars));
        Markers.DespawnAll();
        foreach (var (index, milestone) in page.Milestones.Index())
        {
            var marker = Markers.Spawn<StarMeterMilestoneItemView>();
            var place = (Rectangle)marker.Transform;
            place.AnchorMin = place.AnchorMax = new Vector2((index + 1f) / page.Milestones.Count, 0.5f);
            marker.Refresh(milestone with { ProgressRequirement = milestone.ProgressRequirement + page.BaseStars },
                isWaiting: unclaimed.Contains(page.FirstNumber + index), stars, Claim);
        }
    }

    private void Claim(StarMeterMilestoneItemView marker)
    {
        var waiting = Source.UnclaimedMilestones.Count;
        Source.ClaimMilestone(marker.ActiveMilestone.EntityId);
        if (Source.UnclaimedMilestones.Count < waiting)
        {
            FlyingResourceUtilities.Spawn(marker.ActiveMilestone.Rewards, (Rectangle)marker.Transform, MessageHub);
            MessageHub.ShowPrizes(InfoService, marker.ActiveMilestone.Rewards);
        }

        Refresh();
    }
}
