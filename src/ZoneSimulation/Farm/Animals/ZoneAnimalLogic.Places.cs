namespace Modules.ZoneSimulation.Logic;

/// <summary>Finds the places for the next animals.</summary>
public sealed partial class ZoneAnimalLogic
{
    public void LeaveBuiltOverPlaces()
    {
        var locations = Locator.LocationLogic;
        var points = Design.AnimalSpawnPoint.Select(config => config.SpawnPointId).Where(locations.HasLocation);
        foreach (var pen in points.GroupBy(TypeOf).ToList())
        {
            var cells = pen.Select(locations.GetCellFromEntity).ToList();
            foreach (var (point, cell) in pen.Zip(cells))
            {
                var grid = Locator.GridLogic.GetGrid(locations.GetStageId(point));
                // The place itself marks its cell as blocked by something immovable, so this flag means that a building of the player is
                // there.
                if (!grid[cell.X, cell.Y].HasGridFlag(ZoneGridFlags.Blocked) || FindRoom(grid, cells, cell) is not { } room)
                    continue;
                locations.ChangeLocation(point, room.X, room.Y, footprintRotation: 0);
                Locator.GridLogic.InvalidateCache();
            }
        }
    }

    /// <summary>
    /// Returns the nearest free cell, preferably one with free cells around it. It lies between the places of the pen's animals, and
    /// therefore inside the fence.
    /// </summary>
    private static Cell? FindRoom(GridData grid, List<Cell> places, Cell place)
    {
        var left = places.Min(cell => cell.X);
        var bottom = places.Min(cell => cell.Y);
        var width = places.Max(cell => cell.X) - left + 1;
        var height = places.Max(cell => cell.Y) - bottom + 1;
        return Area(left, bottom, width, height).Where(cell => IsFree(grid, cell))
            .OrderByDescending(cell => Area(cell.X - 1, cell.Y - 1, 3, 3).All(neighbor => IsFree(grid, neighbor)))
            .ThenBy(cell => Math.Abs(cell.X - place.X) + Math.Abs(cell.Y - place.Y))
            .Select(cell => (Cell?)cell).FirstOrDefault();
    }

    private static IEnumerable<Cell> Area(int left, int bottom, int width, int height) =>
        Enumerable.Range(0, width * height).Select(index => new Cell(left + index % width, bottom + index / width));

    private static bool IsFree(GridData grid, Cell cell) => grid.IsValidGridPosition(cell.X, cell.Y)
        && ZoneGridModifier.IsValidTargetCell(grid[cell.X, cell.Y], onlyAllowPlacementOnPreferredCells: false);
}
