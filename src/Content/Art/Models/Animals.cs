/*
 * Builds animals as figures of named parts, each with a joint and a function that draws its shape
 * with a Sculptor. The body is added first and the other parts hang on it, with y up, heads
 * towards positive z and tails towards negative z. Eyes, Ears and Legs hold what several animals
 * share and make both sides from the measures of one. A colour stays in force until the next
 * Paint, so the order of calls inside a part decides its colours.
 */
namespace Pallmere.Content.Art;

public static class Animals
{
    /// <summary>
    /// The seed reaches only the wool: the five body blobs use seed to seed + 4, and the cap on the
    /// head uses seed + 5. Seed 1 thus spends the numbers 1 to 6, one for each blob, while the face
    /// and legs stay the same.
    /// </summary>
    public static Figure Sheep(int seed = 1) => new Figure()
        .Add(Figure.Body, null, new Vector3(0, 0.62f, 0), s => s.Paint(Palette.Straw, Palette.Wool)
            .Blob(default, new Vector3(0.42f, 0.38f, 0.55f), 0.1f, seed, 2)
            .Blob(new Vector3(0.16f, 0.18f, 0.2f), new Vector3(0.25f, 0.22f, 0.27f), 0.12f, seed + 1)
            .Blob(new Vector3(-0.18f, 0.18f, -0.05f), new Vector3(0.26f, 0.22f, 0.3f), 0.12f, seed + 2)
            .Blob(new Vector3(0.1f, 0.17f, -0.28f), new Vector3(0.27f, 0.22f, 0.25f), 0.12f, seed + 3)
            .Blob(new Vector3(0, 0.06f, -0.56f), new Vector3(0.11f), 0.1f, seed + 4))
        .Add(Figure.Head, Figure.Body, new Vector3(0, 0.16f, 0.5f), s =>
        {
            s.Paint(Palette.Coal, Palette.Iron).Blob(new Vector3(0, 0.02f, 0.16f), new Vector3(0.16f, 0.17f, 0.22f), 0.02f);
            s.Paint(Palette.Straw, Palette.Wool).Blob(new Vector3(0, 0.17f, 0.05f), new Vector3(0.17f, 0.11f, 0.16f), 0.12f, seed + 5);
            Eyes(s, new Vector3(0.115f, 0.06f, 0.3f), 0.042f, Palette.Daisy, Palette.Coal);
            s.Paint(Palette.Piglet).Blob(new Vector3(0, -0.03f, 0.375f), new Vector3(0.035f, 0.022f, 0.02f), 0, 1, 0);
            Ears(s, new Vector3(0.15f, 0.08f, 0.08f), new Vector3(0.34f, 0.02f, 0.06f), 0.06f, Palette.Coal);
        })
        .Legs(0.24f, 0.3f, -0.24f, 0.36f, 0.062f, Palette.Coal, Palette.Iron);

