namespace Pallmere.Design;

/// <summary>Three packages each; a larger one is a little cheaper by the piece.</summary>
internal sealed class ItemShopsSheet : ISheet
{
    private static readonly (int Amount, int Diamonds)[] EnergyPackages = [(30, 10), (80, 24), (200, 55)];

    /// <summary>The workbench's shop sells it too.</summary>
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
