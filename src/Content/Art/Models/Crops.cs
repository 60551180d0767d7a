namespace Pallmere.Content.Art;

/// <summary>Models of a single plant on a field, in four steps from 0 (sown) to 3 (ripe). Their material must show both sides.</summary>
public static class Crops
{
    public const int RipeStep = 3;

    private const float Bend = 0.3f;

    public static Sculptor Wheat([Samples(0, 1, 2, 3)] int step)
    {
        if (step == 0)
            return Sprout();
        var (low, high) = step == RipeStep ? (Palette.Amber, Palette.Wheat) : (Palette.Leaf, Palette.Sprout);
        var plant = new Sculptor().Lawn().Sway(Bend);
        var height = 0.2f + step * 0.17f;
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var foot = new Vector3(sin, 0, cos) * 0.085f * MathF.Sqrt(i);
            var top = foot * 1.35f + new Vector3(0, height * (0.85f + i % 3 * 0.1f), 0);
            var side = new Vector3(cos, 0, -sin);
            plant.Paint(low, high).Polygon(foot - side * 0.03f, top, foot + side * 0.03f);
            if (step < 2)
                continue;
            plant.Paint(high, step == RipeStep ? Palette.Straw : Palette.Sprout);
            plant.Polygon(
                top - new Vector3(0, 0.1f, 0), top - side * 0.06f, top + new Vector3(side.X * 0.03f, 0.15f, side.Z * 0.03f),
                top + side * 0.06f);
        }

