namespace Pallmere.Game.Story;

/// <summary>Shows a goal on the card of a quest, as a picture or a tick.</summary>
public class QuestOverviewGoalView : Component
{
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public SceneObject Checkmark = null!;
    [UiRef] public ZoneTypeImage IconOverlay = null!;
    [UiRef] public SceneObject PayReadyGuidance = null!;

    public virtual void SetData(QuestGoalModel goal)
    {
        Icon.Show(goal.Icon);
        Icon.SceneObject.ActiveSelf = !goal.IsMet;
        Checkmark.ActiveSelf = goal.IsMet;
        IconOverlay.ShowOrHide(goal.PayPrice != null ? Key.CreateIcon : Key.None);
        PayReadyGuidance.ActiveSelf = goal is { CanBePaid: true, IsMet: false };
    }
}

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

/// <summary>Shows two alternative goals on a card.</summary>
public sealed class QuestOverviewGoalOrView : Component
{
    [UiRef] public QuestOverviewGoalView Goal1 = null!;
    [UiRef] public QuestOverviewGoalView Goal2 = null!;
    [UiRef] public SceneObject ConditionContainer = null!;
    [UiRef] public SceneObject CheckmarkContainer = null!;

    public void SetData(QuestGoalModel first, QuestGoalModel second, bool isFulfilled)
    {
        Goal1.SetData(first);
        Goal2.SetData(second);
        ConditionContainer.ActiveSelf = !isFulfilled;
        CheckmarkContainer.ActiveSelf = isFulfilled;
    }
}
