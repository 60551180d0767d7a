namespace Pallmere.Design;

/// <summary>Defines three packages for each resource. In a larger package a single item is a little cheaper.</summary>
internal sealed class ItemShopsSheet : ISheet
{
    private static readonly (int Amount, int Diamonds)[] EnergyPackages = [(30, 10), (80, 24), (200, 55)];

    /// <summary>The smallest package, which the shop of the merge board sells as well.</summary>
    public static (int Amount, int Diamonds) SmallestEnergyPackage => EnergyPackages[0];

    public void Write()
    {
        Sell(Energy, EnergyPackages);
        Sell(RiftEnergy, EnergyPackages);
        Sell(SoftCurrency, (150, 10), (500, 30), (1500, 80));
        Sell(DynamiteRegular, (1, 8), (3, 22), (8, 55));
    }

    private static void Sell(Key item, params (int Amount, int Diamonds)[] packages) => Add(new ZoneSpecialOfferShopConfig
    {
        ZoneType = item, StackSize = [.. packages.Select(package => package.Amount)],
        HcCost = [.. packages.Select(package => package.Diamonds)],
    });
}
