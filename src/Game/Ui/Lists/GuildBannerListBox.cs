namespace Pallmere.Game.Ui;

/// <summary>Lets the player choose one layer of a guild's banner, and shows it alone.</summary>
public sealed class GuildBannerListBox : BaseListBox<Sprite>
{
    [UiRef] public Image ImageField = null!;

    /// <summary>Whether the layer is the pattern, which is shown in the chosen colour. Shapes and symbols have their own colours.</summary>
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
