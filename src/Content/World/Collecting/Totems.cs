/*
 * Assembles a waypost from the ground up in one Sculptor chain, with the colours chosen before
 * each shape. The parts meet by their numbers: the post starts at 0.2 and is 1.45 long, so its end
 * at 1.65 is hidden in the lamp, which spans 1.625 to 1.955.
 */
namespace Pallmere.Content.World;

public static class Totems
{
    /// <summary>A carved post with a lamp on top, where travellers leave something for the next one.</summary>
    public static Sculptor Waypost() => new Sculptor()
        .Paint(Palette.Granite, Palette.Stone).Turned(default, 7, (0, 0.48f), (0.14f, 0.44f), (0.22f, 0.3f))
        .Paint(Palette.Bark, Palette.Timber).Turned(new(0, 0.2f, 0), 8, (0, 0.2f), (1.45f, 0.16f))
        .Paint(Palette.Brick, Palette.Poppy).Turned(new(0, 0.42f, 0), 8, (0, 0.2f), (0.12f, 0.29f), (0.26f, 0.2f))
        .Paint(Palette.Denim, Palette.Cornflower).Turned(new(0, 0.8f, 0), 8, (0, 0.19f), (0.12f, 0.27f), (0.26f, 0.19f))
        .Paint(Palette.Amber, Palette.Corn).Turned(new(0, 1.18f, 0), 8, (0, 0.18f), (0.12f, 0.25f), (0.26f, 0.18f))
        .Paint(Palette.Plank).Box(new(0, 1.58f, 0), new(0.95f, 0.08f, 0.2f))
        .Paint(Palette.Slate).Turned(new(0, 1.95f, 0), 4, (0, 0.36f), (0.28f, 0.02f))
        .Paint(Palette.Lamp).Glow(1).Box(new(0, 1.79f, 0), new(0.26f, 0.33f, 0.26f));
}
