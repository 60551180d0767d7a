using Category = Modules.ZoneSimulation.Config.ZoneMergeTwoEnergyShopItemCategory;

namespace Pallmere.Design;

internal sealed class MergeShopSheet : ISheet
{
    public void Write() => Set(new ZoneMergeTwoShopConfig
    {
        EnergyShop = new()
        {
            EnergyItems =
            [
                Offer(MergeTwoEnergy, Category.MergeEnergy), Offer(Energy, Category.ExplorationEnergy),
                Offer(RiftEnergy, Category.ExplorationEnergy),
            ],
        },
        DiamondShop = new()
        {
            DiamondItems =
            [
                Pack(1, diamonds: 80, price: 1.99), Pack(2, diamonds: 250, price: 4.99) with { isPopularOffer = true },
                Pack(3, diamonds: 600, price: 9.99) with { isBestOffer = true },
            ],
        },
        DailyResetTime = new() { Hour = 4 },
    });

    /// <summary>The first one is free for a player who has no shop yet.</summary>
    private static ZoneMergeTwoEnergyShopItemConfig Offer(Key energy, Category category) => new()
    {
        EntityId = NewId($"MergeShop/{energy}"),
        HeadlineText = $"{energy}.name",
        Reward = 50 * energy,
        Cost = [10, 20, 40],
        FreePurchaseAmount = 1,
        Category = category,
    };

    private static ZoneMergeTwoDiamondShopItemConfig Pack(int number, int diamonds, double price) =>
        new() { HeadlineText = $"ui.merge.shop.pack{number}", Icon = HardCurrency, DiamondAmount = diamonds, Price = price };
}
