namespace Pallmere.Game.Social;

/// <summary>What banners are made of. The guild's design data counts the same lists.</summary>
public sealed class GuildBannerConfig : ConfiguredAsset
{
    public required Sprite[] BannerShapes { get; init; }

    /// <summary>Icons' names.</summary>
    public required string[] BannerGlyphs { get; init; }

    /// <summary>White, to be tinted.</summary>
    public required Sprite[] BannerPatterns { get; init; }

    public required Color[] BannerColors { get; init; }

    /// <summary>For a shape, a pattern and a colour: the tinted pattern, cut to the shape and framed.</summary>
    public required Func<int, int, int, Sprite> Cloth { get; init; }

    public required string NoGuildIcon { get; init; }
}

/// <summary>Draws a guild's banner.</summary>
public sealed class GuildBannerImage : Component
{
    [Install] public GuildBannerConfig GuildBannerConfig = null!;

    [UiRef] public Image Image = null!;
    [UiRef] public Image Glyph = null!;

    /// <param name="bannerId">None for the picture of no guild.</param>
    public void Show(string? bannerId)
    {
        if (bannerId == null)
            ResetGuildBanner();
        else
            UpdateBanner(GuildBannerIdViewData.ParseOrDefault(bannerId));
    }

    /// <summary>A part beyond its list is drawn as the nearest entry.</summary>
    public void UpdateBanner(GuildBannerIdViewData banner)
    {
        var config = GuildBannerConfig;
        Image.Sprite = config.Cloth(
            Within(config.BannerShapes, banner.ShapeId), Within(config.BannerPatterns, banner.PatternId),
            Within(config.BannerColors, banner.ColorId));
        Glyph.Sprite = Icons.Find(config.BannerGlyphs[Within(config.BannerGlyphs, banner.GlyphId)]);
        SceneObject.ActiveSelf = true;

        static int Within(Array list, int index) => Math.Clamp(index, 0, list.Length - 1);
    }

    public void InitAsLoading() => SceneObject.ActiveSelf = false;

    public void ResetGuildBanner()
    {
        Image.Sprite = Icons.Find(GuildBannerConfig.NoGuildIcon);
        Glyph.Sprite = null;
    }
}
