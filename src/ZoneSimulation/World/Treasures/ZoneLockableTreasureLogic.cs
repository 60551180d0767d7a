/*
 * Checks whether the player has the keys for a treasure and opens it once. The ids of opened
 * treasures are kept by stage in the unlocked set, which IsUnlocked reads because the object
 * itself remains. Collect does its checks and draws the loot before it takes the keys.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Treasures that need keys. When they have been opened, they stay in the world.</summary>
public sealed class ZoneLockableTreasureLogic(IZoneLocator locator, IZoneCompositeSetWriteAccess<EntityId, EntityId> unlocked)
    : ZoneLogic(locator), IZoneLockableTreasureLogic
{
    public bool IsUnlocked(EntityId entityId) => unlocked.Contains(entityId);

    /// <summary>
    /// Considers only the keys that the player owns, whereas Collect can be told to allow hard
    /// currency.
    /// </summary>
    public bool IsUnlockable(EntityId entityId) => !IsUnlocked(entityId) && HasKeys(entityId, useHardCurrency: false);

    public List<ZoneIntData> GetRequiredKeys(EntityId entityId) => Design.LockableTreasures.Get(TypeOf(entityId)).RequiredKeys ?? [];

    public IEnumerable<EntityId> GetAllUnlockableTreasures(EntityId stageId) =>
        Locator.EntityQuery.GetAll(Has.ZoneTypeState, stageId, ZoneArchetype.LockableTreasure).Where(IsUnlockable);

    public void Collect(EntityId entityId, ulong randomSeed, bool useHardCurrency)
    {
        if (IsUnlocked(entityId))
            throw Refusal("Treasure already unlocked");

        if (!HasKeys(entityId, useHardCurrency))
            throw Refusal("Not enough resources to unlock Treasure");

        // Copied into a dictionary of its own, which serves the check, the grant and the event
        // alike.
        var loot = new Dictionary<Key, int>(Locator.RandomLootLogic.CollectLootWithSeed(entityId, randomSeed));
        var stageId = Design.StageObjects.Get(entityId).StageId;
        // Comes before the deduction, so loot that can't be granted costs no keys.
        Locator.ItemLogic.EnsureGrantable(loot.ToList());

        Locator.ItemLogic.Deduct(GetRequiredKeys(entityId), useHardCurrency);
        unlocked.Add(entityId, stageId);
        foreach (var (type, amount) in loot)
            Locator.ItemLogic.Add(type, amount, ItemCollectContext.Undefined);

        Publish(new ZoneLockableTreasureRewardsEvent(entityId, loot));
        Locator.QuestSystems.ActionPerformed(Key.QuestActionOpenChests, TypeOf(entityId), stageId, entityId, 1);
    }

    private bool HasKeys(EntityId entityId, bool useHardCurrency) =>
        Locator.ItemLogic.CanDeduct(GetRequiredKeys(entityId), useHardCurrency).HasEnough;
}
