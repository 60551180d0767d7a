/*
 * Places the theme's single sight after the ordinary decorations are known. PlaceSight filters all
 * texels by the layer's rules and by the view on both sides, takes the one nearest to a point
 * behind the arrival, and clears the space around it.
 */
namespace Pallmere.Game.Events;

public sealed partial class RiftLandscape
{
    /// <summary>No other decoration is placed within this distance of the object's centre.</summary>
    private const float SightRadius = 2.4f;

    /// <summary>The object stands further up on the screen than the arrival, so that the farmer doesn't hide it.</summary>
    private static readonly Vector2 BehindArrival = new(5);

    private void PlaceSight(TerrainDecorationLayer sight, Vector2 arrival, float[] pathDistances, List<Decoration> decorations)
    {
        var places = Enumerable.Range(0, _terrain.WeightResolution * _terrain.WeightResolution)
            .Select(i => TexelAt(i, pathDistances))
            .Where(texel => AppliesTo(sight, texel) && HidesNothingBesideIt(sight, texel))
            .Select(texel => texel.Place * _terrain.Size.X).ToList();
        // MinBy would throw on an empty list of vectors.
        if (places.Count == 0)
            return;

        var place = places.MinBy(at => Vector2.DistanceSquared(at, arrival + BehindArrival));
        // Done before spawning, or the sight itself could be removed.
        decorations.RemoveAll(other => Vector2.Distance(new(other.Place.M41, other.Place.M43), place) < SightRadius);
        SpawnDecorationObject(sight.DecorationObjects[0], place, decorations);
    }

    private bool HidesNothingBesideIt(TerrainDecorationLayer sight, Texel texel)
    {
        // Points across the diagonal view, about 1.7 units along each axis, as a share of the
        // land.
        var side = new Vector2(1, -1) / MathF.Sqrt(2) * SightRadius / _terrain.Size.X;
        return IsOutOfTheWay(texel.Place - side) && IsOutOfTheWay(texel.Place + side);

        // Clamped because sampling beyond the map would fail.
        bool IsOutOfTheWay(Vector2 place) => !WouldBlockViewOnPlayableArea(
            texel with { Place = Vector2.Clamp(place, Vector2.Zero, Vector2.One) }, sight.MinDistanceFromPlayableAreaInCameraDirection);
    }
}
