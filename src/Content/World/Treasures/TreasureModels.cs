/*
 * Builds the models of treasures as kits, each from a function that draws the shape with a
 * Sculptor, for some of them depending on a state or step. Chest supplies four chests that differ
 * in colours, name and the added lock, and gives them their lid twice: as a part that can turn,
 * and drawn open into state 1. SunkenChest reuses the golden chest and PowderKeg the dynamite, so
 * the properties they read stand above them. Opening makes an object from a chest kit and lets an
 * Animator turn its lid.
 */
namespace Pallmere.Content.World;

using static Palette;

/// <summary>
/// The models of treasures. In state 0 they are closed or dark, and in state 1 open or lit. The "Lid" of a closed chest turns about x to
/// <see cref="OpenAngle"/>.
/// </summary>
public static class TreasureModels
{
    /// <summary>
    /// The angle in degrees is shared by the open state of the chests, the animation in Opening and
    /// the state charts that open lids, so a lid ends in the same pose whichever of them opens it.
    /// </summary>
    public const float OpenAngle = 105;

    /// <summary>
    /// The hinge is at the top of the body, which is 0.5 high, and just behind its back at z = 0.72
    /// / 2 = 0.36. The front of a chest faces negative z. Static initialisers run in the order of
    /// the text, so this must stay above the chests: below them, Chest would read a zero vector and
    /// put the lid on the floor.
    /// </summary>
    private static readonly Vector3 Hinge = new(0, 0.5f, 0.38f);

    public static ModelKit WoodenChest { get; } = Chest(Timber, Palette.Plank, Iron, nameof(WoodenChest));

    public static ModelKit SilverChest { get; } = Chest(Denim, Cornflower, Ice, nameof(SilverChest));

    /// <summary>
    /// SunkenChest takes the closed shape and the first part of this kit, so changes here show
    /// there as well. It reads Parts while it is initialised, so this property must stay above it.
    /// </summary>
    public static ModelKit GoldenChest { get; } = Chest(Brick, Poppy, Gold, nameof(GoldenChest));

    /// <summary>
    /// The lock is a part with its own joint instead of a piece of the body. The joint is at z =
    /// -0.47, in front of the metal rim, which ends at -0.78 / 2 = -0.39.
    /// </summary>
    public static ModelKit LockedChest { get; } = Chest(Plum, Lavender, Stone, nameof(LockedChest))
        .With(new KitPart("Lock", new(0, 0.36f, -0.47f), static s => s
        .Paint(Amber, Gold).Box(default, new(0.38f, 0.32f, 0.12f), 0.03f).Paint(Ice).Hoop(new(0, 0.16f, 0), 0.15f, 0.06f, 0.06f, 5, 180)
        .Paint(Coal).Box(default, new(0.06f, 0.14f, 0.13f))));

    /// <summary>
    /// The lid is drawn into the shape of each state: flat on the box in state 0, and raised, moved
    /// back and tilted by 1 * 55 degrees in state 1. There is no "Lid" part that Opening could
    /// turn. The ribbons of the lid are 0.17 and 0.175 high, above the lid's 0.16 and different
    /// from each other, so that their top faces don't coincide where they cross.
    /// </summary>
    public static ModelKit GiftBox { get; } = ModelKit.InStates(2, 2, 1, static state => new Sculptor()
        .Paint(Teal, Shallows).Block(default, new(0.72f, 0.55f, 0.72f))
        .Paint(Poppy).Block(default, new(0.14f, 0.54f, 0.74f))
        .Block(default, new(0.74f, 0.54f, 0.14f))
        .When(state == 1, static s => s.Lumps(new(0, 0.55f, 0), 0.25f, 6, 0.13f, Amber, Gold))
        .At(state == 0 ? new(0, 0.5f, 0) : new(0.1f, 0.8f, 0.35f), new(state * 55, 0, 0), static lid => lid
            .Paint(Shallows).Block(default, new(0.82f, 0.16f, 0.82f))
            .Paint(Poppy).Block(default, new(0.14f, 0.17f, 0.84f))
            .Block(default, new(0.84f, 0.175f, 0.14f))
            .Twice(static s => s.Hoop(new(0.15f, 0.3f, 0), 0.16f, 0.05f, 0.14f, 6))));

