/*
 * Chooses both the texts and the guidance by the type of the additional data. Goal data show only
 * a headline and lead to the goal's quest condition, while override texts replace the header but
 * keep the item guidance. With other data the base class handles both.
 */
using static Pallmere.Game.Hud.UiHudStateEvents;

namespace Pallmere.Game.Ui;

public sealed class GenericGuidanceTooltipView : GuidanceTooltipView
{
    protected override void Fill()
    {
        switch (Extra)
        {
            case GoalTooltipViewData goal:
                // A null description makes ShowHeader hide that line.
                ShowHeader(goal.HeadlineKey, description: null);
                break;
            case OverrideTextTooltipViewData texts:
                ShowText(Headline, texts.HeadlineKey, texts.HeadlineParameter);
                ShowText(Description, texts.DescriptionKey, texts.DescriptionParameter);
                break;
            default:
                base.Fill();
                break;
        }
    }

    /// <summary>
    /// ShowGuidance in the base class depends on the result: on false it neither leaves the screen
    /// nor closes the view.
    /// </summary>
    protected override bool Guide() => Extra is GoalTooltipViewData goal
        ? DeepLinkGuidanceService.GuideMeToQuestCondition(goal.Goal, goal.Quest, TooltipData.Target)
        : base.Guide();

    protected override void LeaveScreen() => MessageHub.Publish(new ReturnToMainHudScreenCommand());
}
