namespace Pallmere.Game.Ui;

/// <summary>Picks one layer of a guild's banner and shows it alone.</summary>
public sealed class GuildBannerListBox : BaseListBox<Sprite>
{
    [UiRef] public Image ImageField = null!;

    /// <summary>The layer is the pattern, which has the chosen colour. Shapes and glyphs keep their own.</summary>
    public bool PatternOnly;
    public float GlyphScale = 1;

    public Color PatternColor
    {
        get;
        set
        {
            field = value;
            OnUpdateView();
        }
    } = Color.White;

    protected override void OnUpdateView()
    {
        ImageField.Sprite = HasSelection ? Options[SelectedIndex] : null;
        ImageField.Color = PatternOnly ? PatternColor : Color.White;
        ImageField.Transform.LocalScale = new Vector3(GlyphScale);
    }
}
