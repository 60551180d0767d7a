namespace Com.Tarvosk.Core.Frontend.StateChart;

public interface IStateChartTransitionEditor
{
    /// <summary>Adds a condition. All conditions of a transition must hold.</summary>
    IStateChartTransitionEditor Condition(StateChartConditionDelegate condition);

    IStateChartTransitionEditor Effect(StateChartEffectDelegate effect);

    /// <summary>Sets the target. A transition without one runs its effects and changes no state.</summary>
    IStateChartTransitionEditor Target(IStateChartVertexEditor target);
}
