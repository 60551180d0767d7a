/*
 * Puts three mountain ranges and six drifting clouds far behind a site. Raise is the usual way in,
 * and other stages can use it too; RaiseMountains can be called alone for other scales or for
 * snow.
 */
namespace Pallmere.Content.Stages;

/// <summary>The mountains and clouds behind the farm's land.</summary>
internal static class HomeHorizon
{
    public static void Raise(Site site) => Raise(site, HomeLand.WaterLevel);

    /// <summary>
    /// Only the mountains stand on the given water level. The clouds keep their own fixed heights.
    /// </summary>
    public static void Raise(Site site, float waterLevel)
    {
        RaiseMountains(site, waterLevel, scale: 1, snow: 0);
        HangClouds(site);
    }

    /// <param name="snow">How much snow the peaks have, from 0 to 1.</param>
    public static void RaiseMountains(Site site, float foot, float scale, float snow)
    {
        var near = Color.Lerp(Palette.Pine, Palette.Slate, 0.35f);
        var far = Color.Lerp(Palette.Slate, Palette.Lavender, 0.35f);
        foreach (var (x, y, length, height, seed, color) in new[]
        {
            (-62f, 116f, 130f, 13f, 3, near), (80f, 122f, 150f, 15f, 8, near), (10f, 165f, 330f, 27f, 5, far),
        })
        {
            // Snow is blended in last, so 0 leaves the blossom-tinted range colour and 1 gives
            // pure snow.
            var peak = Color.Lerp(Color.Lerp(color, Palette.Blossom, 0.45f), Palette.Snow, snow);
            var range = new SceneObject("Mountains").Add(new MeshRenderer { Material = Materials.Solid, CastsShadows = false });
            // The count follows the length, rounded down: 7 for 130, 8 for 150 and 18 for 330.
            range.Mesh = range.Own(Backdrop.Mountains(length, height * scale, (int)(length / 18), color, peak, seed));
            site.PutFar(range.SceneObject, x, y, foot);
        }
    }

    private static void HangClouds(Site site)
    {
        foreach (var (x, y, height, size, seed) in new[]
        {
            (-52f, 118f, 15f, 5f, 1), (-16f, 128f, 21f, 4.5f, 2), (24f, 116f, 14f, 4f, 3), (56f, 124f, 21f, 5.5f, 4),
            (-85f, 112f, 20f, 5.5f, 5), (95f, 112f, 17f, 5f, 6),
        })
        {
            // The seed selects the shape and also makes the name distinct.
            var cloud = Kinds.Thing($"Cloud {seed}", () => Backdrop.Cloud(seed), isOnGround: false);
            cloud.Get<MeshRenderer>()!.CastsShadows = false;
            site.PutFar(cloud, x, y, height, size).Add(new Drifter { Radius = 9, Speed = 0.12f, KeepsHeading = true });
        }
    }
}
