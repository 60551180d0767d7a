namespace Pallmere.Content.Events;

using static Palette;

public static class RiftModels
{
    /// <summary>An old well with a ladder, and a light far down in it.</summary>
    public static ModelKit RiftWell { get; } = ModelKit.Built(7, 7, static () => new Sculptor()
            .Paint(Slate, Stone).Post(default, 1.7f, 1.62f, 0.12f, 12)
            .Times(2, static (well, row) => well.Facing(new(0, 0.12f + row * 0.31f, 0), row * 15, s => s.Around(default, 12, (t, i) => t
                .Paint(Color.Lerp(Slate, Stone, (i * 7 + row * 3) % 5 / 4f)).Block(new(0, 0, 1.1f), new(0.62f, 0.3f, 0.32f)))))
            .Glow(0.9f)
                .Paint(Teal)
                .Post(new(0, 0.5f, 0), 1, 1, 0.02f, 12)
                .Paint(Ice)
                .Post(new(0, 0.52f, 0), 0.55f, 0.55f, 0.01f, 12)
                .Glow(0)
            .Ladder(new(0.2f, 0.3f, 0.5f), new(0.3f, 1.7f, 1.05f))
            .Twice(static s => s.Paint(Slate, Stone)
                .Block(new(1.35f, 0, 0), new(0.4f, 1.7f, 0.45f))
                .Blooms(new(1.05f, 0.1f, -1.1f), 0.28f, Lavender))
            .Paint(Plum, Lavender)
                .Hoop(new(0, 1.7f, 0), 1.55f, 0.36f, 0.4f, 7, 180)
                .Lumps(new(-1.1f, 2.55f, -0.05f), 0.3f, 3, 0.27f, Moss, Leaf)
            .Paint(Straw).Rod(new(0, 2.95f, 0), new(0, 2.3f, 0), 0.02f))
        .With(new KitPart("Key", new(0, 2.1f, 0), static s => s.Glow(0.4f).Paint(Gold).Hoop(default, 0.22f, 0.09f, 0.08f, 8)
            .Box(new(0, -0.5f, 0), new(0.09f, 0.62f, 0.08f)).Box(new(0.12f, -0.68f, 0), new(0.18f, 0.2f, 0.07f)),
                new(Spin: new(0, 50, 0)))) with { AlwaysRuns = true };
}
