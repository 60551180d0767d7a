/*
 * Builds tools from beams, turned solids and skinned rings, standing on y = 0. The methods return
 * the Sculptor before Build, so that a caller can still place it or add to it. A pair of colours
 * runs from the lowest to the highest point of each solid, not of the whole tool.
 */
namespace Pallmere.Content.Art;

/// <summary>Models of hand tools. They are upright, with their grip at the top.</summary>
public static class Tools
{
    /// <summary>
    /// The spout and the handle begin inside the body, whose radius is about 0.16 at a height of
    /// 0.08, so no gap shows there.
    /// </summary>
    public static Sculptor WateringCan() =>
        new Sculptor().Paint(Palette.Deep, Palette.Shallows).Turned(default, 10, (0, 0.17f), (0.26f, 0.145f), (0.3f, 0.09f))
        .Beam(new Vector3(0.12f, 0.08f, 0), new Vector3(0.4f, 0.32f, 0), 0.035f, 0.025f, 6)
        .Beam(new Vector3(0.38f, 0.3f, 0), new Vector3(0.44f, 0.36f, 0), 0.03f, 0.065f, 8)
        .Paint(Palette.Wheat).Beam(new Vector3(-0.15f, 0.08f, 0), new Vector3(-0.26f, 0.18f, 0), 0.02f, 0.02f, 5)
        .Beam(new Vector3(-0.26f, 0.18f, 0), new Vector3(-0.22f, 0.34f, 0), 0.02f, 0.02f, 5)
        .Beam(new Vector3(-0.22f, 0.34f, 0), new Vector3(0, 0.36f, 0), 0.02f, 0.02f, 5);

    /// <summary>
    /// Skin joins corners by their index, so the three rings of the blade list theirs in the same
    /// clockwise order. The handle begins at 0.05 and overlaps the blade up to 0.3.
    /// </summary>
    public static Sculptor Shovel() => Handle(1.1f).Paint(Palette.Iron, Palette.Slate)
        .Skin([[new(-0.02f, 0, -0.01f), new(-0.02f, 0, 0.01f), new(0.02f, 0, 0.01f), new(0.02f, 0, -0.01f)],
            [new(-0.11f, 0.12f, 0), new(-0.11f, 0.12f, 0.025f), new(0.11f, 0.12f, 0.025f), new(0.11f, 0.12f, 0)],
            [new(-0.11f, 0.3f, 0.01f), new(-0.11f, 0.3f, 0.035f), new(0.11f, 0.3f, 0.035f), new(0.11f, 0.3f, 0.01f)]])
        .Paint(Palette.Timber).Beam(new Vector3(-0.09f, 1.13f, 0), new Vector3(0.09f, 1.13f, 0), 0.024f, 0.024f, 5);

    /// <summary>
    /// Towards the edge at x = 0.22 the head grows from 0.14 to 0.3 in height, while its thickness
    /// shrinks from 0.07 to 0.008.
    /// </summary>
    public static Sculptor Axe() => Handle(0.75f).Paint(Palette.Slate, Palette.Stone)
        .Skin([[new(-0.07f, 0.55f, -0.035f), new(-0.07f, 0.55f, 0.035f), new(0.06f, 0.54f, 0.03f), new(0.22f, 0.47f, 0.004f),
            new(0.22f, 0.47f, -0.004f), new(0.06f, 0.54f, -0.03f)],
            [new(-0.07f, 0.69f, -0.035f), new(-0.07f, 0.69f, 0.035f), new(0.06f, 0.7f, 0.03f), new(0.22f, 0.77f, 0.004f),
                new(0.22f, 0.77f, -0.004f), new(0.06f, 0.7f, -0.03f)]]);

    public static Sculptor Basket(Color? fill = null)
    {
        var basket = new Sculptor().Paint(Palette.Timber, Palette.Wheat)
            .Turned(default, 10, (0, 0.17f), (0.1f, 0.22f), (0.2f, 0.25f), (0.21f, 0.21f)).Paint(Palette.Plank);
        for (var i = 0; i < 6; i++)
        {
            // Six beams form a half circle around y = 0.2, and its top is at 0.44.
            var ((sin, cos), (nextSin, nextCos)) = (MathF.SinCos(i * MathF.PI / 6), MathF.SinCos((i + 1) * MathF.PI / 6));
            basket.Beam(
                new Vector3(cos * 0.23f, 0.2f + sin * 0.24f, 0), new Vector3(nextCos * 0.23f, 0.2f + nextSin * 0.24f, 0), 0.018f, 0.018f,
                5);
        }

        // Without a fill the loop does not run. The lumps wind outwards by 0.024 for each step and
        // lie on the closed top of the basket at 0.21.
        for (var i = 0; fill is { } color && i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            basket.Paint(color).Blob(new Vector3(sin * 0.048f * i * 0.5f, 0.23f, cos * 0.048f * i * 0.5f), new Vector3(0.07f), 0.05f, i, 0);
        }

        return basket;
    }

    /// <summary>
    /// The length is the height of the upper end, so 1.1 gives a handle of 1.05.
    /// </summary>
    private static Sculptor Handle(float length, float from = 0.05f) =>
        new Sculptor().Paint(Palette.Timber, Palette.Plank).Beam(new Vector3(0, from, 0), new Vector3(0, length, 0), 0.024f, 0.022f, 6);
}
