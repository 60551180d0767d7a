namespace Pallmere.Game.Goods;

public static class DiamondPayments
{
    /// <summary>Asks the player to confirm the price on the button, and then calls back.</summary>
    public static void PayDiamonds(this IItemDeductionService service, PremiumButtonView button, Action onAgreed) => service.Deduct(new()
    {
        Costs = [new ZoneIntData(Key.HardCurrency, button.PremiumPrice)],
        OnPlayerExecuteDeductionAction = _ => onAgreed(),
        PremiumButton = button,
    });
}
