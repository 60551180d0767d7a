/*
 * Declares the wagon's key, places it on the Home stage, and attaches a video limit and the
 * matching rewards to the id of the placed object.
 */
namespace Pallmere.Design;

/// <summary>Three videos in a row, each for a little more, and then it rests.</summary>
internal sealed class PotionWagonSheet : ISheet
{
    public void Write()
    {
        Service(Key.PotionWagon, size: (5, 3)).Height(2.3f);
        var wagon = StageNamed("Home").Put(Placed(Key.PotionWagon, "PotionWagon", id: EntityIdConstants.PotionWagon), 13, 58);
        AddToEntity(new ZoneVideoAdConfig
        {
            EntityId = wagon, AdCapPerCycle = 3, AdCycleDurationInHours = 8, CycleProcessId = new ProcessId(NewId("PotionWagon/Cycle").Key),
            CooldownProcessId = new ProcessId(NewId("PotionWagon/Cooldown").Key),
        });
        // One tier belongs to each video of a cycle, so the three tiers must agree with
        // AdCapPerCycle = 3 above; a change to one needs the other.
        AddToEntity(new ZoneVideoAdRewardsConfig
        {
            AdPlacementId = wagon,
            CycleRewards = [Tier(10 * Energy), Tier(15 * MergeTwoEnergy), Tier(2 * HardCurrency)],
            ProductionBuildingTimersAllowedToSkip = [],
        });
    }

    private static VideoAdCycleRewards Tier(ZoneIntData reward) => new() { Rewards = [reward], RandomRewardList = [] };
}