    /// <summary>
    /// The tail is drawn into the body, so it has no joint of its own, unlike the "Tail" parts of
    /// the dog, fox and cat. Only the three brown patches on the body depend on the seed.
    /// </summary>
    public static Figure Cow(int seed = 1) => new Figure()
        .Add(Figure.Body, null, new Vector3(0, 0.98f, 0), s =>
        {
            s.Paint(Palette.Straw, Palette.Daisy).Box(default, new Vector3(0.76f, 0.72f, 1.42f), 0.17f)
                .Paint(Palette.Piglet).Blob(new Vector3(0, -0.38f, -0.35f), new Vector3(0.19f, 0.12f, 0.19f), 0, 1);
            // The patches show because they stand a little out of the hide: the first reaches x
            // 0.3 + 0.11 = 0.41, while the box ends at 0.76 / 2 = 0.38. Moved inwards by more than
            // 0.03, it would vanish in the body.
            s.Paint(Palette.Chestnut, Palette.Chestnut).Blob(new Vector3(0.3f, 0.14f, 0.3f), new Vector3(0.11f, 0.26f, 0.3f), 0.2f, seed)
                .Blob(new Vector3(-0.3f, 0.1f, -0.3f), new Vector3(0.11f, 0.27f, 0.36f), 0.2f, seed + 1)
                .Blob(new Vector3(0.12f, 0.31f, -0.3f), new Vector3(0.3f, 0.08f, 0.24f), 0.2f, seed + 2);
            s.Paint(Palette.Daisy).Beam(new Vector3(0, 0.25f, -0.7f), new Vector3(0, -0.25f, -0.82f), 0.03f, 0.025f, 5)
                .Paint(Palette.Chestnut).Blob(new Vector3(0, -0.33f, -0.83f), new Vector3(0.055f, 0.11f, 0.055f), 0.1f);
        })
        .Add(Figure.Head, Figure.Body, new Vector3(0, 0.24f, 0.68f), s =>
        {
            // The brown patch covers one side of the face, x 0.04 to 0.22, and its front lies at z
            // 0.2 + 0.195 = 0.395. The eye over it must reach further, and does: 0.385 + 0.6 *
            // 0.05 = 0.415.
            s.Paint(Palette.Daisy).Box(new Vector3(0, 0.1f, 0.17f), new Vector3(0.42f, 0.44f, 0.42f), 0.09f).Paint(Palette.Piglet)
                .Box(new Vector3(0, -0.04f, 0.42f), new Vector3(0.38f, 0.23f, 0.2f), 0.07f)
                .Paint(Palette.Chestnut).Box(new Vector3(0.13f, 0.15f, 0.2f), new Vector3(0.18f, 0.36f, 0.39f), 0.07f)
                .Paint(Palette.Rust).Blob(new Vector3(0.08f, -0.01f, 0.52f), new Vector3(0.03f), 0, 1, 0)
                .Blob(new Vector3(-0.08f, -0.01f, 0.52f), new Vector3(0.03f), 0, 1, 0);
            Eyes(s, new Vector3(0.12f, 0.16f, 0.385f), 0.05f, Palette.Coal, Palette.Daisy);
            Ears(s, new Vector3(0.2f, 0.22f, 0.1f), new Vector3(0.46f, 0.18f, 0.08f), 0.08f, Palette.Chestnut);
            // Ears leaves its own colour set, so the horns need a new one.
            s.Paint(Palette.Straw);
            foreach (var side in new[] { -1, 1 })
                s.Beam(new Vector3(side * 0.15f, 0.3f, 0.12f), new Vector3(side * 0.23f, 0.46f, 0.14f), 0.045f, 0.015f, 6);
        })
        .Legs(0.25f, 0.5f, -0.52f, 0.68f, 0.09f, Palette.Bark, Palette.Daisy);

    /// <summary>
    /// The curled tail is two beams that share the point (0.06, 0.2, -0.62) and the radius 0.02, so
    /// both have to change together or a gap appears. Nothing varies with a seed, so pigs look
    /// alike.
    /// </summary>
    public static Figure Pig() => new Figure()
        .Add(Figure.Body, null, new Vector3(0, 0.5f, 0), s =>
            s.Paint(Palette.Piglet, Color.Lerp(Palette.Piglet, Palette.Blossom, 0.6f))
            .Blob(default, new Vector3(0.36f, 0.34f, 0.55f), 0.03f, 1, 2)
            .Beam(new Vector3(0, 0.1f, -0.52f), new Vector3(0.06f, 0.2f, -0.62f), 0.025f, 0.02f, 5)
            .Beam(new Vector3(0.06f, 0.2f, -0.62f), new Vector3(-0.01f, 0.26f, -0.64f), 0.02f, 0.012f, 5))
        .Add(Figure.Head, Figure.Body, new Vector3(0, 0.08f, 0.42f), s =>
        {
            // The nostrils are centred at z 0.42, where the snout's beam ends, so a longer snout
            // has to take them along.
            s.Paint(Palette.Piglet, Palette.Blossom).Blob(new Vector3(0, 0.04f, 0.12f), new Vector3(0.27f, 0.25f, 0.24f), 0.02f, 2, 2)
                .Paint(Palette.Piglet).Beam(new Vector3(0, 0, 0.3f), new Vector3(0, 0, 0.42f), 0.115f, 0.1f, 10)
                .Paint(Palette.Rust).Blob(new Vector3(0.038f, 0, 0.42f), new Vector3(0.02f, 0.03f, 0.012f), 0, 1, 0)
                .Blob(new Vector3(-0.038f, 0, 0.42f), new Vector3(0.02f, 0.03f, 0.012f), 0, 1, 0);
            Eyes(s, new Vector3(0.12f, 0.12f, 0.315f), 0.038f, Palette.Coal, Palette.Daisy);
            Ears(s, new Vector3(0.12f, 0.23f, 0.06f), new Vector3(0.2f, 0.36f, 0.17f), 0.08f, Palette.Piglet);
        })
        .Legs(0.18f, 0.28f, -0.28f, 0.28f, 0.075f, Palette.Chestnut, Palette.Piglet);

