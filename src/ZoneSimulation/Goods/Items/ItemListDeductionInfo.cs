namespace Modules.ZoneSimulation.Logic;

public struct ItemListDeductionInfo
{
    public List<ItemDeductionInfo> Infos;

    /// <summary>Whether the player can pay, including with hard currency if that was allowed.</summary>
    public bool HasEnough;

    /// <summary>The price of all missing amounts together.</summary>
    public ItemDeductionPayWithHardCurrencyInfo HardCurrencyInfo;
}
