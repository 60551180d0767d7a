/*
 * Runs once through the old features in a fixed order: quests and boosts are ended, buildings and
 * resources are taken away, friendship levels become card levels, and merchants renew their
 * offers. The steps share the fields: TakeAway fills _friendshipResources, which later steps use
 * to recognise old resources, while _removedResources and _compensations collect what is handed
 * over in a single compensation at the end. Perform holds the order, and changing it can leave a
 * step with an incomplete set.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Utils;

/// <summary>
/// Moves a player from the old friendship features to card packs. What no longer exists is removed and compensated. Because it uses the
/// features as actions do, it must run inside an action.
/// </summary>
public sealed class NpcGachaMigrationUtils
{
    private const int MaxFriendshipLevel = 20;
    private const int MaxCardLevel = 9;
    /// <summary>
    /// Belongs to PacksByFriendshipLevel: its 10 entries cover levels 11 to 20, so this value,
    /// MaxFriendshipLevel and the array must change together.
    /// </summary>
    private const int FirstLevelWithPacks = 11;

    /// <summary>The number of large packs for each friendship level from <see cref="FirstLevelWithPacks"/> on.</summary>
    private static readonly int[] PacksByFriendshipLevel = [5, 5, 6, 7, 7, 8, 9, 10, 10, 11];

    private readonly IZoneLocator _locator;
    private readonly DateTime _executionTime;
    /// <summary>
    /// Amounts to be compensated, both those the player owned and those in rewards not yet taken.
    /// </summary>
    private readonly Dictionary<Key, int> _removedResources = [];
    /// <summary>
    /// Also holds resources of which the player has none, because they can still turn up in rewards
    /// and offers.
    /// </summary>
    private readonly HashSet<Key> _friendshipResources = [];
    private readonly List<ZoneIntData> _compensations = [];
    /// <summary>
    /// Counts the cabins converted so far, placed ones and rewards together, because each one pays
    /// more than the last.
    /// </summary>
    private int _cabinCount;

    private NpcGachaMigrationUtils(IZoneLocator locator, DateTime executionTime)
    {
        _locator = locator;
        _executionTime = executionTime;
    }

    public static void PerformNpcGachaMigration(IZoneLocator locator, DateTime executionTime) =>
        new NpcGachaMigrationUtils(locator, executionTime).Perform();

    private void Perform()
    {
        if (_locator.FriendshipLogic.SelectedNpc != Key.None)
            _locator.FriendshipLogic.SetAdventureNpc(Key.None);

        _locator.OrderBoardLogic.ReplaceNpcOrders();
        EndQuest(EntityIdConstants.HiddenFriendshipOrderQuest, Key.FriendshipOrderIntro);
        EndQuest(EntityIdConstants.NpcHomesNoPlaceLikeHomeQuest, Key.HomeStageNpcHomesCinematic);
        CleanUpActiveQuest(EntityIdConstants.NpcHomesBeHomeAndDryQuest);
        EndQuest(EntityIdConstants.RepairFriendshipBuildingQuest, Key.FriendshipBuildingCinematic_completed);

        _locator.BoostLogic.StopAllOldFriendshipBoosts(
            _executionTime,
            GeneratedNpcGachaCompensation.ProcessSpeedBoosts,
            GeneratedNpcGachaCompensation.OrderRewardBoosts,
            GeneratedNpcGachaCompensation.BuddyDropBoosts);

        TakeAwayResources();
        ConvertNpcLevels();

        // Has to come after TakeAwayResources, which fills the set that decides whether an offer
        // must be renewed.
        foreach (var merchant in AtHome(ZoneArchetype.MerchantBuildingType))
            _locator.MerchantBuildingLogic.RefreshOfferIfNecessary(merchant, _friendshipResources.Contains);

        // A player who lost nothing and gained no packs gets no compensation entry.
        if (_removedResources.Count > 0 || _compensations.Count > 0)
            _locator.CompensationLogic.AddCompensation(CompensationEnum.NpcGachaMigration1, _removedResources.ToList(), _compensations);
    }

    private void EndQuest(EntityId quest, Key cinematic)
    {
        _locator.CinematicLogic.RemoveCinematicFromScheduled(cinematic, quest);
        CleanUpActiveQuest(quest);
    }

    private void CleanUpActiveQuest(EntityId quest)
    {
        // Quests in other states are left alone, so the method can be called without knowing how
        // far the player got.
        if (_locator.Quests.GetQuestState(quest) is QuestState.Active or QuestState.GoalsCompleted)
            _locator.Quests.CleanUpActiveQuest(quest);
    }

    private void TakeAwayResources()
    {
        ConvertNpcHomes();
        ConvertFriendshipBuildings();

        foreach (var gift in _locator.GameDesign.GiftConfig)
            TakeAway(gift.GiftType);

        TakeAway(Key.FriendshipFuel);
        foreach (var upgradeKit in _locator.FriendshipLogic.GetAllUpgradeKits())
            TakeAway(upgradeKit);

        // Rewards that the player hasn't taken yet can't be deducted.
        var owned = _removedResources.ToList();
        // Adds rewards not yet taken to _removedResources, so the deduction below must use the
        // list copied before. With 3 gifts owned and 2 in the overview, 5 are compensated but only
        // 3 deducted.
        MigrateRewardOverview();
        foreach (var resource in owned)
            _locator.ItemLogic.Deduct(resource.ZoneType, resource.Value, useHardCurrency: false);

        // Must come last, when _friendshipResources is complete.
        MigrateForcedEventEndRewards();
    }

    private void ConvertNpcHomes()
    {
        foreach (var home in AtHome(ZoneArchetype.NpcHomesType))
            ConvertToDecoration(home, GetCompensationForNpcHome(TypeOf(home)));
    }

    private void ConvertFriendshipBuildings()
    {
        var friendshipBuildings = _locator.FriendshipLogic.GetAllFriendshipBuildings().ToHashSet();
        var buildings = _locator.EntityQuery.GetAll(
            Has.LocationState, EntityIdConstants.HomeStage, entity => friendshipBuildings.Contains(TypeOf(entity)));

        // Copied before the loop, because converting a building changes the entities that the
        // query goes through.
        foreach (var building in buildings.ToList())
        {
            // Buildings without an entry are skipped; for them the lookup of the decoration would
            // throw.
            if (GeneratedNpcGachaCompensation.FriendshipBuildingToFilmAndEnergy.ContainsKey(TypeOf(building)))
                ConvertToDecoration(building, GetCompensationForNpcBuilding(TypeOf(building)));
        }
    }

    private void ConvertToDecoration(EntityId building, List<ZoneIntData> compensation) =>
        _locator.ImpostorLogic.ConvertToImposter(building, GeneratedNpcGachaCompensation.BuildingToDeco[TypeOf(building)], compensation);

    /// <summary>
    /// Only notes the amount; the deduction follows in TakeAwayResources. Pass each resource once,
    /// as a second call would count the same amount again.
    /// </summary>
    private void TakeAway(Key resource)
    {
        _friendshipResources.Add(resource);
        var amount = _locator.ItemLogic.GetAmount(resource, _executionTime);
        if (amount > 0)
            _removedResources.AddResource(resource, amount);
    }

    private void MigrateRewardOverview()
    {
        // The loop removes and adds entries, so it needs a copy.
        foreach (var reward in _locator.RewardOverviewLogic.GetAllItems().ToList())
        {
            if (_friendshipResources.Contains(reward.ZoneType))
            {
                _locator.RewardOverviewLogic.RemoveRewardEntry(reward.ZoneType, reward.RewardLevel);
                _removedResources.AddResource(reward.ZoneType, reward.Amount);
            }
            else if (GeneratedNpcGachaCompensation.BuildingToDeco.TryGetValue(reward.ZoneType, out var decoration))
            {
                ReplaceReward(reward, decoration);
            }
        }
    }

    private void ReplaceReward(ZoneRewardOverviewItemState reward, Key decoration)
    {
        // Homes and buildings get their compensation from different places. The caller has made
        // sure that the type is in BuildingToDeco.
        var compensation = ZoneKeyLookUp.HasArchetypeType(reward.ZoneType, ZoneArchetype.NpcHomesType)
            ? GetCompensationForNpcHome(reward.ZoneType)
            : GetCompensationForNpcBuilding(reward.ZoneType);

        _locator.RewardOverviewLogic.RemoveRewardEntry(reward.ZoneType, reward.RewardLevel);
        foreach (var item in compensation)
            _locator.ItemLogic.Add(item, ItemCollectContext.MigrationCompensation, EntityId.Invalid);

        // The compensation was granted directly above, but the decoration waits in the overview as
        // the building did.
        _locator.RewardOverviewLogic.AddReward(decoration, level: 0);
    }

    private void MigrateForcedEventEndRewards()
    {
        var pending = _locator.ForcedEventEndLogic.GetRewards();
        // Without an old resource among them, the pending rewards stay exactly as they are.
        if (pending == null || !pending.Exists(reward => _friendshipResources.Contains(reward.ZoneType)))
            return;

        var rewards = new Dictionary<Key, int>();
        foreach (var reward in pending)
        {
            // These rewards are exchanged in place and not added to _removedResources, otherwise
            // they would be paid twice. A resource without compensation gives null and is dropped.
            var replacement = _friendshipResources.Contains(reward.ZoneType)
                ? _locator.CompensationLogic.GetCompensationFor(CompensationEnum.NpcGachaMigration1, reward.ZoneType, reward.Value)
                : reward;

            if (replacement is { } granted)
                rewards.AddResource(granted);
        }

        _locator.ForcedEventEndLogic.SetRewards(rewards.ToList());
    }

    private void ConvertNpcLevels()
    {
        var packs = 0;
        foreach (var npc in ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.AdventureNpcType))
        {
            // Level 1 gives neither a card nor packs. The cap at MaxFriendshipLevel also keeps the
            // index into PacksByFriendshipLevel within the array.
            if (_locator.LevelLogic.Data.TryGet(npc, out var friendship) && friendship.Level >= 2)
                packs += ConvertNpcLevel(npc, Math.Min(MaxFriendshipLevel, friendship.Level));
        }

        if (packs > 0)
            _compensations.Add(new ZoneIntData(Key.NpcGachaPackGenericLarge, packs));
    }

    /// <returns>The number of packs that compensate for levels that a card can't have.</returns>
    private int ConvertNpcLevel(Key npc, int friendshipLevel)
    {
        // Creates the card first, because its state is read and changed below.
        _locator.EntityManager.CreateGachaNpc(npc);

        var maxTitleLevel = _locator.FriendshipLogic.GetMaxTitleLevel();
        // The lowest of three limits counts. With a highest title level of 8 and friendship level
        // 13, the card gets level 8.
        var cardLevel = Math.Min(MaxCardLevel, Math.Min(maxTitleLevel, friendshipLevel));
        var cards = _locator.NpcGachaNpcLogic.NpcStatesData;
        cards.Set(cards.Get(npc) with { Level = cardLevel });
        StartBoosts(npc, cardLevel);

        // Packs need a level above the highest title level and of at least 11. With a highest
        // title level of 8, level 13 gives entry 2, which is 6 packs, and level 10 gives none.
        return friendshipLevel > maxTitleLevel && friendshipLevel >= FirstLevelWithPacks
            ? PacksByFriendshipLevel[friendshipLevel - FirstLevelWithPacks]
            : 0;
    }

    private void StartBoosts(Key npc, int cardLevel)
    {
        // The level was set directly, so the boosts of all levels up to it are started here. Other
        // level-up rewards aren't granted.
        foreach (var definition in _locator.NpcGachaNpcLogic.GetLevelDefinitionsForNpc(npc))
        {
            if (definition.Level > cardLevel)
                continue;

            foreach (var reward in definition.LevelUpRewards)
            {
                if (ZoneKeyLookUp.IsInGroup(reward.ZoneType, Group.Booster))
                    _locator.BoostLogic.AddBoost(reward.ZoneType, EntityId.Invalid);
            }
        }
    }

    /// <summary>
    /// Changes _cabinCount, so call it exactly once for each home. The first cabin pays 5000 soft
    /// currency, the second 6000, the third 7000. Other types throw.
    /// </summary>
    private List<ZoneIntData> GetCompensationForNpcHome(Key home) => home switch
    {
        Key.NpcElegantHome => [new(Key.HardCurrency, 1500)],
        Key.NpcCabin => [new(Key.NpcGachaFilm, 300), new(Key.SoftCurrency, 5000 + 1000 * _cabinCount++)],
        _ => throw new Exception($"{GameEnum.GetName(home)} is no NpcHome"),
    };

    /// <summary>
    /// Gives an empty list for a building that isn't in the table.
    /// </summary>
    private static List<ZoneIntData> GetCompensationForNpcBuilding(Key building) =>
        GeneratedNpcGachaCompensation.FriendshipBuildingToFilmAndEnergy.TryGetValue(building, out var compensation)
            ? [new(Key.NpcGachaFilm, compensation.Film), new(Key.Energy, compensation.Energy)]
            : [];

    private Key TypeOf(EntityId entity) => _locator.ZoneTypeLogic.Get(entity);

    /// <summary>Returns a copy, because the buildings change while the caller goes through it.</summary>
    private List<EntityId> AtHome(ZoneArchetype archetype) =>
        _locator.EntityQuery.GetAll(Has.LocationState, EntityIdConstants.HomeStage, archetype).ToList();
}
