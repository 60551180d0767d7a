namespace Pallmere.Game.Farm;

/// <summary>
/// The workshops that the story asks for next. Early on the yard has room for hardly one, and what is offered before must not take it.
/// </summary>
internal sealed class NextWorkshops
{
    private readonly GridData _grid;
    private readonly List<ZoneGridAreaInfo> _places;

    /// <param name="offered">The type that looks for a place now.</param>
    public NextWorkshops(IInfoService info, ZoneGridModifier grids, EntityId stage, Key offered)
    {
        var (buildings, unlocks, nextLevel) = (info.Stage.Building, info.Player.Unlocks, info.Player.LevelXp.Level + 1);
        _grid = grids.GetGrid(stage);
        _places = FindRoom(
            buildings.GetBuildingList(ZoneTypeNames.Group.ProductionBuildings)
                .Where(type => type != offered && buildings.GetCurrentCount(type) == 0 && unlocks.GetUnlockLevel(type) <= nextLevel)
                .Select(type => grids.CreateAreaFor(type, _grid.OffsetX, _grid.OffsetY, 0, stage)),
            _grid.Copy());
    }

    /// <summary>All that have room now still have some when the area is taken.</summary>
    public bool FitBeside(ZoneGridAreaInfo area)
    {
        var grid = _grid.Copy();
        ZoneGridModifier.Occupy(area, grid);
        return FindRoom(_places, grid).Count == _places.Count;
    }

    /// <summary>The grid as it will be when they stand.</summary>
    public GridData GridWithThem()
    {
        var grid = _grid.Copy();
        _places.ForEach(place => ZoneGridModifier.Occupy(place, grid));
        return grid;
    }

    /// <summary>One after the other, as the player will build them. Those without room are left out.</summary>
    private static List<ZoneGridAreaInfo> FindRoom(IEnumerable<ZoneGridAreaInfo> workshops, GridData grid)
    {
        var found = new List<ZoneGridAreaInfo>();
        foreach (var workshop in workshops)
        {
            if (GridPlacement.FindRoom(workshop, grid) is not { } place)
                continue;
            ZoneGridModifier.Occupy(place, grid);
            found.Add(place);
        }

        return found;
    }
}
