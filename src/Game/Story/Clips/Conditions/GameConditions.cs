/*
 * Checks the state of the game whenever a checkpoint asks, instead of listening for messages.
 * Short checks pass a function to StateCondition, and the others override IsCompleted and read
 * from Locator, which is only set by Init. No result is stored, so a condition that was met can
 * become unmet again.
 */
namespace Pallmere.Game.Story;

/// <summary>
/// A quest that was completed before the checkpoint counts as well.
/// </summary>
public sealed class QuestCompleteCondition(EntityReference questId)
    : StateCondition(game => game.Player.QuestsInfo.IsQuestCompleted(questId));

[Spare]
public sealed class NoPendingLevelUpsCondition() : StateCondition(static game => !game.MainHudService.HasLevelUpQueued());

/// <summary>
/// With false, this waits until the harvest tool is inactive.
/// </summary>
public sealed class HarvestToolCondition(bool toolActive)
    : StateCondition(game => game.CinematicCompanionService.GetHarvestToolIsActive() == toolActive);

public sealed class SeedToolCondition(bool toolActive)
    : StateCondition(game => game.CinematicCompanionService.GetSeedToolIsActive() == toolActive);

/// <summary>Met if no event of a certain kind is active, such as the chest event or the Corn Maze.</summary>
[Spare]
public sealed class EventNotActiveCondition(Func<IZonePlayerInfo, DateTime, bool> isRunning)
    : StateCondition(game => !isRunning(game.Player, game.Now));

public sealed class ItemsInStorageCondition(ItemsInStorageCondition.ItemsInStorageCheckType checkType, ZoneIntData item)
    : BaseCompleteCondition
{
    public enum ItemsInStorageCheckType
    {
        OwnsMore = 0,
        OwnsExactly = 1,
        OwnsLess = 2,
    }

    /// <summary>
    /// The sign of the comparison selects the one check type that is met. With a value of 5, owning
    /// 3 is negative and meets only OwnsLess.
    /// </summary>
    public override bool IsCompleted() => Locator.Player.Items.GetAmount(item.ZoneType, Locator.Now).CompareTo(item.Value) switch
    {
        > 0 => checkType == ItemsInStorageCheckType.OwnsMore,
        0 => checkType == ItemsInStorageCheckType.OwnsExactly,
        < 0 => checkType == ItemsInStorageCheckType.OwnsLess,
    };
}

/// <param name="item">The product. Finished productions are counted, and not the goods that they contain.</param>
[Spare]
public sealed class BuildingHasInStockCondition(EntityReference productionBuilding, ZoneIntData item, bool negateCondition = false)
    : StateCondition(game => negateCondition != game.ZoneinfoService.Stage.ProductionBuilding.GetInfo(productionBuilding, game.Now)
        .FinishedProductions.Count(production => production.Key == item.ZoneType) >= item.Value);

/// <summary>
/// A check that is switched off counts as finished, so with both off the condition is met at once.
/// </summary>
[Spare]
public sealed class CameraMovementCompleteCondition(bool waitForMovement = true, bool waitForZoom = true) : StateCondition(game =>
    !(waitForMovement && game.GameCamera.IsCurrentlyMovingToTarget()) && !(waitForZoom && game.GameCamera.IsZooming()));

[Spare]
public sealed class EntitiesAvailableInGameWorld(params EntityReference[] objectsToBeReady) : BaseCompleteCondition
{
    public override bool IsCompleted()
    {
        // An empty list is met at once.
        foreach (var entity in objectsToBeReady)
        {
            if (!Locator.GameWorldReferenceService.TryGetWorldReference(entity, out _))
                return false;
        }

        return true;
    }
}

/// <summary>
/// The radius itself is excluded: with the default, a distance of exactly 2 isn't near enough.
/// </summary>
[Spare]
public sealed class DestinationReachedCondition(EntityId target, float radius = 2)
    : StateCondition(game => game.DistanceFromPlayerTo(target) < radius);

/// <summary>
/// The distance itself is included, and without any entity of the type the condition isn't met.
/// </summary>
[Spare]
public sealed class ObjectInRangeCondition(Key objectType, float distance)
    : StateCondition(game => game.EntitiesOf(objectType).Any(entity => game.DistanceFromPlayerTo(entity) <= distance));

/// <summary>Met when the object that the player is placing covers all cells between two corners.</summary>
[Spare]
public sealed class GridCellsOccupiedCondition(EntityId gridId, Cell startingCell, Cell endingCell) : BaseCompleteCondition
{
    /// <summary>
    /// Kept between checks, so that the children are only searched again when the view is no longer
    /// alive.
    /// </summary>
    private BuildingGridView? _view;

    public override bool IsCompleted()
    {
        var grid = FindShownGrid();
        // Both corners are included. The start must not exceed the end on either axis, or no cell
        // is checked and the result is true.
        for (var x = startingCell.X; x <= endingCell.X; x++)
        {
            for (var y = startingCell.Y; y <= endingCell.Y; y++)
            {
                // Cells are stored row by row: with 10 cells in a row, x 3 and y 2 give index 23.
                // Without a grid, the cell counts as uncovered.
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
        // Searching again also finds a grid that appears only after the checkpoint was reached.
        if (!_view.IsAlive())
        {
            _view = Locator.GameWorldReferenceService.InteractableRoot.SceneObject.Children
                .Select(static child => child.Get<BuildingGridView>()).FirstOrDefault(view => view?.GridId == gridId);
        }

        return _view?.Grid;
    }
}
