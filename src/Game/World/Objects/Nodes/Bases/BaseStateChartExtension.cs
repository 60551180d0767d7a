namespace Pallmere.Game.World;

public static class BaseStateChartExtension
{
    /// <summary>Runs the child inside the state and continues with its result.</summary>
    /// <returns>The state, so that it can be named as a target in the same line.</returns>
    public static IStateChartStateEditor NestWithResult(
        this IStateChartStateEditor state, BaseStateChart child,
        IStateChartVertexEditor childSucceededState, IStateChartVertexEditor childFailedState)
    {
        var result = state.StateChartEditor.Choice("WasSuccessfulChoice");
        state.Nest(child.CreateStateChart);
        state.Transition().Target(result);
        result.Transition().Condition(child.WasSuccessful).Target(childSucceededState);
        result.Transition().Condition(child.WasNotSuccessful).Target(childFailedState);
        return state;
    }
}
