/*
 * Wraps an item with a single picture, listed in Images so that the item waits for its download.
 */
namespace Pallmere.Backend.Campaigns;

public sealed class InterstitialModel(InterstitialVO? data) : ContentModel<InterstitialVO>(data)
{
    public CachedWebImage Image { get; } = new(data?.ImageLocation);

    public CtaContentVO? CallToAction => ValueObject.Cta;

    public override IReadOnlyList<CachedWebImage> Images => [Image];
}
