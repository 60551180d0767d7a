/*
 * Fills one rectangle of the ground with plants. SetRect must come first, since it stores the
 * rectangle and measures the bounds by which the renderer tells whether the patch is in view.
 * UpdatePatch then walks the lattice, and Sow decides at each point whether a plant grows, which
 * kind it is and how it stands. The batcher collects the plants and replaces the old batches at
 * the end. Spacing, share and collider are read from the renderer, so a change to them shows only
 * after another update.
 */
namespace Pallmere.Game.World;

/// <summary>
/// The plants on one square of the ground. Each point of a hexagonal lattice has its own random seed, so the same plants appear whenever
/// the square is rebuilt.
/// </summary>
public sealed class MicroVegetationPatch(MicroVegetationRenderer renderer)
{
    private const float TwoOverSqrtOfThree = 1.1547005f;
    private const float BoundsBias = 1;
    /// <summary>
    /// Downward rays start at this world height. Water rays are twice as long, so they reach from y
    /// = 100 down to y = -100.
    /// </summary>
    private const float ProbeHeight = 100;

    private readonly MicroVegetationBatcher _batcher = new(renderer.Beds);

    /// <summary>The area on the ground plane, relative to the lowest corner of the ground's bounds.</summary>
    public Rect Rect { get; private set; }

    public Bounds Bounds { get; private set; }

    public bool NeedsUpdate { get; set; }

    public IReadOnlyCollection<InstancedRenderer> Batches => _batcher.Batches;

    public int MeshInstanceCount => Batches.Sum(static batch => batch.Count);

    public void SetRect(Rect rect)
    {
        Rect = rect;
        var bounds = new Bounds(OnGround(rect.Center), Vector3.One);
        foreach (var corner in (ReadOnlySpan<Vector2>)[rect.Min, rect.Max, new(rect.X, rect.Max.Y), new(rect.Max.X, rect.Y)])
            bounds = bounds.Include(OnGround(corner));
        Bounds = bounds with { Size = bounds.Size + new Vector3(0, BoundsBias, 0) };

        Vector3 OnGround(Vector2 point)
        {
            var place = renderer.Collider!.Bounds.Min + new Vector3(point.X, 0, point.Y);
            GetHeightAndNormalAtPosition(ref place, out _);
            return place;
        }
    }

    public void UpdatePatch()
    {
        // Must be cleared before sowing, because Sow sets it again while a preset is loading, and
        // the patch is then rebuilt on a later pass.
        NeedsUpdate = false;
        if (renderer is { SplatMap: { } map, VegetationSet: { } set })
        {
            var distance = renderer.VegetationDistance;
            var ground = renderer.Collider!.Bounds;
            var isOdd = false;
            // Rows are 1.1547 * 0.75 = 0.866 distances apart and odd rows shift by half a
            // distance, so with a distance of 1 the nearest points in the next row are also 1
            // away.
            for (var z = Rect.Y; z < Rect.Y + Rect.Height; z += TwoOverSqrtOfThree * distance * 0.75f, isOdd = !isOdd)
            {
                for (var x = Rect.X; x < Rect.X + Rect.Width; x += distance)
                    Sow(new Vector2(isOdd ? x + distance / 2 : x, z), map, set, ground);
            }
        }

        // Runs even without a map or set, so that plants from an earlier update disappear.
        _batcher.Finish(renderer.IsShadowCastingEnabled());
    }

    public void Clear() => _batcher.Finish(castsShadows: false);

