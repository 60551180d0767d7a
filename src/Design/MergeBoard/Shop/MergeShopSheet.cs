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
                Offer(50 * MergeTwoEnergy, Category.MergeEnergy, 10, 20, 40), AsInItsOwnShop(Energy), AsInItsOwnShop(RiftEnergy),
            ],
        },
        DailyResetTime = new() { Hour = 4 },
    });

    private static ZoneMergeTwoEnergyShopItemConfig AsInItsOwnShop(Key energy)
    {
        var (amount, diamonds) = ItemShopsSheet.SmallestEnergyPackage;
        return Offer(amount * energy, Category.ExplorationEnergy, diamonds);
    }

    /// <summary>Creates an offer. The first one is free for a player who hasn't unlocked the shop yet.</summary>
    /// <param name="prices">The prices of the first purchase on a day, the second and so on.</param>
    private static ZoneMergeTwoEnergyShopItemConfig Offer(ZoneIntData energy, Category category, params int[] prices) => new()
    {
        EntityId = NewId($"MergeShop/{energy.ZoneType}"),
        HeadlineText = $"{energy.ZoneType}.name",
        Reward = energy,
        Cost = [.. prices],
        FreePurchaseAmount = 1,
        Category = category,
    };
}
