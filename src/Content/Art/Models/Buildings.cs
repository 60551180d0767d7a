/*
 * Assembles farm buildings and props by chaining painted pieces onto a Sculptor, which each public
 * method creates and returns for the caller to use. Private helpers add the larger parts to the
 * Sculptor they are given. Paint, Glow and Thin are settings that stay in force for the pieces
 * after them, so the order of calls matters, and Glow and Thin are switched off again after use.
 * Positions are written as plain numbers that depend on each other, so moving a wall means moving
 * its windows, trim and roof too.
 */
namespace Pallmere.Content.Art;

/// <summary>Models of buildings. Their fronts face -z, and the middle of their ground is at the origin.</summary>
public static class Buildings
{
    /// <summary>
    /// Turns in degrees for At. A part modelled with its front to -z faces -x after Left and +x
    /// after Right, which is why they go with negative and positive x.
    /// </summary>
    private static readonly Vector3 Left = new(0, 90, 0);
    private static readonly Vector3 Right = new(0, -90, 0);

    public static Sculptor Farmhouse()
    {
        // The footing ends at 0.34 and the walls run from 0.32 to 2.32, so the two overlap
        // slightly. The gable walls start at 2.32, exactly where the walls stop.
        var house = new Sculptor()
            .Paint(Palette.Granite, Palette.Stone).Box(new Vector3(0, 0.17f, 0), new Vector3(4.9f, 0.34f, 3.7f), 0.05f)
            .Paint(Palette.Straw, Palette.Cream).Box(new Vector3(0, 1.32f, 0), new Vector3(4.5f, 2, 3.3f));
        house.GableWall(new Vector3(2.25f, 2.32f, 0), 3.3f, 1.62f, 1).GableWall(new Vector3(-2.25f, 2.32f, 0), 3.3f, 1.62f, -1);
        HouseFrame(house);
        // The roof is larger than the 4.5 by 3.3 walls, which gives it an overhang of about 0.4 on
        // each side. Its top runs along x, unlike the barn's.
        house.Gable(new Vector3(0, 2.12f, 0), 5.3f, 4.2f, 2.02f, Palette.Brick, Palette.Tile, 7);

        // The front wall is at z -1.65, so the windows sit 0.02 in front of it. The last number of
        // each flower box differs to vary the two.
        house.Window(new Vector3(-1.45f, 1.42f, -1.67f), 0.72f, 0.82f, Palette.Cream, Palette.Fern)
            .FlowerBox(new Vector3(-1.45f, 0.93f, -1.83f), 0.95f, 2)
            .Window(new Vector3(1.5f, 1.42f, -1.67f), 0.72f, 0.82f, Palette.Cream, Palette.Fern)
            .FlowerBox(new Vector3(1.5f, 0.93f, -1.83f), 0.95f, 5);
        // The windows are made at the origin and then turned and moved to the side walls. The
        // small upper one is at 2.82, above the wall top of 2.32, and so belongs to the gable.
        foreach (var (x, turn) in new[] { (-2.27f, Left), (2.27f, Right) })
        {
            house.At(new Vector3(x, 1.42f, 0.1f), turn, s => s.Window(default, 0.8f, 0.82f, Palette.Cream, Palette.Fern))
                .At(new Vector3(x, 2.82f, 0), turn, s => s.Window(default, 0.5f, 0.55f, Palette.Cream));
        }

        house.Chimney(new Vector3(1.25f, 3.1f, 0.62f), 1.5f);
        return Porch(house);
    }

