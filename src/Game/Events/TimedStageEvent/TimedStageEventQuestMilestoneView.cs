/*
 * Draws one gift marker on the quest bar. The owner calls Place for the position and Show for the
 * content, and Show ends in DisplayViewState, which the owner may also call alone to change the
 * look at once.
 */
namespace Pallmere.Game.Events;

/// <summary>A gift on the bar.</summary>
public sealed class TimedStageEventQuestMilestoneView : Component
{
    [Install] public IPallmereTooltipService PallmereTooltipService = null!;
    [UiRef] public ZoneTypeImage ZoneIcon = null!;
    [UiRef] public TooltipSource TooltipSource = null!;
    [UiRef] public Button ClaimButton = null!;
    [UiRef] public SceneObject DoneTick = null!;
    [UiRef] public Animator Animator = null!;

    public Key DefaultGiftAssetIcon;

    /// <param name="share">The position as a share of the bar's length.</param>
    public void Place(float share)
    {
        // Both anchors get the same point, so the marker sits at a fraction of its parent's width:
        // a share of 0.25 puts it at a quarter.
        var place = (Rectangle)Transform;
        place.AnchorMin = place.AnchorMax = place.AnchorMin with { X = share };
    }

    public void Show(ZoneQuestMilestoneConfig milestone, int completed, bool isClaimed, Action claim)
    {
        ZoneIcon.ZoneType = milestone.Icon == Key.None ? DefaultGiftAssetIcon : milestone.Icon;
        // An empty reward list doesn't match, and the tooltip then stays as it was.
        if (milestone.Rewards is [var first, ..] rewards)
        {
            TooltipSource.ZoneTypeSource = first.ZoneType;
            PallmereTooltipService.SetupTooltipMilestone(
                rewards, TooltipSource, new MilestoneTooltipViewData(completed, milestone.RequiredQuestCount, rewards));
        }

        // Show can run many times on the same marker. Without clearing, one click would also run
        // the claims of earlier calls.
        ClaimButton.Clicked.Clear();
        ClaimButton.Clicked.Add(claim);
        // Claimed wins over the count. With 5 quests required, 4 completed give Default and 5 give
        // Claimable.
        DisplayViewState(isClaimed ? QuestMilestoneState.Claimed
            : completed < milestone.RequiredQuestCount ? QuestMilestoneState.Default
            : QuestMilestoneState.Claimable);
    }

    public void DisplayViewState(QuestMilestoneState state)
    {
        ClaimButton.SceneObject.ActiveSelf = state == QuestMilestoneState.Claimable;
        DoneTick.ActiveSelf = state == QuestMilestoneState.Claimed;
        Animator.SetInteger("state", (int)state);
    }
}
