using System.Globalization;

namespace Pallmere.Game.Ui;

/// <summary>
/// A button with a price in one item. Its owner updates it when the player's items change, and decides whether it can be pressed.
/// </summary>
public sealed class CostButtonWidget : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef(Own = true)] public Button CostButton = null!;
    [UiRef] public ZoneTypeImage ItemImage = null!;
    [UiRef] public Label ItemPriceText = null!;

    /// <summary>The format of the price: {0} is what the player has, and {1} is what the button costs.</summary>
    public string TextFormat = "{0}/{1}";
    public Color ConditionSatisfiedTextColor = Color.White;
    public Color ConditionUnSatisfiedTextColor = Color.White;

    /// <summary>
    /// The style of the button while the player can't pay. It can still be pressed. Without a style, only the price changes its colour.
    /// </summary>
    public ControlStyle? LackingStyle;

    private (ControlStyle? Button, TextStyle Price)? _usualStyles;
    private Action<ZoneIntData>? _onCostButtonClicked;

    public ZoneIntData Cost { get; private set; }

    public bool Interactable { set => CostButton.Interactable = value; }

    /// <summary>Replaces the amounts by a text.</summary>
    public string Text { set { ItemPriceText.Text = value; ItemPriceText.Color = ConditionSatisfiedTextColor; } }

    public void SetInitialData(ZoneIntData costs, Action<ZoneIntData>? onCostButtonClicked)
    {
        Cost = costs;
        _onCostButtonClicked = onCostButtonClicked;
        var owned = InfoService.Player.Items.GetAmount(costs.ZoneType, TimeService.GetDateTimeNow());
        ItemImage.ZoneType = costs.ZoneType;
        ItemPriceText.Text = string.Format(CultureInfo.InvariantCulture, TextFormat, owned, costs.Value);
        ShowWhetherPayable(owned >= costs.Value);
    }

    public void OnCostButtonClicked() => _onCostButtonClicked?.Invoke(Cost);

    protected override void OnCreated() => CostButton.Clicked.Add(OnCostButtonClicked);

    private void ShowWhetherPayable(bool isPayable)
    {
        if (LackingStyle is not { Text: { } lackingPrice })
        {
            ItemPriceText.Color = isPayable ? ConditionSatisfiedTextColor : ConditionUnSatisfiedTextColor;
            return;
        }

        var usual = _usualStyles ??= (CostButton.Style, ItemPriceText.Style);
        CostButton.Style = isPayable ? usual.Button : LackingStyle;
        ItemPriceText.Style = isPayable ? usual.Price : lackingPrice;
    }
}
