namespace Modules.ZoneSimulation.Logic;

public interface IZoneFriendshipDataProvider
{
    /// <summary>The adventure companion; None without one.</summary>
    ZoneTypeNames.Key SelectedNpc { get; }

    EntityId AdventureBuddyEntity { get; }
    bool IsNpcUnlocked(ZoneTypeNames.Key npcType);
    IEnumerable<ZoneTypeNames.Key> GetAllNpcs();
    List<ZoneTypeNames.Key> GetUnlockedNpcs();
    IEnumerable<ZoneTypeNames.Key> GetAllFriendshipBuildings();
    HashSet<ZoneTypeNames.Key> GetAllUpgradeKits();
    (List<ZoneGiftConfig> Generic, List<ZoneGiftConfig> Specific) GetGifts(ZoneTypeNames.Key npcType);
    List<ZoneFriendshipLevelUpState> UnconfirmedFriendshipLevelUps { get; }
    List<ZoneIntData> GetLevelUpRewards(int index);
    int GetMaxLevel();
    int GetMaxTitleLevel();
    int GetEnergyPerFriendshipPoint();
    int GetDailyLimitCounter(DateTime executionTime);
    bool IsGenericGift(ZoneTypeNames.Key giftType);
}

public interface IZoneFriendshipLogic : IZoneFriendshipDataProvider
{
    /// <summary>None sends the companion home.</summary>
    void SetAdventureNpc(ZoneTypeNames.Key adventureNpcType);

    void GainFriendshipForEnergyInvestment(EntityId collectableEntity, int energy);
    void GiveGiftToNpc(ZoneTypeNames.Key giftType, ZoneTypeNames.Key npcType, int amount);
    void ConfirmLevelUp(int index);
    void GainFriendshipPoint(
        ZoneTypeNames.Key npcType, int gainedFriendshipAmount, ZoneFriendshipPointChangedEvent.FriendshipGainAction action);
    void IncreaseDailyLimitCounter(DateTime executionTime);
}
