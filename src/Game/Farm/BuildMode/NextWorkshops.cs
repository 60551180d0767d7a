namespace Pallmere.Game.Farm;

/// <summary>
/// Reserves space for the workshops that the story needs next. At the beginning, the yard has hardly enough space for one, so other
/// buildings must not be offered its place.
/// </summary>
internal sealed class NextWorkshops
{
    private readonly GridData _grid;
    private readonly List<ZoneGridAreaInfo> _places;

    /// <param name="offered">The type of the building that is being placed.</param>
    public NextWorkshops(IInfoService info, ZoneGridModifier grids, EntityId stage, Key offered)
    {
        var buildings = info.Stage.Building;
        var unlocks = info.Player.Unlocks;
        var nextLevel = info.Player.LevelXp.Level + 1;
        _grid = grids.GetGrid(stage);
        _places = FindRoom(
            buildings.GetBuildingList(ZoneTypeNames.Group.ProductionBuildings)
                .Where(type => type != offered && buildings.GetCurrentCount(type) == 0 && unlocks.GetUnlockLevel(type) <= nextLevel)
                .Select(type => grids.CreateAreaFor(type, _grid.OffsetX, _grid.OffsetY, 0, stage)),
            _grid.Copy());
    }

    /// <summary>Returns whether there is still space for all workshops if a building covers the area.</summary>
    public bool FitBeside(ZoneGridAreaInfo area)
    {
        var grid = _grid.Copy();
        ZoneGridModifier.Occupy(area, grid);
        return FindRoom(_places, grid).Count == _places.Count;
    }

    /// <summary>Returns the grid with the workshops at their places.</summary>
    public GridData GridWithThem()
    {
        var grid = _grid.Copy();
        _places.ForEach(place => ZoneGridModifier.Occupy(place, grid));
        return grid;
    }

    /// <summary>
    /// Finds a place for each workshop, in the order in which the player will build them. Workshops without a place are left out.
    /// </summary>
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
