namespace Pallmere.Game.Goods;

/// <summary>Shows a price in diamonds. Its owner handles the click and decides whether it can be pressed.</summary>
public sealed class PremiumButtonView : Component
{
    [UiRef(Own = true)] public Button PremiumButton = null!;

    /// <summary>Visible while the player is asked to confirm.</summary>
    [UiRef] public SceneObject Highlight = null!;
    [UiRef(Optional = true)] public SceneObject? DiamondIcon;

    [UiRef] private readonly Label _premiumPriceText = null!;

    /// <summary>
    /// The distance of the question from the centre of the button. It lies beside a button that appears where the player has just clicked
    /// something else, because more clicks there must not buy anything.
    /// </summary>
    private Vector3 _confirmPremiumButtonLocalPosition = Vector3.Zero;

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

    public Vector3 ConfirmPremiumButtonGlobalPosition =>
        Vector3.Transform(new Vector3(((Rectangle)Transform).Rect.Center, 0) + _confirmPremiumButtonLocalPosition, Transform.ToWorld);

    public void RefreshDiamondIcon() => DiamondIcon?.ActiveSelf = PremiumPrice > 0;
}
