/*
 * Declares the boat's phases and splits its contract into queries and commands. A trip runs from
 * StartBoardingCountdown through DepositCrate to departure, either by SendBoatAway or when the
 * boarding time ends. Rewards must be collected before the next boarding can start.
 */
namespace Modules.ZoneSimulation.Logic;

public enum BoatState
{
    Inactive,
    /// <summary>
    /// The first order is not finished and no timer runs, so deliveries are accepted without a time
    /// limit.
    /// </summary>
    Tutorial,
    /// <summary>
    /// No timer runs and the tutorial is done. Product queries now show the next order, while the
    /// crates still hold the last one.
    /// </summary>
    Arrived,
    BoardingStarted,
    SentAway,
}

public interface IZoneBoatInfo
{
    BoatState GetBoatState(DateTime executionTime);
    ZoneBoatCrateState GetCrateData(int crateIndex);
    ZoneBoatState GetBoatData();
    ZoneBoatOrderConfig GetNextOrder();
    int GetFullCrateCount();
    List<Key> GetProducts(DateTime executionTime);
    List<bool> GetFillableCrate(DateTime executionTime);
    bool IsItemInCrateFilled(int crateIndex, int itemIndex);
    bool IsCrateFilled(int index);
    bool IsBoatCompletelyFilled();
    ZoneIntData GetHardCurrencySkipPrice(DateTime executionTime);
    ZoneIntData GetSoftSkipPrice(DateTime executionTime);
    List<ZoneIntData> GetCurrentRewards(DateTime executionTime);
    ZoneIntData GetConsumableDepositPrice(int crateId, int itemId);
    bool IsRewardReadyForCollection(DateTime executionTime);
    bool IsReadyToStartBoarding(DateTime executionTime);
    bool IsBoatTutorialComplete();
    List<ZoneIntData> GetTierRewards(ZoneBoatTierRewardConfig rewardConfig, bool isFinalTier, DateTime now);
}

public interface IZoneBoatLogic : IZoneBoatInfo
{
    void InitializeData(EntityId entityId);
    void StartBoardingCountdown(DateTime executionTime);
    void DepositCrate(DateTime executionTime, int crateIndex, int requestIndex, bool useConsumable, bool useHardCurrency);
    void SendBoatAway(DateTime executionTime);
    void SkipTravelTimer(bool payHardCurrency);
    void OnPlayerLevelUp();
    void ApplyCurrentRewards(DateTime executionTime);
    void SetBoatTutorialCompleted(DateTime executionTime);
}
