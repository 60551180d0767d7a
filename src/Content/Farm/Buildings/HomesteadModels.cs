/*
 * Holds one shared ModelKit for each plain farm building, made when the class is first used and
 * then handed to ObjectTemplates by FarmLooks. A kit doesn't get a finished shape but a function
 * that sculpts it on a new Sculptor, in a chain where Paint applies to the pieces after it. Smoke
 * and running are set on the kit, outside that function. Only PlumTree has steps, and its function
 * gets the step as a number from 0 to 2.
 */
namespace Pallmere.Content.Farm;

using static Palette;

/// <summary>The models of the buildings in Larkfield that don't produce anything.</summary>
public static class HomesteadModels
{
    /// <summary>
    /// The house is moved 0.55 along z inside the sculpting function, but the smoke point belongs
    /// to the kit and doesn't move with it. Whoever shifts the house must shift the smoke by the
    /// same amount.
    /// </summary>
    public static ModelKit Farmhouse { get; } =
        ModelKit.Of(11, 11, static () => new Sculptor().Put(Buildings.Farmhouse(), new(0, 0, 0.55f)))
        .Smoking(new(1.25f, 4.9f, 1.17f)).AlwaysRunning();

    public static ModelKit Barn { get; } = ModelKit.Built(10, 11, Buildings.Barn);

    public static ModelKit Silo { get; } = ModelKit.Built(5, 5, Buildings.Silo);

    /// <summary>
    /// The clock tower is a block 1.5 wide around x 0 and z -0.5, and both Facing calls turn Clock
    /// about that same axis, so one method serves two sides of the tower.
    /// </summary>
    public static ModelKit TownHall { get; } = ModelKit.Built(12, 10, static () => new Sculptor()
        .House(new(0, 0, 0.6f), new(5, 2.4f, 2.8f), Straw, Denim, Cornflower, 0.45f)
        .Twice(static s => s.Pane(new(1.35f, 1.4f, -0.81f), 0.42f, 0.95f).Pane(new(2, 1.4f, -0.81f), 0.42f, 0.95f)
            .Pane(new(2.51f, 1.4f, 0.6f), 1, 0.95f, 90).Blooms(new(1.7f, 0, -1.4f), 0.42f, Poppy)
            .Paint(Cream, Daisy).Post(new(0.8f, 0.3f, -1.85f), 0.13f, 0.1f, 1.7f, 6))
        .Paint(Cream, Daisy).Block(new(0, 0.3f, -0.5f), new(1.5f, 4.3f, 1.5f))
        .Paint(Granite, Stone).Block(new(0, 0, -1.3f), new(2.1f, 0.3f, 1.6f)).Block(new(0, 0, -2.2f), new(1.5f, 0.15f, 0.4f))
        .Paint(Brick, Poppy).Arch(new(0, 0.3f, -1.26f), 0.9f, 1.45f)
        .Paint(Daisy).Block(new(0, 2, -1.6f), new(1.95f, 0.15f, 0.85f))
        .Paint(Teal, Shallows).Block(new(0, 2.15f, -1.55f), new(1.95f, 0.35f, 0.9f), top: 0.5f)
        .Facing(new(0, 3.75f, -0.5f), 0, Clock).Facing(new(0, 3.75f, -0.5f), 90, Clock)
        .Paint(Teal, Shallows).Turned(new(0, 4.6f, -0.5f), 4, (0, 1.3f), (0.4f, 0.7f), (1.4f, 0))
        .Pennant(new(0, 5.9f, -0.5f), 0.8f, Poppy));