        return plant;
    }

    public static Sculptor Corn([Samples(1, 3)] int step)
    {
        if (step == 0)
            return Sprout();
        var height = 0.15f + step * 0.38f;
        var plant = new Sculptor().Sway(Bend * 0.6f).Paint(Palette.Leaf).Beam(default, new Vector3(0, height, 0), 0.03f, 0.018f, 3);
        Leaves(plant, 3 + step, height * 0.8f, 0.2f + step * 0.11f);
        if (step >= 2)
            plant.Paint(Palette.Wheat).Beam(new Vector3(0, height, 0), new Vector3(0.02f, height + 0.16f, 0), 0.03f, 0.006f, 3);
        if (step == RipeStep)
        {
            plant.Paint(Palette.Corn, Palette.Wheat).Beam(new Vector3(0.05f, 0.6f, 0), new Vector3(0.16f, 1, 0), 0.14f, 0.05f, 4)
                .Beam(new Vector3(-0.03f, 0.74f, 0.04f), new Vector3(-0.13f, 1.14f, 0.08f), 0.14f, 0.05f, 4);
        }

        return plant;
    }

    public static Sculptor Peas(int step)
    {
        if (step == 0)
            return Sprout();
        var plant = new Sculptor().Paint(Palette.Plank).Rod(default, new Vector3(0, 0.85f, 0), 0.018f, 3).Sway(Bend * 0.5f);
        // Between leaves of their own colour, ripe pods would be invisible from a distance.
        var (low, high) = step == RipeStep ? (Palette.Moss, Palette.Leaf) : (Palette.Leaf, Palette.Sprout);
        Leaves(plant, 2 + step * 3, 0.25f * step, 0.33f, low, high);
        if (step == 2)
        {
            plant.Paint(Palette.Blossom, Palette.Daisy).Times(4, static (s, i) =>
                s.Turned(Beside(i * 1.7f, 0.1f, 0.4f + i * 0.05f), 4, (0, 0), (0.07f, 0.07f)));
        }
        else if (step == RipeStep)
        {
            plant.Paint(Color.Lerp(Palette.Sprout, Palette.Corn, 0.5f), Palette.Straw).Lawn().Times(5, static (s, i) =>
                s.At(Beside(i * 1.7f, 0.16f, 0.5f + i * 0.12f), new Vector3(155, i * 97, 0), static pod =>
                    pod.Turned(default, 3, (0, 0), (0.2f, 0.12f), (0.46f, 0))));
        }

        return plant;

        static Vector3 Beside(float turn, float distance, float height) =>
            new(MathF.Sin(turn) * distance, height, MathF.Cos(turn) * distance);
    }

    public static Sculptor Sugarcane(int step)
    {
        if (step == 0)
            return Sprout();
        var plant = new Sculptor().Sway(Bend * 0.4f);
        var (low, high) = step == RipeStep ? (Palette.Plum, Palette.Wheat) : (Palette.Moss, Palette.Sprout);
        foreach (var side in new[] { -1, 1 })
        {
            var foot = new Vector3(side * 0.08f, 0, side * 0.03f);
            var joint = new Vector3(side * 0.03f, 0.37f + side * 0.04f, 0);
            for (var i = 0; i < step; i++)
                plant.Paint(low, high).Rod(foot + joint * i, foot + joint * (i + 1), 0.05f, 3);
            plant.At(foot + joint * step, new Vector3(0, side * 70, 0), s => Leaves(
                s, 4, 0.02f, 0.22f + step * 0.07f, Palette.Leaf, step == RipeStep ? Palette.Straw : Palette.Sprout));
        }

        return plant;
    }

    public static Sculptor Carrot(int step)
    {
        if (step == 0)
            return Sprout();
        var plant = new Sculptor().Sway(Bend);
        Leaves(plant, 3 + step * 2, 0.08f + step * 0.06f, 0.14f + step * 0.06f);
        return step < RipeStep ? plant : plant.Paint(Palette.Carrot)
            .Turned(new Vector3(0, -0.02f, 0), 7, (0, 0.09f), (0.08f, 0.085f), (0.12f, 0.04f));
    }

    public static Sculptor Cabbage(int step)
    {
        if (step == 0)
            return Sprout();
        var size = 0.07f + step * 0.045f;
        var plant = new Sculptor().Paint(Palette.Sprout, Color.Lerp(Palette.Sprout, Palette.Cream, 0.35f))
            .Blob(new Vector3(0, size * 0.85f, 0), new Vector3(size * 0.85f), 0.04f, 4);
        for (var i = 0; i < 7; i++)
        {
            // Each leaf leans against the head of the plant, and its edge bends outwards.
            plant.At(default, new Vector3(0, i * 51, 0), s => s.Paint(Palette.Fern, Palette.Grass)
                .Polygon(
                    new(0, 0, size * 0.5f), new(-size * 0.75f, size * 0.8f, size * 1.05f), new(0, size * 1.1f, size * 1.3f),
                    new(size * 0.75f, size * 0.8f, size * 1.05f)));
        }

        return plant;
    }

    public static Sculptor Tomato(int step)
    {
        if (step == 0)
            return Sprout();
        var height = 0.2f + step * 0.18f;
        var plant = new Sculptor().Paint(Palette.Plank)
            .Beam(new Vector3(0, 0, 0.04f), new Vector3(0, height + 0.12f, 0.04f), 0.018f, 0.018f, 4).Sway(Bend * 0.5f);
        Leaves(plant, 5 + step * 3, height, 0.22f + step * 0.03f);
        for (var i = 0; step >= 2 && i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.9f);
            plant.Paint(step == RipeStep ? Palette.Tomato : Palette.Sprout)
                .Ball(new Vector3(sin * 0.15f, height * (0.35f + i * 0.19f), cos * 0.15f), step == RipeStep ? 0.1f : 0.055f);
        }

        return plant;
    }

    public static Sculptor Pumpkin(int step)
    {
        if (step == 0)
            return Sprout();
        var plant = new Sculptor().Sway(Bend * 0.4f);
        Leaves(plant, 4 + step, 0.16f, 0.2f + step * 0.08f);
        if (step < 2)
            return plant;
        var size = step == RipeStep ? 0.21f : 0.12f;
        plant.Sway(0).Paint(step == RipeStep ? Palette.Rust : Palette.Leaf, step == RipeStep ? Palette.Carrot : Palette.Sprout)
            .Skin([Ribbed(0, size * 0.6f), Ribbed(size * 0.4f, size * 1.05f), Ribbed(size, size * 1.02f), Ribbed(size * 1.4f, size * 0.55f),
                Ribbed(size * 1.36f, size * 0.1f)]);
        return plant.Paint(Palette.Moss).Beam(new Vector3(0, size * 1.3f, 0), new Vector3(0.03f, size * 1.9f, 0.02f), 0.03f, 0.02f, 5);
    }

    public static Sculptor Sunflower(int step)
    {
        if (step == 0)
            return Sprout();
        var height = 0.15f + step * 0.4f;
        var plant = new Sculptor().Sway(Bend * 0.5f).Paint(Palette.Leaf).Beam(default, new Vector3(0, height, 0), 0.03f, 0.022f, 5);
        Leaves(plant, 2 + step, height * 0.75f, 0.42f);
        if (step < 2)
            return plant;
        var size = step == RipeStep ? 1.35f : 0.6f;
        return plant.At(new Vector3(0, height, 0), new Vector3(62, 0, 0), new Vector3(size), s => s
            .Paint(Palette.Corn, Palette.Wheat).Skin([Ribbed(0.01f, 0.07f, 0.9f), Ribbed(0.05f, 0.25f, 0.68f), Ribbed(0.055f, 0.1f, 1)])
            .Paint(Palette.Bark).Turned(new Vector3(0, 0.03f, 0), 9, (0, 0.12f), (0.035f, 0.09f)));
    }

    /// <summary>Returns a ring in which every second corner is farther inwards, for petals and ribs.</summary>
    private static Vector3[] Ribbed(float height, float radius, float inner = 0.86f)
    {
        var ring = new Vector3[12];
        for (var i = 0; i < ring.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / ring.Length);
            ring[i] = new Vector3(sin, 0, cos) * radius * (i % 2 == 0 ? 1 : inner) + new Vector3(0, height, 0);
        }

        return ring;
    }

    /// <summary>The sprout with which every plant begins.</summary>
    private static Sculptor Sprout() => Leaves(new Sculptor().Sway(Bend), 4, 0.05f, 0.17f);

    private static Sculptor Leaves(Sculptor plant, int count, float height, float length) =>
        Leaves(plant, count, height, length, Palette.Leaf, Palette.Sprout);

    private static Sculptor Leaves(Sculptor plant, int count, float height, float length, Color low, Color high)
    {
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var way = new Vector3(sin, 0, cos);
            var side = new Vector3(cos, 0, -sin) * length * 0.17f;
            var foot = new Vector3(0, height * (i + 0.5f) / count, 0);
            var knee = foot + way * length * 0.5f + new Vector3(0, length * 0.42f, 0);
            plant.Paint(low, high).Polygon(foot, knee - side, knee + side)
                .Polygon(knee - side, foot + way * length + new Vector3(0, length * 0.16f, 0), knee + side);
        }

        return plant;
    }
}
