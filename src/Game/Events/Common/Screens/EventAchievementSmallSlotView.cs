namespace Pallmere.Game.Events;

/// <summary>Shows an achievement as a small picture under the grand prize, with a check mark when it is complete.</summary>
public sealed class EventAchievementSmallSlotView : Component
{
    [Install] public IInfoService InfoService = null!;
    [UiRef] public Label TierText = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef(Own = true)] public TooltipSource TooltipSource = null!;
    [UiRef] public CheckMarkView Animation = null!;

    public void Init(EventAchievementInfo achievementInfo)
    {
        Icon.ZoneType = achievementInfo.Icon;
        TierText.Text = $"{achievementInfo.Tier}/{achievementInfo.MaxTier}";
        TooltipSource.ReferenceId = achievementInfo.QuestId;
        TooltipSource.ToolTipAdditionalData = new TooltipPreLocalizedTextData
        {
            DescriptionText = Loca.GetText(achievementInfo.DescriptionLocaKey, achievementInfo.RequiredAmount),
        };
        Animation.Show(InfoService.Stage.EventMilestones.IsQuestClaimed(achievementInfo.QuestId));
    }
}
