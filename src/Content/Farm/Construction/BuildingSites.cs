namespace Pallmere.Content.Farm;

using static Palette;

/// <summary>Creates the construction steps from the model of the finished building.</summary>
internal static class BuildingSites
{
    public const int Steps = 3;

    /// <summary>
    /// Returns the model of a step: the marked ground, half of the walls, everything except the top of the roof, and the finished building.
    /// </summary>
    public static Sculptor Show(Sculptor building, Vector2 size, int step)
    {
        if (step >= Steps)
            return building;
        var height = building.Height * new[] { 0, 0.3f, 0.56f }[step];
        var x = size.X / 2 - 0.12f;
        var z = size.Y / 2 - 0.12f;
        var site = building.CutAbove(Math.Max(height, 0.22f), step * 0.12f + 0.03f)
            .Paint(Soil, Palette.Path).Block(default, new(size.X - 0.1f, 0.03f, size.Y - 0.1f), top: 0.96f)
            .When(step < 2, s => s.Lumber(new(x - 0.6f, 0.03f, 0.35f - z), 1, 4 - step * 2));
        return step == 0 ? Stakes(site, x, z) : Scaffold(site, x, z, height + 0.4f);
    }

    /// <summary>Adds a scaffold along the back and the left side, with a platform and a ladder.</summary>
    public static Sculptor Scaffold(Sculptor site, float x, float z, float height)
    {
        var walk = height * 0.6f;
        foreach (var (poleX, poleZ) in new[] { (-x, -z), (-x, 0), (-x, z), (0, z), (x, z), (x, -z) })
            site.Paint(Palette.Plank, Straw).Rod(new(poleX, 0, poleZ), new(poleX, height, poleZ), 0.05f);
        return site.Rope(
            0.04f, new(-x, height - 0.15f, -z), new(-x, height - 0.15f, z), new(x, height - 0.15f, z), new(x, height - 0.15f, -z))
            .Rope(0.035f, new(-x, 0.1f, -z), new(-x, walk, 0), new(-x, 0.1f, z))
            .Box(new(0.12f - x, walk, 0), new(0.36f, 0.06f, z * 2)).Box(new(0, walk - 0.01f, z - 0.12f), new(x * 2, 0.06f, 0.36f))
            .Ladder(new(0.4f - x, 0, -z), new(0.25f - x, walk + 0.2f, 0.3f - z));
    }

    private static Sculptor Stakes(Sculptor site, float x, float z) => site
        .Paint(Poppy).Rope(0.02f, new(-x, 0.42f, -z), new(-x, 0.42f, z), new(x, 0.42f, z), new(x, 0.42f, -z), new(-x, 0.42f, -z))
        .Paint(Palette.Plank, Straw).Twice(s => s.Block(new(x, 0, z), new(0.1f, 0.6f, 0.1f)).Block(new(x, 0, -z), new(0.1f, 0.6f, 0.1f)))
        .BrickStack(new(0.6f - x, 0.03f, 0.4f - z), Brick, Tile).Put(Tools.Shovel(), new(0, -0.05f, 0.15f - z));
}
