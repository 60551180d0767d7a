/*
 * Turns what the player viewed, and the list of announcements that is currently available, into
 * actions on the unlock badges. Each struct carries its own input, and ExecuteOn passes it to one
 * method of NewUnlocksLogic, which holds the rules and the state. The execution time and the
 * random states are not read by these ExecuteOn methods.
 */
namespace Modules.ZoneSimulation.Actions.NewUnlocks;

public struct ZoneAvailableAnnouncementsReceivedAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required List<int> ReceivedAnnouncements;

    public readonly MainFeature FeatureMainType => MainFeature.Announcement;
    public readonly string FeatureSubType => "available_announcements_received";

    /// <summary>
    /// Seen ids that are missing from the list are forgotten, so an incomplete list makes
    /// announcements count as unseen again. With null or an empty list, all of them are forgotten.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.NewUnlocksLogic.RefreshAnnouncements(ReceivedAnnouncements);
}

public struct ZoneNewAnnouncementViewedAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required int AnnouncementId;

    public readonly MainFeature FeatureMainType => MainFeature.Announcement;
    public readonly string FeatureSubType => "new_announcement_seen";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.NewUnlocksLogic.MarkAnnouncementAsSeen(AnnouncementId);
}

public struct ZoneNewUnlockedGroupViewedClientAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required ZoneTypeNames.Group Group;

    public readonly MainFeature FeatureMainType => MainFeature.BuildMenu;
    public readonly string FeatureSubType => "unlocked_category_viewed";

    /// <summary>
    /// Clears only the number on the category. The items in it stay unseen until each has its own
    /// viewed action.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.NewUnlocksLogic.GroupViewed(Group);
}

public struct ZoneNewUnlockedItemViewedClientAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required Key Item;

    public readonly MainFeature FeatureMainType => MainFeature.BuildMenu;
    public readonly string FeatureSubType => "unlocked_item_viewed";

    /// <summary>
    /// The reverse of viewing a group: the item is no longer unseen, but the number on its category
    /// stays.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.NewUnlocksLogic.ItemViewed(Item);
}
