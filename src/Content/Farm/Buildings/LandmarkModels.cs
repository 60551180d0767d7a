/*
 * Sculpts the four landmarks of the village for every step from ruin to finished building. Each
 * kit calls its Shape method with a step, and that method draws the body first, in most cases cuts
 * it down, lets Grounds add the surroundings and then adds details through When. The cut has to
 * come before the details, because it removes whatever the sculptor already holds above its
 * height. Sails, wheel and great sail are separate kit parts, so that they can move, and the Shape
 * methods draw only what carries them. FarmLooks decides which step belongs to which level.
 */
namespace Pallmere.Content.Farm;

using static Palette;

/// <summary>
/// The models of the four landmarks. Step 0 is the ruin and step 1 the cleared site. Steps 2 to 3, 4 to 6 and 7 to 9 are the three levels
/// of building, and with the last step the borrowed piece is back.
/// </summary>
public static class LandmarkModels
{
    /// <summary>
    /// Steps run from 0 to this number, so there are eleven. LandmarkLevels in FarmLooks ends with
    /// a literal 10, which has to change together with this constant, or the highest level no
    /// longer shows the last step.
    /// </summary>
    public const int LastStep = 10;

    /// <summary>
    /// The position of the sails is the front end of the axle that ShapeWindmill draws from step 9
    /// on, (0, 5.1, -2.05). Move both together, or the sails float beside their axle.
    /// </summary>
    public static ModelKit Windmill { get; } = ModelKit.InSteps(12, 12, LastStep, ShapeWindmill).With(
        new KitPart("Sails", new(0, 5.1f, -2.05f), static s => s.Put(Buildings.WindmillSails(), default, 0, 1.3f))
        {
            // Only z differs from 0, because the axle points along z and the sails have to turn in
            // the plane across it.
            Turning = new(0, 0, -22),
        });

    /// <summary>
    /// The hub lies on the shaft that ShapeWaterwheel draws at step 9, with the same x of -1.1 and
    /// y of 1.6. The bearing block below it ends at 1.55, just under the shaft.
    /// </summary>
    public static ModelKit Waterwheel { get; } = ModelKit.InSteps(12, 12, LastStep, ShapeWaterwheel).With(
        new KitPart("Wheel", new(-1.1f, 1.6f, -1.15f), PaddleWheel, new(Spin: new(0, 0, -30)))).AlwaysRunning();

    /// <summary>
    /// The smoke starts at 5, a little above the chimney, whose cap ends at 4.7 + 0.18 = 4.88. The
    /// oven has no moving part, so ShapeOven itself draws what the last step brings back.
    /// </summary>
    public static ModelKit VillageOven { get; } = ModelKit.InSteps(12, 12, LastStep, ShapeOven).Smoking(new(0, 5, 1.2f)).AlwaysRunning();

    /// <summary>
    /// The sail hangs at the x and z of the mast from step 9 and swings about y, so it pivots
    /// around the mast. Its top is at 1.2 + 4.78 = 5.98, below the mast's end at 6.2.
    /// </summary>
    public static ModelKit SailLoft { get; } = ModelKit.InSteps(12, 12, LastStep, ShapeSailLoft).With(
        new KitPart("Sail", new(-2.45f, 1.2f, -1.9f), GreatSail, new(Swing: new(0, 5, 0), Seconds: 5))).AlwaysRunning();

