namespace Pallmere.Game.Goods;

/// <summary>A find on its shelf. It is only a shadow until the player has one.</summary>
public sealed class CollectionItemView : Component
{
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public Image IconImage = null!;
    [UiRef] public Label Amount = null!;
    [UiRef] public SceneObject Glow = null!;
    public Color MissingColor;

    public void SetData(ZoneIntData find, bool glow)
    {
        Icon.ZoneType = find.ZoneType;
        IconImage.Color = find.Value > 0 ? Color.White : MissingColor;
        Amount.Text = StringViewFormatter.IntToStringSeparator(find.Value);
        Glow.ActiveSelf = glow;
    }
}
