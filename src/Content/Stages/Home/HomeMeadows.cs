namespace Pallmere.Content.Stages;

/// <summary>Defines where there are grass, flowers, reeds and stones on the farm's land.</summary>
internal static class HomeMeadows
{
    private const float Reach = 44;

    private static readonly Lazy<Task<MicroVegetationSplatMap>> Painted =
        new(static () => BackgroundWork.Run(static () => Meadows.Map(HomeLand.Size, GrowthAt)));

    public static MicroVegetationSplatMap Map => Painted.Value.Result;

    /// <summary>Starts to create the map, which takes some time. It can be called long before the map is needed.</summary>
    public static void BeginPainting() => _ = Painted.Value;

    private static Growth GrowthAt(Vector2 place)
    {
        if (Math.Max(MathF.Abs(place.X - HomeLand.Middle.X), MathF.Abs(place.Y - HomeLand.Middle.Y)) > Reach)
            return Growth.None;
        var spot = HomeLand.ToSpot(place);
        if (HomeLand.HeightAt(spot) is > -0.95f and < -0.35f)
            return Noise.Perlin(spot.X * 0.2f, spot.Y * 0.2f + 9) > 0.5f ? Growth.Reeds : Growth.None;
        return HomeLand.GrassAt(spot) switch
        {
            < 0.03f => Growth.None,
            > 0.7f => Meadows.InBloom(spot),
            _ => HomeLand.RoadAt(spot) < 2 ? Growth.Verge : Growth.ThinGrass,
        };
    }
}