    /// <summary>
    /// At step 3, for example, the boards are whole, the scaffold is 4.4 high, and a timber ring
    /// with six rafters closes the top. Step 4 puts the roof in place of the rafters. Steps 9 and
    /// 10 give the same body, as only the sails make the difference.
    /// </summary>
    private static Sculptor ShapeWindmill(int step)
    {
        var mill = new Sculptor().Paint(Granite, Stone).Turned(default, 10, (0, 1.85f), (0.6f, 1.75f));
        // The tower consists of separate boards, so that the top of the ruin is hollow and jagged.
        mill.Paint(step < 5 ? Granite : Straw, step < 5 ? Stone : Daisy)
            .Around(default, 10, static (s, _) => s.Skin([Stave(0.5f, 1.62f), Stave(4.5f, 1.05f)]));
        // The boards reach up to 4.5. Steps 0 and 1 cut them at 3.1 with a large spread, which
        // makes the broken edge, and step 2 cuts them almost evenly at 3.6. From step 3 on they
        // stay whole.
        if (step < 3)
            mill.CutAbove(step < 2 ? 3.1f : 3.6f, step < 2 ? 1.7f : 0.03f);
        // Drawn after the cut and at every step, so the ruin has a dark doorway. The door of step
        // 2 stands in front of it, at z -1.78.
        mill.Paint(Coal).Arch(new(0, 0.2f, -1.6f), 0.8f, 1.45f, 0.3f);
        // None of the conditions below holds at steps 0 and 1, so those show only the tower and
        // what Grounds adds. Pieces with "step >=" stay once they are there, while scaffold and
        // rafters name exact steps and disappear again.
        return Grounds(mill, step)
            .When(step >= 2,
                static s => s.Door(new(0, 0.25f, -1.78f), 0.8f, 1.4f, Brick).Paint(Stone).Block(new(0, 0, -2), new(1.3f, 0.22f, 0.6f)))
            .When(step is 2 or 3, s => BuildingSites.Scaffold(s, 1.9f, 1.9f, step + 1.4f))
            .When(step >= 3, static s => s.Paint(Timber).Post(new(0, 4.45f, 0), 1.25f, 1.25f, 0.16f, 10))
            .When(step == 3, static s => s.Around(default, 6, static (t, _) => t.Rod(new(0, 4.6f, 1.15f), new(0, 6, 0), 0.06f)))
            .When(step >= 4,
                static s => s.Paint(Brick, Tile).Turned(new(0, 4.6f, 0), 10, (0, 1.4f), (0.45f, 1.2f), (1.1f, 0.7f), (1.55f, 0)))
            .When(step >= 5, static s => s.Pane(new(0, 3.5f, -1.2f), 0.42f, 0.55f).Pane(new(-1.18f, 3.5f, -0.36f), 0.42f, 0.55f, 72)
                .Pane(new(-1.44f, 1.4f, -0.47f), 0.5f, 0.6f, 72))
            .When(step >= 6, static s => s.Paint(Timber, Palette.Plank).Post(new(0, 2.2f, 0), 1.5f, 1.95f, 0.2f, 10)
                .Around(default, 10, static (t, _) => t.Paint(Cream)
                    .Block(new(0.58f, 2.4f, 1.78f), new(0.07f, 0.5f, 0.07f))
                    .Box(new(0, 2.9f, 1.78f), new(1.2f, 0.06f, 0.06f))))
            .When(step >= 7, static s => s.House(new(2.05f, 0, 0.2f), new(1.3f, 1.3f, 1.6f), Cream, Brick, Tile)
                .Pane(new(2.2f, 0.8f, -0.61f), 0.4f, 0.4f)
                .Sack(new(1.3f, 0, -1.9f), Daisy).Sack(new(1.85f, 0, -1.6f), Wheat))
            .When(step >= 8, static s => Garden(s, Poppy))
            .When(step >= 9, static s => s.Paint(Bark)
                .Rod(new(0, 5.05f, -0.6f), new(0, 5.1f, -2.05f), 0.13f, 6)
                .Paint(Iron).Disc(new(0, 5.1f, -1.4f), 0.3f, 0.14f)
                .Pennant(new(0, 6.1f, 0), 0.9f, Teal)
                .Bunting(new(-1.7f, 2.9f, -0.7f), new(-2.6f, 1.7f, -2.6f))
                .Bunting(new(1.7f, 2.9f, -0.7f), new(2.6f, 1.7f, -2.6f))
                .Twice(static t => t.LampOnPost(new(2.6f, 0, -2.6f), 1.7f)));

        // Returns the cross-section of one board at height y, from the inner left corner round to
        // the inner right one. The factor 0.325 is the tangent of 18 degrees, half of the 36
        // degrees that each of ten boards covers, so neighbours meet without a gap. With a reach
        // of 1.62 the outer edge is about 1.05 wide. The inner edge lies 0.3 closer to the axis,
        // which is the thickness of the wall. Another number of boards needs another factor.
        static Vector3[] Stave(float y, float reach) =>
            [new(-(reach - 0.3f) * 0.325f, y, reach - 0.3f), new(-reach * 0.325f, y, reach), new(reach * 0.325f, y, reach),
                new((reach - 0.3f) * 0.325f, y, reach - 0.3f)];
    }

