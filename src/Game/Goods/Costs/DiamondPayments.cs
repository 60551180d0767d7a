namespace Pallmere.Game.Goods;

public static class DiamondPayments
{
    /// <summary>Asks for the price that the button shows, and calls back when the player has agreed to it.</summary>
    public static void PayDiamonds(this IItemDeductionService service, PremiumButtonView button, Action onAgreed) => service.Deduct(new()
    {
        Costs = [new ZoneIntData(Key.HardCurrency, button.PremiumPrice)],
        OnPlayerExecuteDeductionAction = _ => onAgreed(),
        PremiumButton = button,
    });
}
