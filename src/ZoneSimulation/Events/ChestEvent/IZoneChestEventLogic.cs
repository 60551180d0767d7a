/*
 * Splits the chest event into a read side and a write side: IZoneChestEventInfo only answers
 * questions, while IZoneChestEventLogic adds the actions that change the state. Typical play goes
 * from CollectChest, through AddEventProgress, to CollectGrandPrize once IsGrandPrizeCollectable
 * is true. The actions return nothing, and CollectChest and CollectGrandPrize throw when they
 * refuse.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneChestEventInfo : IZoneEventAdapterInfo<ZoneChestEventConfig>, IAbstractZoneEventRankingLogic
{
    ZoneChestEventConfig GetEventConfig(Key zoneType);
    /// <summary>
    /// Follows the event that the schedule runs at executionTime, whether or not the player has
    /// joined it; GetActiveEventQuestContainer follows the joined one.
    /// </summary>
    EntityId GetCurrentEventQuestContainer(DateTime executionTime);
    Key GetActiveEventType();
    Key GetActiveEventCurrency();
    Key GetActiveEventProgressCurrency();
    EntityId GetActiveEventContainer();
    EntityId GetActiveEventQuestContainer();
    int GetActiveEventCurrencyAmount(DateTime executionTime);
    /// <summary>
    /// Progress not yet spent on grand prizes; the total below adds back what the collected prizes
    /// have cost.
    /// </summary>
    int GetActiveEventProgressAmount();
    int GetActiveEventTotalProgressAmount();

    /// <summary>The share of the player's score, from 0 to 1, that counts for the running day's ranking.</summary>
    float GetShareOfTheDay();
    ChestEventChestType GetLastChestType();
    ZoneIntData GetCurrentDailyPrize(DateTime executionTime);
    DateTime GetTimeOfNextDailyPrize(DateTime executionTime);
    List<ZoneIntData> GetNextGrandPrizes(int amount);
    int GetNextGrandPrizeIndex();
    int GetTotalCompletedGrandPrizes();
    int GetPreviousDailyRewardEventDay();
    bool IsGrandPrizeCollectable();
    ZoneChestConfig GetActiveChestOfType(ChestEventChestType chestType);
    List<ZoneIntData> GetActiveEventGrandPrizeConfig();
    /// <summary>
    /// Day 0 is refused, because login rewards start on the day after the event's first.
    /// </summary>
    DailyLoginRewardConfig GetDailyLoginRewardByDay(DateTime executionTime);
    string GetTutorialUrl(DateTime executionTime);
    bool IsMainPrizeReached(MainChestEventPrizeType mainPrizeType);
    int GetMainPrizeProgress(MainChestEventPrizeType mainPrizeType);
    int GetMainPrizeGoalAmount(MainChestEventPrizeType mainPrizeType);
    IReadOnlyList<Key> GetMainPrizeOverviewReward(MainChestEventPrizeType mainPrizeType);
    Key GetEventForBuildingType(Key zoneType);
    List<ZoneIntData> GetEventEndRewardsAfterConversion(DateTime executionTime);
    DateTime GetLastEventEndTime();
    bool HasCompletedQuestLine();
    IReadOnlyList<ZoneIntData> GetRankingRewards(int rank, EventRankingType rankingType);
    ZoneEventRankingLogic.EventRankingSectionInfo GetRankingSectionInfo(int sectionIndex, EventRankingType rankingType);
    bool IsRankingNotificationVisible();
    bool HasDailyRankingReward();
    bool EventEndRankingIsDeterminedButOutsideBracketLimit(EventRankingType rankingType);
    /// <summary>
    /// Returns the sum of both out values, so callers can show the pass and grand prize shares
    /// separately.
    /// </summary>
    int GetEventMerchantGoalAmount(out int eventPassAmount, out int grandPrizeAmount);
    int GetEventMerchantCurrencyProgress(out int eventPassProgress, out int grandPrizeProgress);
}

public interface IZoneChestEventLogic : IZoneChestEventInfo, IZoneRankedEventLogic<ZoneChestEventConfig>
{
    /// <summary>
    /// Refuses a progressType other than the active event's progress currency, and refuses once the
    /// event is over.
    /// </summary>
    void AddEventProgress(Key progressType, int amount);

    /// <summary>Opens a chest. Its contents depend only on the seed; the zone's own random numbers aren't used.</summary>
    void CollectChest(ChestEventChestType chestType, ulong seed);

    void CollectGrandPrize();
    void CollectDailyCurrencyReward();
    void SetQuestLineCompleted();
    void SetRankingNotificationSeen();
    void CollectDailyRankingRewards();
    void ResetEndlessQuestContainer(EntityId questContainerId);
}

public enum MainChestEventPrizeType
{
    MainGrandPrize = 0,
    AllGrandPrizeCostumes = 1,
    EventPass = 2,
    ChestDropsFragmentBuilding = 3,
    EventMerchantCurrency = 4,
}
