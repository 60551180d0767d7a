/*
 * Describes the parts of a screen as the backend sends them. A wrapper carries a component under
 * the key of its kind, and ScreenElementLoader uses GetId to find the elements that it fills.
 */
namespace Pallmere.Backend.Campaigns;

/// <summary>The content of all elements whose <see cref="CRMScreenElementBase.CrmId"/> is this component's id.</summary>
public abstract record ScreenComponentVO
{
    [JsonProperty("id")] public string? Id { get; init; }
}

public sealed record TextComponentVO([property: JsonProperty("translation")] string? TranslationId) : ScreenComponentVO;

public sealed record OfferComponentVO : ScreenComponentVO;

public sealed record EnumComponentVO([property: JsonProperty("value")] string? Value) : ScreenComponentVO;

public sealed record ImageComponentVO([property: JsonProperty("url")] string? Url) : ScreenComponentVO
{
    /// <summary>
    /// Not part of the JSON, so it is null after reading and has to be set before the image element
    /// is filled.
    /// </summary>
    [JsonIgnore] public CachedWebImage? LoadedImage { get; set; }
}

public sealed record ButtonTitleVO([property: JsonProperty("translation")] string? TranslationId);

public sealed record ButtonComponentVO(
    [property: JsonProperty("title")] ButtonTitleVO? ButtonTitle, [property: JsonProperty("cta")] CtaContentVO? CTA) : ScreenComponentVO;

public sealed record ScreenComponentVOWrapper(
    [property: JsonProperty("text")] TextComponentVO? Text = null,
    [property: JsonProperty("offer")] OfferComponentVO? Offer = null,
    [property: JsonProperty("enum")] EnumComponentVO? Enum = null,
    [property: JsonProperty("image")] ImageComponentVO? Image = null,
    [property: JsonProperty("button")] ButtonComponentVO? Button = null)
{
    /// <summary>
    /// The first component that isn't null decides, in the order written. An offer without an id
    /// beside a button with the id "buy" gives an empty id, not "buy".
    /// </summary>
    public string GetId() => (Text ?? Offer ?? Enum ?? Image ?? (ScreenComponentVO?)Button)?.Id ?? "";
}
