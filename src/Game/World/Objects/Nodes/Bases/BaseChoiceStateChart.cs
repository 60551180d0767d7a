namespace Pallmere.Game.World;

/// <summary>Runs one of two children and has the same result as that child.</summary>
public abstract class BaseChoiceStateChart : BaseStateChart
{
    /// <returns>The choice, so that other transitions can lead back to it.</returns>
    protected static IStateChartVertexEditor Choose(
        IStateChartStateEditor init, string name, StateChartConditionDelegate condition,
        IStateChartVertexEditor ifSo, IStateChartVertexEditor ifNot)
    {
        var choice = init.StateChartEditor.Choice(name, condition, ifSo, ifNot);
        init.Transition().Target(choice);
        return choice;
    }
}
