/*
 * Holds the models of the trader's stall and of two decorations. The stall has two steps that
 * share counter, poles and plinths: step 0 has covered goods and a case on the large plinth, and
 * step 1 has a gift box and a basket on the counter. EventMerchantContent makes both steps and
 * shows one at a time.
 */
namespace Pallmere.Content.Events;

using static Palette;

public static class EventMerchantModels
{
    /// <summary>
    /// The plinths are this tall, and EventMerchantContent puts the goods at this height, so a
    /// change here moves both.
    /// </summary>
    public const float PlinthHeight = 0.5f;

    /// <summary>
    /// Roundabout takes the first five colours by index and Maypole takes them all, so there must
    /// be at least five.
    /// </summary>
    private static readonly Color[] Ribbons = [Poppy, Corn, Cornflower, Leaf, Lavender, Carrot];

    /// <summary>A stall that is closed at first. When it is open, its goods are on a counter.</summary>
    public static ModelKit Stall { get; } = ModelKit.InSteps(12, 4, 1, static step => new Sculptor()
        .Paint(Timber, Palette.Plank).Block(new(-0.1f, 0, -0.45f), new(1.9f, 0.7f, 0.55f))
        .Paint(Teal).Block(new(-0.1f, 0.7f, -0.45f), new(2, 0.07f, 0.65f))
        .Paint(Timber).Times(2, static (s, i) => s.Post(new(i * 1.9f - 1.05f, 0, 0.85f), 0.05f, 0.05f, 2.6f, 5))
        .Bunting(new(-1.05f, 2.55f, 0.85f), new(0.85f, 2.55f, 0.85f))
        .Paint(Teal, Shallows).Post(new(-2.1f, 0, 0), 0.88f, 0.84f, PlinthHeight, 10)
        .Post(new(1.5f, 0, 0), 0.42f, 0.38f, PlinthHeight, 8).Post(new(2.5f, 0, 0), 0.46f, 0.42f, PlinthHeight, 8)
        .When(step == 0, static s => s.Paint(Straw, Cream).Block(new(-0.1f, 0.77f, -0.45f), new(1.8f, 0.35f, 0.55f), top: 0.8f)
            .Case(new(-2.1f, PlinthHeight, 0), 0.6f, 20))
        .When(step == 1, static s => s.Put(TreasureModels.GiftBox.Shape(0), new(-0.7f, 0.77f, -0.45f), 15, 0.4f)
            .Put(Tools.Basket(Corn), new(0.5f, 0.77f, -0.45f))));

    /// <summary>
    /// The gilded poles start at 0.25 and are 1.7 long, so they end at 1.95, right under the
    /// canopy. Bodies are at 0.75 for even i and 0.95 for odd i; head, muzzle and saddle add the
    /// same i % 2 * 0.2f and must keep it to stay together.
    /// </summary>
    public static ModelKit Roundabout { get; } = ModelKit.Of(6, 6, static () => new Sculptor()
        .Paint(Brick, Poppy).Post(default, 1.42f, 1.38f, 0.25f, 12)
        .Paint(Amber, Corn).Post(new(0, 0.25f, 0), 0.22f, 0.18f, 1.9f, 8).Post(new(0, 1.95f, 0), 1.42f, 1.42f, 0.2f, 12)
        .Paint(Teal, Shallows).Post(new(0, 2.15f, 0), 1.45f, 0, 0.75f, 12)
        .Pennant(new(0, 2.75f, 0), 0.5f, Poppy)
        .Around(default, 5, static (s, i) => s
            .Paint(Gold).Post(new(0, 0.25f, 1), 0.03f, 0.03f, 1.7f, 4)
            .Paint(Cream, Wool).Blob(new(0, 0.75f + i % 2 * 0.2f, 1), new(0.34f, 0.2f, 0.18f), 0, 1, 0)
            .Ball(new(0.3f, 1.05f + i % 2 * 0.2f, 1), 0.14f)
            .Paint(Carrot).Box(new(0.47f, 1.03f + i % 2 * 0.2f, 1), new(0.14f, 0.06f, 0.08f))
            .Paint(Ribbons[i]).Box(new(-0.04f, 0.94f + i % 2 * 0.2f, 1), new(0.24f, 0.06f, 0.26f))));

    /// <summary>
    /// There is one ribbon for each colour, from 2.62 near the pole down to 0.05 at a distance of
    /// 0.68.
    /// </summary>
    public static ModelKit Maypole { get; } = ModelKit.Of(3, 3, static () => new Sculptor()
        .Paint(Stone).Post(default, 0.3f, 0.24f, 0.2f, 8)
        .Paint(Cream).Post(new(0, 0.2f, 0), 0.07f, 0.05f, 2.6f, 6)
        .Paint(Moss, Leaf).Blob(new(0, 2.7f, 0), new(0.26f, 0.14f, 0.26f))
        .Paint(Gold).Ball(new(0, 2.92f, 0), 0.1f)
        .Around(default, Ribbons.Length, static (s, i) => s.Paint(Ribbons[i])
            .Plank(new(0, 2.62f, 0.1f), new(0, 0.05f, 0.68f), 0.09f, 0.02f, Vector3.UnitZ)));
}
