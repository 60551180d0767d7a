namespace Pallmere.Game.Social;

/// <summary>Lets the player choose the four parts of a banner.</summary>
public sealed class GuildSettingsBannerPanelView : Component
{
    [Install] public GuildBannerConfig GuildBannerConfig = null!;

    [UiRef] public GuildBannerListBox ShapesListBox = null!;
    [UiRef] public GuildBannerListBox GlyphListBox = null!;
    [UiRef] public GuildBannerListBox PatternListBox = null!;
    [UiRef] public ColorPresetGroupWidget ColorGroupWidget = null!;
    [UiRef] public GuildBannerImage GuildBannerImage = null!;

    private Action<GuildBannerIdViewData>? _onBannerChange;

    public GuildBannerIdViewData BannerId
    {
        get;
        private set
        {
            field = value;
            GuildBannerImage.UpdateBanner(value);
            _onBannerChange?.Invoke(value);
        }
    }

    public void OnLoaded(Action<GuildBannerIdViewData> onBannerChange)
    {
        _onBannerChange = onBannerChange;
        ShapesListBox.OnValueChanged += shape => BannerId = BannerId with { ShapeId = shape };
        GlyphListBox.OnValueChanged += glyph => BannerId = BannerId with { GlyphId = glyph };
        PatternListBox.OnValueChanged += pattern => BannerId = BannerId with { PatternId = pattern };
        ColorGroupWidget.OnSelectionChangedEvent += color =>
        {
            BannerId = BannerId with { ColorId = color };
            PatternListBox.PatternColor = GuildBannerConfig.BannerColors[color];
        };
    }

    /// <summary>Shows a banner. Each selector reports the nearest part that exists, so the edited banner is always valid.</summary>
    public void Init(GuildBannerIdViewData banner)
    {
        ShapesListBox.Init(GuildBannerConfig.BannerShapes, banner.ShapeId, allowOptionCycling: false);
        GlyphListBox.Init(
            [.. GuildBannerConfig.BannerGlyphs.Select(static name => Icons.Find(name)!)], banner.GlyphId, allowOptionCycling: false);
        PatternListBox.Init(GuildBannerConfig.BannerPatterns, banner.PatternId, allowOptionCycling: false);
        ColorGroupWidget.Init(GuildBannerConfig.BannerColors, banner.ColorId);
    }
}
