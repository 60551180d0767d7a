namespace Com.Tarvosk.Core.Frontend.StateChart.Editing;

internal sealed class Transition(StateChartEditData data, VertexId source) : IStateChartTransitionEditor
{
    public VertexId TargetVertex { get; private set; } = VertexId.Invalid;

    public List<IStateChartEvent> Events { get; } = [];
    public List<StateChartConditionDelegate> Conditions { get; } = [];
    public List<StateChartEffectDelegate> Effects { get; } = [];

    public Transition OnEvents(IReadOnlyList<IStateChartEvent> stateChartEvents)
    {
        Events.AddRange(stateChartEvents);
        return this;
    }

    public IStateChartTransitionEditor Condition(StateChartConditionDelegate condition)
    {
        Conditions.Add(condition);
        return this;
    }

    public IStateChartTransitionEditor Effect(StateChartEffectDelegate effect)
    {
        Effects.Add(effect);
        return this;
    }

    public IStateChartTransitionEditor Target(IStateChartVertexEditor target)
    {
        TargetVertex = ((Vertex)target).VertexId;
        data[TargetVertex].Sources.Add(source);
        return this;
    }
}