    /// <summary>
    /// Legs is not used here, because it makes two pairs with hoofs. This single pair ends in flat
    /// feet: 0.27 - 0.1 - 0.163 puts a foot's centre at 0.007, half its height of 0.014, so the
    /// sole meets y 0.
    /// </summary>
    public static Figure Chicken(Color? feathers = null)
    {
        // Without an argument the feathers are Daisy. The body's second shade is mixed from the
        // same colour with 22 % Chestnut, so one argument recolours body, wings and neck together.
        var color = feathers ?? Palette.Daisy;
        return new Figure()
            .Add(Figure.Body, null, new Vector3(0, 0.27f, 0), s => s.Paint(Color.Lerp(color, Palette.Chestnut, 0.22f), color)
                .Blob(default, new Vector3(0.155f, 0.15f, 0.21f), 0.04f)
                .Blob(new Vector3(0, 0.12f, -0.2f), new Vector3(0.07f, 0.13f, 0.1f), 0.1f, 2)
                .Blob(new Vector3(0.14f, 0.01f, -0.03f), new Vector3(0.04f, 0.09f, 0.14f), 0.06f, 3)
                .Blob(new Vector3(-0.14f, 0.01f, -0.03f), new Vector3(0.04f, 0.09f, 0.14f), 0.06f, 3))
            .Add(Figure.Head, Figure.Body, new Vector3(0, 0.08f, 0.14f), s =>
            {
                s.Paint(color).Beam(default, new Vector3(0, 0.13f, 0.04f), 0.09f, 0.065f, 7)
                    .Blob(new Vector3(0, 0.17f, 0.05f), new Vector3(0.085f), 0, 1)
                    .Paint(Palette.Tomato).Blob(new Vector3(0, 0.26f, 0.06f), new Vector3(0.018f, 0.045f, 0.05f), 0.1f, 1, 0)
                    .Blob(new Vector3(0, 0.1f, 0.135f), new Vector3(0.02f, 0.035f, 0.015f), 0, 1, 0)
                    .Paint(Palette.Carrot).Beam(new Vector3(0, 0.165f, 0.12f), new Vector3(0, 0.155f, 0.19f), 0.028f, 0.004f, 5);
                Eyes(s, new Vector3(0.062f, 0.19f, 0.1f), 0.018f, Palette.Coal, Palette.Daisy);
            })
            .AddPair(
                "Leg", Figure.Body, new Vector3(0.06f, -0.1f, 0.01f), s =>
                s.Paint(Palette.Carrot).Beam(default, new Vector3(0, -0.16f, 0), 0.014f, 0.012f, 4)
                .Box(new Vector3(0, -0.163f, 0.025f), new Vector3(0.06f, 0.014f, 0.08f)));
    }

    /// <summary>
    /// There are no legs: with the joint at 0.1 and a half height of 0.12, the underside lies at
    /// about -0.02, just below y 0, so the duck looks afloat. The wings are drawn into the body and
    /// cannot move on their own.
    /// </summary>
    public static Figure Duck() => new Figure()
        .Add(Figure.Body, null, new Vector3(0, 0.1f, 0), s =>
            s.Paint(Palette.Granite, Palette.Daisy).Blob(default, new Vector3(0.15f, 0.12f, 0.24f), 0.03f, 1, 2)
            .Blob(new Vector3(0, 0.07f, -0.22f), new Vector3(0.06f, 0.06f, 0.09f), 0.05f, 2)
            .Paint(Palette.Stone).Blob(new Vector3(0.13f, 0.03f, -0.03f), new Vector3(0.035f, 0.07f, 0.15f), 0.05f, 3)
            .Blob(new Vector3(-0.13f, 0.03f, -0.03f), new Vector3(0.035f, 0.07f, 0.15f), 0.05f, 3))
        .Add(Figure.Head, Figure.Body, new Vector3(0, 0.06f, 0.16f), s =>
        {
            s.Paint(Palette.Daisy, Palette.Pine).Beam(default, new Vector3(0, 0.15f, 0.03f), 0.07f, 0.05f, 7)
                .Paint(Palette.Pine, Palette.Fern).Blob(new Vector3(0, 0.2f, 0.04f), new Vector3(0.08f), 0, 1, 2)
                .Paint(Palette.Corn).Box(new Vector3(0, 0.185f, 0.15f), new Vector3(0.07f, 0.025f, 0.1f), 0.01f);
            Eyes(s, new Vector3(0.056f, 0.22f, 0.095f), 0.017f, Palette.Coal, Palette.Daisy);
        });

