namespace Pallmere.Game.World;

/// <summary>
/// The one rule for what may be pointed at: the player sees it, and a click where he sees it reaches it. All that point at things in the
/// world ask it, for where the camera stands or will stand.
/// </summary>
public interface IPlainSight
{
    /// <summary>Whether nothing of the thing can be clicked: for what stands before it, for the ground, the fog or the HUD.</summary>
    /// <param name="spot">
    /// On the thing's surface, as near to its middle as can be clicked. None also for what takes no clicks just now, and so can't be
    /// hidden from them.
    /// </param>
    bool IsHidden(EntityId entity, out Vector3? spot);

    /// <summary>The same for a camera that has moved to the thing, and shows it where the HUD isn't.</summary>
    bool IsHiddenFrom(Vector3 eye, EntityId entity);
}

/// <inheritdoc cref="IPlainSight"/>
public sealed class PlainSight : ConfiguredAsset, IPlainSight
{
    /// <summary>World units above and below a spot that must belong to the thing too: nobody hits a gap between stalks.</summary>
    private const float Aim = 0.08f;

    /// <summary>The ground may reach so far over a thing's foot.</summary>
    private const float Sunk = 0.3f;

    /// <summary>Shares of the way from the thing's middle to its sides and to its top or foot, in the order of trying.</summary>
    private static readonly (float Across, float Up)[] Tries =
    [
        .. from across in (float[])[0, -0.4f, 0.4f, -0.8f, 0.8f]
           from up in (float[])[0.3f, -0.2f, 0.7f, -0.8f]
           select (across, up),
    ];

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

    private bool IsHidden(EntityId entity, Vector3 eye, Func<Vector3, bool> isFree, out Vector3? spot)
    {
        spot = null;
        if (ReferenceService.GameCamera?.Camera is not { } camera || FindBody(entity) is not { } body)
            return false;
        var (right, reach) = (camera.Transform.Right, body.Extents);
        var side = right * (MathF.Abs(right.X) * reach.X + MathF.Abs(right.Z) * reach.Z);
        foreach (var (across, up) in Tries)
        {
            var way = body.Center + side * across + VectorMaths.Up * (reach.Y * up) - eye;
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
            // What can be moved has another, to be picked up by.
            if (clickable.Active && Layers.Contains(RayCastService.ClickableLayerMask, clickable.SceneObject.Layer)
                && clickable.Get<Collider>() is { IsRunning: true } collider)
            {
                body = body?.Include(collider.Bounds) ?? collider.Bounds;
            }
        }

        return body;
    }

    private ClickableObject? FindClickable(Ray ray, out float distance) => ClickableObject.FindNearest(
        _hits.AsSpan(0, RayCastService.RayCast(ray.Origin, ray.Direction, RayCastService.ClickableLayerMask, _hits)), out distance);

    private bool IsClear(Ray ray, float distance) => ReferenceService.Fog?.Hides(ray.At(distance), ray.Origin) != true
        && !(RayCastService.RayCastNearestHit(ray.Origin, ray.Direction, RayCastService.TerrainLayerMask, out var ground)
            && ground.Distance < distance - Sunk);
}
