namespace Pallmere.Content.Story;

using static Palette;

public static class FeastModels
{
    public static ModelKit LongTable { get; } = ModelKit.Of(2, 6, static () => new Sculptor()
        .Table(default, new(0.9f, 0.72f, 2.8f))
        .Paint(Daisy).Box(new(0, 0.72f, 0), new(0.96f, 0.05f, 2.86f))
        .Paint(Poppy).Box(new(0, 0.75f, 0), new(0.3f, 0.02f, 2.9f))
        .Paint(Chestnut, Cream)
            .Post(new(0, 0.76f, 0), 0.27f, 0.27f, 0.2f, 10)
            .Paint(Blossom, Daisy)
            .Post(new(0, 0.96f, 0), 0.18f, 0.18f, 0.16f, 10)
        .Paint(Poppy).Ball(new(0, 1.16f, 0), 0.06f)
        .Paint(Amber, Carrot).Post(new(0, 0.76f, -0.75f), 0.2f, 0.25f, 0.1f, 10)
        .Paint(Gold, Corn).Post(new(0, 0.76f, 0.65f), 0.18f, 0.18f, 0.14f)
        .Loaf(new(0, 0.84f, -1.15f), 0.8f).Blooms(new(0, 0.76f, 1.1f), 0.2f, Cornflower)
        .Times(4, static (s, i) => s.Twice(side => side.Paint(Teal).Post(new(0.34f, 0.75f, i * 0.7f - 1.05f), 0.09f, 0.12f, 0.025f)))
        .Times(2, static (s, i) => s.Paint(Timber)
            .Post(new(0, 0, i * 2.9f - 1.45f), 0.05f, 0.04f, 2.5f, 5)
            .Lantern(new(0, 2.05f, i * 2.6f - 1.3f)))
        .Bunting(new(0, 2.45f, -1.45f), new(0, 2.45f, 1.45f)));
}
