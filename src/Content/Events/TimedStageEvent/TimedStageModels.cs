/*
 * Builds the models of the timed stages from simple shapes. Kits made with ModelKit.Of have one
 * shape, and those made with InSteps get a step number and return the shape for that stage of
 * building. The mill and the bee house are shaped whole by a private method and then passed
 * through InRepair, which turns the early steps into ruins. Skep and Bees are small pieces that
 * several kits reuse.
 */
namespace Pallmere.Content.Events;

using static Palette;

public static class TimedStageModels
{
    /// <summary>
    /// The star and its disc are drawn inside At, so they share one tilt and stay together when it
    /// is changed.
    /// </summary>
    public static ModelKit Flotsam { get; } = ModelKit.Of(3, 3, static () => new Sculptor()
        .Paint(Soil, Moss).Blob(new(0, 0.02f, 0), new(0.72f, 0.16f, 0.7f))
        .Paint(Timber, Palette.Plank).Plank(new(-0.65f, 0.1f, -0.3f), new(0.4f, 0.4f, 0.5f), 0.24f, 0.06f, Vector3.UnitY)
        .Case(new(0.3f, 0.05f, 0.25f), 0.55f, 25)
        .At(new(-0.05f, 0.42f, -0.25f), new(25, 40, 0), static s => s.Paint(Amber, Gold).Star(default, 0.42f, 0.32f, 9, 0.12f)
            .Paint(Bark).Disc(default, 0.12f, 0.2f)));

    /// <summary>A sluice that is built in a muddy channel: first the pillars, then the frame, and then the gate with its wheel.</summary>
    public static ModelKit Sluice { get; } = ModelKit.InSteps(5, 4, 2, static step => new Sculptor()
        .When(step < 2, static s => s.Paint(Furrow, Soil)).When(step == 2, static s => s.Paint(Deep, Shallows))
        .Block(default, new(1.4f, 0.08f, 1.9f))
        .Twice(s => s.Paint(Granite, Stone).Block(new(0.95f, 0, 0), new(0.5f, 0.6f, 1.9f), 0.05f)
            .When(step > 0, static t => t.Paint(Timber).Block(new(0.75f, 0, 0), new(0.16f, 1.7f, 0.16f))))
        .When(step == 0, static s => s.Lumps(new(0, 0.1f, 0), 0.5f, 6, 0.2f, Soil, Moss).Logs(new(0, 0, -0.5f), 1.1f, 20))
        .When(step > 0, static s => s.Paint(Timber).Box(new(0, 1.7f, 0), new(1.9f, 0.16f, 0.2f)))
        .When(step > 1, static s => s.Boards(new(-0.66f, 0.35f, 0), new(0.66f, 0.35f, 0), 0.8f, Timber, Palette.Plank)
            .Wheel(new(0, 1.65f, -0.18f), 0.36f, Poppy)));

    /// <summary>
    /// The wheel is a part of its own so that it can spin while the mill stands still. It is added
    /// after InRepair, which therefore neither cuts nor weathers it at any step. Its place at z
    /// -1.35 is over the channel that ShapeMill lays around z -1.4.
    /// </summary>
    public static ModelKit Watermill { get; } = ModelKit.InSteps(8, 8, 3, static step => InRepair(ShapeMill(), step))
        .With(new KitPart("Wheel", new(-0.35f, 1.2f, -1.35f),
            static s => s.At(default, default, new Vector3(0.8f), LandmarkModels.PaddleWheel), new(Spin: new(0, 0, -30))))
        .AlwaysRunning();

    /// <summary>
    /// The skep stands at 0.55, the height of the last ring of the trunk below it; change both
    /// together.
    /// </summary>
    public static ModelKit WildComb { get; } = ModelKit.Of(2, 2, static () => new Sculptor()
        .Paint(Bark, Timber).Turned(default, 7, (0, 0.4f), (0.2f, 0.28f), (0.55f, 0.26f))
        .Put(Skep(), new(0, 0.55f, 0), 40).Put(Bees(), new(0, 1.05f, 0)));

    /// <summary>
    /// Step 0 has only a heap on the soil, step 1 replaces it with fences and a skep, and step 2
    /// adds bees and flowers to those. The flowers fill a grid of four columns and two rows, where
    /// i / 4 is a whole-number division: i = 6 gives x 0.25 and z 0.4. There are seven and not
    /// eight, because the last place, at (0.8, 0.4), is where the skep stands.
    /// </summary>
    public static ModelKit BeeGarden { get; } = ModelKit.InSteps(5, 4, 2, static step => new Sculptor()
        .Paint(Furrow, Soil).Block(default, new(2.4f, 0.14f, 1.9f), 0.05f)
        .When(step == 0, static s => s.Lumps(new(0, 0.15f, 0), 0.7f, 7, 0.2f, Straw, Moss))
        .When(step > 0, static s => s.Railing(new(-1.2f, 0, 0.95f), new(1.2f, 0, 0.95f)).Railing(new(1.2f, 0, -0.95f), new(1.2f, 0, 0.95f))
            .Put(Skep(), new(0.75f, 0.14f, 0.5f), 40))
        .When(step > 1, static s => s.Put(Bees(), new(0, 0.9f, 0), 0, 1.4f).Times(7, static (t, i) =>
            t.Blooms(new(i % 4 * 0.55f - 0.85f, 0.14f, i / 4 * 0.85f - 0.45f), 0.45f, new[] { Lavender, Poppy, Corn }[i % 3]))));

