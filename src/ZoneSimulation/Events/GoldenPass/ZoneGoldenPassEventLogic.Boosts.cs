/*
 * Answers whether the boosts of the golden pass are offered or running, and starts them when their
 * reward is claimed. The two energy boosts are stored with an expiry time in BoostLogic, whereas
 * the production slot is a flag in the event state. ClaimReward calls UnlockBoostReward to start
 * them, and RemoveEnergyBoosts clears the stored ones.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Three of the rewards aren't items but boosts that last until the event ends.</summary>
public sealed partial class ZoneGoldenPassEventLogic
{
    private static readonly Key[] EnergyBoostRewards = [Key.EnergyPassRewardIncreaseStorageCap, Key.EnergyPassRewardReduceRegenTime];

    private IZoneListWriteAccess<ZoneEnergyBoostState, Key> EnergyBoosts => Locator.BoostLogic.EnergyBoostData;

    public bool IsEnergyStorageCapIncreased(DateTime atTime) => HasEnergyBoost(atTime, Key.EnergyPassRewardIncreaseStorageCap);

    public bool IsRegenTimeReduced(DateTime atTime) => HasEnergyBoost(atTime, Key.EnergyPassRewardReduceRegenTime);

    /// <summary>
    /// The active event is checked first, because the amount comes from its Config.
    /// </summary>
    public int GetEnergyCapBonus(DateTime atTime) =>
        HasActiveEvent() && IsEnergyStorageCapIncreased(atTime) ? Config.EnergyPassIncreaseStorageCapAmount : 0;

    public int GetEnergyRegenTimeReduction(DateTime atTime) =>
        HasActiveEvent() && IsRegenTimeReduced(atTime) ? Config.EnergyPassReducedRegenTimeAmount : 0;

    /// <summary>Whether the event offers the boost, claimed or not.</summary>
    public bool HasEnergyBoost() => CheckHasEnergyBoostReward(Config);

    public bool HasActiveEventAndEnergyBoost() => HasActiveEvent() && HasEnergyBoost();

    /// <summary>
    /// Reads the config of the scheduled event, so it can answer before the player has joined.
    /// </summary>
    public bool HasRunningEventAndEnergyBoost(DateTime executionTime) =>
        TryGetRunningEvent(executionTime, out var running) && CheckHasEnergyBoostReward(GetEventConfig(running.EventId));

    public bool HasProductionSlotReward() => Steps.Exists(step => step.GoldReward.ZoneType == Key.GoldenPassRewardProductionSlot);

    public GoldenPassSlotState GetProductionSlotState(EntityId buildingId, DateTime executionTime)
    {
        var isOffered = HasActiveEvent() && !IsActiveEventOver(executionTime) && HasProductionSlotReward();
        // Only buildings on the home stage get the slot. Disable also covers an event that is
        // over, even if the slot was claimed.
        if (!isOffered || Locator.LocationLogic.GetStageId(buildingId) != EntityIdConstants.HomeStage)
            return GoldenPassSlotState.Disable;

        return State.ProductionSlotUnlocked ? GoldenPassSlotState.Unlocked : GoldenPassSlotState.Locked;
    }

    private static bool CheckHasEnergyBoostReward(ZoneGoldenPassEventConfig config) =>
        config.Rewards.Exists(step => EnergyBoostRewards.Contains(step.EnergyReward.ZoneType));

    /// <summary>
    /// A boost that isn't stored compares as null and gives false. The expiry moment itself still
    /// counts.
    /// </summary>
    private bool HasEnergyBoost(DateTime atTime, Key boost) => EnergyBoosts.TryGet(boost)?.ExpiryTime >= atTime;

    private void RemoveEnergyBoosts() => Array.ForEach(EnergyBoostRewards, boost => EnergyBoosts.RemoveIfPresent(boost));

    /// <summary>
    /// Other rewards pass through without effect. The refusals come before any change, and state is
    /// the caller's copy, which the caller must assign back.
    /// </summary>
    private void UnlockBoostReward(Key reward, ref ZoneGoldenPassEventState state)
    {
        if (EnergyBoostRewards.Contains(reward))
        {
            if (EnergyBoosts.Contains(reward))
                throw Refusal($"Energy Boost {NameOf(reward)} is already unlocked");

            var end = GetRunningEventEndTime(Now);

            // Energy that has regenerated so far must still count at the old rate.
            Locator.EnergyLogic.NormaliseEnergy(Now);
            EnergyBoosts.Add(new() { Boost = reward, ExpiryTime = end });
        }
        else if (reward == Key.GoldenPassRewardProductionSlot)
        {
            if (state.ProductionSlotUnlocked)
                throw Refusal("Golden Pass Production Slot is already unlocked");
            state.ProductionSlotUnlocked = true;
        }
    }
}
