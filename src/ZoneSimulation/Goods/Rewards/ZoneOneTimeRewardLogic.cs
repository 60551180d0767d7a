/*
 * Pays out an entity's rewards once and then converts the entity if its type has a successor.
 * CollectRewards first makes its checks, then marks the rewards as collected, grants them and
 * converts. The flag in the state list is what stops a second payout.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>The rewards that a treasure gives once, when the player has finished building it.</summary>
public sealed class ZoneOneTimeRewardLogic(
    IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneOneTimeRewardState, EntityId, EntityId> states)
    : ZoneLogic(locator), IZoneOneTimeRewardLogic
{
    public IZoneCompositeListWriteAccess<ZoneOneTimeRewardState, EntityId, EntityId> Data => states;

    /// <summary>
    /// An entity without a state record counts as not collected.
    /// </summary>
    public bool AreRewardsCollected(EntityId entityId) => states.TryGet(entityId)?.AreRewardsCollected ?? false;

    public IReadOnlyList<ZoneIntData> GetRewards(Key zoneType) => Design.OneTimeRewards.Get(zoneType).Rewards ?? [];

    public void CollectRewards(EntityId entityId)
    {
        var type = TypeOf(entityId);
        // Types without construction steps are never held back by this check.
        if (Locator.ConstructionLogic.HasConstructionSteps(type) && Locator.ConstructionLogic.IsUnderConstruction(entityId))
            throw Refusal($"Cannot collect one time reward for: {entityId}, {NameOf(type)}, because the construction is not yet finished");

        var state = states.Get(entityId);
        if (state.AreRewardsCollected)
            throw Refusal($"Cannot collect reward for: {entityId}, {NameOf(type)}, because it was already collected");

        var rewards = GetRewards(type);
        var successor = Locator.ConvertZoneTypeLogic.GetConvertType(type);
        // Both Ensure calls come before the first change, so that a refusal can't leave the
        // rewards marked as collected but not granted.
        Locator.ItemLogic.EnsureGrantable(rewards);
        if (successor != Key.None)
            Locator.ConvertZoneTypeLogic.EnsureConvertible(entityId, successor);

        states.Set(state with { AreRewardsCollected = true });
        // The loot is granted for entityId, so this runs before the entity is converted.
        GrantLoot(entityId, rewards);
        if (successor != Key.None)
            Locator.ConvertZoneTypeLogic.ConvertEntity(entityId, selectAfterCreation: false);
    }
}
