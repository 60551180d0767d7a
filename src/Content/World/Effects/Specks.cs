/*
 * Builds the small meshes for particles, with a new Sculptor on each call. VisualEffects passes
 * these methods as delegates and uses their names as mesh keys, so their names must stay distinct.
 */
namespace Pallmere.Content.World;

/// <summary>The shapes of particles. They are white, so that each particle can have its own colour, and about one unit wide.</summary>
public static class Specks
{
    public static Sculptor Chip() => new Sculptor().Box(default, new(1, 0.25f, 0.55f), 0, 0.6f);

    public static Sculptor Lump() => new Sculptor().Blob(default, new(0.5f), 0.15f, 1, 0);

    public static Sculptor Puff() => new Sculptor().Glow(0.12f).Blob(default, new(0.5f), 0.1f);

    public static Sculptor Flame() => new Sculptor().Glow(0.9f).Blob(default, new(0.5f), 0.2f);

    public static Sculptor Leaf() =>
        new Sculptor().Thin().Polygon(new(0, 0, -0.5f), new(-0.28f, 0.06f, 0), new(0, 0, 0.5f), new(0.28f, 0.06f, 0));

    public static Sculptor Slip() =>
        new Sculptor().Thin().Glow(0.15f).Polygon(new(-0.5f, 0, -0.3f), new(-0.5f, 0, 0.3f), new(0.5f, 0, 0.3f), new(0.5f, 0, -0.3f));

    public static Sculptor Star()
    {
        var star = new Sculptor().Glow(0.8f);
        // Two beams per axis run from the centre to half a unit, which gives six points and a
        // width of one unit.
        foreach (var way in new[] { Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ })
            star.Beam(default, way / 2, 0.13f, 0, 4).Beam(default, -way / 2, 0.13f, 0, 4);
        return star;
    }

    /// <summary>A ring just above the ground.</summary>
    public static Sculptor Ring()
    {
        const int Sides = 20;
        var ring = new Sculptor().Glow(0.4f);
        // The last step asks for Rim(20), a full turn, which meets Rim(0) and closes the ring.
        for (var i = 0; i < Sides; i++)
            ring.Polygon(Rim(i, 0.39f), Rim(i, 0.5f), Rim(i + 1, 0.5f), Rim(i + 1, 0.39f));
        return ring;

        // Step 5 of 20 is a quarter turn: SinPi(0.5) is 1, so the point is (radius, 0.07, 0).
        static Vector3 Rim(int step, float radius) =>
            new(float.SinPi(2f * step / Sides) * radius, 0.07f, float.CosPi(2f * step / Sides) * radius);
    }
}
