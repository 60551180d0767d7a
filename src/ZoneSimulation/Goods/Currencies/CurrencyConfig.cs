namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneHardCurrencyConversionConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public int ResourceConversionRate;
    public int ResourceQuestsConversionRate;
    public int BatchSize;
}

/// <summary>Sells stacks of an item. The price of each stack has the same index as its size.</summary>
[JsonRecord]
public struct ZoneSpecialOfferShopConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public List<int> StackSize;
    public List<int> HcCost;

    public readonly bool TryGetPriceForItemAndStackSize(int stackSize, out int price)
    {
        var index = StackSize.IndexOf(stackSize);
        var isPriced = index >= 0 && index < HcCost.Count;
        price = isPriced ? HcCost[index] : int.MaxValue;
        return isPriced;
    }
}
