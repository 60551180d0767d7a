namespace Pallmere.Backend.Campaigns;

[LoggerTag]
public enum CrmLogger
{
    Crm_Service = 0,
}

public enum CrmContentType
{
    NONE = 0,
    CONTENT_TYPE_INTERSTITIAL = 1,
    CONTENT_TYPE_LINK_INTERSTITIAL = 2,
    CONTENT_TYPE_PUSH_INTERSTITIAL = 3,
    CONTENT_TYPE_HIDDEN = 4,
    CONTENT_TYPE_SCREEN = 5,
    ALL = 6,
}

/// <summary>What happens when a campaign item is accepted.</summary>
public sealed record CtaContentVO([property: JsonProperty("id")] string? Id, [property: JsonProperty("value")] string? Value = null);

/// <summary>A campaign item as the backend sends it and as the cache file keeps it.</summary>
public abstract record ContentVO
{
    [JsonProperty("id")] public string? Id { get; init; }

    /// <summary>Identifies the item when answers are merged and when the player's reaction is reported.</summary>
    [JsonProperty("targetId")] public string? TargetId { get; init; }

    /// <summary>The item's kind, for logs only. The kind that counts is the key under which the item arrives.</summary>
    [JsonProperty("type")] public string? ContentType { get; init; }

    [JsonProperty("priority")] public int Priority { get; init; }

    [JsonProperty("displayPoints")] public string[]? DisplayPoints { get; init; }

    [JsonProperty("validFrom")] public string? ValidFrom { get; init; }

    [JsonProperty("validTo")] public string? ValidTo { get; init; }

    public CrmContentType Type
    {
        get
        {
            if (!Enum.TryParse<CrmContentType>(ContentType, out var type))
                CoreLogger.Warning(CrmLogger.Crm_Service, $"Cannot parse: {ContentType} to enum");
            return type;
        }
    }
}

/// <summary>A single picture that leads to one action.</summary>
public sealed record InterstitialVO : ContentVO
{
    [JsonProperty("acceptOnView")] public bool AcceptOnView { get; init; }

    [JsonProperty("cta")] public CtaContentVO? Cta { get; init; }

    [JsonProperty("imageLocation")] public string? ImageLocation { get; init; }
}

/// <summary>An action without anything to show.</summary>
public sealed record HiddenVO : ContentVO
{
    [JsonProperty("offerId")] public string? OfferId { get; init; }

    [JsonProperty("cta")] public CtaContentVO? Cta { get; init; }
}

/// <summary>The content for the elements of a prepared screen.</summary>
public sealed record ScreenVO : ContentVO
{
    [JsonProperty("components")] public ScreenComponentVOWrapper?[]? Components { get; init; }

    [JsonProperty("screenId")] public string? ScreenId { get; init; }

    [JsonProperty("acceptOnView")] public bool AcceptOnView { get; init; }

    /// <summary>The texts by language, such as "en_US", and then by their translation id.</summary>
    [JsonProperty("translations")] public Dictionary<string, Dictionary<string, string?>?>? Translations { get; init; }
}

/// <summary>An element of the backend's list. Each member that isn't null is a separate item.</summary>
public sealed record ContentVOWrapper(
    [property: JsonProperty("interstitial")] InterstitialVO? Interstitial = null,
    [property: JsonProperty("screen")] ScreenVO? Screen = null,
    [property: JsonProperty("hidden")] HiddenVO? Hidden = null);

/// <summary>Tells which button of a screen has accepted it.</summary>
public sealed record AdditionalTrackingInformation(
    [property: JsonProperty("buttonId")] int ButtonId, [property: JsonProperty("ctaId")] string? CtaId);