    public static Sculptor Cottage(Color roof, Color roofLight)
    {
        // Same scheme as the farmhouse on a smaller scale: the walls end at 1.925 and the gable
        // walls start at 1.92, so no gap shows between them. The front is at z -1.25, with the
        // door and window 0.02 before it.
        var house = new Sculptor()
            .Paint(Palette.Granite, Palette.Stone).Box(new Vector3(0, 0.14f, 0), new Vector3(3.2f, 0.28f, 2.8f), 0.05f)
            .Paint(Palette.Straw, Palette.Cream).Box(new Vector3(0, 1.1f, 0), new Vector3(2.9f, 1.65f, 2.5f));
        house.GableWall(new Vector3(1.45f, 1.92f, 0), 2.5f, 1.32f, 1).GableWall(new Vector3(-1.45f, 1.92f, 0), 2.5f, 1.32f, -1);
        house.Gable(new Vector3(0, 1.76f, 0), 3.6f, 3.3f, 1.68f, roof, roofLight, 6, 4);
        house.Door(new Vector3(0.55f, 0.28f, -1.27f), 0.72f, 1.3f, Palette.Denim);
        house.Window(new Vector3(-0.65f, 1.2f, -1.27f), 0.62f, 0.66f, Palette.Cream, Palette.Denim)
            .FlowerBox(new Vector3(-0.65f, 0.79f, -1.43f), 0.85f, 8);
        house.At(new Vector3(1.47f, 1.2f, 0), Right, s => s.Window(default, 0.62f, 0.66f, Palette.Cream, Palette.Denim))
            .At(new Vector3(-1.47f, 1.2f, 0), Left, s => s.Window(default, 0.62f, 0.66f, Palette.Cream, Palette.Denim));
        house.Chimney(new Vector3(-0.8f, 2.5f, 0.5f), 1.25f);
        return house;
    }

    /// <summary>A barn with red boards, white edges, and a roof with two slopes on each side that leaves more space for hay.</summary>
    public static Sculptor Barn()
    {
        // Length runs along z and Width along x, so the doors are on a gable end. The brick box is
        // made 0.03 smaller on each side to stay behind the boards.
        const float Length = 4.6f, Width = 4.2f, Wall = 2.2f;
        var l = Length / 2;
        var w = Width / 2;
        var barn = new Sculptor().Paint(Palette.Granite, Palette.Stone)
            .Box(new Vector3(0, 0.12f, 0), new Vector3(Width + 0.3f, 0.24f, Length + 0.3f), 0.04f)
            .Paint(Palette.Brick).Box(new Vector3(0, 1.2f, 0), new Vector3(Width - 0.06f, Wall - 0.04f, Length - 0.06f));
        // Each pair of points runs so that the outside of the barn is on the left when seen from
        // above. Keep that direction when changing a side. The last number differs from side to
        // side to vary the boards.
        barn.Boards(new Vector3(-w, 0.2f, -l), new Vector3(w, 0.2f, -l), Wall, Palette.Brick, Palette.Poppy)
            .Boards(new Vector3(w, 0.2f, l), new Vector3(-w, 0.2f, l), Wall, Palette.Brick, Palette.Poppy, 2)
            .Boards(new Vector3(-w, 0.2f, l), new Vector3(-w, 0.2f, -l), Wall, Palette.Brick, Palette.Poppy, 3)
            .Boards(new Vector3(w, 0.2f, -l), new Vector3(w, 0.2f, l), Wall, Palette.Brick, Palette.Poppy, 4);

        // The lower edge, the bend and the top of the roof.
        var eaves = new Vector2(w + 0.28f, Wall + 0.05f);
        // With these sizes the lower slope rises 1.37 over 1.08 and the upper one 0.73 over 1.30,
        // so the roof is steep below the bend and flatter above it.
        var knee = new Vector2(w * 0.62f, Wall + 1.42f);
        var ridge = new Vector2(0, Wall + 2.15f);
        foreach (var end in new[] { -1, 1 })
        {
            var z = end * (l - 0.02f);
            // The end wall follows the roof's outline but stays 0.05 to 0.08 inside it at the bend
            // and the top, so that it doesn't poke through the shingles.
            Vector3[] wall =
            [
                new(-w, Wall + 0.2f, z), new(-knee.X + 0.08f, knee.Y - 0.05f, z), new(0, ridge.Y - 0.05f, z),
                new(knee.X - 0.08f, knee.Y - 0.05f, z), new(w, Wall + 0.2f, z),
            ];
            // The same order of points would face the same way at both ends. The far wall is
            // therefore reversed to face +z.
            barn.Paint(Palette.Brick, Palette.Tile).Polygon(end < 0 ? wall : [.. wall.Reverse()]);
            barn.Paint(Palette.Cream);
            foreach (var side in new[] { -1, 1 })
            {
                // The factor puts the trim at z 2.49, about 0.2 outside the end wall and just
                // short of the roof's end at 2.58.
                var a = new Vector3(side * eaves.X, eaves.Y, z * 1.09f);
                var b = new Vector3(side * knee.X, knee.Y, z * 1.09f);
                var c = new Vector3(0, ridge.Y, z * 1.09f);
                barn.Plank(a, b, 0.09f, 0.17f, VectorMaths.Up).Plank(b, c, 0.09f, 0.17f, VectorMaths.Up);
                barn.Box(new Vector3(side * w, 1.3f, z + end * 0.05f), new Vector3(0.17f, Wall, 0.1f));
            }
        }

        // Both calls use the knee, so the two slopes meet there. RoofSide also uses seed + 5, so
        // 11 and 12 give the four surfaces the distinct seeds 11, 16, 12 and 17.
        RoofSide(barn, eaves, knee, l + 0.28f, 5, 11);
        RoofSide(barn, knee, ridge, l + 0.28f, 3, 12);
        // Covers the seam where the two upper slopes meet, and reaches 0.02 past the shingles at
        // both ends.
        barn.Paint(Palette.Slate).Beam(new Vector3(0, ridge.Y + 0.05f, -l - 0.3f), new Vector3(0, ridge.Y + 0.05f, l + 0.3f), 0.09f, 0.09f);
        BarnDoors(barn, -l - 0.06f);
        barn.At(new Vector3(w + 0.03f, 1.45f, -0.9f), Right, s => s.Window(default, 0.6f, 0.6f, Palette.Cream))
            .At(new Vector3(w + 0.03f, 1.45f, 0.9f), Right, s => s.Window(default, 0.6f, 0.6f, Palette.Cream));
        barn.At(new Vector3(-w - 0.03f, 1.45f, -0.9f), Left, s => s.Window(default, 0.6f, 0.6f, Palette.Cream))
            .At(new Vector3(-w - 0.03f, 1.45f, 0.9f), Left, s => s.Window(default, 0.6f, 0.6f, Palette.Cream));
        return barn;
    }

