namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>A place where three or more areas meet, and where fences begin and end.</summary>
public class FenceConnector(int x, int y, List<int> areas)
{
    public int X = x;
    public int Y = y;

    /// <summary>The areas that meet here. Dead regions are negative.</summary>
    public readonly List<int> Areas = areas;

    /// <summary>The borders that meet here.</summary>
    public readonly List<AreaEdge> Edges = AllPairs([.. areas.Order()]);

    /// <summary>The connectors to which a fence leads. Links are mutual.</summary>
    public readonly List<FenceConnector> Connections = [];

    /// <summary>Only connectors away from dead regions move, merge and give each fence a side of its own.</summary>
    public bool IsInner => Areas.TrueForAll(area => area >= 0);

    private static List<AreaEdge> AllPairs(List<int> areas) =>
        [.. areas.SelectMany((area, i) => areas.Skip(i + 1).Select(other => new AreaEdge(area, other)))];
}

/// <summary>The border between two areas, the lower one first.</summary>
public readonly record struct AreaEdge(int Area1, int Area2)
{
    public static AreaEdge Between(int area, int other) => new(Math.Min(area, other), Math.Max(area, other));
}