    /// <summary>
    /// The buckles have their centre at z = -0.28, because the front of the flap is at -0.03 - 0.48
    /// / 2 = -0.27. Further back they would sink into it.
    /// </summary>
    public static ModelKit Backpack { get; } = ModelKit.Of(2, 2, static () => new Sculptor()
        .Paint(Rust, Amber).Block(default, new(0.66f, 0.75f, 0.45f), 0.1f, 0.9f)
        .Block(new(0, 0.08f, -0.26f), new(0.42f, 0.28f, 0.16f), 0.04f)
        .Paint(Timber).Block(new(0, 0.48f, -0.03f), new(0.64f, 0.3f, 0.48f), 0.07f)
        .Paint(Gold).Twice(static s => s.Box(new(0.16f, 0.5f, -0.28f), new(0.08f, 0.14f, 0.03f)))
        .Paint(Teal, Shallows).Rod(new(-0.42f, 0.9f, 0.03f), new(0.42f, 0.9f, 0.03f), 0.15f, 8));

    /// <summary>
    /// The pairs are heights and radii of the outline. The teal band must stay outside it: at its
    /// lower edge, 0.42, the vase has a radius of about 0.397 and the band 0.41, and at its upper
    /// edge, 0.58, about 0.371 against 0.385.
    /// </summary>
    public static ModelKit Vase { get; } = ModelKit.Of(2, 2, static () => new Sculptor()
        .Paint(Rust, Tile).Turned(default, 10, (0, 0.2f), (0.4f, 0.4f), (0.65f, 0.36f), (0.82f, 0.16f), (0.98f, 0.24f))
        .Twice(static s => s.Hoop(new(0.3f, 0.76f, 0), 0.16f, 0.05f, 0.07f, 6)).Paint(Teal).Post(new(0, 0.42f, 0), 0.41f, 0.385f, 0.16f, 10)
        .Lumps(new(0, 0.98f, 0), 0.13f, 4, 0.08f, Amber, Gold));

    /// <summary>An owl whose eyes and wings open when it wakes up.</summary>
    public static ModelKit Totem { get; } = ModelKit.InStates(3, 3, 1, static state => new Sculptor()
        .Paint(Granite, Stone).Post(default, 0.65f, 0.55f, 0.22f).Paint(Timber, Palette.Plank).Post(new(0, 0.2f, 0), 0.34f, 0.32f, 1.3f)
        .Block(new(0, 1.5f, 0), new(0.82f, 0.72f, 0.7f), 0.1f)
        .Times(3, static (s, i) => s.Paint(i == 1 ? Poppy : Teal).Post(new(0, 0.4f + i * 0.3f, 0), 0.37f, 0.37f, 0.13f))
        .Paint(Corn).Beam(new(0, 1.82f, -0.33f), new(0, 1.62f, -0.52f), 0.1f, 0, 4)
        .Twice(s => s.Paint(Timber).Post(new(0.28f, 2.2f, 0), 0.14f, 0, 0.25f, 4)
            .At(new(0.33f, 1.4f, 0), new(0, 0, state == 0 ? -72 : 15), static wing => wing.Times(3, static (t, i) => t
                .Paint(i == 1 ? Poppy : Teal).Box(new(0.4f - i * 0.08f, -i * 0.14f, 0), new(0.8f - i * 0.16f, 0.13f, 0.14f))))
            .Glow(state).Paint(state == 0 ? Stone : Lamp).Disc(new(0.2f, 1.92f, -0.35f), 0.17f, 0.06f, 8).Glow(0)
            .Paint(Coal).Box(new(0.2f, 1.92f, -0.38f), state == 0 ? new(0.24f, 0.035f, 0.03f) : new(0.11f, 0.13f, 0.03f)))
        .When(state == 0, static s => s.Weathered(0.35f)));

