namespace Pallmere.Game.World;

/// <summary>Finds what is under a point of the screen. Screen positions are in device pixels from the lower left corner.</summary>
public interface IRayCastService : IBaseService
{
    float DefaultRaycastDistance { get; }
    uint TerrainLayerMask { get; }
    uint ClickableLayerMask { get; }
    uint BuildModeLayerMask { get; }
    uint NavMeshLayerMask { get; }
    uint GridLayerMask { get; }
    uint NpcGachaLayerMask { get; }

    bool RayCastNearestHit(Vector3 start, Vector3 direction, uint layerMask, out RayHit hit);
    bool RayCastNearestHit(Vector2 screenPosition, uint layerMask, out RayHit hit);
    bool RayCastPlane(Vector2 screenPosition, Plane plane, out RayHit hit);
    bool RayCastPlane(Ray ray, Plane plane, out RayHit hit);

    /// <summary>Finds the point on the level ground of a stage.</summary>
    bool RayCastStagePlane(Vector2 screenPosition, ZoneStageMetaConfig stageConfig, out RayHit hit);
    bool RayCastStagePlane(Ray ray, ZoneStageMetaConfig stageConfig, out RayHit hit);

    /// <summary>Returns the number of hits. They aren't sorted, and hits that don't fit into the buffer are left out.</summary>
    int RayCast(Vector2 screenPosition, uint layerMask, Span<RayHit> hits);
    int RayCast(Vector3 start, Vector3 direction, uint layerMask, Span<RayHit> hits);
    int SphereCast(Vector2 screenPosition, float radius, uint layerMask, Span<RayHit> hits);
    int SphereCast(Vector3 start, Vector3 target, float radius, uint layerMask, Span<RayHit> hits);
}
