/*
 * Writes the parts of one transition into the chart's edit data under its id, and returns itself
 * so that calls can be chained.
 */
using Com.Tarvosk.Core.Frontend.StateChart.Data;

namespace Com.Tarvosk.Core.Frontend.StateChart.Editing;

internal sealed class Transition(StateChartEditData data, TransitionId id, VertexId source) : IStateChartTransitionEditor
{
    public Transition OnEvent(IStateChartEvent stateChartEvent)
    {
        data.Events.Add(id.Id, stateChartEvent);
        return this;
    }

    public IStateChartTransitionEditor Condition(StateChartConditionDelegate condition)
    {
        data.Conditions.Add(id.Id, condition);
        return this;
    }

    public IStateChartTransitionEditor Effect(StateChartEffectDelegate effect)
    {
        data.Effects.Add(id.Id, effect);
        return this;
    }

    /// <summary>
    /// The target must belong to the same chart, because its id is used as an index into this
    /// chart's vertices.
    /// </summary>
    public IStateChartTransitionEditor Target(IStateChartVertexEditor target)
    {
        data.Connect(source, id, ((Vertex)target).VertexId);
        return this;
    }
}