    public static Sculptor Silo()
    {
        var silo = new Sculptor().Paint(Palette.Granite).Turned(default, 16, (0, 1.12f), (0.2f, 1.12f));
        // Each ring is 0.69 high but they are 0.72 apart. The wider band starts at 0.66 and ends
        // at 0.74, so it hides the gap of 0.03 to the next ring.
        for (var i = 0; i < 6; i++)
        {
            silo.Paint(Color.Lerp(Palette.Stone, Palette.Cream, i % 2 * 0.4f + 0.1f))
                .Turned(new Vector3(0, 0.2f + i * 0.72f, 0), 16, (0, 1), (0.69f, 1))
                .Paint(Palette.Granite).Turned(new Vector3(0, 0.2f + i * 0.72f + 0.66f, 0), 16, (0, 1.04f), (0.08f, 1.04f));
        }

        // The pairs are height and radius. The roof starts at 4.5, inside the topmost band, which
        // spans 4.46 to 4.54.
        silo.Paint(Palette.Denim, Palette.Slate)
            .Turned(new Vector3(0, 4.5f, 0), 16, (0, 1.12f), (0.08f, 1.12f), (0.65f, 0.72f), (0.95f, 0.2f), (1.1f, 0.14f), (1.2f, 0));
        silo.Paint(Palette.Iron);
        // The rungs go from 0.5 to 4.1. At z -1.1 they clear the bands, whose radius is 1.04.
        for (var i = 0; i < 11; i++)
            silo.Beam(new Vector3(-0.17f, 0.5f + i * 0.36f, -1.1f), new Vector3(0.17f, 0.5f + i * 0.36f, -1.1f), 0.018f, 0.018f, 4);
        return silo.Beam(new Vector3(-0.17f, 0.3f, -1.1f), new Vector3(-0.17f, 4.5f, -1.1f), 0.022f, 0.022f, 4)
            .Beam(new Vector3(0.17f, 0.3f, -1.1f), new Vector3(0.17f, 4.5f, -1.1f), 0.022f, 0.022f, 4);
    }

