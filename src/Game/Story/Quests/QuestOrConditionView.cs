namespace Pallmere.Game.Story;

/// <summary>Shows the rows of two alternative goals.</summary>
public sealed class QuestOrConditionView : Component
{
    [UiRef] public ConditionItemView Condition1 = null!;
    [UiRef] public ConditionItemView Condition2 = null!;
}
