namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

public static partial class UnveilGroupFloodGeneration
{
    /// <summary>
    /// Collects the cells of every group. Each walkable cell without a group is a place where fences meet, and gets a group of its own.
    /// Regions that can't be walked on are the groups with the highest ids.
    /// </summary>
    public static void FindUnveilGroupCells(
        int[] unveilGrid, ref int unveilGroupCount, int emptyGroupCount, int mapWidth, int mapHeight,
        Dictionary<int, List<int>> resultUnveilGroupCells, HashSet<int> resultEmptyGroups, HashSet<int> resultFenceConnectorGroups)
    {
        var lastPlayableGroup = unveilGroupCount - emptyGroupCount;
        for (var cell = 0; cell < mapWidth * mapHeight; cell++)
        {
            var value = unveilGrid[cell];
            if (value == DeadCell)
            {
                unveilGrid[cell] = ++unveilGroupCount;
                resultFenceConnectorGroups.Add(unveilGroupCount);
            }

            var group = unveilGrid[cell];
            if (!resultUnveilGroupCells.TryGetValue(group, out var cells))
            {
                resultUnveilGroupCells[group] = cells = [];
                if (value > lastPlayableGroup)
                    resultEmptyGroups.Add(group);
            }

            cells.Add(cell);
        }
    }

    /// <summary>Returns the neighbours of each group. Groups that only touch in the last row or column aren't found.</summary>
    public static Dictionary<int, HashSet<int>> FindAllUnveilGroupNeighbours(int[] idMap, int mapWidth, int mapHeight)
    {
        var neighbours = new Dictionary<int, HashSet<int>>();
        for (var y = 0; y < mapHeight - 1; y++)
        {
            for (var x = 0; x < mapWidth - 1; x++)
            {
                var cell = x + y * mapWidth;
                AddNeighbours(idMap[cell], idMap[cell + mapWidth]);
                AddNeighbours(idMap[cell], idMap[cell + 1]);
            }
        }

        return neighbours;

        void AddNeighbours(int group, int other)
        {
            if (group == other)
                return;

            var groupSet = NeighboursOf(group);
            var otherSet = NeighboursOf(other);
            groupSet.Add(other);
            otherSet.Add(group);
        }

        HashSet<int> NeighboursOf(int group) =>
            neighbours.TryGetValue(group, out var known) ? known : neighbours[group] = [];
    }

    /// <summary>Adds all values of at least minId that are beside a cell.</summary>
    public static void FindNeighbours(
        int x, int y, int minId, int[] unveilGrid, int textureWidth, int textureHeight, HashSet<int> neighbourCache)
    {
        foreach (var (neighbourX, neighbourY) in ((int, int)[])[(x - 1, y), (x + 1, y), (x, y - 1), (x, y + 1)])
        {
            if (neighbourX < 0 || neighbourX >= textureWidth || neighbourY < 0 || neighbourY >= textureHeight)
                continue;

            var value = unveilGrid[neighbourX + neighbourY * textureWidth];
            if (value >= minId)
                neighbourCache.Add(value);
        }
    }
}
