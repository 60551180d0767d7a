namespace Pallmere.Game.Story;

/// <summary>Met when the object that the player is placing covers all cells between two corners.</summary>
[Spare]
public sealed class GridCellsOccupiedCondition(EntityId gridId, Cell startingCell, Cell endingCell) : BaseCompleteCondition
{
    private BuildingGridView? _view;

    public override bool IsCompleted()
    {
        var grid = FindShownGrid();
        for (var x = startingCell.X; x <= endingCell.X; x++)
        {
            for (var y = startingCell.Y; y <= endingCell.Y; y++)
            {
                if (grid == null || (grid.Cells[x + y * grid.CellCountX] & ZoneGridFlags.SelectedCell) == 0)
                    return false;
            }
        }

        return true;
    }

    /// <summary>
    /// Returns the grid that is shown. While the player places an object, this is a copy of the stage's grid, which only exists in that
    /// mode.
    /// </summary>
    private GridData? FindShownGrid()
    {
        if (!_view.IsAlive())
        {
            _view = Locator.GameWorldReferenceService.InteractableRoot.SceneObject.Children
                .Select(static child => child.Get<BuildingGridView>()).FirstOrDefault(view => view?.GridId == gridId);
        }

        return _view?.Grid;
    }
}