    private static Sculptor ShapeWaterwheel(int step)
    {
        // The front wall lies at z 0.85 - 1.35 = -0.5 and the left one at x 0.2 - 2 = -1.8. Doors
        // and panes below sit 0.01 or 0.02 outside of these, so a new house size means moving them
        // as well.
        var mill = new Sculptor().House(new(0.2f, 0, 0.85f), new(4, 3.1f, 2.7f), step < 5 ? Stone : Cream, Slate, Cornflower);
        // The 3.1 repeats the wall height of the house above, and Raise derives its cuts from it:
        // 2.48 for the ruin, 2.635 at step 2 and 3.65 at step 3. The channel comes afterwards and
        // so stays whole. From step 7 on its water stands 0.34 high, below the rims of 0.44 and
        // 0.45.
        Raise(mill, step, 3.1f)
            .Paint(Granite, Stone).Block(new(-1.1f, 0, -1.85f), new(3.6f, 0.45f, 0.25f))
            .Block(new(0.6f, 0, -1.2f), new(0.25f, 0.44f, 1.3f))
            .Block(new(-2.8f, 0, -1.2f), new(0.22f, 0.44f, 1.3f))
            .Paint(step < 7 ? Furrow : Deep, step < 7 ? Soil : Shallows)
            .Block(new(-1.1f, 0, -1.15f), new(3.3f, step < 7 ? 0.08f : 0.34f, 1.2f));
        // The falling water always starts at 3.5, at the trough. Up to step 9 it drops to 0.3, as
        // no wheel is in its way, and at the last step it ends at 2.9, where the wheel's rim
        // reaches 1.6 + 1.35 = 2.95.
        return Grounds(mill, step)
            .When(step >= 2, static s => s.Door(new(1.4f, 0.2f, -0.52f), 0.8f, 1.4f, Teal))
            .When(step is 2 or 3, s => BuildingSites.Scaffold(s, 2.5f, 2.5f, step + 0.6f))
            .When(step >= 5,
                static s => s.Window(new(1.4f, 2.35f, -0.52f), 0.55f, 0.6f, Cream, Teal).Pane(new(-1.81f, 1.6f, 0.85f), 0.7f, 0.7f, 90)
                .Pane(new(-1.81f, 3.5f, 0.85f), 0.45f, 0.5f, 90).Chimney(new(1.4f, 3.6f, 1.3f), 1.3f))
            .When(step >= 6, static s => s.Paint(Timber, Palette.Plank).Block(new(-2.05f, 3.2f, -1.15f), new(1.75f, 0.28f, 0.65f))
                .Paint(Bark, Timber).Block(new(-2.8f, 0, -1.15f), new(0.16f, 3.2f, 0.5f))
                .Rod(new(-2.8f, 2.5f, -1.15f), new(-2.2f, 3.2f, -1.15f), 0.07f))
            .When(step >= 7, s => s.Glow(0.3f).Paint(Shallows, Ice).Block(new(-2.05f, 3.48f, -1.15f), new(1.76f, 0.02f, 0.48f))
                .Block(new(-1.14f, step < LastStep ? 0.3f : 2.9f, -1.15f), new(0.1f, step < LastStep ? 3.2f : 0.6f, 0.42f))
                .Glow(0)
                .Lumps(new(-0.6f, 0.33f, -1.3f), 0.6f, 4, 0.17f, Ice, Snow))
            .When(step >= 8, static s => Garden(s, Cornflower))
            .When(step >= 9, static s => s.Paint(Bark)
                .Rod(new(-1.1f, 1.6f, -0.4f), new(-1.1f, 1.6f, -1.95f), 0.13f, 6)
                .Block(new(-1.1f, 0.4f, -1.85f), new(0.3f, 1.15f, 0.2f), top: 0.7f)
                .Pennant(new(-1.7f, 4.5f, 0.85f), 1, Poppy)
                .LampOnPost(new(2.6f, 0, -2.6f), 1.7f)
                .Bunting(new(2.3f, 2.9f, -0.7f), new(2.6f, 1.7f, -2.6f)));
    }

    /// <summary>
    /// Draws the wheel around its own hub, since the kit part places and spins it. Ten paddles, 36
    /// degrees apart, span the two rims at z -0.3 and 0.3. They reach 1.5 from the hub, so the
    /// lowest one comes down to 0.1 and dips into the water.
    /// </summary>
    internal static void PaddleWheel(Sculptor wheel) =>
        wheel.Wheel(new(0, 0, -0.3f), 1.35f, Brick).Paint(Brick).Hoop(new(0, 0, 0.3f), 1.35f, 0.24f, 0.08f)
        .Times(10, static (s, i) =>
            s.At(default, new(0, 0, i * 36), static t => t.Paint(Palette.Plank).Box(new(1.25f, 0, 0), new(0.5f, 0.07f, 0.6f))));

