namespace Modules.ZoneSimulation.Logic;

public enum MainPrizeType
{
    Quest = 0,
    Achievement = 1,
    Shop = 2,
    EventPass = 3,
    StarRating = 4,
}

/// <summary>The player's progress towards each of a map event's main prizes.</summary>
public interface IZoneMainPrizeInfo
{
    int GetMainPrizeProgress(MainPrizeType mainPrizeType);
    int GetMainPrizeGoalAmount(MainPrizeType mainPrizeType);
    bool IsMainPrizeReached(MainPrizeType mainPrizeType);
    IReadOnlyList<Key> GetMainPrizeReward(MainPrizeType mainPrizeType);
}

/// <summary>What screens can read about both the tile event and the maze event.</summary>
public interface IZoneMapEventInfo : IZoneMainPrizeInfo
{
    Key GetActiveEventCurrency();
    int GetActiveEventCurrencyAmount(DateTime executionTime);
    string GetTutorialUrl(DateTime executionTime);
    DateTime GetLastEventEndTime();
    int GetFinishedStageAmount();

    /// <summary>The share of the player's score, from 0 to 1, that counts for the running day's ranking.</summary>
    float GetShareOfTheDay();
    bool IsEntryQuestCompleted();
    IReadOnlyList<ZoneIntData> GetUncollectedStarMeterRewards();
    int GetTotalStarMeterProgress();
    IReadOnlyList<ZoneMazeEventShopOfferConfig> GetActiveEventShopOffers();
    IReadOnlyList<ZoneMazeEventShopOfferConfig> GetActiveEventSpecialShopOffers();
    ZoneMazeEventShopOfferConfig GetActiveEventDailyShopOffer(DateTime executionTime);
    bool IsActiveEventDailyShopOfferPurchased(DateTime executionTime);
    List<int> GetActiveEventPurchasedShopOffers();
    List<int> GetActiveEventPurchasedSpecialShopOffers();
    Key GetActiveEventShopGoal();
    long GetSecondsUntilNextShopOffer(DateTime executionTime);
    ZoneIntData GetHardCurrencySkipPrice(DateTime executionTime);
    bool HasNewShopOffers();
    bool IsRankingNotificationVisible();
}

/// <summary>The main quest of a map event, and the goals that lead to it.</summary>
public readonly record struct MazeEventGoalPrizeInfo(
    EntityId QuestId, int CompletedGoals, int TotalGoals, bool IsGrandPrizeClaimed, List<ZoneIntData> GrandPrizeRewards)
{
    public bool IsGrandPrizeClaimable => CompletedGoals >= TotalGoals;

    /// <summary>Returns the main quest with the progress of its goals. Its id is invalid if the event has none.</summary>
    internal static MazeEventGoalPrizeInfo Of(IZoneLocator locator, EntityId eventId, ZoneQuestSkin mainSkin)
    {
        var quests = locator.Quests;
        var visible = locator.GameDesign.BaseQuestGd.QuestStages
            .Where(quest => quest.StageId == eventId && !quests.IsQuestHidden(quest.QuestId))
            .ToLookup(quest => quests.GetQuestSkin(quest.QuestId) == mainSkin, quest => quest.QuestId);
        var main = visible[true].LastOrDefault();
        var goals = visible[false];
        return new(main, goals.Count(quests.IsQuestCompleted), goals.Count(), quests.IsQuestCompleted(main), quests.GetQuestRewards(main));
    }
}
