namespace Pallmere.Game.Goods;

/// <summary>
/// Asks the player to pay, and offers missing items. It doesn't take anything itself, because the caller's zone action does.
/// </summary>
public interface IItemDeductionService : IBaseService
{
    void Deduct(ItemDeductionService.DeductionData deductionData);

    /// <summary>Whether a click has any effect: the payment, an offer, or a way to a missing building.</summary>
    bool IsPayButtonInteractable(IReadOnlyList<ZoneIntData> costs);
}