    public static Figure Dog() => new Figure()
        .Add(Figure.Body, null, new Vector3(0, 0.42f, 0), s =>
            s.Paint(Palette.Plank, Palette.Amber).Box(default, new Vector3(0.28f, 0.27f, 0.58f), 0.08f).Paint(Palette.Daisy)
            .Box(new Vector3(0, -0.05f, 0.22f), new Vector3(0.22f, 0.2f, 0.18f), 0.05f)
            .Paint(Palette.Tomato).Beam(new Vector3(0, 0.08f, 0.22f), new Vector3(0, 0.11f, 0.3f), 0.135f, 0.125f, 8))
        .Add("Tail", Figure.Body, new Vector3(0, 0.1f, -0.27f), s =>
            s.Paint(Palette.Amber, Palette.Daisy).Beam(default, new Vector3(0, 0.24f, -0.13f), 0.045f, 0.025f, 6))
        .Add(Figure.Head, Figure.Body, new Vector3(0, 0.16f, 0.26f), s =>
        {
            s.Paint(Palette.Amber).Box(new Vector3(0, 0.12f, 0.08f), new Vector3(0.31f, 0.29f, 0.28f), 0.07f).Paint(Palette.Daisy)
                .Box(new Vector3(0, 0.05f, 0.26f), new Vector3(0.17f, 0.14f, 0.16f), 0.04f)
                .Paint(Palette.Coal).Blob(new Vector3(0, 0.105f, 0.345f), new Vector3(0.04f, 0.03f, 0.025f), 0, 1, 1).Paint(Palette.Piglet)
                .Box(new Vector3(0, -0.025f, 0.3f), new Vector3(0.06f, 0.05f, 0.05f), 0.015f);
            Eyes(s, new Vector3(0.08f, 0.16f, 0.225f), 0.034f, Palette.Coal, Palette.Daisy);
            // Eyes leaves the glint's colour set, so the ears need a new one.
            s.Paint(Palette.Chestnut);
            foreach (var side in new[] { -1, 1 })
            {
                // Each ear is drawn round its own origin, then placed and turned. Multiplying the
                // angle by side turns one by 14 degrees and the other by -14, so they mirror each
                // other; a fixed angle would lean both the same way.
                s.At(new Vector3(side * 0.165f, 0.13f, 0.05f), new Vector3(0, 0, side * 14), t =>
                    t.Box(default, new Vector3(0.05f, 0.22f, 0.13f), 0.02f));
            }
        })
        .Legs(0.1f, 0.2f, -0.2f, 0.3f, 0.045f, Palette.Daisy, Palette.Amber);

