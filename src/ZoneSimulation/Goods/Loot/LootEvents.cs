/*
 * Carries loot to whatever displays it. Both constructors of ZoneLootCollectedEvent end in the
 * same amount check, so bad loot throws where the event is created and not where it is shown.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneGiftExplosionEvent(List<ZoneIntData> Rewards, float Delay, EntityId EntityId) : IMessage;

/// <summary>Loot that flies to the player or appears on the reward screen. It always has an amount, except for unlocked features.</summary>
public readonly record struct ZoneLootCollectedEvent : IZoneEvent
{
    public EntityId EntityId { get; }
    public ZoneIntData[] LootList { get; }
    public bool PreferRewardScreen { get; }
    public Key RewardContainer { get; }

    /// <summary>
    /// Keeps the given array without copying it, so the caller must not change it afterwards.
    /// </summary>
    public ZoneLootCollectedEvent(EntityId entityId, ZoneIntData[] lootList, bool preferRewardScreen, Key rewardContainer)
    {
        foreach (ZoneIntData loot in lootList)
            CheckAmount(loot);

        EntityId = entityId;
        LootList = lootList;
        PreferRewardScreen = preferRewardScreen;
        RewardContainer = rewardContainer;
    }

    public ZoneLootCollectedEvent(EntityId entityId, Key loot, int amount, bool preferRewardScreen, Key rewardContainer)
        : this(entityId, [new ZoneIntData(loot, amount)], preferRewardScreen, rewardContainer)
    {
    }

    private static void CheckAmount(ZoneIntData loot)
    {
        // An amount of 0 passes for a type in the UnlockFeature group and throws for other types.
        if (loot.Value <= 0 && !ZoneKeyLookUp.IsInGroup(loot.ZoneType, ZoneTypeNames.Group.UnlockFeature))
            throw new ZoneSimulationException($"Amount loot is not allowed to be set to {loot.Value} for {nameof(ZoneLootCollectedEvent)}");
    }
}
