namespace Pallmere.Game.World;

/// <summary>This part finds what is under a point of the screen. If nothing is hit, the last hit stays unchanged.</summary>
public abstract partial class AbstractCameraControlState
{
    protected readonly RayHit[] RaycastHits = new RayHit[16];
    protected Vector3 InputWorldPosition;
    protected RayHit RayCastHit;

    protected bool RayCast(Vector2 screenPosition, uint layerMask) =>
        RayCastService.RayCastNearestHit(screenPosition, layerMask, out var hit) && Keep(hit);

    protected bool RayCastStagePlane(Vector2 screenPosition, EntityId stageId) =>
        RayCastService.RayCastStagePlane(screenPosition, InfoService.GameDesign.StageConfigs.Get(stageId), out var hit) && Keep(hit);

    /// <summary>Returns the nearest object that can be moved. The preferred object is chosen at any distance.</summary>
    protected GridObjectComponent? GetMouseOverGridObject(Vector2 screenPosition, GridObjectComponent? preferred)
    {
        var count = RayCastService.RayCast(screenPosition, RayCastService.BuildModeLayerMask, RaycastHits);
        GridObjectComponent? nearest = null;
        var kept = RaycastHits[0];
        for (var i = 0; i < count; i++)
        {
            if (RaycastHits[i].Collider?.SceneObject.GetInParents<GridObjectComponent>() is not { } candidate || !CanBeMoved(candidate))
                continue;
            if (candidate == preferred)
            {
                nearest = candidate;
                break;
            }

            if (nearest != null && RaycastHits[i].Distance >= kept.Distance)
                continue;
            nearest = candidate;
            kept = RaycastHits[i];
        }

        if (nearest != null)
            Keep(kept);
        return nearest;
    }

    /// <summary>
    /// Finds the cell under a point of the screen. For a point beside the grid it finds the nearest cell on the grid's edge.
    /// </summary>
    protected bool FindNextGridCellAtScreenPoint(
        Vector2 screenPosition, IReadOnlyDictionary<EntityId, BuildingGridView> gridViews, out BuildingGridView? grid, out Vector3 position)
    {
        grid = null;
        position = default;
        if (RayCast(screenPosition, RayCastService.GridLayerMask))
        {
            grid = RayCastHit.Collider!.SceneObject.GetInParents<BuildingGridView>();
            position = RayCastHit.Point;
            return true;
        }

        var stage = InfoService.Player.Stage.CurrentStage;
        if (!gridViews.TryGetValue(stage, out var view) || !RayCastStagePlane(screenPosition, stage))
            return false;
        var config = InfoService.GameDesign.StageConfigs.Get(view.GridId);
        var local = view.Transform.ToLocalPoint(RayCastHit.Point);
        var size = new Vector3(config.Width, 0, config.Height) * Modules.ZoneSimulation.Data.Cell.WorldSize;
        grid = view;
        position = view.Transform.ToWorldPoint(Vector3.Clamp(local, Vector3.Zero, size));
        return true;
    }

    /// <summary>An impostor has the footprint of the object that it imitates.</summary>
    private bool CanBeMoved(GridObjectComponent candidate)
    {
        var type = candidate.SceneObject.GetInChildren<LoadImpostorViewStateChart>() == null
            ? candidate.ZoneType
            : InfoService.Stage.ImpostorInfo.GetImitatedType(candidate.EntityId);
        return InfoService.GameDesign.Footprints.TryGet(type, out var footprint) && footprint.CanBeMoved;
    }

    private bool Keep(in RayHit hit)
    {
        RayCastHit = hit;
        InputWorldPosition = hit.Point;
        return true;
    }
}