    /// <summary>
    /// The tail is drawn upright and then tipped back by 62 degrees. Its white tip starts at height
    /// 0.42 with radius 0.13, just where the turned part ends, so the two meet without a step. A
    /// change to the last pair in Turned has to be repeated in Post.
    /// </summary>
    public static Figure Fox() => new Figure()
        .Add(Figure.Body, null, new Vector3(0, 0.42f, 0), s => s.Paint(Palette.Rust, Palette.Carrot)
            .Blob(default, new Vector3(0.17f, 0.17f, 0.36f), 0.02f)
            .Paint(Palette.Daisy).Blob(new Vector3(0, 0.01f, 0.25f), new Vector3(0.13f, 0.16f, 0.13f), 0.05f))
        .Add("Tail", Figure.Body, new Vector3(0, 0.05f, -0.3f), s => s.At(default, new Vector3(-62, 0, 0), t => t
            .Paint(Palette.Rust, Palette.Carrot).Turned(default, 7, (0, 0.04f), (0.22f, 0.14f), (0.42f, 0.13f))
            .Paint(Palette.Daisy).Post(new Vector3(0, 0.42f, 0), 0.13f, 0, 0.22f, 7)))
        .Add(Figure.Head, Figure.Body, new Vector3(0, 0.15f, 0.28f), s =>
        {
            // The cheek and ear inside Twice are described for one side only.
            s.Paint(Palette.Carrot).Blob(new Vector3(0, 0.1f, 0.06f), new Vector3(0.18f, 0.15f, 0.16f), 0)
                .Beam(new Vector3(0, 0.085f, 0.15f), new Vector3(0, 0.055f, 0.36f), 0.085f, 0.025f)
                .Paint(Palette.Coal).Ball(new Vector3(0, 0.06f, 0.365f), 0.03f)
                .Twice(t => t.Paint(Palette.Daisy).Beam(new Vector3(0, 0.03f, 0.14f), new Vector3(0.24f, 0.02f, 0.04f), 0.085f, 0, 5)
                    .Paint(Palette.Carrot, Palette.Coal)
                    .Beam(new Vector3(0.1f, 0.19f, 0.04f), new Vector3(0.16f, 0.41f, 0.04f), 0.085f, 0, 4));
            Eyes(s, new Vector3(0.085f, 0.145f, 0.19f), 0.028f, Palette.Coal, Palette.Daisy);
        })
        .Legs(0.09f, 0.19f, -0.2f, 0.35f, 0.038f, Palette.Coal, Palette.Rust);

    public static Figure Cat() => new Figure()
        .Add(Figure.Body, null, new Vector3(0, 0.27f, 0), s =>
            s.Paint(Palette.Granite, Palette.Slate).Box(default, new Vector3(0.19f, 0.19f, 0.42f), 0.06f).Paint(Palette.Daisy)
            .Box(new Vector3(0, -0.03f, 0.16f), new Vector3(0.14f, 0.14f, 0.13f), 0.04f))
        .Add("Tail", Figure.Body, new Vector3(0, 0.06f, -0.19f), s =>
            s.Paint(Palette.Slate).Beam(default, new Vector3(0.03f, 0.16f, -0.1f), 0.03f, 0.027f, 6)
            .Beam(new Vector3(0.03f, 0.16f, -0.1f), new Vector3(-0.02f, 0.3f, -0.06f), 0.027f, 0.02f, 6))
        .Add(Figure.Head, Figure.Body, new Vector3(0, 0.11f, 0.2f), s =>
        {
            s.Paint(Palette.Slate).Beam(new Vector3(0, -0.08f, -0.04f), new Vector3(0, 0.04f, 0.04f), 0.075f, 0.07f);
            s.Paint(Palette.Slate).Box(new Vector3(0, 0.07f, 0.06f), new Vector3(0.24f, 0.2f, 0.19f), 0.055f).Paint(Palette.Daisy)
                .Box(new Vector3(0, 0.03f, 0.145f), new Vector3(0.11f, 0.07f, 0.05f), 0.02f)
                .Paint(Palette.Piglet).Blob(new Vector3(0, 0.055f, 0.175f), new Vector3(0.016f, 0.012f, 0.01f), 0, 1, 0);
            // The eye is not Coal, so Eyes enlarges the dark glint, which then looks like a pupil,
            // as with the sheep.
            Eyes(s, new Vector3(0.062f, 0.095f, 0.155f), 0.026f, Palette.Corn, Palette.Coal);
            s.Paint(Palette.Slate);
            // Ears would leave the tips at 35 % of the width, here 0.0175. These beams run down to
            // 0.004 instead and end in points.
            foreach (var side in new[] { -1, 1 })
                s.Beam(new Vector3(side * 0.075f, 0.15f, 0.05f), new Vector3(side * 0.095f, 0.25f, 0.05f), 0.05f, 0.004f, 4);
        })
        .Legs(0.065f, 0.15f, -0.15f, 0.2f, 0.032f, Palette.Daisy, Palette.Slate);

