using System.Globalization;

namespace Pallmere.Game.Ui;

/// <summary>A button that asks for one good. Its owner shows it anew when the goods change, and decides whether it can be pressed.</summary>
public sealed class CostButtonWidget : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef(Own = true)] public Button CostButton = null!;
    [UiRef] public ZoneTypeImage ItemImage = null!;
    [UiRef] public Label ItemPriceText = null!;

    /// <summary>{0} is what the player has, {1} what is asked.</summary>
    public string TextFormat = "{0}/{1}";
    public Color ConditionSatisfiedTextColor = Color.White;
    public Color ConditionUnSatisfiedTextColor = Color.White;

    /// <summary>What the button looks like while the player can't pay; it stays pressable. Without it only the price has another colour.</summary>
    public ControlStyle? LackingStyle;

    private (ControlStyle? Button, TextStyle Price)? _usualStyles;
    private Action<ZoneIntData>? _onCostButtonClicked;

    public ZoneIntData Cost { get; private set; }

    public bool Interactable { set => CostButton.Interactable = value; }

    /// <summary>In place of the amounts.</summary>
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