    /// <summary>The lantern of the puzzles in the fen.</summary>
    public static ModelKit Lantern { get; } = ModelKit.InStates(2, 2, 1, static state => new Sculptor()
        .Lumps(new(0.3f, 0, 0), 0.2f, 3, 0.18f, Granite, Stone)
        .Paint(Bark, Timber).Rope(0.07f, new(0.35f, 0, 0), new(0.4f, 1.7f, 0), new(0.15f, 2.15f, 0), new(-0.3f, 2.1f, 0))
        .Paint(Brick).Turned(new(-0.22f, 1.68f, 0), 6, (0, 0.36f), (0.2f, 0.05f), (0.42f, 0.02f))
        .Post(new(-0.22f, 1.08f, 0), 0.16f, 0.24f, 0.1f, 6)
        .Glow(state)
        .Paint(state == 0 ? Iron : Amber, state == 0 ? Slate : Lamp)
        .Turned(new(-0.22f, 1.18f, 0), 6, (0, 0.2f), (0.3f, 0.3f), (0.5f, 0.24f)));

    /// <summary>
    /// Only the star is a moving part, while the pedestal belongs to the fixed shape. The pedestal
    /// ends at 0.4 and the lowest reach of the star is 1.1 - 0.55 = 0.55, so a slide of 0.08 leaves
    /// a gap between them.
    /// </summary>
    public static ModelKit Star { get; } = ModelKit.Of(
        2, 2, static () => new Sculptor().Paint(Stone, Chalk).Turned(default, 8, (0, 0.45f), (0.15f, 0.42f), (0.25f, 0.25f), (0.4f, 0.32f)))
        .With(new KitPart("Star", new(0, 1.1f, 0), static s => s.Glow(0.5f).Paint(Gold).Star(default, 0.55f, 0.26f, 5, 0.32f),
            new(Spin: new(0, 60, 0), Slide: new(0, 0.08f, 0), Seconds: 2.5f))).AlwaysRunning();

    /// <summary>
    /// The sticks have a radius of 0.1 and stand 0.1 from the centre, so they reach 0.2, and the
    /// band needs its 0.215 to enclose them. Glow applies to what is drawn after it, so it comes
    /// last and lights only the spark.
    /// </summary>
    public static ModelKit Dynamite { get; } = ModelKit.Of(1, 1, static () => new Sculptor()
        .Around(default, 3, static (s, _) => s.Paint(Brick, Poppy).Post(new(0, 0, 0.1f), 0.1f, 0.1f, 0.55f, 7))
        .Paint(Coal).Post(new(0, 0.22f, 0), 0.215f, 0.215f, 0.09f, 9)
        .Paint(Straw).Rope(0.018f, new(0, 0.5f, 0), new(0.02f, 0.7f, 0), new(0.14f, 0.78f, 0))
        .Glow(1)
        .Paint(Corn).Star(new(0.16f, 0.8f, 0), 0.1f, 0.04f, 6));

    /// <summary>
    /// The hoops widen towards the middle of the keg as its outline does, and stay slightly outside
    /// it: at height 0.16 the keg has a radius of about 0.398 and the hoop 0.42. The dynamite
    /// starts at 0.62, below the top at 0.8, so it is partly sunk into the keg.
    /// </summary>
    public static ModelKit PowderKeg { get; } = ModelKit.Of(2, 2, static () => new Sculptor()
        .Paint(Brick, Poppy).Turned(default, 10, (0, 0.34f), (0.25f, 0.43f), (0.55f, 0.43f), (0.8f, 0.34f))
        .Paint(Coal).Post(new(0, 0.16f, 0), 0.42f, 0.445f, 0.08f, 10).Post(new(0, 0.56f, 0), 0.445f, 0.42f, 0.08f, 10)
        .Put(Dynamite.Shape(0), new(0, 0.62f, 0), 0, 0.9f));

