/*
 * Adds the progress text to a goal, and hides it when the goal is met and ticked.
 */
namespace Pallmere.Game.Story;

public sealed class QuestOverviewGoalWithCounterView : QuestOverviewGoalView
{
    [UiRef] public Label ProgressText = null!;

    public override void SetData(QuestGoalModel goal)
    {
        base.SetData(goal);
        ProgressText.SceneObject.ActiveSelf = !goal.IsMet;
        ProgressText.Text = goal.Progress;
    }
}
