namespace Pallmere.Play.Tests;

/// <summary>This part uses the modes for placing and moving objects.</summary>
public sealed partial class Player
{
    /// <summary>The object that is offered and hasn't been bought yet.</summary>
    public static WorldObjectComponent? Preview =>
        LoadedScenes.FindAll<WorldObjectComponent>().SingleOrDefault(static subject => subject.EntityId.IsInvalid);

    /// <summary>Offers a building like a card of the build menu. It ends when the camera has stopped.</summary>
    public IEnumerator PickToBuild(Key type, bool fromRewards = false)
    {
        Publish(new BuildMenuItemClickedEvent(type, fromRewards));
        yield return UntilOpen<ConfirmPanelView>();
        yield return Wait(0.6f);
    }

    /// <summary>Buys a building at the place that the game offers, and leaves the mode.</summary>
    public IEnumerator Build(Key type)
    {
        yield return PickToBuild(type);
        yield return ConfirmPreview();
        if (IsOpen<ConfirmPanelView>())
            yield return Click<ConfirmPanelView>("XButton");
        yield return UntilClosed<ConfirmPanelView>();
    }

    /// <summary>Clicks the tick and waits until the preview is an entity.</summary>
    public IEnumerator ConfirmPreview()
    {
        var preview = Preview!;
        yield return Click<ConfirmPanelView>("TickButton");
        yield return Until(() => preview.EntityId.IsValid, what: $"the {preview.ZoneType} to be built");
        yield return Wait(0.6f);
    }

    /// <summary>Returns the middle of the nearest free square that is large enough for the type, whichever way it is turned.</summary>
    public Vector3 FreePlaceNear(Vector3 place, Key type)
    {
        var location = Services.ZoneInfoService.Stage.Location;
        var grids = location.CreateReadOnlyGridModifier().GridModifier;
        var cell = location.GetCellFromWorldPosition(CurrentStage, place.X, place.Z, true);
        var area = grids.CreateAreaFor(type, cell.X, cell.Y, 0, CurrentStage);
        area.Config.GridSizeX = area.Config.GridSizeY = Math.Max(area.Config.GridSizeX, area.Config.GridSizeY) + 2;
        GridPlacement.SnapOnValidPosition(area, grids.GetGrid(CurrentStage), 48, onlyPreferredCells: false);
        return location.GetWorldPositionFromCell(CurrentStage, area.Center.X, area.Center.Y).ToVector3();
    }

    /// <summary>Returns the middle of the area that a building at the cell would cover.</summary>
    public Vector3 MiddleOf(Key type, int x, int y)
    {
        var location = Services.ZoneInfoService.Stage.Location;
        var area = location.CreateReadOnlyGridModifier().GridModifier.CreateAreaFor(type, x, y, 0, CurrentStage);
        return location.GetWorldPositionFromCell(CurrentStage, area.Center.X, area.Center.Y).ToVector3();
    }

    /// <summary>Returns the cell, the rotation and the position in the world that the simulation has for an entity.</summary>
    public (Cell Cell, int Step, Vector3 Place) LocationOf(EntityId entity)
    {
        var location = Services.ZoneInfoService.Stage.Location;
        return (location.GetCellFromEntity(entity), location.GetRotation(entity, ZoneLocationLogic.RotationType.Footprint),
            location.GetWorldPositionFromEntity(entity).ToVector3());
    }
}