    /// <summary>A chest that is first stuck in the mud, then below a hoist, and finally on planks.</summary>
    public static ModelKit SunkenChest { get; } = ModelKit.InSteps(5, 5, 2, static step => new Sculptor()
            .Paint(Bark, Soil).Post(default, 1.15f, 0.95f, 0.1f, 9).Lumps(default, 0.8f, 7, 0.2f, Bark, Soil)
            .When(step < 2, static s => s.At(new(0, -0.2f, 0), new(-14, 15, 12), static t => t.Put(GoldenChest.Shape(0), default)
                .At(Hinge, GoldenChest.Parts[0].Shape)).Weathered(0.3f))
            .When(step > 0, static s => s.Paint(Timber, Palette.Plank)
                .Around(default, 3, static (t, _) => t.Rod(new(0, 0, 1.15f), new(0, 2.6f, -0.12f), 0.07f, 6))
                .Paint(Straw).Post(new(0, 2.25f, 0), 0.15f, 0.15f, 0.16f).Rod(new(0, 2.3f, 0), new(0, 1.7f, 0), 0.025f, 5)
                .Paint(Iron).Hoop(new(0, 1.6f, 0), 0.11f, 0.04f, 0.04f, 6))
            .When(step == 2, static s => s.Deck(new(0, 0.3f, 0), 1.5f, 1.1f).Put(GoldenChest.Shape(0), new(0, 0.3f, 0))))
        .With(GoldenChest.Parts[0] with { Joint = Hinge + new Vector3(0, 0.3f, 0) });

    /// <summary>Creates a chest for a screen, whose lid is open while the animator's parameter is 1.</summary>
    public static SceneObject Opening(ModelKit chest, string parameter)
    {
        // The object is made in state 0, because the shape of state 1 already contains an open
        // lid, which would remain visible beside the turning one.
        return chest.Make(0).Add(new Animator { States = [LidAt("Shut", 0), LidAt("Open", 1)] }).SceneObject;

        // The share is both the value that the parameter must have and the factor of the angle: 0
        // gives 0 degrees and 1 gives 105. The clip ignores its time and holds one pose, so the
        // visible movement comes from the fade between the two states.
        AnimatorState LidAt(string name, int share) => new()
        {
            Name = name,
            Conditions = [new AnimatorCondition(parameter, share)],
            Fade = 0.35f,
            Clip = new AnimationClip { Length = 1, Loops = true, Movement = (pose, _) => pose.Turn("Lid", share * OpenAngle) },
        };
    }

    /// <summary>
    /// The name goes to the kit, and each caller passes that of its own property.
    /// </summary>
    private static ModelKit Chest(Color wood, Color light, Color metal, string name)
    {
        // State 1 adds the lid, turned about the hinge, and the glowing contents to the body. The
        // thin dark plate at 0.5 lies on top of the solid body and makes it look hollow once the
        // lid is open.
        return ModelKit.InStates(3, 2, 1, state => new Sculptor()
            .Paint(wood, light).Block(default, new(1.16f, 0.5f, 0.72f))
            .Paint(metal).Twice(static s => s.Block(new(0.4f, 0, 0), new(0.13f, 0.49f, 0.77f)))
            .Block(new(0, 0.4f, 0), new(1.22f, 0.08f, 0.78f))
            .Block(default, new(1.22f, 0.08f, 0.78f)).Paint(Coal).Block(new(0, 0.5f, 0), new(1.02f, 0.005f, 0.58f))
            .When(state == 1,
                s => s.At(Hinge, new(OpenAngle, 0, 0), Lid).Glow(0.4f).Lumps(new(-0.22f, 0.5f, 0), 0.22f, 5, 0.15f, Amber, Gold)
                .Lumps(new(0.24f, 0.5f, 0), 0.2f, 4, 0.15f, Amber, Gold).Paint(Shallows).Ball(new(0.1f, 0.72f, -0.08f), 0.1f)), name)
            .With(new KitPart("Lid", Hinge, Lid));

        // Draws the lid relative to the hinge, so that it fits both the part and the open state.
        // Moving the arch by -0.38 brings it back over the middle of the body, and the turn by 90
        // degrees lays its length of 1.16 along x. The clasp at -0.77 ends up at 0.38 - 0.77 =
        // -0.39, the front of the rim.
        void Lid(Sculptor lid) => lid.Facing(new(0, 0, -Hinge.Z), 90, s => s.Paint(wood, light).Arch(default, 0.72f, 0.38f, 1.16f)
                .Paint(metal).Arch(new(0, 0.005f, 0.4f), 0.78f, 0.41f, 0.13f).Arch(new(0, 0.005f, -0.4f), 0.78f, 0.41f, 0.13f))
            .Paint(Gold).Box(new(0, 0, -0.77f), new(0.18f, 0.24f, 0.06f));
    }
}
