/*
 * Fills both goal views of an either-or pair, and swaps the condition for a tick once it is
 * fulfilled.
 */
namespace Pallmere.Game.Story;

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
        // The caller passes isFulfilled; it is not worked out from the two goals.
        ConditionContainer.ActiveSelf = !isFulfilled;
        CheckmarkContainer.ActiveSelf = isFulfilled;
    }
}
