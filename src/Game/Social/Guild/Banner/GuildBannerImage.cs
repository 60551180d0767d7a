namespace Pallmere.Game.Social;

/// <summary>Draws a guild's banner.</summary>
public sealed class GuildBannerImage : Component
{
    [Install] public GuildBannerConfig GuildBannerConfig = null!;

    [UiRef] public Image Image = null!;
    [UiRef] public Image Glyph = null!;

    /// <param name="bannerId">The banner's text. Null shows the picture for players without a guild.</param>
    public void Show(string? bannerId)
    {
        if (bannerId == null)
            ResetGuildBanner();
        else
            UpdateBanner(GuildBannerIdViewData.ParseOrDefault(bannerId));
    }

    /// <summary>Shows a banner. An index beyond its list is replaced with the nearest entry.</summary>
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
