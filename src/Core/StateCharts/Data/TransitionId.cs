namespace Com.Tarvosk.Core.Frontend.StateChart.Data;

/// <summary>The number of a transition in its chart, in the order of definition.</summary>
internal readonly record struct TransitionId
{
    private readonly ushort _id;

    public TransitionId(int id) => _id = checked((ushort)id);

    public int Id => _id;
}