    /// <summary>
    /// Unlike the other three, the oven isn't cut down from a finished shape but stacked up course
    /// by course, as far as the step allows.
    /// </summary>
    private static Sculptor ShapeOven(int step)
    {
        var oven = new Sculptor().Paint(Granite, Stone).Post(new(0, 0, 0.4f), 2.05f, 2, 0.8f, 12);
        var (low, high) = step < 5 ? (Brick, Tile) : (Sand, Daisy);
        (float Height, float Reach)[] courses = [(0.8f, 1.8f), (1.5f, 1.78f), (2.2f, 1.5f), (2.8f, 0.95f), (3.1f, 0.1f)];
        // The loop lays one course at steps 0 and 1, two at step 2 and all four from step 3 on,
        // which closes the dome. Each course also reads the entry after it for its upper edge, so
        // the count must stay below the five entries.
        for (var i = 0; i < Math.Clamp(step, 1, 3) + (step > 2 ? 1 : 0); i++)
        {
            // From step 5 on the second course, between 1.5 and 2.2, becomes a teal band in the
            // plastered dome.
            oven.Paint(i == 1 && step >= 5 ? Teal : low, i == 1 && step >= 5 ? Shallows : high).Post(
                new(0, courses[i].Height, 0.4f), courses[i].Reach, courses[i + 1].Reach, courses[i + 1].Height - courses[i].Height, 12);
        }

        // Until the dome is closed, a thin dark disc on the topmost course, at 1.5 or 2.2, makes
        // it look hollow. In the ruin, i * 5 % 7 gives 0, 5, 3, 1, 6, 4, 2, so the seven loose
        // bricks all differ in height, from 0.15 to 0.87, without looking sorted.
        oven.When(step < 3, s => s.Paint(Coal).Post(new(0, step < 2 ? 1.5f : 2.2f, 0.4f), 1.25f, 1.25f, 0.02f, 12))
            .When(step < 2, static s => s.Around(new(0, 1.45f, 0.4f), 7,
                static (t, i) => t.Paint(Brick, Tile).Block(new(0, 0, 1.5f), new(0.8f, 0.15f + i * 5 % 7 * 0.12f, 0.36f))))
            .Paint(Brick, Tile).Arch(new(0, 0, -1.4f), 1.8f, step < 2 ? 1.7f : 2.2f, 0.8f)
            .Paint(Coal).Arch(new(0, 0.75f, -1.42f), 1.15f, step < 2 ? 0.75f : 1.15f, 0.8f);
        // At the last step the fire lies at z -1.44, just in front of the dark mouth at -1.42. The
        // door is drawn 0.55 beside its turning point, half of its width, so it swings open by its
        // edge and not around its middle.
        return Grounds(oven, step)
            .When(step is 2 or 3, s => BuildingSites.Scaffold(s, 2.2f, 2.4f, step + 0.4f))
            .When(step >= 4, static s => s.Paint(Brick, Tile)
                .Block(new(0, 2.4f, 1.2f), new(0.95f, 2.3f, 0.95f), top: 0.75f)
                .Paint(Stone).Block(new(0, 4.7f, 1.2f), new(0.95f, 0.18f, 0.95f)))
            .When(step >= 6, static s => s.Paint(Stone)
                .Block(new(0, 0.6f, -1.95f), new(1.7f, 0.14f, 0.5f))
                .Awning(new(0, 2.75f, -1.2f), 2.6f, 1.05f, Poppy)
                .Paint(Timber).Twice(static t => t.Block(new(1.25f, 0, -2.2f), new(0.1f, 2.3f, 0.1f))
                    .Rod(new(1.25f, 2.75f, -1.2f), new(1.1f, 2.2f, -0.4f), 0.05f)))
            .When(step >= 7, static s => s.Logs(new(2.4f, 0, -0.6f), 1.3f, 90)
                .Table(new(-2.4f, 0, -0.9f), new(0.8f, 0.7f, 1.7f))
                .Sack(new(1.75f, 0, -1.7f), Daisy))
            .When(step >= 8, static s => Garden(s, Corn))
            .When(step >= 9, static s =>
                s.Twice(static t => t.LampOnPost(new(2.6f, 0, -2.6f), 1.9f).Bunting(new(0.4f, 4.5f, 0.8f), new(2.6f, 2.1f, -2.6f))))
            .When(step >= LastStep, static s => s.Glow(1).Paint(Corn, Tomato).Arch(new(0, 0.75f, -1.44f), 1.1f, 1.1f, 0.8f).Glow(0)
                .Facing(new(0.58f, 0.76f, -1.88f), -35, static door => door.Paint(Iron, Slate)
                    .Arch(new(0.55f, 0, 0), 1.1f, 1.1f)
                    .Paint(Gold).Star(new(0.55f, 0.55f, -0.05f), 0.32f, 0.17f, 8, 0.12f))
                .Times(3, static (t, i) => t.Loaf(new(-2.4f, 0.83f, i * 0.52f - 1.42f), 0.34f, 1)));
    }

