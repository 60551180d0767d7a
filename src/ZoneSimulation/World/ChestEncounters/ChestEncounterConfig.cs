/*
 * Design values for the chest encounters: prices, rewards, cooldowns and limits, with separate
 * sets for normal and epic chests.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
[StandaloneConfig]
public struct ZoneChestEncounterConfig
{
    public ZoneIntData NormalChestItemRequirement;
    public int NormalChestHardCurrencyRequirement;
    public ZoneIntData EpicChestItemRequirement;
    public int EpicChestHardCurrencyRequirement;
    public List<RewardList> NormalChestRewards;

    /// <summary>The cooldown in hours.</summary>
    public int NormalChestSpawnCooldown;

    public List<RewardList> EpicChestRewards;

    /// <summary>The cooldown in hours.</summary>
    public int EpicChestSpawnCooldown;

    public int SpawnedChestCountLimit;
    public int NormalChestSpawnsRequiredBeforeEpic;
    /// <summary>
    /// The index in this list is the spawn point number that a SpawnedChest stores, so reordering
    /// the list moves standing chests to other markers.
    /// </summary>
    public List<EntityId> SpawnPointEntityIds;

    /// <summary>The cooldown in hours.</summary>
    public int BoatKeyRewardCooldown;

    public string ShopOfferIdContainingKeys;
    public int MinChestRotation;
    public int MaxChestRotation;
}
