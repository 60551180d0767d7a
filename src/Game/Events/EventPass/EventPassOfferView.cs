/*
 * Lists all steps of the pass, requests at most as many of the last milestones as there are
 * images, and raises the amount of each by what the ordinary steps give of the same type.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows the last milestones of a pass. Rewards of the same kind from its ordinary steps are added to them.</summary>
public sealed class EventPassOfferView : Component
{
    [UiRef] public RewardImageWithTooltip[] MilestoneRewards = [];
    [UiRef] public LocalizedMeshText RewardsDescription = null!;

    public void Show(IZoneEventPassEventInfo passes, EntityId passId)
    {
        var steps = Enumerable.Range(0, passes.GetRewardCount(passId)).Select(index => passes.GetRewardInfo(passId, index)).ToList();
        // Three images and two milestones request two; three images and five milestones request
        // three.
        var milestones =
            passes.GetLastMilestones(passId, Math.Min(MilestoneRewards.Length, steps.Count(static step => step.IsMilestoneReward)));
        RewardsDescription.SetParameters(steps.Count);
        MilestoneRewards.ShowEach(milestones, (image, milestone) =>
            image.Set(milestone.PassReward.ZoneType, milestone.PassReward.Value + InPlainSteps(milestone.PassReward.ZoneType)));

        // If a milestone gives 100 of a type and two ordinary steps give 20 and 30 of it, the
        // image shows 150. Other milestones of that type aren't added.
        int InPlainSteps(Key type) =>
            steps.Where(step => !step.IsMilestoneReward && step.PassReward.ZoneType == type).Sum(static step => step.PassReward.Value);
    }
}