    /// <summary>A butterfly that hovers over flowers. The wings flap about the body.</summary>
    public static Figure Butterfly(Color wings) => new Figure()
        .Add(Figure.Body, null, default, s =>
            s.Paint(Palette.Coal).Beam(new Vector3(0, 0, -0.05f), new Vector3(0, 0, 0.06f), 0.012f, 0.01f, 4))
        .AddPair("Wing", Figure.Body, default, s => s.Thin().Paint(wings)
            .Polygon(
                new(0, 0, -0.01f), new(0.015f, 0, 0.05f), new(0.06f, 0, 0.12f), new(0.12f, 0, 0.12f), new(0.13f, 0, 0.06f),
                new(0.08f, 0, -0.005f))
            .Paint(Color.Lerp(wings, Palette.Daisy, 0.45f))
            .Polygon(new(0, 0, -0.01f), new(0.08f, 0, -0.01f), new(0.1f, 0, -0.05f), new(0.07f, 0, -0.1f), new(0.025f, 0, -0.08f))
            .Thin(false));

    /// <summary>A gull that is only seen from far away.</summary>
    public static Figure Gull() => new Figure()
        .Add(Figure.Body, null, default, s =>
            s.Paint(Palette.Slate, Palette.Daisy).Beam(new Vector3(0, 0, -0.4f), new Vector3(0, 0.05f, 0.45f), 0.07f, 0.05f, 5))
        .AddPair(
            "Wing", Figure.Body, default, s =>
            s.Thin().Paint(Palette.Slate, Palette.Stone)
            .Polygon(new Vector3(0, 0, -0.15f), new Vector3(0, 0, 0.2f), new Vector3(0.75f, 0.12f, 0.12f), new Vector3(1.35f, 0, -0.2f))
            .Thin(false));

    /// <summary>
    /// The caller gives the place of the eye at positive x, and the other is mirrored from it. The
    /// glint's colour is still set afterwards, so the caller has to paint anew.
    /// </summary>
    internal static void Eyes(Sculptor head, Vector3 right, float size, Color eye, Color glint)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var place = right * new Vector3(side, 1, 1);
            // An eye is higher than wide and flat in depth: size 0.05 gives radii of 0.05, 0.0575
            // and 0.03. The glint's shift of -0.2 * size is not multiplied by side, so both glints
            // lie on the same side of their eyes, as under one light. Its radius is 0.32 of the
            // size on a Coal eye and 0.55 on other colours: 0.016 for the cow, about 0.023 for the
            // sheep.
            head.Paint(eye).Blob(place, new Vector3(size, size * 1.15f, size * 0.6f), 0, 1, size > 0.03f ? 1 : 0)
                .Paint(glint).Blob(
                    place + new Vector3(-0.2f * size, 0.35f * size, size * 0.5f),
                    new Vector3(size * (eye == Palette.Coal ? 0.32f : 0.55f)), 0, 1, 0);
        }
    }

    /// <summary>
    /// Both ears taper from root to tip, to 0.35 of the width: the cow's 0.08 ends at 0.028.
    /// </summary>
    private static void Ears(Sculptor head, Vector3 from, Vector3 to, float width, Color color)
    {
        head.Paint(color);
        foreach (var side in new[] { -1, 1 })
            head.Beam(from * new Vector3(side, 1, 1), to * new Vector3(side, 1, 1), width, width * 0.35f, 5);
    }

    /// <summary>
    /// The body must already be the figure's first part, since its height is read from Parts[0].
    /// The values side, front and back place the joints relative to the body, while length runs
    /// from a joint down to the ground.
    /// </summary>
    private static Figure Legs(this Figure figure, float side, float front, float back, float length, float radius, Color hoof, Color color)
    {
        foreach (var (name, z) in new[] { ("FrontLeg", front), ("BackLeg", back) })
        {
            // Subtracting the body's height turns length into a height relative to the body: for
            // the cow 0.68 - 0.98 = -0.3, and 0.98 - 0.3 - 0.68 = 0 puts the hoofs on the ground.
            // The leg starts 0.04 above its joint, which hides the seam in the body. It meets the
            // hoof at 0.76 of the length, where the hoof is 1.05 times as thick, so its edge
            // shows.
            figure.AddPair(name, Figure.Body, new Vector3(side, length - figure.Parts[0].Joint.Y, z), s => s
                .Paint(color).Beam(new Vector3(0, 0.04f, 0), new Vector3(0, -length * 0.76f, 0), radius * 1.15f, radius, 5).Paint(hoof)
                .Beam(new Vector3(0, -length * 0.76f, 0), new Vector3(0, -length, 0), radius * 1.05f, radius * 1.1f, 5));
        }

        return figure;
    }
}