    public static ModelKit BeeHouse { get; } = ModelKit.InSteps(7, 6, 3, static step => InRepair(ShapeBeeHouse(), step)
        .When(step == 3, static s => s.Put(Bees(), new(-0.6f, 1.3f, -1.1f)).Put(Bees(), new(0.8f, 1.7f, -1), 70)));

    /// <summary>The part of a neighbour's cottage that is above the flood.</summary>
    public static Sculptor SunkenRoof() => new Sculptor().House(new(0, -1.1f, 0), new(2.6f, 1.7f, 2), Cream, Brick, Tile).Weathered(0.3f);

    /// <summary>
    /// The pairs are height and radius from the bottom up; the final radius 0 closes the top. The
    /// dark disc at z -0.34 lies about on the surface at its height, so a slimmer profile would
    /// leave it floating.
    /// </summary>
    public static Sculptor Skep() => new Sculptor()
        .Paint(Amber, Wheat)
        .Turned(default, 9, (0, 0.3f), (0.1f, 0.37f), (0.2f, 0.33f), (0.3f, 0.35f), (0.4f, 0.27f), (0.48f, 0.26f), (0.6f, 0.1f), (0.62f, 0))
        .Paint(Coal).Disc(new(0, 0.16f, -0.34f), 0.07f, 0.06f);

    /// <summary>
    /// The remainder gives the four bees the heights 0, 0.14, 0.28 and 0 again, so that they don't
    /// fly in one flat ring.
    /// </summary>
    private static Sculptor Bees() => new Sculptor().Around(default, 4, static (s, i) => s
        .Paint(Gold).Ball(new(0, i % 3 * 0.14f, 0.42f), 0.055f).Paint(Coal).Ball(new(0.06f, i % 3 * 0.14f, 0.42f), 0.04f));

    /// <summary>
    /// Steps 0, 1 and 2 cut the model at 1.1, 1.7 and 2.3, weather it by 0.55, 0.35 and 0.15, and
    /// leave 3, 2 and 1 pieces of lumber. Step 3 needs its own case, as the formula would give a
    /// negative weathering there. Kits that use this must therefore end at step 3.
    /// </summary>
    private static Sculptor InRepair(Sculptor whole, int step) =>
        step == 3
            ? whole
            : whole.CutAbove(1.1f + step * 0.6f, 0.5f).Weathered(0.55f - step * 0.2f).Lumber(new(1.1f, 0, -1.3f), 1, 3 - step);

    /// <summary>
    /// The water is narrower than its granite bed and ends 0.02 higher, which leaves a stone rim
    /// around it. The house starts 0.1 below the top of its base so that no gap shows, and the
    /// panes lie 0.01 outside the walls so that they aren't hidden in them.
    /// </summary>
    private static Sculptor ShapeMill() => new Sculptor()
        .Paint(Granite, Stone).Block(new(0, 0, -1.4f), new(3.8f, 0.2f, 1.1f), 0.04f).Block(new(0, 0, 0.5f), new(3.1f, 0.7f, 2.7f), 0.05f)
        .Paint(Deep, Shallows).Block(new(0, 0.02f, -1.4f), new(3.6f, 0.2f, 0.8f))
        .House(new(0, 0.6f, 0.5f), new(2.9f, 1.9f, 2.5f), Cream, Denim, Cornflower, 0.6f)
        .Pane(new(1.05f, 1.9f, -0.76f), 0.45f, 0.5f).Pane(new(-1.46f, 1.9f, 0.5f), 0.6f, 0.55f, 90)
        .Sack(new(-1.75f, 0, 0.1f), Daisy).Sack(new(-1.75f, 0, 0.7f), Wheat);

    private static Sculptor ShapeBeeHouse()
    {
        // Adding i / 4 shifts the colours by one in the upper row: the lower has 0, 1, 2, 3 and
        // the upper 1, 2, 3, 0. So no two boxes above each other look the same.
        Color[] fronts = [Poppy, Cornflower, Corn, Teal];
        return new Sculptor()
            .House(new(0, 0, 0.3f), new(2.9f, 1.9f, 1.9f), Palette.Plank, Amber, Straw, 0.6f)
            .Times(8, (s, i) => s.Paint(fronts[(i + i / 4) % 4])
                .Block(new(i % 4 * 0.66f - 1, 0.4f + i / 4 * 0.66f, -0.72f), new(0.56f, 0.56f, 0.2f), 0.03f)
                .Paint(Coal).Box(new(i % 4 * 0.66f - 1, 0.52f + i / 4 * 0.66f, -0.83f), new(0.24f, 0.06f, 0.02f)))
            .Blooms(new(-1.35f, 0, -1.1f), 0.45f, Lavender).Keg(new(-1.6f, 0, 0.3f), 0.6f);
    }
}