    public static Sculptor WindmillSails()
    {
        // Turned builds its shape around y, so the hub is tipped by 90 degrees to lie along z. It
        // spans -0.12 to 0.12 and the arms turn around the origin, which makes z the axis for
        // spinning the model.
        var sails = new Sculptor().Paint(Palette.Bark)
            .At(default, new Vector3(90, 0, 0), s => s.Turned(new Vector3(0, -0.12f, 0), 8, (0, 0.17f), (0.24f, 0.17f)));
        for (var i = 0; i < 4; i++)
        {
            // The arms stand at 20, 110, 200 and 290 degrees.
            sails.At(default, new Vector3(0, 0, i * 90 + 20), s =>
            {
                s.Paint(Palette.Timber).Box(new Vector3(0, 1.15f, 0), new Vector3(0.08f, 2.3f, 0.07f));
                // Glow and Thin are meant for the cloth alone and are reset before the rungs,
                // which would otherwise take them over.
                s.Paint(Palette.Cream, Palette.Daisy).Glow(0.2f).Thin()
                    .Polygon(
                    new Vector3(0.05f, 0.45f, -0.03f), new Vector3(0.05f, 2.2f, -0.03f), new Vector3(0.62f, 2.2f, 0.05f),
                    new Vector3(0.55f, 0.45f, 0.05f)).Thin(false).Glow(0);
                s.Paint(Palette.Plank);
                for (var rung = 0; rung < 5; rung++)
                    s.Box(new Vector3(0.32f, 0.5f + rung * 0.42f, -0.015f), new Vector3(0.6f, 0.035f, 0.035f));
            });
        }

        return sails;
    }

    public static Sculptor ChickenCoop()
    {
        var coop = new Sculptor().Paint(Palette.Timber);
        // The legs reach up to 0.5, while the body starts at 0.47, so they end inside it.
        foreach (var (x, z) in new[] { (-0.7f, -0.5f), (0.7f, -0.5f), (-0.7f, 0.5f), (0.7f, 0.5f) })
            coop.Box(new Vector3(x, 0.25f, z), new Vector3(0.12f, 0.5f, 0.12f));
        // The boards stand 0.04 outside the body and end at 1.35, where the gable walls begin. As
        // on the barn, the outside is on the left along each pair of points.
        coop.Paint(Palette.Timber).Box(new Vector3(0, 0.9f, 0), new Vector3(1.62f, 0.86f, 1.16f))
            .Boards(new Vector3(-0.85f, 0.45f, -0.62f), new Vector3(0.85f, 0.45f, -0.62f), 0.9f, Palette.Tile, Palette.Straw, 1, 0.2f)
            .Boards(new Vector3(0.85f, 0.45f, -0.62f), new Vector3(0.85f, 0.45f, 0.62f), 0.9f, Palette.Tile, Palette.Straw, 2, 0.2f)
            .Boards(new Vector3(0.85f, 0.45f, 0.62f), new Vector3(-0.85f, 0.45f, 0.62f), 0.9f, Palette.Tile, Palette.Straw, 3, 0.2f)
            .Boards(new Vector3(-0.85f, 0.45f, 0.62f), new Vector3(-0.85f, 0.45f, -0.62f), 0.9f, Palette.Tile, Palette.Straw, 4, 0.2f);
        coop.Paint(Palette.Straw).GableWall(new Vector3(0.86f, 1.35f, 0), 1.24f, 0.62f, 1)
            .GableWall(new Vector3(-0.86f, 1.35f, 0), 1.24f, 0.62f, -1);
        coop.Gable(new Vector3(0, 1.28f, 0), 2.05f, 1.7f, 0.82f, Palette.Denim, Palette.Slate, 4, 21);
        coop.Paint(Palette.Coal).Turned(new Vector3(-0.35f, 0.52f, -0.665f), 4, (0, 0.0f))
            .Box(new Vector3(-0.35f, 0.78f, -0.66f), new Vector3(0.38f, 0.5f, 0.04f));
        // The ramp starts at the lower edge of the dark opening and ends 0.02 above the ground.
        return coop.Window(new Vector3(0.38f, 0.95f, -0.66f), 0.32f, 0.3f, Palette.Cream).Paint(Palette.Plank)
            .Plank(new Vector3(-0.35f, 0.52f, -0.7f), new Vector3(-0.35f, 0.02f, -1.45f), 0.34f, 0.05f, VectorMaths.Up);
    }

