/*
 * SpawnChest picks the rarity from the cooldowns and the run of normal chests, draws a free place
 * and a reward group, puts the chest into the world and records it. OpenChest finds that record by
 * its spawn point, checks the payment and the rewards, then takes the price, removes the chest and
 * grants the rewards. Place and reward group are stored as indexes into the config, so both
 * methods depend on the order of its lists. The remaining methods answer questions from State and
 * Config or start the boat cooldown.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Chests that appear at fixed places of the home stage. Their contents are drawn when they appear.</summary>
public sealed class ZoneChestEncounterLogic(IZoneLocator locator, IChestEncounterDataResolver chests)
    : ZoneLogic(locator), IZoneChestEncounterLogic
{
    /// <summary>
    /// The state is a struct, so the getter yields a copy and a changed field must be assigned
    /// back. The SpawnedChests list inside is shared by the copies, so adding to or removing from
    /// it takes effect directly.
    /// </summary>
    private ZoneChestEncounterState State
    {
        get => chests.ChestEncounterState;
        set => chests.ChestEncounterState = value;
    }

    private ZoneChestEncounterConfig Config => Design.ZoneChestEncounterConfig;

    public bool IsFeatureUnlockedAndEnabled() =>
        Locator.FeatureFlagsLogic.IsEnabled(GameFeatureFlags.CHEST_ENCOUNTER) && Locator.UnlockLogic.IsTypeUnlocked(Key.BoatSignboard);

    /// <summary>
    /// The end of the cooldown counts as ready: a chest spawned at 08:00 with a cooldown of 4 hours
    /// allows the next at 12:00 sharp.
    /// </summary>
    public bool IsNormalChestCooldownReady(DateTime dateTime) =>
        State.LastSpawnedNormalChest.AddHours(Config.NormalChestSpawnCooldown) <= dateTime;

    public bool IsEpicChestCooldownReady(DateTime dateTime) =>
        State.LastSpawnedEpicChest.AddHours(Config.EpicChestSpawnCooldown) <= dateTime;

    /// <summary>
    /// With 3 required, three normal chests in a row bring the count to 3 and the next spawn may be
    /// epic, if its cooldown is over too.
    /// </summary>
    public bool CanSpawnEpicChest() => State.AmountOfNormalChestsSpawnedInARow >= Config.NormalChestSpawnsRequiredBeforeEpic;

    public bool CanReceiveKeyFromBoat(DateTime dateTime) =>
        IsFeatureUnlockedAndEnabled() && State.LastReceivedKeyFromFinalBoatTask.AddHours(Config.BoatKeyRewardCooldown) <= dateTime;

    /// <summary>
    /// Takes the item from the key price of a normal chest but sets the amount to 1, whatever that
    /// price is.
    /// </summary>
    public ZoneIntData GetRewardForFinalBoatTask() => Config.NormalChestItemRequirement with { Value = 1 };

    /// <summary>
    /// Returns the list of the config itself, so callers should only read it.
    /// </summary>
    public List<EntityId> GetAllSpawnPointMarkerEntityIds() => Config.SpawnPointEntityIds ?? [];

    public EntityId GetSpawnPointMarkerEntityId(int spawnPoint) => GetAllSpawnPointMarkerEntityIds()[spawnPoint];

    public int GetTotalSpawnPointCount() => Config.SpawnPointEntityIds?.Count ?? 0;

    public IReadOnlyList<SpawnedChest>? GetSpawnedChests() => State.SpawnedChests;

    public int GetSpawnedChestCount() => State.SpawnedChests?.Count ?? 0;

    public SpawnedChest? GetSpawnedChestBySpawnPoint(int point) => State.SpawnedChests?.Find(chest => chest.SpawnPoint == point);

    /// <summary>
    /// The smaller number wins: a limit of 5 with 3 spawn points stops at 3 chests. Without spawn
    /// points it compares 0 with 0 and reports the limit as reached, so SpawnChest refuses before
    /// it draws a place.
    /// </summary>
    public bool ChestSpawnLimitReached() => GetSpawnedChestCount() >= Math.Min(Config.SpawnedChestCountLimit, GetTotalSpawnPointCount());

    public Key GetChestZoneTypeByRarity(ChestRarity rarity) =>
        rarity == ChestRarity.Epic ? Key.LT_ChestEpic_ChestIncident2023 : Key.LT_ChestNormal_ChestIncident2023;

    public ZoneIntData GetChestKeyRequirement(ChestRarity rarity) =>
        rarity == ChestRarity.Epic ? Config.EpicChestItemRequirement : Config.NormalChestItemRequirement;

    public int GetChestHardCurrencyRequirement(ChestRarity rarity) =>
        rarity == ChestRarity.Epic ? Config.EpicChestHardCurrencyRequirement : Config.NormalChestHardCurrencyRequirement;

    /// <summary>
    /// An index beyond the list gives a default entry, whose missing Rewards leads to the refusal.
    /// This can hit a standing chest if its group is taken out of the config.
    /// </summary>
    public IReadOnlyList<ZoneIntData> GetChestRewards(ChestRarity rarity, int rewardGroup) =>
        GetRewardGroups(rarity).ElementAtOrDefault(rewardGroup).Rewards
        ?? throw Refusal($"Chest Encounter - {rarity} chests have no reward group {rewardGroup}");

    public bool HasKeyToOpenChest(ChestRarity rarity) =>
        Locator.ItemLogic.CanDeduct(GetChestKeyRequirement(rarity), useHardCurrency: false).HasEnough;

    public void StartCooldownForFinalBoatTaskReward(DateTime executionTime) =>
        State = State with { LastReceivedKeyFromFinalBoatTask = executionTime };

    public void SpawnChest(DateTime executionTime)
    {
        if (!IsFeatureUnlockedAndEnabled())
            throw Refusal("Chest Encounter - Spawn Chest - FF not enabled");

        if (ChestSpawnLimitReached())
            throw Refusal("Chest Encounter - Spawn limit reached");

        // Epic needs both its cooldown and a long enough run of normal chests, otherwise the chest
        // is normal. An epic chest does not have to wait for the normal cooldown.
        var rarity = IsEpicChestCooldownReady(executionTime) && CanSpawnEpicChest() ? ChestRarity.Epic : ChestRarity.Normal;
        if (rarity == ChestRarity.Normal && !IsNormalChestCooldownReady(Now))
            throw Refusal("Chest Encounter - Normal Chest cooldown not ready");

        // The place is drawn before the reward group. Swapping the two draws would give other
        // results from the same random state.
        var chest = new SpawnedChest
        {
            SpawnPoint = GetRandomSpawnPoint(),
            RewardGroup = Locator.RandomLogic.Roll(GetRewardGroups(rarity).Count),
            Rarity = rarity,
        };

        PlaceInWorld(chest);
        // A missing list is created here and reaches the stored state with the assignment below.
        var state = State with { SpawnedChests = State.SpawnedChests ?? [] };
        state.SpawnedChests.Add(chest);
        var normalRun = state.AmountOfNormalChestsSpawnedInARow;
        // An epic chest starts its own cooldown and sets the run back to 0. A normal one starts
        // the normal cooldown and makes a run of 2 a run of 3. Neither touches the time of the
        // other.
        State = rarity == ChestRarity.Epic
            ? state with { LastSpawnedEpicChest = executionTime, AmountOfNormalChestsSpawnedInARow = 0 }
            : state with { LastSpawnedNormalChest = executionTime, AmountOfNormalChestsSpawnedInARow = normalRun + 1 };
        Publish(new ZoneChestEncounterChestSpawnedEvent(chest.SpawnPoint, rarity, Now));
    }

    public void OpenChest(int spawnPoint, bool openWithKey)
    {
        var chest = GetSpawnedChestBySpawnPoint(spawnPoint) ?? throw CannotOpen("chest does not exist");
        var price = GetChestHardCurrencyRequirement(chest.Rarity);
        if (openWithKey && !HasKeyToOpenChest(chest.Rarity))
            throw CannotOpen("no key available");

        if (!openWithKey && Locator.HardCurrencyLogic.GetAmount() < price)
            throw CannotOpen("not enough currency");

        // The rewards are looked up and checked before anything is paid, so a refusal here costs
        // the player nothing and leaves the chest standing.
        var rewards = GetChestRewards(chest.Rarity, chest.RewardGroup);
        Locator.ItemLogic.EnsureGrantable(rewards);

        if (openWithKey)
            Locator.ItemLogic.Deduct(GetChestKeyRequirement(chest.Rarity), useHardCurrency: false);
        else
            Locator.HardCurrencyLogic.Deduct(price);

        // Works without assigning State, because the list is shared. The chest is the very object
        // found in this list above.
        State.SpawnedChests.Remove(chest);
        Locator.EntityManager.RemoveChestEncounterIfPresent(GetSpawnPointMarkerEntityId(spawnPoint));
        GrantAll(rewards);
        Publish(new ZoneChestEncounterChestOpenedEvent(spawnPoint, chest.Rarity, openWithKey, Now));
    }

    private static ZoneSimulationException CannotOpen(string reason) => Refusal($"Chest Encounter - Can not open chest, {reason}");

    private List<RewardList> GetRewardGroups(ChestRarity rarity) =>
        (rarity == ChestRarity.Epic ? Config.EpicChestRewards : Config.NormalChestRewards) ?? [];

    /// <summary>
    /// Needs at least one free place, which the limit check in SpawnChest ensures. With 4 places
    /// and chests on 1 and 3, free is [0, 2], and a roll of 1 gives place 2.
    /// </summary>
    private int GetRandomSpawnPoint()
    {
        var free = Enumerable.Range(0, GetTotalSpawnPointCount()).FilteredList(point => GetSpawnedChestBySpawnPoint(point) == null);
        return free[Locator.RandomLogic.Roll(free.Count)];
    }

    /// <summary>Places the chest, whose id is that of its marker.</summary>
    private void PlaceInWorld(SpawnedChest chest)
    {
        var id = GetSpawnPointMarkerEntityId(chest.SpawnPoint);
        Locator.EntityManager.CreateChestEncounter(GetChestZoneTypeByRarity(chest.Rarity), id, EntityIdConstants.HomeStage);
        // A marker id that the design data lacks still gets its chest, but no location is set for
        // it.
        if (Design.Markers.TryGet(id, out var marker))
            Locator.LocationLogic.ChangeLocation(id, marker.X, marker.Y, footprintRotation: 0);
    }
}
