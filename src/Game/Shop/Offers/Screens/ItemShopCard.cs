/*
 * Shows one package and starts its purchase through the deduction service. Initialize must run
 * before the first click, because the click handler is added once on creation and reads the
 * callback, end time and price that were set last.
 */
namespace Pallmere.Game.Shop;

public sealed class ItemShopCard : Component
{
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public PremiumButtonView BuyButton = null!;
    [UiRef] public Label Text = null!;
    [UiRef] public ZoneTypeImage ZoneTypeImage = null!;

    private Action _buyCallback = null!;
    private DateTime _timeOut;

    /// <param name="timeOut">The end of the offer, or the default value if there is none.</param>
    public void Initialize(int amount, int diamonds, Action buyCallback, Key type, DateTime timeOut)
    {
        BuyButton.PremiumPrice = diamonds;
        Text.Text = $"+{amount}";
        ZoneTypeImage.ZoneType = type;
        _buyCallback = buyCallback;
        _timeOut = timeOut;
    }

    protected override void OnCreated() => BuyButton.PremiumButton.Clicked.Add(Buy);

    /// <summary>
    /// The cost is the price that the button holds at the moment of the click. The callback is
    /// handed over as the action of the deduction and isn't called here directly.
    /// </summary>
    private void Buy() => ItemDeductionService.Deduct(new ItemDeductionService.DeductionData
    {
        Costs = [new ZoneIntData(Key.HardCurrency, BuyButton.PremiumPrice)],
        PremiumButton = BuyButton,
        TimeOut = _timeOut,
        OnPlayerExecuteDeductionAction = _ => _buyCallback(),
    });
}
