namespace Pallmere.Game.Goods;

/// <summary>Shows a price in diamonds. Its owner handles the click and decides whether it can be pressed.</summary>
public sealed class PremiumButtonView : Component
{
    [UiRef(Own = true)] public Button PremiumButton = null!;

    /// <summary>Visible while the player is asked to confirm.</summary>
    [UiRef] public SceneObject Highlight = null!;
    [UiRef(Optional = true)] public SceneObject? DiamondIcon;

    [UiRef] private readonly Label _premiumPriceText = null!;

    public Label PremiumPriceText => _premiumPriceText;

    public int PremiumPrice
    {
        get;
        set
        {
            field = value;
            _premiumPriceText.Text = value < 1 ? Loca.GetText("free") : $"{value}";
            RefreshDiamondIcon();
        }
    }

    /// <summary>The centre of the button.</summary>
    public Vector3 ConfirmPremiumButtonGlobalPosition => Transform.ToWorldPoint(new Vector3(((Rectangle)Transform).Rect.Center, 0));

    public void RefreshDiamondIcon() => DiamondIcon?.ActiveSelf = PremiumPrice > 0;
}
