namespace Pallmere.Game.World;

/// <summary>
/// The one rule for what the game may point at: the player must see it, and a click on the visible part must hit it. Everything that points
/// at things in the world uses this rule, for the current position of the camera or a future one.
/// </summary>
public interface IPlainSight
{
    /// <summary>
    /// Returns whether no part of the thing can be clicked because other things, the ground, the fog or the HUD cover it.
    /// </summary>
    /// <param name="spot">The clickable point on the thing's surface that is nearest to its middle. It is null as well for a thing that
    /// accepts no clicks at the moment, which therefore doesn't count as hidden.</param>
    bool IsHidden(EntityId entity, out Vector3? spot);

    /// <summary>Returns the same for a camera that has moved to the thing and shows it where the HUD doesn't cover it.</summary>
    bool IsHiddenFrom(Vector3 eye, EntityId entity);

    /// <summary>Returns whether other things cover more than a quarter of a thing.</summary>
    bool IsPartlyHiddenFrom(Vector3 eye, EntityId entity);

    /// <summary>Returns whether something would hide a part of a thing that doesn't stand there yet.</summary>
    bool WouldBeCovered(Vector3 eye, Bounds body);
}

/// <inheritdoc cref="IPlainSight"/>
public sealed class PlainSight : ConfiguredAsset, IPlainSight
{
    /// <summary>
    /// The points this far above and below a spot, in world units, must belong to the thing as well. Otherwise the spot is too small to
    /// hit, like a gap between stalks.
    /// </summary>
    private const float Aim = 0.08f;

    /// <summary>How far the ground may cover the bottom of a thing, in world units.</summary>
    private const float Sunk = 0.3f;

    /// <summary>
    /// The points to try, in this order, as shares of the distance from the thing's middle to its sides and to its top or bottom.
    /// </summary>
    private static readonly (float Across, float Up)[] Tries =
    [
        .. from across in (float[])[0, -0.4f, 0.4f, -0.8f, 0.8f]
           from up in (float[])[0.3f, -0.2f, 0.7f, -0.8f]
           select (across, up),
    ];

    /// <summary>
    /// The points of a new thing that must all be visible, as shares of the distance from its middle to its top or bottom.
    /// </summary>
    private static readonly float[] Heights = [-0.4f, 0.1f, 0.7f];

    private readonly RayHit[] _hits = new RayHit[16];

    [Install] public IGameWorldReferenceService ReferenceService = null!;
    [Install] public IRayCastService RayCastService = null!;

    public required HudDock Hud { get; init; }

    public bool IsHidden(EntityId entity, out Vector3? spot)
    {
        spot = null;
        return ReferenceService.GameCamera?.Camera is { } camera && IsHidden(entity, camera.Transform.Position, IsFree, out spot);

        bool IsFree(Vector3 place) => !Hud.CoversPixel(ScreenSpaceUtil.WorldToDeviceSpace(place, camera));
    }

    public bool IsHiddenFrom(Vector3 eye, EntityId entity) => IsHidden(entity, eye, static _ => true, out _);

    public bool IsPartlyHiddenFrom(Vector3 eye, EntityId entity)
    {
        if (ReferenceService.GameCamera?.Camera is not { } camera || FindBody(entity) is not { } body)
            return false;
        var side = FindSide(body, camera);
        var all = 0;
        var covered = 0;
        foreach (var (across, up) in Tries)
        {
            var hits = Cast(new Ray(eye, body.Center + side * across + VectorMaths.Up * (body.Extents.Y * up) - eye));
            if (!Meets(hits, entity))
                continue;
            all++;
            if (ClickableObject.FindNearest(hits, out _)?.EntityId != entity)
                covered++;
        }

        return covered * 4 > all;
    }

    public bool WouldBeCovered(Vector3 eye, Bounds body)
    {
        foreach (var up in Heights)
        {
            var way = body.Center + VectorMaths.Up * (body.Extents.Y * up) - eye;
            // The preview of the thing itself belongs to no entity.
            if (FindClickable(new Ray(eye, way), out var distance)?.EntityId.IsValid == true && distance < way.Length()
                || !IsClear(new Ray(eye, way), way.Length()))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Returns the way from the middle of a thing to its right side, as the camera sees it.</summary>
    private static Vector3 FindSide(Bounds body, Camera camera)
    {
        var right = camera.Transform.Right;
        return right * (MathF.Abs(right.X) * body.Extents.X + MathF.Abs(right.Z) * body.Extents.Z);
    }

    private static bool Meets(ReadOnlySpan<RayHit> hits, EntityId entity)
    {
        foreach (var hit in hits)
        {
            if (hit.Collider!.Get<ClickableObject>() is { Active: true } clickable && clickable.EntityId == entity)
                return true;
        }

        return false;
    }

    private bool IsHidden(EntityId entity, Vector3 eye, Func<Vector3, bool> isFree, out Vector3? spot)
    {
        spot = null;
        if (ReferenceService.GameCamera?.Camera is not { } camera || FindBody(entity) is not { } body)
            return false;
        var side = FindSide(body, camera);
        foreach (var (across, up) in Tries)
        {
            var way = body.Center + side * across + VectorMaths.Up * (body.Extents.Y * up) - eye;
            var ray = new Ray(eye, way);
            if (FindClickable(ray, out var distance)?.EntityId != entity || !IsClear(ray, distance)
                || FindClickable(new Ray(eye, way - VectorMaths.Up * Aim), out _)?.EntityId != entity
                || FindClickable(new Ray(eye, way + VectorMaths.Up * Aim), out _)?.EntityId != entity)
            {
                continue;
            }

            spot = ray.At(distance);
            if (isFree(spot.Value))
                return false;
        }

        spot = null;
        return true;
    }

    private Bounds? FindBody(EntityId entity)
    {
        if (!ReferenceService.TryGetWorldReference(entity, out var thing))
            return null;
        Bounds? body = null;
        foreach (var clickable in thing.SceneObject.GetAllInChildren<ClickableObject>())
        {
            // An object that can be moved has a second collider, which is only used to pick it up.
            if (clickable.Active && Layers.Contains(RayCastService.ClickableLayerMask, clickable.SceneObject.Layer)
                && clickable.Get<Collider>() is { IsRunning: true } collider)
            {
                body = body?.Include(collider.Bounds) ?? collider.Bounds;
            }
        }

        return body;
    }

    private ClickableObject? FindClickable(Ray ray, out float distance) => ClickableObject.FindNearest(Cast(ray), out distance);

    private ReadOnlySpan<RayHit> Cast(Ray ray) =>
        _hits.AsSpan(0, RayCastService.RayCast(ray.Origin, ray.Direction, RayCastService.ClickableLayerMask, _hits));

    private bool IsClear(Ray ray, float distance) => ReferenceService.Fog?.Hides(ray.At(distance), ray.Origin) != true
        && !(RayCastService.RayCastNearestHit(ray.Origin, ray.Direction, RayCastService.TerrainLayerMask, out var ground)
            && ground.Distance < distance - Sunk);
}
