namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>A place where at least three areas meet, and where fences begin and end.</summary>
public class FenceConnector(int x, int y, List<int> areas)
{
    public int X = x;
    public int Y = y;

    /// <summary>The areas that meet here. Regions that can't be walked on are negative.</summary>
    public readonly List<int> Areas = areas;

    /// <summary>The borders that meet here.</summary>
    public readonly List<AreaEdge> Edges = AllPairs([.. areas.Order()]);

    /// <summary>The connectors at the other ends of the fences. Each connection is stored at both ends.</summary>
    public readonly List<FenceConnector> Connections = [];

    /// <summary>Whether only walkable areas meet here. Only such connectors are moved and merged, and have a side for each fence.</summary>
    public bool IsInner => Areas.TrueForAll(area => area >= 0);

    private static List<AreaEdge> AllPairs(List<int> areas) =>
        [.. areas.SelectMany((area, i) => areas.Skip(i + 1).Select(other => new AreaEdge(area, other)))];
}

/// <summary>The border between two areas, the one with the lower number first.</summary>
public readonly record struct AreaEdge(int Area1, int Area2)
{
    public static AreaEdge Between(int area, int other) => new(Math.Min(area, other), Math.Max(area, other));
}