    private static Sculptor ShapeSailLoft(int step)
    {
        // The house is turned by 90 degrees, so its 3.6 runs along z and its 3 along x. That puts
        // the front at z 0.6 - 1.8 = -1.2 and the left wall at x 0.7 - 1.5 = -0.8, which the
        // positions below rely on.
        var loft = new Sculptor().Facing(
            new(0.7f, 0, 0.6f), 90, s => s.House(default, new(3.6f, 3.4f, 3), step < 5 ? Palette.Plank : Cornflower, Brick, Tile, 0.6f));
        // As with the waterwheel, 3.4 has to match the wall height in the House call.
        Raise(loft, step, 3.4f).Paint(Coal).Arch(new(0.7f, 0.2f, -1.2f), 1.2f, 1.5f);
        // The three rolls of cloth at step 7 form a pile through whole-number division: i / 2 is 0
        // for the first two, at x 2.35 and 2.71, and 1 for the third, which lies between them at x
        // 2.53 and 0.3 higher.
        return Grounds(loft, step)
            .When(step >= 2, static s => s.Door(new(0.7f, 0.2f, -1.26f), 1.2f, 1.45f, Brick))
            .When(step is 2 or 3, s => BuildingSites.Scaffold(s, 2.5f, 2.6f, step + 0.8f))
            .When(step >= 5, static s => s.Times(2, static (t, i) => t.Pane(new(-0.81f, 2.5f, i * 1.6f - 0.2f), 0.7f, 0.7f, 90)
                .Pane(new(-0.81f, 1.2f, i * 1.6f - 0.2f), 0.7f, 0.7f, 90))
                .Paint(Cream).Disc(new(0.7f, 4, -1.22f), 0.42f, 0.1f)
                .Glow(0.75f)
                .Paint(Lamp).Disc(new(0.7f, 4, -1.24f), 0.31f, 0.1f)
                .Glow(0))
            .When(step >= 6, static s => s.Deck(new(0.7f, 2, -1.55f), 2.8f, 0.66f)
                .Railing(new(-0.6f, 2, -1.85f), new(2, 2, -1.85f), 0.55f, Cream)
                .Pane(new(0.7f, 2.65f, -1.21f), 0.9f, 1)
                .Paint(Bark).Rod(new(0.7f, 4.65f, -1.1f), new(0.7f, 4.65f, -2.1f), 0.08f)
                .Paint(Straw).Rod(new(0.7f, 4.6f, -2), new(0.7f, 3.7f, -2), 0.02f))
            .When(step >= 7, static s => s.Times(3, static (t, i) => t.Paint(i == 0 ? Poppy : i == 1 ? Daisy : Corn)
                    .Rod(new(2.35f + i % 2 * 0.36f + i / 2 * 0.18f, 0.19f + i / 2 * 0.3f, -2),
                        new(2.35f + i % 2 * 0.36f + i / 2 * 0.18f, 0.19f + i / 2 * 0.3f, -0.7f), 0.19f, 7))
                .Paint(Poppy, Daisy).Hoop(new(-0.35f, 1.2f, -1.27f), 0.32f, 0.14f, 0.1f, 8).Keg(new(-1.4f, 0, 1.8f), 1.3f))
            .When(step >= 8, static s => Garden(s, Lavender))
            .When(step >= 9, static s => s.Paint(Granite, Stone)
                .Post(new(-2.45f, 0, -1.9f), 0.42f, 0.3f, 0.4f, 6)
                .Paint(Timber, Palette.Plank).Post(new(-2.45f, 0, -1.9f), 0.11f, 0.06f, 6.2f, 6)
                .Pennant(new(-2.45f, 6.1f, -1.9f), 0.6f, Poppy).Bunting(new(-2.45f, 6, -1.9f), new(0.7f, 5.3f, -1.3f)));
    }

