/*
 * Splits the record of what the player hasn't looked at yet into queries and changes.
 * ZoneNewUnlocksDataProvider methods only read, while IZoneNewUnlocksLogic inherits them and adds
 * the calls that put entries in or take them out. Queries that depend on a quest's start delay
 * take the time as an argument, so that the caller decides for which moment they answer.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneNewUnlocksDataProvider
{
    IReadOnlyList<Key> GetUnseenItems();
    bool IsUnseen(Key item);
    int GetNewBuildingsAmount(ZoneTypeNames.Group group);
    IReadOnlyList<EntityId> GetSeenReadyQuests();
    bool HasSeenReadyQuest(EntityId questId);
    IReadOnlyList<EntityId> GetUnSeenNewQuests(DateTime executionTime);
    IReadOnlyList<EntityId> GetBlockedQuests(DateTime executionTime);
    IReadOnlyList<EntityId> GetUnseenCompletedGoals(DateTime executionTime);
    /// <summary>
    /// Asks about quests only. Goals are kept separately and are read through
    /// GetUnseenCompletedGoals.
    /// </summary>
    bool IsUnseen(EntityId entity);
    bool HasSeenAnnouncement(int announcementId);
    IReadOnlyList<int> GetSeenAnnouncements();
}

public interface IZoneNewUnlocksLogic : IZoneNewUnlocksDataProvider
{
    void GroupViewed(ZoneTypeNames.Group group);
    void ItemViewed(Key item);
    void MarkAllCompletedQuestGoalAsSeen();
    void MarkAllConditionsOfQuestAsSeen(EntityId questId);
    void MarkQuestConditionCompleted(EntityId goalId);
    void OnLevelUp(int level);
    void AddNewUnlock(Key item);
    void AddNewQuest(EntityId questId);
    void MarkQuestAsSeen(EntityId questId);
    void RemoveSeenReadyQuest(EntityId id);
    void MarkQuestsAsSeen();
    void MarkConditionAsSeen(EntityId conditionId);
    void MarkAnnouncementAsSeen(int announcementId);

    /// <summary>Removes announcements that are no longer available.</summary>
    void RefreshAnnouncements(List<int> availableAnnouncementIds);
}
