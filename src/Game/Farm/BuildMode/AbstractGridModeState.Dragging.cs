namespace Pallmere.Game.Farm;

// Drags and rotates the selected object.
public abstract partial class AbstractGridModeState
{
    protected void SetupDragGridObjectState(IStateChartEditor editor) => SetupDragObjectState(editor, UpdateDragGridObject);

    /// <summary>Adds the state for a press outside the selected object, which may become a drag of the camera.</summary>
    protected IStateChartStateEditor AddPressBesideObject(IStateChartEditor editor, string name, IStateChartStateEditor dragCamera)
    {
        var pressed = editor.State(name);
        pressed.Entry(ResetCameraInertia);
        pressed.Entry(PreparePotentialCameraDrag);
        pressed.Event(ActionPointerDragEvent).Target(dragCamera);
        return pressed;
    }

    protected void StartDragGridObject()
    {
        RayCast(PointerPosition, RayCastService.GridLayerMask);
        var grabbed = CellAt(SelectedArea!.StageId, InputWorldPosition);
        var center = SelectedArea.Center;
        DragOffsetX = center.X - grabbed.X;
        DragOffsetY = center.Y - grabbed.Y;
        MoveModeDirection = Vector2.Zero;
    }

    protected void MoveGridObjectToActionPointer() => MoveGridObjectTo(PointerPosition);

    /// <summary>Moves the centre of the object below a point of the screen.</summary>
    protected void MoveGridObjectTo(Vector2 screenPosition)
    {
        if (!SelectedArea!.Config.CanBeMoved)
            return;
        ResetDragOffset();
        MoveDraggableObject(screenPosition);
    }

    /// <summary>Moves the object to the cell, or to a free place near it.</summary>
    protected void HangAt(int cellX, int cellY)
    {
        var area = SelectedArea!;
        UnmarkSelectedArea();
        area.CellX = cellX;
        area.CellY = cellY;
        if (IsSnappingEnabled)
            GridPlacement.SnapOnValidPosition(area, GridOf(area), MaxSnappingDistance, OnlyPreferredCells);
        MarkSelectedArea();
        AlignTransformInGrid(SelectedObject!.Transform, area);
        UpdateConfirmationPanel();
    }

    protected override void HandleMoveModeCameraUpdate()
    {
        // After a long press the camera moves while the pointer rests, which must not move the object.
        if (MoveModeDirection != Vector2.Zero)
            MoveDraggableObject(PointerPosition);
    }

    protected void RotateBuilding()
    {
        UnmarkSelectedArea();
        GridPlacement.Rotate(SelectedArea!, GridOf(SelectedArea!));
        MarkSelectedArea();
        AlignTransformInGrid(SelectedObject!.Transform, SelectedArea!);
        UpdateConfirmationPanel();
    }

    protected void MarkSelectedArea()
    {
        LocalGridModifier.AddToZoneGrid(SelectedArea!, SelectedArea!.StageId, temporary: true, OnlyPreferredCells);
        UpdateGridView(SelectedArea.StageId);
    }

    protected void UnmarkSelectedArea() => LocalGridModifier.RemoveFromZoneGrid(SelectedArea!, temporary: true, OnlyPreferredCells);

    /// <summary>Marks the object's cells as taken, as the simulation has done.</summary>
    protected void Settle(ZoneGridAreaInfo area)
    {
        var subject = SelectedObject!;
        subject.GridId = area.StageId;
        subject.CellX = area.CellX;
        subject.CellY = area.CellY;
        subject.RotationStep = area.RotationStep;
        ZoneGridModifier.Occupy(area, GridOf(area));
        UpdateGridView(area.StageId);
        SelectedArea = null;
    }

    protected void AlignTransformInGrid(Transform transform, ZoneGridAreaInfo area) =>
        transform.Set(PlaceOf(area), Rotation.Euler(0, area.RotationStep * 90, 0));

    /// <summary>Returns the centre of the area.</summary>
    protected Vector3 PlaceOf(ZoneGridAreaInfo area) =>
        InfoService.Stage.Location.GetWorldPositionFromCell(area.StageId, area.CellX, area.CellY).ToVector3()
        + new Vector3(area.Size.Width - 1, 0, area.Size.Height - 1) * Cell.WorldSize / 2;

    /// <summary>Returns the cell at a place. Outside the stage it is the nearest one, so that a quick drag reaches the edge.</summary>
    protected Cell CellAt(EntityId stage, Vector3 place) =>
        InfoService.Stage.Location.GetCellFromWorldPosition(stage, place.X, place.Z, clamp: true);

    private void UpdateDragGridObject()
    {
        UpdateMoveModeDirection(ActionPointerData.ScreenPosition);
        MoveDraggableObject(PointerPosition);
    }

    private void MoveDraggableObject(Vector2 screenPosition)
    {
        if (!RayCast(screenPosition, RayCastService.GridLayerMask))
            return;
        var area = SelectedArea!;
        var grid = GridOf(SelectedArea!);
        var pointed = CellAt(area.StageId, RayCastHit.Point);
        var wanted = GridPlacement.SnapCellAreaCenterToGridBounds(pointed.X + DragOffsetX, pointed.Y + DragOffsetY, area, grid);
        if (wanted != (area.CellX, area.CellY))
            HangAt(wanted.X, wanted.Y);
    }
}
