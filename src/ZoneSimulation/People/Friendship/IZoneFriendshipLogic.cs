/*
 * Separates friendship queries from the operations that change it, so that a reader can depend on
 * the provider alone. Level-ups are addressed by their position in UnconfirmedFriendshipLevelUps,
 * both for showing the rewards and for confirming.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneFriendshipDataProvider
{
    /// <summary>The character who accompanies the player, or None.</summary>
    Key SelectedNpc { get; }

    EntityId AdventureBuddyEntity { get; }
    bool IsNpcUnlocked(Key npcType);
    IEnumerable<Key> GetAllNpcs();
    List<Key> GetUnlockedNpcs();
    IEnumerable<Key> GetAllFriendshipBuildings();
    HashSet<Key> GetAllUpgradeKits();
    (List<ZoneGiftConfig> Generic, List<ZoneGiftConfig> Specific) GetGifts(Key npcType);
    /// <summary>
    /// Positions are only valid until the next confirmation, which moves later entries down by one.
    /// </summary>
    List<ZoneFriendshipLevelUpState> UnconfirmedFriendshipLevelUps { get; }
    List<ZoneIntData> GetLevelUpRewards(int index);
    int GetMaxLevel();
    int GetMaxTitleLevel();
    int GetEnergyPerFriendshipPoint();
    /// <summary>
    /// Gives 0 if the stored count belongs to another day.
    /// </summary>
    int GetDailyLimitCounter(DateTime executionTime);
    bool IsGenericGift(Key giftType);
}

public interface IZoneFriendshipLogic : IZoneFriendshipDataProvider
{
    /// <summary>Sets the character who accompanies the player. None sends the current one home.</summary>
    void SetAdventureNpc(Key adventureNpcType);

    /// <summary>
    /// The points go to the present companion, and without one nothing happens.
    /// </summary>
    void GainFriendshipForEnergyInvestment(EntityId collectableEntity, int energy);
    void GiveGiftToNpc(Key giftType, Key npcType, int amount);
    void ConfirmLevelUp(int index);
    void GainFriendshipPoint(
        Key npcType, int gainedFriendshipAmount, ZoneFriendshipPointChangedEvent.FriendshipGainAction action);
    void IncreaseDailyLimitCounter(DateTime executionTime);
}
