namespace Pallmere.Game.Story;

/// <summary>The reward for one threshold of a stage's points. The rules hand it out as soon as it is reached.</summary>
public sealed class StageMilestoneRewardView : Component
{
    [Install] public IPallmereTooltipService TooltipService = null!;

    [UiRef] public Label Points = null!;
    [UiRef] public ZoneTypeImage MilestoneIcon = null!;
    [UiRef] public TooltipSource MilestoneRewardTooltip = null!;
    [UiRef] public SceneObject ClaimedTick = null!;

    public void Show(StageMilestonePointRewardsConfig milestone, bool isClaimed, float normalizedPosition)
    {
        var place = (Rectangle)Transform;
        place.AnchorMin = place.AnchorMax = place.AnchorMin with { X = normalizedPosition };
        Points.Text = $"{milestone.Points}";
        MilestoneIcon.ZoneType = MilestoneRewardTooltip.ZoneTypeSource = milestone.Rewards[0].ZoneType;
        TooltipService.SetupTooltipSourceForReward(milestone.Rewards, MilestoneRewardTooltip);
        ClaimedTick.ActiveSelf = isClaimed;
    }
}
