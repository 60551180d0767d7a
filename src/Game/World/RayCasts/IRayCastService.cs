using Modules.ZoneSimulation.Config;

namespace Pallmere.Game.World;

/// <summary>The one door from the screen to the world. Screen positions are device pixels from the lower left corner.</summary>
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

    /// <summary>On the level ground of a stage.</summary>
    bool RayCastStagePlane(Vector2 screenPosition, ZoneStageMetaConfig stageConfig, out RayHit hit);
    bool RayCastStagePlane(Ray ray, ZoneStageMetaConfig stageConfig, out RayHit hit);

    /// <summary>Hits come in no order, and only as many as the buffer holds.</summary>
    int RayCast(Vector2 screenPosition, uint layerMask, Span<RayHit> hits);
    int RayCast(Vector3 start, Vector3 direction, uint layerMask, Span<RayHit> hits);
    int SphereCast(Vector2 screenPosition, float radius, uint layerMask, Span<RayHit> hits);
    int SphereCast(Vector3 start, Vector3 target, float radius, uint layerMask, Span<RayHit> hits);
}
