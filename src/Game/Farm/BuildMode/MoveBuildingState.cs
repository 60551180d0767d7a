namespace Pallmere.Game.Farm;

/// <summary>Lets the player pick up objects on the grid, and put them down elsewhere or store them.</summary>
public sealed partial class MoveBuildingState : AbstractGridModeState
{
    [Install] public ISplatmapPatchService SplatmapPatchService = null!;

    /// <summary>Published when a long press has picked up an object. The pointer is still pressed.</summary>
    public readonly record struct EnterMoveModeForEntityAction(GridObjectComponent GridObject, PointerEvent.PointerData ActionPointer)
        : IMessage;

    /// <summary>Makes the mode begin with this object selected. Call this before the chart is entered.</summary>
    public void StartWith(EnterMoveModeForEntityAction lift)
    {
        InteractionObject = lift.GridObject;
        ActionPointerData = lift.ActionPointer;
    }

    private bool HasInteractionObject() => InteractionObject.IsAlive() && AreaOf(InteractionObject) != null;

    /// <summary>Reads the state of the pointer, because nothing listens to it while the mode is loading.</summary>
    private void CatchUpWithPointer() =>
        ActionPointerData.Pressed &= InputQueue.IsHeld(ActionPointerData.PointerId) || InputQueue.IsHeld(PointerId.LeftMouse);

    private void SelectGridObject()
    {
        var subject = SelectedObject = InteractionObject!;
        SelectedArea = AreaOf(subject)!;
        Lift(subject, up: true, Pickup.Duration);
        ApplySplatMapPatches(subject, remove: true);
        ShowSelectionArrows();
        LocalGridModifier.RemoveFromZoneGrid(SelectedArea, temporary: false, OnlyPreferredCells);
        MarkSelectedArea();
        MessageHub.Publish(new MoveModeSelectionChangedEvent(true, subject.EntityId));
        GameCamera.AlignInScreenCenter(subject.Transform.Position);
    }

    private void DeselectGridObject()
    {
        if (SelectedObject.IsAlive() && IsInZone(SelectedObject))
        {
            Lift(SelectedObject, up: false, Pickup.Duration);
            ApplySplatMapPatches(SelectedObject, remove: false);
        }

        SelectedObject = null;
        SelectedArea = null;
        HideSelectionArrows();
        MessageHub.Publish(new MoveModeSelectionChangedEvent(false, EntityId.Invalid));
    }

    private void AcceptBuildingMovement()
    {
        var subject = SelectedObject!;
        var area = SelectedArea!;
        UnmarkSelectedArea();
        Settle(area);
        LocalLocationLogic.ChangeLocation(subject.EntityId, area.CellX, area.CellY, area.RotationStep);
        MessageHub.Publish(new ZoneMoveObjectOnGridAction
        {
            Id = subject.EntityId, TargetGridId = area.StageId, CellX = area.CellX, CellY = area.CellY, RotationStep = area.RotationStep,
            Name = subject.ZoneType,
        });
        PlayPlaceEffect(area.Config);
    }

    private void FinishBuildingMovement()
    {
        if (SelectedArea != null && SelectedObject.IsAlive())
            AbortBuildingMovement();
    }

    private void AbortBuildingMovement()
    {
        UnmarkSelectedArea();
        var previous = AreaOf(SelectedObject!)!;
        Settle(previous);
        AlignTransformInGrid(SelectedObject!.Transform, previous);
    }

    private void MoveBuildingToInventory()
    {
        var subject = SelectedObject!;
        var area = SelectedArea!;
        MessageHub.Publish(new ZoneMoveBuildingToInventoryAction { Id = subject.EntityId });
        // If the simulation has refused to store the object, it is put back when the selection ends.
        if (IsInZone(subject))
            return;
        UnmarkSelectedArea();
        UpdateGridView(area.StageId);
        ShowText("ui.buildMode.movedToInventory");
        PlayPlaceEffect(area.Config);
        SelectedArea = null;
    }

    private bool IsInZone(GridObjectComponent subject) =>
        InfoService.Stage.EntityQuery.Exists(subject.EntityId, StageLoadingService.ObjectFilter);

    private void ApplySplatMapPatches(GridObjectComponent subject, bool remove)
    {
        foreach (var creator in subject.WorldObject.LoadedView?.GetAllInChildren<SplatMapPatchCreator>() ?? [])
        {
            SplatmapPatchService.AddTask(creator.Patch, creator.Transform.Position, subject.RotationStep, apply: !remove);
            creator.IsPainted = !remove;
        }
    }

    private void ExitInLateUpdate() => StateMachine.TriggerDelayed(ExitBuildModeEvent);
}