    public static Sculptor Well()
    {
        var well = new Sculptor().Paint(Palette.Granite, Palette.Stone);
        for (var row = 0; row < 3; row++)
        {
            for (var i = 0; i < 10; i++)
            {
                // Ten stones take 36 degrees each. Adding half a stone per row shifts the joints:
                // row 0 starts at 0 degrees, row 1 at 18 and row 2 at 36.
                var turn = (i + row * 0.5f) * 36;
                // The remainder is taken before the division, so the mix is one of 0, 0.25, 0.5,
                // 0.75 and 1. Stone 1 of row 0 gives 7 % 5 = 2 and so 0.5.
                well.Paint(Color.Lerp(Palette.Granite, Palette.Stone, (i * 7 + row * 3) % 5 / 4f))
                    .At(new Vector3(0, 0.14f + row * 0.25f, 0), new Vector3(0, turn, 0),
                    s => s.Box(new Vector3(0, 0, 0.62f), new Vector3(0.41f, 0.235f, 0.24f), 0.03f));
            }
        }

        // The radius of 0.52 reaches just past the inner faces of the stones at 0.50, which closes
        // the edge.
        well.Paint(Palette.Deep).Turned(new Vector3(0, 0.45f, 0), 10, (0, 0.52f), (0.02f, 0.52f)).Paint(Palette.Timber);
        foreach (var side in new[] { -1, 1 })
            well.Box(new Vector3(side * 0.66f, 1.25f, 0), new Vector3(0.13f, 1.2f, 0.13f));
        // The rope hangs from the crossbar down to 1.02, the upper edge of the bucket added next.
        well.Beam(new Vector3(-0.8f, 1.45f, 0), new Vector3(0.8f, 1.45f, 0), 0.06f, 0.06f).Paint(Palette.Straw)
            .Beam(new Vector3(0, 1.45f, 0), new Vector3(0, 1.02f, 0), 0.015f, 0.015f, 4);
        well.Paint(Palette.Plank, Palette.Timber).Turned(new Vector3(0, 0.82f, 0), 8, (0, 0.1f), (0.2f, 0.14f));
        return well.Gable(new Vector3(0, 1.78f, 0), 1.85f, 1.5f, 0.62f, Palette.Brick, Palette.Tile, 3, 31);
    }

    /// <summary>
    /// The parts are stacked from the ground up with the legs ending at 0.24 and the lid at 0.98.
    /// The dark slit is centred on the front face at z -0.28, so half its thickness stands out.
    /// </summary>
    public static Sculptor Beehive() => new Sculptor().Paint(Palette.Timber)
        .Box(new Vector3(-0.22f, 0.12f, 0), new Vector3(0.08f, 0.24f, 0.4f))
        .Box(new Vector3(0.22f, 0.12f, 0), new Vector3(0.08f, 0.24f, 0.4f))
        .Paint(Palette.Corn).Box(new Vector3(0, 0.42f, 0), new Vector3(0.62f, 0.34f, 0.56f), 0.02f)
        .Paint(Palette.Daisy).Box(new Vector3(0, 0.74f, 0), new Vector3(0.6f, 0.28f, 0.54f), 0.02f)
        .Paint(Palette.Slate).Box(new Vector3(0, 0.93f, 0), new Vector3(0.74f, 0.1f, 0.68f), 0.02f)
        .Paint(Palette.Coal).Box(new Vector3(0, 0.31f, -0.28f), new Vector3(0.3f, 0.05f, 0.03f));

    /// <summary>A bridge along z.</summary>
    public static Sculptor Bridge(float length = 6)
    {
        var bridge = new Sculptor();
        // Rounded down, after which the boards are stretched to fill the length. A length of 5
        // gives 16 boards at a spacing of 0.3125, each shortened by 0.025 to leave a gap.
        var planks = (int)(length / 0.3f);
        for (var i = 0; i < planks; i++)
        {
            var z = (i + 0.5f) * length / planks - length / 2;
            bridge.Paint(Color.Lerp(Palette.Timber, Palette.Plank, Noise.Hash(i, 3) % 100 / 100f))
                .Box(new Vector3(0, Arch(z), z), new Vector3(1.9f, 0.09f, length / planks - 0.025f));
        }

        for (var side = -1; side <= 1; side += 2)
        {
            bridge.Paint(Palette.Bark, Palette.Timber);
            for (var i = 0; i <= 4; i++)
            {
                // Five posts are spread over the length less 0.3, which keeps them on the deck. A
                // length of 6 puts them at -2.85, -1.425, 0, 1.425 and 2.85.
                var z = (i / 4f - 0.5f) * (length - 0.3f);
                bridge.Box(new Vector3(side * 0.9f, Arch(z) + 0.1f, z), new Vector3(0.15f, 1.5f, 0.15f), 0.02f);
                // The rails run from this post to the next, so the last post adds none. They are
                // straight pieces between points on the arch and need the height at both ends.
                if (i < 4)
                {
                    var next = ((i + 1) / 4f - 0.5f) * (length - 0.3f);
                    bridge.Plank(
                        new Vector3(side * 0.9f, Arch(z) + 0.72f, z), new Vector3(side * 0.9f, Arch(next) + 0.72f, next), 0.1f, 0.09f,
                        VectorMaths.Up)
                        .Plank(new Vector3(side * 0.9f, Arch(z) + 0.38f, z), new Vector3(side * 0.9f, Arch(next) + 0.38f, next), 0.06f,
                            0.07f, VectorMaths.Up);
                }
            }
        }

        return bridge;

        // Height of the deck: 0.22 at the ends, where the cosine is 0, and 0.72 in the middle.
        // Boards, posts and rails share it, so a change here moves them together.
        float Arch(float z) => 0.22f + 0.5f * MathF.Cos(z / length * MathF.PI);
    }

