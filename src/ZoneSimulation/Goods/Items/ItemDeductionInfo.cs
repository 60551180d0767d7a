namespace Modules.ZoneSimulation.Logic;

/// <summary>What taking an amount of one item would mean.</summary>
public struct ItemDeductionInfo
{
    public Key ZoneType;
    public int DeductionAmount;
    public int RequestedAmount;
    public int CurrentAmount;
    public int AmountLeft;
    public int MissingAmount;

    /// <summary>The player's own stock covers the request, whatever hard currency could add.</summary>
    public bool HasEnough;

    /// <summary>The price of what is missing.</summary>
    public ItemDeductionPayWithHardCurrencyInfo HardCurrencyInfo;
}

public struct ItemListDeductionInfo
{
    public List<ItemDeductionInfo> Infos;

    /// <summary>The request can be met, with hard currency where that was allowed.</summary>
    public bool HasEnough;

    /// <summary>The price of everything that is missing.</summary>
    public ItemDeductionPayWithHardCurrencyInfo HardCurrencyInfo;
}
