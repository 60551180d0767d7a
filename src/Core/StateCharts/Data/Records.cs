namespace Com.Tarvosk.Core.Frontend.StateChart.Data;

/// <summary>A list that shares one array with the lists of all other vertices or transitions.</summary>
internal readonly record struct SharedList(ushort Start, ushort Count)
{
    public ReadOnlySpan<T> In<T>(T[] items) => items.AsSpan(Start, Count);
}

internal readonly record struct VertexRecord
{
    public VertexType VertexType { get; init; }
    public VertexId InitialState { get; init; }
    public VertexId Parent { get; init; }
    public VertexId DefaultHistory { get; init; }
    public ushort ChildrenCount { get; init; }

    public SharedList Transitions { get; init; }
    public SharedList SyncStates { get; init; }
    public SharedList EntryActions { get; init; }
    public SharedList DoActivities { get; init; }
    public SharedList ExitActions { get; init; }

    /// <summary>The children come first.</summary>
    public VertexId[] Descendants { get; init; }
    public StateChartAction? OnChildAbort { get; init; }
    public string? Name { get; init; }
    public string? NestingName { get; init; }
}

internal readonly record struct TransitionRecord
{
    public VertexId TargetVertex { get; init; }

    public SharedList Events { get; init; }
    public SharedList Conditions { get; init; }
    public SharedList Effects { get; init; }
}
