/*
 * Keeps five independent records: a counter for each build menu category, and sets of unseen
 * items, unseen quests, unseen completed goals and quests already seen as ready, next to the seen
 * announcements. Unlocks enter through OnLevelUp or AddNewUnlock, which share TryAddItem, and
 * leave through ItemViewed, while GroupViewed resets only the counter. Quests and goals are added
 * when they arise and removed when seen; whether they are shown is decided on reading, from the
 * quest's visibility and start delay. Changes to items and categories publish
 * ZoneUnlockedItemsChangedEvent, but those to quests, goals and announcements publish nothing
 * here.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

/// <summary>Everything that the player hasn't looked at yet, for the badges on the build menu, the quests and the announcements.</summary>
public sealed class ZoneNewUnlocksLogic(
    IZoneLocator locator,
    IZoneListWriteAccess<ZoneNewUnlocksGroupState, Group> categories,
    IZoneSetWriteAccess<Key> unseenItems,
    IZoneSetWriteAccess<EntityId> seenReadyQuests,
    IZoneSetWriteAccess<EntityId> unseenQuests,
    IZoneSetWriteAccess<EntityId> unseenGoals,
    IZoneSetWriteAccess<int> seenAnnouncements)
    : ZoneLogic(locator), IZoneNewUnlocksLogic
{
    public IReadOnlyList<Key> GetUnseenItems() => unseenItems.GetAll();

    public bool IsUnseen(Key item) => unseenItems.Contains(item);

    public int GetNewBuildingsAmount(Group group) => categories.TryGet(group)?.Amount ?? 0;

    /// <summary>
    /// Adds every building that the level unlocks and publishes once at the end, instead of once
    /// for each building. The event is sent even if no building was added.
    /// </summary>
    public void OnLevelUp(int level)
    {
        foreach (var building in Locator.LevelXpLogic.GetRewardsForLevel(level).UnlockedBuildings)
            TryAddItem(building.ZoneType);

        Publish(new ZoneUnlockedItemsChangedEvent());
    }

    public void AddNewUnlock(Key item)
    {
        if (TryAddItem(item))
            Publish(new ZoneUnlockedItemsChangedEvent());
    }

    /// <summary>Removes the badge of a category. The badges of its items are independent of it.</summary>
    public void GroupViewed(Group group)
    {
        // A category without a record never had a new item, so there is nothing to reset and no
        // event.
        if (!categories.Contains(group))
            return;

        // Amount is left out and so becomes 0. The record itself stays, and the next new item
        // raises it to 1 through the update branch of TryAddItem.
        categories.Set(new ZoneNewUnlocksGroupState { Group = group });
        Publish(new ZoneUnlockedItemsChangedEvent());
    }

    /// <summary>
    /// Doesn't lower the category's amount. With three new items in a category, viewing one leaves
    /// two unseen items but still an amount of 3, until GroupViewed resets it.
    /// </summary>
    public void ItemViewed(Key item)
    {
        unseenItems.Remove(item);
        Publish(new ZoneUnlockedItemsChangedEvent());
    }

    public bool IsUnseen(EntityId entity) => unseenQuests.Contains(entity);

    public IReadOnlyList<EntityId> GetUnSeenNewQuests(DateTime executionTime) =>
        unseenQuests.FilteredList(quest => IsVisible(quest, executionTime));

    /// <summary>
    /// The counterpart of GetUnSeenNewQuests: for the same time, each unseen quest is in exactly
    /// one of the two lists. A quest moves from here to the other list once it is visible and its
    /// start delay is over, without any change to the stored set.
    /// </summary>
    public IReadOnlyList<EntityId> GetBlockedQuests(DateTime executionTime) =>
        unseenQuests.FilteredList(quest => !IsVisible(quest, executionTime));

    public IReadOnlyList<EntityId> GetSeenReadyQuests() => seenReadyQuests.GetAll();

    public bool HasSeenReadyQuest(EntityId questId) => seenReadyQuests.Contains(questId);

    public void AddNewQuest(EntityId questId) => AddIfMissing(unseenQuests, questId);

    public void MarkQuestAsSeen(EntityId questId) => unseenQuests.RemoveIfPresent(questId);

    public void RemoveSeenReadyQuest(EntityId id) => seenReadyQuests.RemoveIfPresent(id);

    /// <summary>
    /// Marks the quests that the player can see now. Those whose conditions are all met are also
    /// remembered as seen while ready, so that becoming ready later can still be told apart from
    /// having been seen before.
    /// </summary>
    public void MarkQuestsAsSeen()
    {
        var quests = Locator.Quests;
        foreach (var quest in quests.GetAllActiveQuests(sort: false, excludeHidden: true))
        {
            // A quest that is still delayed, or in any other state, keeps its place in the unseen
            // set, so it can show up as new later.
            if (quests.IsQuestBlockedByStartDelay(quest, Now)
                || quests.GetQuestState(quest) is not (QuestState.Active or QuestState.GoalsCompleted))
            {
                continue;
            }

            MarkQuestAsSeen(quest);
            if (quests.AreAllConditionsMet(quest))
                AddIfMissing(seenReadyQuests, quest);
        }
    }

    /// <summary>
    /// A completed goal is held back while its quest is hidden or delayed, and is returned once the
    /// quest is visible.
    /// </summary>
    public IReadOnlyList<EntityId> GetUnseenCompletedGoals(DateTime executionTime) =>
        unseenGoals.FilteredList(goal => IsVisible(Locator.Quests.GetQuestIdOfCondition(goal), executionTime));

    public void MarkQuestConditionCompleted(EntityId goalId) => AddIfMissing(unseenGoals, goalId);

    public void MarkConditionAsSeen(EntityId conditionId) => unseenGoals.RemoveIfPresent(conditionId);

    /// <summary>
    /// Goes through all conditions of the quest, completed or not. Those that aren't in the set are
    /// skipped by MarkConditionAsSeen.
    /// </summary>
    public void MarkAllConditionsOfQuestAsSeen(EntityId questId) =>
        Locator.Quests.GetAllConditionsOfQuest(questId, sorted: false).ForEach(MarkConditionAsSeen);

    public void MarkAllCompletedQuestGoalAsSeen() => unseenGoals.Clear();

    public bool HasSeenAnnouncement(int announcementId) => seenAnnouncements.Contains(announcementId);

    public IReadOnlyList<int> GetSeenAnnouncements() => seenAnnouncements.GetAll();

    public void MarkAnnouncementAsSeen(int announcementId) => seenAnnouncements.Add(announcementId);

    /// <summary>
    /// Keeps the seen set from growing with ids that are gone. If 1, 2 and 3 were seen and 2 and 4
    /// are available, 1 and 3 are removed and 2 stays. A null list counts as no available
    /// announcements, so the set is emptied.
    /// </summary>
    public void RefreshAnnouncements(List<int> availableAnnouncementIds) =>
        seenAnnouncements.FilteredList(id => availableAnnouncementIds?.Contains(id) != true).ForEach(seenAnnouncements.Remove);

    /// <summary>
    /// Returns true only if the item was added, which AddNewUnlock uses to decide about the event.
    /// </summary>
    private bool TryAddItem(Key item)
    {
        var category = Locator.BuildingLogic.GetBuildingMenuCategory(item);
        // Items outside the build menu have no category to carry a badge. An item that is already
        // unseen must not be counted a second time.
        if (category == Group.None || IsUnseen(item))
            return false;

        unseenItems.Add(item);
        // The first new item of a category creates its record with 1; later ones raise it, also
        // from the 0 that GroupViewed leaves.
        if (categories.TryGet(category, out var state))
            categories.Set(state with { Amount = state.Amount + 1 });
        else
            categories.Add(new ZoneNewUnlocksGroupState { Group = category, Amount = 1 });

        return true;
    }

    private bool IsVisible(EntityId quest, DateTime time) =>
        Locator.Quests.IsQuestVisibleForPlayer(quest) && !Locator.Quests.IsQuestBlockedByStartDelay(quest, time);

    private static void AddIfMissing(IZoneSetWriteAccess<EntityId> set, EntityId id)
    {
        if (!set.Contains(id))
            set.Add(id);
    }
}