    private static void HouseFrame(Sculptor house)
    {
        house.Paint(Palette.Bark, Palette.Timber);
        // The inner posts at 0.62 leave 1.09 between them for the door that Porch adds, which is
        // 0.86 wide.
        foreach (var x in new[] { -2.25f, -0.62f, 0.62f, 2.25f })
        {
            house.Box(new Vector3(x, 1.33f, -1.66f), new Vector3(0.15f, 2, 0.08f))
                .Box(new Vector3(x, 1.33f, 1.66f), new Vector3(0.15f, 2, 0.08f));
        }

        foreach (var x in new[] { -2.26f, 2.26f })
        {
            foreach (var z in new[] { -1.6f, 1.6f })
                house.Box(new Vector3(x, 1.33f, z), new Vector3(0.08f, 2, 0.15f));
            // The crossbeam spans 2.225 to 2.375 and so covers the joint between wall and gable at
            // 2.32. The slanted planks stay inside the gable's slopes and leave the middle free
            // for the upper window.
            house.Box(new Vector3(x, 2.3f, 0), new Vector3(0.08f, 0.15f, 3.3f))
                .Plank(new Vector3(x, 2.35f, -1.1f), new Vector3(x, 3.2f, -0.42f), 0.08f, 0.1f, VectorMaths.Up)
                .Plank(new Vector3(x, 2.35f, 1.1f), new Vector3(x, 3.2f, 0.42f), 0.08f, 0.1f, VectorMaths.Up);
        }

        house.Box(new Vector3(0, 2.28f, -1.66f), new Vector3(4.5f, 0.15f, 0.08f))
            .Box(new Vector3(0, 2.28f, 1.66f), new Vector3(4.5f, 0.15f, 0.08f));
    }

    private static Sculptor Porch(Sculptor house)
    {
        // The door stands on the footing's top at 0.34. From there the platform at 0.28 and the
        // step at 0.14 lead down to the ground.
        house.Door(new Vector3(0, 0.34f, -1.68f), 0.86f, 1.5f, Palette.Fern);
        house.Paint(Palette.Granite, Palette.Stone).Box(new Vector3(0, 0.14f, -2.25f), new Vector3(1.9f, 0.28f, 1.15f), 0.03f)
            .Box(new Vector3(0, 0.07f, -2.95f), new Vector3(1.2f, 0.14f, 0.4f), 0.03f);
        house.Paint(Palette.Timber, Palette.Plank);
        foreach (var x in new[] { -0.8f, 0.8f })
        {
            // The posts start at 0.25, slightly inside the platform, and end in the middle of the
            // crossbeam at 1.95. Multiplying x by 0.55 leans the braces inwards on both sides.
            house.Box(new Vector3(x, 1.1f, -2.65f), new Vector3(0.12f, 1.7f, 0.12f), 0.02f)
                .Plank(new Vector3(x, 1.55f, -2.65f), new Vector3(x * 0.55f, 1.92f, -2.65f), 0.07f, 0.07f, VectorMaths.Forward);
        }

        house.Box(new Vector3(0, 1.95f, -2.65f), new Vector3(1.9f, 0.12f, 0.12f));
        // The first two points are the lower edge and the third is the upper end above the first.
        // The roof climbs from 1.98 at the front to 2.62 at the house wall.
        house.Shingles(
            new Vector3(-1.1f, 1.98f, -2.95f), new Vector3(1.1f, 1.98f, -2.95f), new Vector3(-1.1f, 2.62f, -1.7f), Palette.Brick,
            Palette.Tile, 4, seed: 9);
        return house.Lantern(new Vector3(-0.62f, 1.5f, -1.8f));
    }

