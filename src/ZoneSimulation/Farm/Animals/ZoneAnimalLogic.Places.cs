using Modules.ZoneSimulation.Logic.Grid;

namespace Modules.ZoneSimulation.Logic;

/// <summary>Where the next animals will stand.</summary>
public sealed partial class ZoneAnimalLogic
{
    private static readonly (int X, int Y)[] Directions = [(0, -1), (-1, 0), (1, 0), (0, 1)];

    public void LeaveBuiltOverPlaces()
    {
        var locations = Locator.LocationLogic;
        foreach (var point in Design.AnimalSpawnPoint.Select(config => config.SpawnPointId).Where(locations.HasLocation).ToList())
        {
            var (cell, grid) = (locations.GetCellFromEntity(point), Locator.GridLogic.GetGrid(locations.GetStageId(point)));
            // The place itself can't be moved, but what players build can.
            if (!grid[cell.X, cell.Y].HasGridFlag(ZoneGridFlags.Blocked) || FindRoom(grid, cell) is not { } room)
                continue;
            locations.ChangeLocation(point, room.X, room.Y, footprintRotation: 0);
            Locator.GridLogic.InvalidateCache();
        }
    }

    /// <summary>The nearest cell with free cells around it. No fence is in the way there, so that the animal stays in its pen.</summary>
    private static Cell? FindRoom(GridData grid, Cell start)
    {
        var (reached, next) = (new HashSet<Cell> { start }, new Queue<Cell>([start]));
        while (next.TryDequeue(out var cell))
        {
            if (HasRoom(grid, cell))
                return cell;
            foreach (var neighbor in Array.ConvertAll(Directions, step => cell.ApplyOffset(step.X, step.Y)))
            {
                if (grid.IsValidGridPosition(neighbor.X, neighbor.Y)
                    && !grid[neighbor.X, neighbor.Y].HasGridFlag(ZoneGridFlags.BlockedByImmovable) && reached.Add(neighbor))
                {
                    next.Enqueue(neighbor);
                }
            }
        }

        return null;
    }

    private static bool HasRoom(GridData grid, Cell cell)
    {
        for (var y = cell.Y - 1; y <= cell.Y + 1; y++)
        {
            for (var x = cell.X - 1; x <= cell.X + 1; x++)
            {
                if (!grid.IsValidGridPosition(x, y) || !ZoneGridModifier.IsValidTargetCell(grid[x, y], onlyAllowPlacementOnPreferredCells: false))
                    return false;
            }
        }

        return true;
    }
}
