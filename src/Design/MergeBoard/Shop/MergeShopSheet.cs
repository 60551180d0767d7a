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
}