    /// <summary>
    /// The logs of the side wall start at 0.49 and those of the front at 0.35, about half of the
    /// 0.29 between two logs, so that they interlock at the corner. The smoke point repeats the x
    /// and z of the chimney and has to follow it.
    /// </summary>
    public static ModelKit Cabin { get; } = ModelKit.Built(8, 7, static () => new Sculptor()
        .House(new(0, 0, 0.35f), new(2.8f, 1.7f, 2.1f), Palette.Plank, Moss, Grass)
        .Times(5, static (s, i) => s.Trunk(new(0, 0.35f + i * 0.29f, -0.68f), 3.3f, 0.15f)
            .Facing(new(-1.38f, 0.49f + i * 0.29f, 0.35f), 90, static t => t.Trunk(default, 2.6f, 0.15f)))
        .Door(new(0.55f, 0.2f, -0.86f), 0.65f, 1.15f, Poppy)
        .Pane(new(-0.6f, 1.05f, -0.84f), 0.6f, 0.5f)
        .Pane(new(-1.54f, 1.05f, 0.35f), 0.6f, 0.5f, 90)
        .Deck(new(0, 0.16f, -1.25f), 3, 0.8f).Blooms(new(-0.9f, 0.15f, -1.3f), 0.3f, Corn).Keg(new(1.3f, 0.16f, -1.25f), 0.9f)
        .Chimney(new(0.8f, 2.1f, 0.75f), 1.1f)).Smoking(new(0.8f, 3.45f, 0.75f)).AlwaysRunning();

    /// <summary>The building for collections, in which lost things wait for their owners.</summary>
    public static ModelKit LostProperty { get; } = ModelKit.Built(7, 5, static () => new Sculptor()
        .Paint(Teal, Shallows).Block(new(0, 0, 0.6f), new(2.6f, 2.3f, 0.7f)).Awning(new(0, 2.75f, 0.95f), 3, 1.1f, Amber)
        .Paint(Palette.Plank).Times(3, static (s, i) => s.Block(new(0, 0.1f + i * 0.65f, 0.05f), new(2.6f, 0.07f, 0.5f)))
        .Twice(static s => s.Block(new(1.33f, 0, 0.05f), new(0.08f, 2.05f, 0.55f)))
        .Put(Tools.WateringCan(), new(-0.85f, 0.82f, 0), 0, 1.4f).Put(Tools.Basket(Tomato), new(0.8f, 0.82f, 0), 0, 1.1f)
        .Paint(Poppy).Ball(new(0.1f, 1.02f, 0), 0.2f, 1).Case(new(-0.7f, 0.17f, 0), 0.42f).Keg(new(0.6f, 0.17f, 0), 0.8f)
        .Paint(Corn).Turned(new(0, 1.47f, 0), 8, (0, 0.32f), (0.04f, 0.16f), (0.2f, 0.13f))
        .Paint(Bark).Rod(new(-1.2f, 0, -0.6f), new(-1.05f, 1.2f, -0.7f), 0.025f)
        .Paint(Plum, Lavender)
        .At(new(-1.07f, 1.05f, -0.7f), new(-12, 0, -8), static s => s.Turned(default, 8, (0, 0.55f), (0.2f, 0.35f), (0.3f, 0))));

    /// <summary>A plum tree that is first in blossom, then in leaf, and then full of plums.</summary>
    public static ModelKit PlumTree { get; } = ModelKit.InSteps(4, 4, 2, static step => new Sculptor()
        .Put(Trees.Cherry(4).Recolor((color, _) => step > 0 && color.B > 0.5f ? Color.Lerp(Leaf, Sprout, color.G * 4 - 2.6f) : color),
            default, 0, step == 0 ? 0.6f : 0.85f)
        .When(step == 2, static s => s.Paint(Plum, Lavender).Stud(24, 1.3f, 3, static t => t.Blob(default, new(0.14f), 0, 1, 0)))
        .Sway(0).Around(default, 9, static (s, i) => s.Paint(Stone, Chalk).Blob(new(0, 0.05f, 0.7f), new(0.2f, 0.13f, 0.14f), 0.1f, i, 0)));

    /// <summary>
    /// Draws the clock around the tower's axis. The wall is 0.75 away, so the rim at 0.76, the face
    /// at 0.78 and the hands at 0.83 each lie in front of the layer before. Glow goes back to 0
    /// before the hands, which would otherwise shine too.
    /// </summary>
    private static void Clock(Sculptor tower) => tower.Paint(Gold).Disc(new(0, 0, -0.76f), 0.55f, 0.08f, 12)
        .Glow(0.4f).Paint(Daisy).Disc(new(0, 0, -0.78f), 0.45f, 0.08f, 12).Glow(0)
        .Paint(Coal).Rope(0.035f, new(0, 0.36f, -0.83f), new(0, 0, -0.83f), new(0.22f, -0.12f, -0.83f));
}
