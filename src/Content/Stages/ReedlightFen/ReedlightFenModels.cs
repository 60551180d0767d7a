/*
 * Defines the fen's props as chains of Sculptor calls, where settings such as Paint and Glow apply
 * to the shapes after them. Most are static kits with a factory, while FloatingLight returns a new
 * Sculptor at each call. DuckNest contains reeds, and Weir contains both, so a change to the nest
 * also shows at the weir. Weir chooses its parts by step: logs before step 2, pillars from 1,
 * walls from 2, lamps at 3. The iron arch with its star stays until step 3, when the gate with its
 * wheel takes its place, and the water behind rises by 0.08 a step.
 */
namespace Pallmere.Content.Stages;

using static Palette;

public static class ReedlightFenModels
{
    /// <summary>
    /// The posts start at -0.6 and are 1.6 long, so they end at the deck's height of 1, and their
    /// feet stay under the water where the fen sets the hut at 0 or -0.2. The front wall is at 0.35
    /// - 1.7 / 2 = -0.5; the door at -0.52 and the pane at -0.51 lie just before it so that they
    /// stay visible. Move them along if the house changes size.
    /// </summary>
    public static ModelKit StiltHut { get; } = ModelKit.Of(7, 7, static () => new Sculptor()
        .Around(default, 4, static (s, _) => s.Paint(Bark, Timber).Post(new(1.25f, -0.6f, 1.25f), 0.12f, 0.1f, 1.6f, 6))
        .Deck(new(0, 1, 0), 3, 3)
        .House(new(0.2f, 0.85f, 0.35f), new(2, 1.6f, 1.7f), Teal, Timber, Wheat, 0.7f).Door(new(0.6f, 1.05f, -0.52f), 0.55f, 1.05f, Plum)
        .Pane(new(-0.3f, 1.75f, -0.51f), 0.45f, 0.45f).Pane(new(-0.81f, 1.75f, 0.35f), 0.6f, 0.45f, 90)
        .Ladder(new(0.6f, 0, -1.8f), new(0.6f, 1.2f, -1.48f)).LampOnPost(new(-1.3f, 1, -1.3f), 0.9f));

    /// <summary>
    /// The pairs are height and radius. The outline climbs to 0.26 and then turns back down to 0.14
    /// with a smaller radius, which makes the hollow for the three eggs.
    /// </summary>
    public static ModelKit DuckNest { get; } = ModelKit.Of(3, 3, static () => new Sculptor()
        .Put(ObstacleModels.Reeds.Shape(0), new(0.25f, 0, 0.35f), 0, 0.7f)
        .Paint(Timber, Wheat).Turned(new(-0.1f, 0, -0.2f), 9, (0, 0.35f), (0.18f, 0.5f), (0.26f, 0.42f), (0.14f, 0.25f))
        .Paint(Ice, Daisy).Around(new(-0.1f, 0.27f, -0.2f), 3, static (s, _) => s.Blob(new(0, 0, 0.13f), new(0.11f, 0.14f, 0.11f), 0, 1)));

    /// <summary>
    /// The shoots lean by 10, 30 and 50 degrees in turn, which fills the crown from the middle to
    /// the edge. They start at 1.5, inside the trunk's head, which ends at 1.65, so their lower
    /// ends are hidden.
    /// </summary>
    public static ModelKit Pollard { get; } = ModelKit.Of(3, 3, static () => new Sculptor()
        .Paint(Furrow, Bark).Turned(default, 7, (0, 0.55f), (0.25f, 0.33f), (1.1f, 0.3f), (1.4f, 0.5f), (1.65f, 0.3f)).Sway(0.04f)
        .Around(new(0, 1.5f, 0), 9, static (s, i) => s.At(default, new(10 + i % 3 * 20, 0, 0), shoot => shoot
            .Paint(Timber).Post(default, 0.04f, 0.02f, 0.9f, 3)
            .Paint(Pine, Fern).Blob(new(0, 1, 0), new(0.36f, 0.45f, 0.36f), 0.1f, i, 0))));

