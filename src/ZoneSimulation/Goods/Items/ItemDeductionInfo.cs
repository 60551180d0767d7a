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

public struct ItemListDeductionInfo
{
    public List<ItemDeductionInfo> Infos;

    /// <summary>Whether the player can pay, including with hard currency if that was allowed.</summary>
    public bool HasEnough;

    /// <summary>The price of all missing amounts together.</summary>
    public ItemDeductionPayWithHardCurrencyInfo HardCurrencyInfo;
}
