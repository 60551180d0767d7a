/*
 * Fills a tooltip with one pooled row per reward, taken from the list in Extra; without a list it
 * stays empty.
 */
namespace Pallmere.Game.Shop;

/// <summary>Lists random rewards with their probabilities.</summary>
[Spare]
public sealed class RewardDropChanceTooltipView : GameTooltipView
{
    [UiRef] public UiPooledItemsHandler ItemPoolHandler = null!;

    protected override void Fill()
    {
        var rewards = (List<ZoneWeightedReward>?)Extra ?? [];
        var sum = rewards.Sum(reward => reward.Weight);
        ItemPoolHandler.DespawnAll();
        foreach (var (index, reward) in rewards.Index())
        {
            // The chance is the share of the total weight, so weights of 1 and 3 give 25 and 75. A
            // total of zero would otherwise be a divisor.
            ItemPoolHandler.Spawn<ChestEventChestContentTooltipChanceItemView>().Setup(
                reward.Value.ZoneType, reward.Value.Value, sum == 0 ? 0 : reward.Weight * 100 / sum, showBackground: index % 2 == 1,
                isDailyReward: false, isFragmentReward: false);
        }
    }
}