    /// <summary>
    /// The caps shrink with the index: 1, 0.82, 0.64 and 0.46 of full size. More than five would
    /// bring the scale to zero or below. The final Glow(0) ends the light after the cap, so that it
    /// doesn't carry over to later shapes.
    /// </summary>
    public static ModelKit Glowcaps { get; } = ModelKit.Of(2, 2, static () => new Sculptor().Around(default, 4, static (s, i) => s
        .At(new(0, 0, 0.24f), new(10, 0, 0), new Vector3(1 - i * 0.18f), static cap => cap.Paint(Cream).Post(default, 0.06f, 0.04f, 0.5f, 5)
            .Glow(0.9f).Paint(Teal, Ice).Turned(new(0, 0.45f, 0), 7, (0, 0.24f), (0.13f, 0.17f), (0.2f, 0)).Glow(0))));

    /// <summary>
    /// The lantern starts at 0.1, the top of the wooden float. The origin is the float's underside,
    /// so the height given at placing is where that underside lies.
    /// </summary>
    public static Sculptor FloatingLight() => new Sculptor().Paint(Bark, Timber).Post(default, 0.3f, 0.34f, 0.1f, 6)
        .Glow(1).Paint(Amber, Lamp).Turned(new(0, 0.1f, 0), 6, (0, 0.16f), (0.2f, 0.26f), (0.45f, 0.14f));

    /// <summary>A sluice made from the oven's door. It is replaced by a weir, of which the pillars and the wall are built first.</summary>
    public static ModelKit Weir { get; } = ModelKit.InSteps(10, 6, 3, static step => new Sculptor()
        .Paint(Deep, Shallows).Block(new(0, 0, 0.6f), new(3.6f, 0.25f + step * 0.08f, 1.2f))
        .Times(5, static (s, i) => s.Paint(Moss, Grass).Blob(new(i * 0.85f - 1.7f, 0.15f, 1.2f), new(0.65f, 0.55f, 0.36f), 0.08f, i, 0))
        .Put(DuckNest.Shape(0), new(-1.6f, 0, -0.85f), 0, 0.8f).Put(ObstacleModels.Reeds.Shape(0), new(1.9f, 0.5f, 0.9f))
        .Paint(Deep, Shallows).Block(new(0, 0, -0.7f), new(1.3f, 0.06f, 1.4f))
        .Twice(s => s.Paint(Soil, Moss).Blob(new(2, 0.2f, 0.55f), new(0.55f, 0.7f, 0.95f), 0.08f, 2)
            .When(step < 2, static t => t.Logs(new(1.15f, 0, -0.15f), 1.3f))
            .When(step > 0, static t => t.Paint(Granite, Stone).Block(new(0.75f, 0, -0.1f), new(0.4f, 1.3f, 0.7f), 0.04f))
            .When(step > 1, static t => t.Paint(Brick, Tile)
                .Block(new(1.5f, 0, -0.05f), new(1.3f, 0.8f, 0.4f))
                .Paint(Stone).Block(new(1.5f, 0.8f, -0.05f), new(1.3f, 0.1f, 0.5f)))
            .When(step > 2,
                static t => t.Paint(Timber).Block(new(0.75f, 1.3f, 0), new(0.14f, 0.7f, 0.14f)).LampOnPost(new(1.8f, 0.9f, -0.05f), 0.6f)))
        .When(step < 3, static s => s.Paint(Iron, Slate)
            .Arch(new(0, 0, -0.1f), 1.1f, 1.1f)
            .Paint(Gold).Star(new(0, 0.55f, -0.15f), 0.32f, 0.17f, 8, 0.12f))
        .When(step == 3, static s => s.Paint(Timber)
            .Box(new(0, 2, 0), new(1.8f, 0.14f, 0.18f))
            .Boards(new(-0.55f, 0.75f, 0), new(0.55f, 0.75f, 0), 0.7f, Timber, Palette.Plank)
            .Wheel(new(0, 1.95f, -0.16f), 0.36f, Poppy)
            .Glow(0.3f)
            .Paint(Ice, Shallows).Block(new(0, 0, -0.1f), new(1.1f, 0.66f, 0.45f))
            .Glow(0)
            .Lumps(new(0, 0.05f, -0.5f), 0.4f, 5, 0.15f, Ice, Snow)));
}
