/*
 * Builds the lantern tree from its level. The scale is 0.7 + level * 0.1 and there are 3 + level *
 * 2 lanterns, so level 3 has full size and nine lanterns. The stone base, tables and star appear
 * above levels 1, 2 and 3. They are outside the scaled group, so they don't grow with the tree.
 */
namespace Pallmere.Content.Events;

using static Palette;

public static class LanternTreeModels
{
    /// <summary>
    /// Lanterns take these in turn, so the fifth is amber again.
    /// </summary>
    private static readonly Color[] Papers = [Amber, Poppy, Teal, Carrot];

    /// <summary>A tree that is taller and has more lanterns at each level.</summary>
    public static ModelKit LanternTree { get; } = ModelKit.InSteps(6, 6, 4, static level => new Sculptor()
        .At(default, default, new Vector3(0.7f + level * 0.1f),
            tree => tree.Put(Trees.FarOak(2), new(0, 0.3f, 0)).Paint(Bark).Post(default, 0.4f, 0.27f, 0.4f, 5)
            .Around(default, 3 + level * 2,
                static (s, i) => s.Paint(Bark).Rod(new(0, 2.4f, 1.15f), new(0, 1.6f - i % 2 * 0.3f, 1.2f), 0.015f, 3)
                .Glow(0.6f)
                .Paint(Papers[i % Papers.Length])
                .Turned(new(0, 1.22f - i % 2 * 0.3f, 1.2f), 6, (0, 0.09f), (0.12f, 0.2f), (0.28f, 0.2f), (0.4f, 0.09f))
                .Glow(0)))
        .When(level > 1, static s => s.Paint(Granite, Stone).Post(default, 1.3f, 1.25f, 0.12f, 10))
        .When(level > 2, static s => s.Around(default, 6, static (t, _) => t.Table(new(0, 0.1f, 0.75f), new(1, 0.38f, 0.36f))))
        .When(level > 3, static s => s.Glow(0.8f).Paint(Gold).Star(new(0, 4.6f, 0), 0.42f, 0.2f, 5, 0.2f)));
}
