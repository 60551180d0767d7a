/*
 * Fills one column of rewards from a reward info. UpdateReward first chooses which frame the
 * energy and the gold lane use, then its local Show runs once for each lane to switch the frames,
 * ask the player's pass data whether the reward can be claimed, and store the claim callback. The
 * column remembers none of this input, so its owner has to call UpdateReward again after a change.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows the rewards of the three lanes for one number of points. Boosts and milestones have their own frame.</summary>
public sealed class GoldenPassRewardColumnView : Component
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public EventPassRewardItemView FreeReward = null!;
    [UiRef] public EventPassRewardItemView EnergyReward = null!;
    [UiRef] public EventPassRewardItemView EnergyBoostReward = null!;
    [UiRef] public EventPassRewardItemView GoldenReward = null!;
    [UiRef] public EventPassRewardItemView GoldenMilestoneReward = null!;
    [UiRef] public EventPassRewardItemView ProductionSlotMilestoneReward = null!;

    public void UpdateReward(
        ZoneGoldenPassRewardInfo rewardInfo, GoldenPassViewModel model, bool showsPaidLanes, Action<ZoneGoldenPassPassType> claim)
    {
        var isAvailable = model.LastUnlockedRewardColumnIndex >= rewardInfo.RewardIndex;
        var isBoost = rewardInfo.EnergyReward.ZoneType is Key.EnergyPassRewardIncreaseStorageCap or Key.EnergyPassRewardReduceRegenTime;
        // The production slot is tested first, so a milestone that grants one gets the slot frame
        // and not the milestone frame.
        var golden = rewardInfo.GoldReward.ZoneType == Key.GoldenPassRewardProductionSlot ? ProductionSlotMilestoneReward
            : rewardInfo.IsMilestoneReward ? GoldenMilestoneReward
            : GoldenReward;
        Show(FreeReward, [FreeReward], ZoneGoldenPassPassType.FreePass, isUnlocked: true);
        Show(isBoost ? EnergyBoostReward : EnergyReward, [EnergyReward, EnergyBoostReward], ZoneGoldenPassPassType.EnergyPass,
            model.IsEnergyPassUnlocked);
        Show(golden, [GoldenReward, GoldenMilestoneReward, ProductionSlotMilestoneReward], ZoneGoldenPassPassType.GoldenPass,
            model.IsGoldenPassUnlocked);

        void Show(EventPassRewardItemView item, EventPassRewardItemView[] ofLane, ZoneGoldenPassPassType lane, bool isUnlocked)
        {
            // Switches off the lane's other frames too, because an earlier update may have chosen
            // another one. Without paid lanes only the free frame stays on.
            Array.ForEach(ofLane, other => other.SceneObject.ActiveSelf = other == item && (showsPaidLanes || item == FreeReward));
            var canBeClaimed = InfoService.Player.GoldenPassEvents.CanRewardBeClaimed(rewardInfo.EntityId, lane);
            item.UpdateView(rewardInfo.GetReward(lane), isAvailable, canBeClaimed, isUnlocked);
            item.Reward.NumberText.SceneObject.ActiveSelf = item != EnergyBoostReward && item != ProductionSlotMilestoneReward;
            // Assigned rather than added, so repeated updates leave one callback.
            item.OnClaim = () => claim(lane);
        }
    }
}
