/*
 * Wraps an action without pictures; the inherited empty Images list means nothing is downloaded.
 */
namespace Pallmere.Backend.Campaigns;

public sealed class HiddenModel(HiddenVO? data) : ContentModel<HiddenVO>(data)
{
    public CtaContentVO? CallToAction => ValueObject.Cta;
}
