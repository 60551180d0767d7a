namespace Modules.ZoneSimulation.Logic;

/// <summary>A price in hard currency, and whether the player can pay it.</summary>
public struct ItemDeductionPayWithHardCurrencyInfo
{
    public bool UseHardCurrency;
    public int NeededAmount;
    public int DeductionAmount;
    public int CurrentAmount;
    public int AmountLeft;
    public int MissingAmount;
    public bool HasEnough;
    public bool CanBeConverted;

    /// <summary>The first item that has no price, and the building that would produce it.</summary>
    public Key InconvertibleResource;
    public Key? MissingBuilding;

    public readonly ItemDeductionInfo ConvertToItemDeductionInfo() => new()
    {
        ZoneType = Key.HardCurrency,
        DeductionAmount = DeductionAmount,
        RequestedAmount = NeededAmount,
        CurrentAmount = CurrentAmount,
        AmountLeft = AmountLeft,
        MissingAmount = MissingAmount,
        HasEnough = HasEnough,
    };

    public readonly override string ToString() =>
        $"UseHardCurrency: {UseHardCurrency}, NeededAmount: {NeededAmount}, DeductionAmount: {DeductionAmount}, " +
        $"CurrentAmount: {CurrentAmount}, AmountLeft: {AmountLeft}, MissingAmount: {MissingAmount}, HasEnough: {HasEnough}";
}
