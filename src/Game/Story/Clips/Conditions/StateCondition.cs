namespace Pallmere.Game.Story;

/// <summary>A condition that is met as long as the function returns true.</summary>
public class StateCondition(Func<TutorialServiceLocator, bool> holds) : BaseCompleteCondition
{
    public override bool IsCompleted() => holds(Locator);
}
