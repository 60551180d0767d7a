/*
 * Models a pair of market scales that hang at a slant, built from a stand, a beam and two equal
 * pans.
 */
namespace Pallmere.Content.Events;

using static Palette;

public static class MarketModels
{
    /// <summary>Golden scales on which a pumpkin is heavier than the loaves.</summary>
    public static ModelKit Scales { get; } = ModelKit.Of(3, 3, static () => new Sculptor()
        .Paint(Granite, Stone).Post(default, 0.66f, 0.58f, 0.18f, 8)
        .Facing(new(0, 0.18f, 0), 45, static scales => scales
            .Paint(Amber, Gold).Turned(default, 8, (0, 0.3f), (0.15f, 0.09f), (1.55f, 0.06f)).Ball(new(0, 1.62f, 0), 0.11f, 1)
            .Rod(new(-0.62f, 1.3f, 0), new(0.62f, 1.56f, 0), 0.045f)
            .Put(Pan(), new(-0.62f, 0.55f, 0)).Put(Pan(), new(0.62f, 0.81f, 0))
            .Paint(Rust, Carrot).Blob(new(-0.62f, 0.78f, 0), new(0.24f, 0.19f, 0.24f), 0.04f)
            .Loaf(new(0.62f, 0.96f, 0), 0.24f)));

    /// <summary>
    /// The three cords meet 0.75 above the pan. Pans at 0.55 and 0.81 thus hang from 1.3 and 1.56,
    /// the heights of the beam's ends.
    /// </summary>
    private static Sculptor Pan() => new Sculptor()
        .Paint(Amber, Gold).Turned(default, 8, (0, 0.16f), (0.1f, 0.32f))
        .Around(default, 3, static (s, _) => s.Rod(new(0, 0.1f, 0.3f), new(0, 0.75f, 0), 0.012f));
}