    private void Sow(Vector2 point, MicroVegetationSplatMap map, MicroVegetationSet set, in Bounds ground)
    {
        var pixelsPerUnit = new Vector2(map.Width / ground.Size.X, map.Height / ground.Size.Z);
        var value = map.Get((int)(point.X * pixelsPerUnit.X), (int)(point.Y * pixelsPerUnit.Y));
        // 0 means no plant and other values count presets from 1, so 3 picks the preset at index
        // 2.
        if (value == 0 || value > set.Count)
            return;
        var preset = set.GetPreset(value - 1, out var isLoading);
        NeedsUpdate |= isLoading;
        // The seed comes from the lattice point alone: (2, 3) gives 3 * 8888 + 2 * 9999 = 46662.
        // The order of the draws below matters too, since an extra draw would change all later
        // ones for the point.
        var dice = new Dice((uint)(point.Y * 8888 + point.X * 9999));
        if (preset is not { Entries.Length: > 0 } || dice.Next() > preset.SpawnProbability)
            return;

        var entry = preset.PickRandomEntry(dice.Next());
        point += entry.RandomOffset * renderer.VegetationDistance * new Vector2(dice.Either(), dice.Either());
        var size = entry.Scale * (1 + entry.RandomScale * dice.Either());
        var scale = new Vector3(dice.Next() < entry.RandomFlip ? -size : size, size, size);
        var place = ground.Min + new Vector3(point.X, 0, point.Y);
        // Tested at the shifted point, whereas the preset was chosen at the lattice point. The
        // margin grows with the plant's size.
        if (map.EmptySpaceInVicinity(point.X * pixelsPerUnit.X, point.Y * pixelsPerUnit.Y, size * renderer.SafetyMargin)
            || !FindFooting(entry, ref place, out var normal))
        {
            return;
        }

        var upright = Vector3.Lerp(VectorMaths.Up, normal, Math.Clamp(entry.FollowSlope, 0, 1));
        // The draw runs from -1 to 1, so a RandomRotation of 0.5 turns the plant by up to 90
        // degrees either way.
        var turn = entry.Rotation + 180 * entry.RandomRotation * dice.Either() + renderer.GlobalRotationOffset;
        var matrix = Matrix4x4.CreateScale(scale)
            * Matrix4x4.CreateFromQuaternion(Rotation.FromTo(VectorMaths.Up, upright) * Rotation.Euler(0, turn, 0));
        matrix.Translation = place + entry.HeightOffset * upright;
        var shade = 1.08f + 0.14f * dice.Either();
        var rank = dice.Next();
        // Rank doesn't depend on the share, so lowering the share to 0.5 drops the plants ranked
        // above 0.5 and leaves the others where they were.
        if (rank <= renderer.Share)
            _batcher.AddElement(entry, matrix, TintOf(entry, place, shade), rank);
    }

    private Color TintOf(MicroVegetationEntry entry, Vector3 place, float shade) =>
        entry.TakesGroundColor && renderer.Collider is TerrainCollider land
            ? land.Surface.ColorAt(place.X, place.Z) * new Color(shade, shade, shade)
            : Color.White;

    /// <summary>
    /// The order matters: a water plant is first moved from the ground to the water surface, and
    /// slope and fog are then checked there.
    /// </summary>
    private bool FindFooting(MicroVegetationEntry entry, ref Vector3 place, out Vector3 normal) =>
        GetHeightAndNormalAtPosition(ref place, out normal)
        && (!entry.PlaceOnWaterSurface || GetWaterLevelAtPosition(ref place, out normal))
        && normal.Y >= entry.RemoveFromSlope
        && renderer.MayGrowAt(place);

    private bool GetHeightAndNormalAtPosition(ref Vector3 place, out Vector3 normal)
    {
        if (renderer.Collider is TerrainCollider { Surface: var land })
        {
            var share = (place - land.Transform.Position) / land.Data.Size;
            place.Y = land.HeightAt(place.X, place.Z);
            normal = land.Data.NormalAt(share.X, share.Z);
            return true;
        }

        // A miss keeps the place and reports an upright normal. SetRect relies on this, as it
        // ignores the result and uses the place anyway.
        var isHit = renderer.Collider!.Cast(Probe(place), float.PositiveInfinity, out var hit);
        (place, normal) = isHit ? (hit.Point, hit.Normal) : (place, VectorMaths.Up);
        return isHit;
    }

    /// <summary>Returns whether there is water at the place.</summary>
    private bool GetWaterLevelAtPosition(ref Vector3 place, out Vector3 normal)
    {
        var hits = new RayHit[1];
        var isWet = Casts.Ray(Probe(place), 2 * ProbeHeight, renderer.WaterLayerMask, hits) > 0 && hits[0].Point.Y >= place.Y;
        // The place is overwritten even when the result is false, so a caller must then discard
        // it, as Sow does.
        place = hits[0].Point;
        normal = hits[0].Normal;
        return isWet;
    }

    private static Ray Probe(Vector3 place) => new(place with { Y = ProbeHeight }, -VectorMaths.Up);
}
