namespace Modules.ZoneSimulation.Logic;

/// <summary>The result of checking whether an amount of one item can be taken.</summary>
public struct ItemDeductionInfo
{
    public Key ZoneType;
    public int DeductionAmount;
    public int RequestedAmount;
    public int CurrentAmount;
    public int AmountLeft;
    public int MissingAmount;

    /// <summary>Whether the player has the whole amount, without any hard currency.</summary>
    public bool HasEnough;

    /// <summary>The price of the missing amount.</summary>
    public ItemDeductionPayWithHardCurrencyInfo HardCurrencyInfo;
}