    /// <summary>Adds both sides of a roof between two heights. The top of the roof runs along z.</summary>
    private static void RoofSide(Sculptor barn, Vector2 low, Vector2 high, float half, int rows, int seed)
    {
        // A thin dark layer lies under the shingles. The second polygon is the first turned by
        // half around y, with both x and z negated, because negating x alone would reverse the
        // direction of its points.
        barn.Paint(Palette.Bark).Thin()
            .Polygon(
                new Vector3(low.X, low.Y, -half), new Vector3(high.X, high.Y, -half), new Vector3(high.X, high.Y, half),
                new Vector3(low.X, low.Y, half))
            .Polygon(
                new Vector3(-low.X, low.Y, half), new Vector3(-high.X, high.Y, half), new Vector3(-high.X, high.Y, -half),
                new Vector3(-low.X, low.Y, -half)).Thin(false);
        // The lower edge is listed with the outside of the roof on the left seen from above, so
        // the two sides run in opposite directions along z.
        barn.Shingles(
            new Vector3(low.X, low.Y, -half), new Vector3(low.X, low.Y, half), new Vector3(high.X, high.Y, -half), Palette.Slate,
            Palette.Stone, rows, 0.42f, seed)
            .Shingles(
                new Vector3(-low.X, low.Y, half), new Vector3(-low.X, low.Y, -half), new Vector3(-high.X, high.Y, half), Palette.Slate,
                Palette.Stone, rows, 0.42f, seed + 5);
    }

    private static void BarnDoors(Sculptor barn, float z)
    {
        foreach (var side in new[] { -1, 1 })
        {
            // Each leaf is 1.06 wide around its middle at 0.56, which leaves a gap of 0.06 between
            // the two.
            var x = side * 0.56f;
            // The side is -1 or 1, so the leaves get the seeds 6 and 8 and their boards differ.
            barn.Boards(
                new Vector3(x - 0.53f, 0.2f, z), new Vector3(x + 0.53f, 0.2f, z), 1.75f, Palette.Brick, Palette.Tile, side + 7, 0.26f)
                .Paint(Palette.Cream);
            foreach (var y in new[] { 0.3f, 1.87f })
                barn.Box(new Vector3(x, y, z - 0.06f), new Vector3(1.08f, 0.13f, 0.06f));
            foreach (var edge in new[] { -0.48f, 0.48f })
                barn.Box(new Vector3(x + edge, 1.08f, z - 0.06f), new Vector3(0.12f, 1.65f, 0.06f));
            barn.Plank(
                new Vector3(x - 0.44f, 0.35f, z - 0.06f), new Vector3(x + 0.44f, 1.82f, z - 0.06f), 0.1f, 0.05f, VectorMaths.Forward);
        }

        // The lit pane lies 0.05 behind the bars, towards the barn. Glow is set back to 0 before
        // the bars and frame, or they would shine as well.
        barn.Glow(0.6f).Paint(Palette.Amber, Palette.Lamp).Box(new Vector3(0, 3.25f, z + 0.05f), new Vector3(0.7f, 0.7f, 0.06f)).Glow(0)
            .Paint(Palette.Cream)
            .Box(new Vector3(0, 3.25f, z), new Vector3(0.08f, 0.7f, 0.07f)).Box(new Vector3(0, 3.25f, z), new Vector3(0.7f, 0.08f, 0.07f))
            .Box(new Vector3(0, 2.86f, z), new Vector3(0.95f, 0.11f, 0.1f)).Box(new Vector3(0, 3.64f, z), new Vector3(0.95f, 0.11f, 0.1f))
            .Box(new Vector3(-0.42f, 3.25f, z), new Vector3(0.11f, 0.7f, 0.1f))
            .Box(new Vector3(0.42f, 3.25f, z), new Vector3(0.11f, 0.7f, 0.1f));
        barn.Lantern(new Vector3(1.4f, 1.9f, z - 0.1f));
    }
}
