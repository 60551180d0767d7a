/*
 * Builds the shapes of the chest event by chaining Sculptor calls, where paint and glow are set
 * before the shapes they apply to. The jar is a ModelKit that is kept in a property, while the
 * other methods return a new Sculptor at each call. ChestEventScene places them all.
 */
namespace Pallmere.Content.Events;

using static Palette;

/// <summary>
/// The nine lights in the jar have the height 0.42 + i * 5 % 7 * 0.09, which gives 0.42, 0.87, 0.69
/// and so on up to 0.96, so neighbours are never level.
/// </summary>
public static class ChestEventModels
{
    /// <summary>A large glass jar with fireflies, which come and go as they like.</summary>
    public static ModelKit FireflyJar { get; } = ModelKit.Of(3, 3, static () => new Sculptor()
        .Paint(Granite, Stone).Post(default, 0.68f, 0.6f, 0.18f, 10)
        .Glow(0.55f)
        .Paint(Teal, Shallows).Turned(new(0, 0.18f, 0), 10, (0, 0.42f), (0.15f, 0.52f), (0.85f, 0.52f), (1.05f, 0.34f), (1.15f, 0.34f))
        .Glow(1).Paint(Lamp).Around(default, 9, static (s, i) => s.Ball(new(0, 0.42f + i * 5 % 7 * 0.09f, 0.52f), 0.06f))
        .Glow(0).Paint(Timber, Palette.Plank).Post(new(0, 1.3f, 0), 0.4f, 0.4f, 0.14f, 10));

    public static Sculptor Firefly() => new Sculptor().Glow(1).Paint(Lamp).Ball(default, 0.06f);

    public static Sculptor SteppingStone() => new Sculptor().Paint(Stone, Chalk).Post(default, 0.6f, 0.52f, 0.05f, 7);

    /// <summary>An arch along z.</summary>
    public static Sculptor GoalArch() => new Sculptor().Facing(default, 90, static arch => arch
        .Twice(static s => s.Paint(Granite, Stone).Block(new(2, 0, 0), new(0.6f, 2.2f, 0.6f), 0.06f))
        .Paint(Plum, Lavender).Hoop(new(0, 2.2f, 0), 2.2f, 0.4f, 0.4f, 9, 180)
        .Glow(0.9f).Paint(Gold).Star(new(0, 4.8f, 0), 0.6f, 0.28f, 5, 0.25f));
}
