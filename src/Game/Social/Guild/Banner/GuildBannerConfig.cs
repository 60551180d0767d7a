namespace Pallmere.Game.Social;

/// <summary>Contains the parts of banners. The guild's design data contain the number of entries in each list.</summary>
public sealed class GuildBannerConfig : ConfiguredAsset
{
    public required Sprite[] BannerShapes { get; init; }

    /// <summary>The names of the icons.</summary>
    public required string[] BannerGlyphs { get; init; }

    /// <summary>The patterns, which are white so that they can be tinted.</summary>
    public required Sprite[] BannerPatterns { get; init; }

    public required Color[] BannerColors { get; init; }

    /// <summary>
    /// Returns the tinted pattern, cut to the shape and with a border. The arguments are the shape, the pattern and the colour.
    /// </summary>
    public required Func<int, int, int, Sprite> Cloth { get; init; }

    public required string NoGuildIcon { get; init; }
}
