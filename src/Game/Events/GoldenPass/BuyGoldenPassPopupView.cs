/*
 * Fills the popup that sells the golden lane. SetInitialData puts the best rewards into one row of
 * images and the totals of the other rewards into a second row. GetOtherGoldenPassRewards chooses
 * and orders those totals; it is static and receives the counting function as a parameter, so it
 * works without an open popup.
 */
using static Modules.ZoneSimulation.Config.ZoneGoldenPassPassType;

namespace Pallmere.Game.Events;

public sealed class BuyGoldenPassPopupView() : BaseBuyPassPopupView(GoldenPass)
{
    /// <summary>The first place shows the production slot, if it is among the rewards.</summary>
    [UiRef] public RewardImageWithTooltip[] MilestoneRewards = [];
    [UiRef] public RewardImageWithTooltip[] OtherRewards = [];
    [UiRef] public LocalizedMeshText RewardsDescription = null!;

    /// <summary>Returns the most frequent treasure, diamonds, energy, and the second treasure.</summary>
    public static List<ZoneIntData> GetOtherGoldenPassRewards(IEnumerable<Key> treasureTypes, Func<Key, int> totalOf)
    {
        // Treasures that the lane doesn't contain are dropped. Those with equal totals keep the
        // order of treasureTypes, because the sort is stable.
        var treasures = treasureTypes.Select(Total)
            .Where(static total => total.Value > 0)
            .OrderByDescending(static total => total.Value)
            .ToList();
        // Treasure totals of 5, 0 and 12 give 12, diamonds, energy, 5. A single treasure gives
        // three entries and none gives two, as diamonds and energy stay in the list even with a
        // total of 0.
        return [.. treasures.Take(1), Total(Key.HardCurrency), Total(Key.Energy), .. treasures.Skip(1).Take(1)];

        ZoneIntData Total(Key type) => new(type, totalOf(type));
    }

    public override void SetInitialData(IUiData? data)
    {
        base.SetInitialData(data);
        List<ZoneIntData> best = Pass.HasProductionSlotReward() ? [new(Key.GoldenPassRewardProductionSlot, 1)] : [];
        // The production slot takes one of three places: with it two milestones are requested,
        // without it three.
        best.AddRange(
            Pass.GetLastMilestones(3 - best.Count, TimeService.GetDateTimeNow()).Select(static milestone => milestone.GoldReward));
        RewardsDescription.SetParameters(Pass.GetRewardCount());
        MilestoneRewards.ShowEach(best, static (image, reward) => image.Set(reward));
        var totals = GetOtherGoldenPassRewards(
            ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.GiftableTreasure), type => Pass.GetRewardItemCount(GoldenPass, type));
        OtherRewards.ShowEach(totals, static (image, total) =>
        {
            image.SetZoneType(total.ZoneType);
            image.SetCustomText(Translate("ui.lockableTreasure.upToReward", StringViewFormatter.IntToStringSeparator(total.Value)));
        });
    }
}