    /// <summary>
    /// Builds the sail from six striped bands, with the mast at the origin and the boom along z.
    /// Each band has two sheets that meet at the belly, and it takes its upper edge from i + 1, the
    /// lower edge of the next band, so no gaps open.
    /// </summary>
    private static void GreatSail(Sculptor sail) => sail.Paint(Timber).Rod(default, new(0, 0, 3.7f), 0.06f).Times(6, static (s, i) =>
    {
        s.Paint(i % 2 == 0 ? Daisy : Poppy)
            .Sheet(Luff(i), Luff(i + 1), Belly(i + 1), Belly(i))
            .Sheet(Belly(i), Belly(i + 1), Leech(i + 1), Leech(i));

        static Vector3 Luff(int band) => new(0, 0.1f + band * 0.78f, 0.1f);
        // The sail narrows faster towards the top because the band is squared: it is 3.5 deep at
        // band 0, 2.69 at band 3 and 0.26 at band 6.
        static Vector3 Leech(int band) => Luff(band) + new Vector3(0, 0, 3.5f - band * band * 0.09f);
        // Pushes the middle of the sail towards negative x, by 0.35 at band 3 and by nothing at
        // bands 0 and 6, so that foot and head stay straight. Beyond band 6 the sine would turn
        // the bulge around.
        static Vector3 Belly(int band) => (Luff(band) + Leech(band)) / 2 - new Vector3(MathF.Sin(band * MathF.PI / 6) * 0.35f, 0, 0);
    });

    /// <summary>Returns a finished house to an earlier step: broken walls, repaired walls, rafters, and from step 4 on the roof.</summary>
    private static Sculptor Raise(Sculptor house, int step, float eaves) => step switch
    {
        < 2 => house.CutAbove(eaves * 0.8f, eaves * 0.55f),
        2 => house.CutAbove(eaves * 0.85f),
        3 => house.CutAbove(eaves + 0.55f),
        _ => house,
    };

    /// <summary>Covers the ruin with weeds and rubble, which the first step removes.</summary>
    private static Sculptor Grounds(Sculptor landmark, int step) => step switch
    {
        0 => landmark.Weathered(0.5f)
            .Lumps(new(1.7f, 0, -2), 0.8f, 7, 0.33f, Granite, Stone)
            .Lumps(new(-1.9f, 0, -1.9f), 0.7f, 5, 0.55f, Pine, Leaf)
            .Lumps(new(-1.8f, 0, 1), 0.8f, 4, 0.6f, Moss, Grass).Lumps(new(-1.2f, 1, -0.6f), 0.4f, 3, 0.45f, Moss, Leaf)
            .Paint(Bark).Plank(new(-0.8f, 0.05f, -2.7f), new(0.5f, 1.3f, -1.7f), 0.25f, 0.08f, VectorMaths.Up),
        < 8 => landmark.When(step == 1, static s => s.Weathered(0.25f)).Paint(Soil, Palette.Path).Post(default, 3, 2.9f, 0.03f, 12)
            .When(step < 5, s => s.Lumber(new(1.7f, 0, -2.5f), 1.5f, 6 - step).BrickStack(new(-1.5f, 0, -2.55f), Stone, Chalk)),
        _ => landmark.Paint(Stone, Sand).Post(default, 3, 2.9f, 0.05f, 12),
    };

    /// <summary>
    /// Every landmark calls this from step 8 on, when Grounds lays the stone floor, and differs
    /// only in the petals. Two beds are doubled at the front and one lies at the back, so three of
    /// the five beds have the given colour.
    /// </summary>
    private static void Garden(Sculptor landmark, Color petals) => landmark.Twice(s => s
        .Blooms(new(1.25f, 0, -2.6f), 0.33f, petals).Blooms(new(2, 0, -2.5f), 0.42f, Daisy)).Blooms(new(-2.5f, 0, 2.2f), 0.48f, petals);
}
