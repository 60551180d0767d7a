namespace Pallmere.Game.Goods;

/// <summary>Asks the player to pay, and offers what is missing. It takes nothing itself: the caller's zone action does.</summary>
public interface IItemDeductionService : IBaseService
{
    void Deduct(ItemDeductionService.DeductionData deductionData);

    /// <summary>Whether a click leads anywhere: to the payment, to an offer, or to the building that is missing.</summary>
    bool IsPayButtonInteractable(IReadOnlyList<ZoneIntData> costs);
}
