/*
 * Answers what lies under a screen point or along a ray by passing the query on to Casts. Screen
 * positions first go through ScreenRay, which needs the game camera, and then take the same path
 * as world rays. StartService copies the configured masks into the state, from which the mask
 * properties read, so they are only useful once the service has started. Nearest-hit queries share
 * one buffer in the state, while the other casts fill the caller's span.
 */
namespace Pallmere.Game.World;

/// <inheritdoc cref="IRayCastService"/>
public sealed class RayCastService : BaseService<RayCastService.RayCastServiceState>, IRayCastService
{
    public const string ClickableLayerName = "Clickable";
    public const string ClickableMoveModeLayerName = "ClickableMoveMode";

    public sealed class RayCastServiceState : IServiceData
    {
        /// <summary>
        /// Overwritten by each nearest-hit query, so nothing may keep a reference to it; results
        /// are copied out. It limits such a query to six hits.
        /// </summary>
        public RayHit[] RayCastHits { get; } = new RayHit[6];
        public uint TerrainLayerMask { get; set; }
        public uint ClickableLayerMask { get; set; }
        public uint BuildModeLayerMask { get; set; }
        public uint NavMeshLayerMask { get; set; }
        public uint GridLayerMask { get; set; }
        public uint NpcGachaMask { get; set; }
    }

    [Install] public IGameWorldReferenceService ReferenceService = null!;

    /// <summary>
    /// Limits ray casts and the sphere cast from the screen. Plane casts don't use it, and a sphere
    /// cast between two points ends at its target.
    /// </summary>
    public float DefaultRaycastDistance { get; init; } = 300;
    /// <summary>
    /// This and the following layer values are used directly as bit masks, not as layer numbers:
    /// StartService copies them without shifting.
    /// </summary>
    public uint TerrainLayer { get; init; }
    public uint ClickableLayer { get; init; }
    public uint BuildModeLayer { get; init; }
    public uint NavMeshLayer { get; init; }
    public uint GridLayerLayer { get; init; }
    public uint NpcGachaLayer { get; init; }

    public uint TerrainLayerMask => State.TerrainLayerMask;
    public uint ClickableLayerMask => State.ClickableLayerMask;
    public uint BuildModeLayerMask => State.BuildModeLayerMask;
    public uint NavMeshLayerMask => State.NavMeshLayerMask;
    public uint GridLayerMask => State.GridLayerMask;
    public uint NpcGachaLayerMask => State.NpcGachaMask;

    public bool RayCastNearestHit(Vector3 start, Vector3 direction, uint layerMask, out RayHit hit) =>
        RayCastNearestHit(new Ray(start, direction), layerMask, out hit);

    public bool RayCastNearestHit(Vector2 screenPosition, uint layerMask, out RayHit hit) =>
        RayCastNearestHit(ScreenRay(screenPosition), layerMask, out hit);

    /// <summary>
    /// The hits arrive unsorted, so all of them are compared. With distances 12, 7 and 9, the
    /// search starts at 12, moves to 7 and keeps it.
    /// </summary>
    public bool RayCastNearestHit(Ray ray, uint layerMask, out RayHit hit)
    {
        var hits = State.RayCastHits;
        var count = Casts.Ray(ray, DefaultRaycastDistance, layerMask, hits);
        // Without a hit the result is the default value, so callers have to check the returned
        // bool before they use it.
        hit = count > 0 ? hits[0] : default;
        for (var i = 1; i < count; i++)
        {
            // The strict comparison keeps the earlier of two hits at the same distance.
            if (hits[i].Distance < hit.Distance)
                hit = hits[i];
        }

        return count > 0;
    }

    public bool RayCastPlane(Vector2 screenPosition, Plane plane, out RayHit hit) =>
        RayCastPlane(ScreenRay(screenPosition), plane, out hit);

    public bool RayCastPlane(Ray ray, Plane plane, out RayHit hit) => Casts.Plane(ray, plane, out hit);

    public bool RayCastStagePlane(Vector2 screenPosition, ZoneStageMetaConfig stageConfig, out RayHit hit) =>
        RayCastStagePlane(ScreenRay(screenPosition), stageConfig, out hit);

    /// <summary>
    /// A plane holds the points where the normal's dot product with the point plus the plane's
    /// distance is zero, so the offset is negated: an OffsetY of 2 gives y - 2 = 0, the level
    /// ground at height 2.
    /// </summary>
    public bool RayCastStagePlane(Ray ray, ZoneStageMetaConfig stageConfig, out RayHit hit) =>
        RayCastPlane(ray, new Plane(VectorMaths.Up, -stageConfig.OffsetY), out hit);

    public int RayCast(Vector2 screenPosition, uint layerMask, Span<RayHit> hits) => RayCast(screenPosition, layerMask, hits, out _);

    /// <summary>Does the same and also returns the ray.</summary>
    public int RayCast(Vector2 screenPosition, uint layerMask, Span<RayHit> hits, out Ray ray)
    {
        // Handed back so that the caller can go on with the same ray without converting the screen
        // position again.
        ray = ScreenRay(screenPosition);
        return Casts.Ray(ray, DefaultRaycastDistance, layerMask, hits);
    }

    public int RayCast(Vector3 start, Vector3 direction, uint layerMask, Span<RayHit> hits) =>
        Casts.Ray(new Ray(start, direction), DefaultRaycastDistance, layerMask, hits);

    public int SphereCast(Vector2 screenPosition, float radius, uint layerMask, Span<RayHit> hits) =>
        Casts.Sphere(ScreenRay(screenPosition), radius, DefaultRaycastDistance, layerMask, hits);

    /// <summary>Finds what a sphere hits on the way from the start to the target.</summary>
    public int SphereCast(Vector3 start, Vector3 target, float radius, uint layerMask, Span<RayHit> hits) =>
        Casts.Sphere(new Ray(start, target - start), radius, Vector3.Distance(start, target), layerMask, hits);

    /// <summary>
    /// Has to run before the masks are read, because until then they are all zero.
    /// </summary>
    protected override void StartService()
    {
        State.TerrainLayerMask = TerrainLayer;
        State.ClickableLayerMask = ClickableLayer;
        State.BuildModeLayerMask = BuildModeLayer;
        State.NavMeshLayerMask = NavMeshLayer;
        State.GridLayerMask = GridLayerLayer;
        State.NpcGachaMask = NpcGachaLayer;
    }

    /// <summary>The picture of the world can be smaller or larger than the screen.</summary>
    private Ray ScreenRay(Vector2 screenPosition)
    {
        // Scales window pixels to picture pixels. In a window 1920 wide with a picture 1280 wide,
        // x = 960 becomes 640, the middle of both. The game camera must exist when a screen
        // position is used.
        var camera = ReferenceService.GameCamera!.Camera;
        return camera.ToRay(screenPosition * camera.PixelSize / Window.Size);
    }
}
