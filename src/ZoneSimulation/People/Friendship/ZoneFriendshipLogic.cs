/*
 * Manages the companion, the gifts and the way from friendship points to rewards. Invested energy
 * becomes points for the companion, and GainFriendshipPoint adds them as experience through
 * LevelLogic. Each level reached waits in UnconfirmedFriendshipLevelUps until ConfirmLevelUp
 * grants its rewards and removes it. The companion and the daily order count are kept in one
 * resolver, the waiting levels in the other.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The player's companion, gifts, and friendship. Friendship is a character's experience, and its new levels wait until the player confirms
/// them.
/// </summary>
public sealed class ZoneFriendshipLogic(IZoneLocator locator, IZoneFriendshipDataResolver friendship, IFriendshipLevelDataResolver levels)
    : ZoneLogic(locator), IZoneFriendshipLogic
{
    public Key SelectedNpc => friendship.AdventureBuddy;

    public EntityId AdventureBuddyEntity => friendship.AdventureBuddyEntity;

    /// <summary>
    /// GainFriendshipPoint adds to this list and ConfirmLevelUp removes from it, so it has to be
    /// the stored list and not a copy.
    /// </summary>
    public List<ZoneFriendshipLevelUpState> UnconfirmedFriendshipLevelUps => levels.UnconfirmedFriendshipLevelUps;

    public int GetMaxLevel() => Design.ZoneFriendshipConfig.MaxLevel;

    public int GetMaxTitleLevel() => Design.ZoneFriendshipConfig.MaxTitleLevel;

    public int GetEnergyPerFriendshipPoint() => Design.ZoneFriendshipConfig.EnergyPerFriendshipPoint;

    /// <summary>
    /// Asks for the unlocked type, whereas SetAdventureNpc asks for a card level above 0. The two
    /// can differ for the same character.
    /// </summary>
    public bool IsNpcUnlocked(Key npcType) => Locator.UnlockLogic.IsTypeUnlocked(npcType);

    public IEnumerable<Key> GetAllNpcs() => ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.AdventureNpcType);

    public List<Key> GetUnlockedNpcs() => GetAllNpcs().FilteredList(IsNpcUnlocked);

    /// <summary>
    /// What makes a production building a friendship building is its fuel.
    /// </summary>
    public IEnumerable<Key> GetAllFriendshipBuildings() => ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.AutoProduction)
        .Where(building => Design.AutoProductionConfig.Get(building).RefuelItem == Key.FriendshipFuel);

    /// <summary>
    /// The set drops duplicates, since several steps can need the same kit. Buildings without steps
    /// and steps without materials add nothing.
    /// </summary>
    public HashSet<Key> GetAllUpgradeKits() =>
    [
        .. GetAllFriendshipBuildings()
            .SelectMany(building => Design.ConstructionSteps.TryGet(building)?.Steps ?? [])
            .SelectMany(step => step.RequiredMaterials ?? [])
            .Select(material => material.ZoneType)
            .Where(material => ZoneKeyLookUp.IsInGroup(material, Group.Upgrade)),
    ];

    /// <summary>
    /// Only unlocked gifts are considered. One that is meant for another character is in neither
    /// list.
    /// </summary>
    public (List<ZoneGiftConfig> Generic, List<ZoneGiftConfig> Specific) GetGifts(Key npcType)
    {
        var gifts = Design.GiftConfig.FilteredList(gift => Locator.UnlockLogic.IsTypeUnlocked(gift.GiftType));
        return (gifts.FindAll(IsGeneric), gifts.FindAll(gift => !IsGeneric(gift) && gift.NpcType == npcType));
    }

    public bool IsGenericGift(Key giftType) => Design.GiftConfig.TryGet(giftType, out var gift) && IsGeneric(gift);

    public List<ZoneIntData> GetLevelUpRewards(int index)
    {
        if (index < 0 || index >= UnconfirmedFriendshipLevelUps.Count)
            throw Refusal("Trying to get reward for a out-of-range Friendship Level Up");

        var levelUp = UnconfirmedFriendshipLevelUps[index];
        return Locator.LevelLogic.GetRewardsForLevel(levelUp.NpcType, levelUp.Level);
    }

    /// <summary>
    /// A count from another day is ignored here, not cleared. The next increase replaces it.
    /// </summary>
    public int GetDailyLimitCounter(DateTime executionTime) => IsCountedDay(executionTime) ? friendship.FriendshipOrderLimit.DailyCount : 0;

    public void IncreaseDailyLimitCounter(DateTime executionTime)
    {
        // On a new day the count starts from 0 and becomes 1. On the same day the first timestamp
        // is kept and only the count grows.
        var limit = IsCountedDay(executionTime) ? friendship.FriendshipOrderLimit : new() { FirstTimestampOfTheDay = executionTime };
        friendship.FriendshipOrderLimit = limit with { DailyCount = limit.DailyCount + 1 };
    }

    /// <summary>
    /// None skips both checks, because it means that nobody comes along.
    /// </summary>
    public void SetAdventureNpc(Key adventureNpcType)
    {
        if (adventureNpcType != Key.None && !IsAdventureNpc(adventureNpcType))
            throw Refusal($"{NameOf(adventureNpcType)} is not a valid adventure npc");

        if (adventureNpcType != Key.None && !Locator.NpcGachaNpcLogic.IsNpcUnlocked(adventureNpcType))
            throw Refusal($"{NameOf(adventureNpcType)} is not unlocked");

        friendship.AdventureBuddy = adventureNpcType;
        Publish(new ZoneAdventureNpcSelectedEvent(adventureNpcType));
    }

    /// <summary>
    /// With 10 energy per point, 25 energy is 2.5 and gives 2 points, while 35 is 3.5 and gives 4.
    /// An amount of 4 rounds to 0 and is dropped, since no remainder is stored. Max prevents a
    /// division by zero.
    /// </summary>
    public void GainFriendshipForEnergyInvestment(EntityId collectableEntity, int energy)
    {
        // Single precision and rounding halves to the even number are needed, because the server does the same.
        var points = (int)MathF.Round((float)energy / Math.Max(GetEnergyPerFriendshipPoint(), 1));
        if (SelectedNpc == Key.None || points < 1)
            return;

        // Checked before any points are added, so a refusal changes nothing.
        if (!IsAdventureNpc(SelectedNpc))
            throw Refusal($"No LevelConfig available for {NameOf(SelectedNpc)}");

        GainFriendshipPoint(SelectedNpc, points, ZoneFriendshipPointChangedEvent.FriendshipGainAction.Buddy_System);
        PublishLoot(collectableEntity, new(Key.FriendshipPoints, points));
    }

    public void GainFriendshipPoint(Key npcType, int gainedFriendshipAmount, ZoneFriendshipPointChangedEvent.FriendshipGainAction action)
    {
        var reached = Locator.LevelLogic.AddXp(npcType, gainedFriendshipAmount);
        // One gain can reach several levels. Each gets its own entry, so that its rewards can be
        // shown and confirmed separately.
        foreach (var level in reached)
        {
            UnconfirmedFriendshipLevelUps.Add(new() { NpcType = npcType, Level = level.Level });
            Publish(new ZoneFriendshipLevelUpInfoEvent());
        }

        Publish(new ZoneFriendshipPointChangedEvent(npcType, gainedFriendshipAmount, action, IsLevelUp: reached.Count > 0));
    }

    public void ConfirmLevelUp(int index)
    {
        // The rewards must be granted before the removal, because they are looked up through the
        // entry at this index. Afterwards the next level-up would have moved into its place. An
        // index out of range is refused before anything is granted.
        GrantAll(GetLevelUpRewards(index), ItemCollectContext.NpcLevelUp);
        UnconfirmedFriendshipLevelUps.RemoveAt(index);
    }

    /// <summary>Gives a gift. It counts for quests but adds no friendship.</summary>
    public void GiveGiftToNpc(Key giftType, Key npcType, int amount)
    {
        var gift = Design.GiftConfig.TryGet(giftType) ?? throw Refusal($"Resource {NameOf(giftType)} is not a gift");
        // A specific gift is only accepted for its own character, a generic one for anybody.
        if (!IsGeneric(gift) && gift.NpcType != npcType)
            throw Refusal($"The Gift {NameOf(giftType)} is neither Generic nor Specific to the npc {NameOf(npcType)}");

        // The deduction may not fall back on hard currency, so the full amount has to be in
        // storage.
        if (Locator.StorageLogic.GetAmount(giftType) < amount)
            throw Refusal($"Player doesn't have enough Gift {NameOf(giftType)}");

        Locator.ItemLogic.Deduct(giftType, amount, useHardCurrency: false);
        Locator.QuestSystems.PallmererReceivedAGift(npcType, giftType, amount);
    }

    private static bool IsAdventureNpc(Key type) => ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.AdventureNpcType);

    private static bool IsGeneric(ZoneGiftConfig gift) => gift.NpcType == Key.None;

    /// <summary>
    /// The day is that of the first counted order, which IncreaseDailyLimitCounter stores.
    /// </summary>
    private bool IsCountedDay(DateTime time) => DateTimeHelper.IsSameDay(friendship.FriendshipOrderLimit.FirstTimestampOfTheDay, time);
}
