namespace Com.Tarvosk.Core.Frontend.StateChart;

/// <summary>The number of a vertex in its chart, in the order of definition.</summary>
public readonly record struct VertexId
{
    private readonly ushort _id;

    internal VertexId(int id) => _id = checked((ushort)id);

    public static VertexId Invalid { get; } = new(ushort.MaxValue);

    public int Id => _id;
    public bool IsValid => _id != ushort.MaxValue;

    public override string ToString() => IsValid ? $"{_id}" : "none";
}
