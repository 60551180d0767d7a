/*
 * Keeps one row per announcement id in a dictionary and switches the window between the list, the
 * detail view and a notice that there is no news. Opening rebuilds the rows from the server's
 * model and then subscribes to messages that add or remove rows. A click on a row opens the detail
 * view, whose back button leads to RefreshWindow.
 */
namespace Pallmere.Game.Player;

/// <summary>Lists the server's news, beginning with the latest, and shows one of them in full.</summary>
public sealed class AnnouncementPopupPresenter : GameUiView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public Template ItemTemplate = null!;
    [UiRef] public ScrollView AnnouncementList = null!;
    [UiRef] public AnnouncementDetailView DetailView = null!;
    [UiRef] public SceneObject NoAnnouncementView = null!;

    private readonly Dictionary<int, AnnouncementListItemView> _announcementListItemViews = [];

    /// <summary>
    /// The ids are copied before the loop, because DeleteAnnouncement removes entries from the same
    /// dictionary.
    /// </summary>
    protected override void OnOpeningView()
    {
        // All rows are created again, because the game may have restarted with another account or language.
        foreach (var id in _announcementListItemViews.Keys.ToList())
            DeleteAnnouncement(id);
        foreach (var announcement in InfoService.Server.AnnouncementModel.GetTargetGroupAnnouncements())
            CreateAnnouncementItemView(announcement);

        RefreshWindow();
        MessageHub.Subscribe<AnnouncementReceivedEvent>(received => OnReceived(received.AnnouncementVO), this);
        MessageHub.Subscribe<AnnouncementDeletedEvent>(deleted => DeleteAnnouncement(deleted.AnnouncementId), this);
    }

    private bool HasSeenAnnouncement(int id) => InfoService.Player.NewUnlocks.GetSeenAnnouncements().Contains(id);

    /// <summary>
    /// While the detail view is open, the row is only added to the hidden list; the back button's
    /// RefreshWindow shows it later, so the reader isn't interrupted.
    /// </summary>
    private void OnReceived(AnnouncementVO announcement)
    {
        CreateAnnouncementItemView(announcement);
        if (!DetailView.SceneObject.ActiveSelf)
            RefreshWindow();
    }

    private void CreateAnnouncementItemView(AnnouncementVO announcement)
    {
        if (_announcementListItemViews.ContainsKey(announcement.Id))
            return;

        var item = ItemTemplate.Instantiate(AnnouncementList.Content.SceneObject).Get<AnnouncementListItemView>()!;
        // Each new row goes on top: ids created in the order 1, 2, 3 are shown as 3, 2, 1. The
        // latest news is therefore first only if the model returns the oldest first.
        item.SceneObject.SiblingIndex = 0;
        item.Init(announcement, OpenAnnouncementDetailsSection, isNew: !HasSeenAnnouncement(announcement.Id));
        _announcementListItemViews[announcement.Id] = item;
    }

    private void DeleteAnnouncement(int id)
    {
        if (_announcementListItemViews.Remove(id, out var item))
            item.SceneObject.Destroy();
    }

    private void RefreshWindow()
    {
        DetailView.SceneObject.ActiveSelf = false;
        AnnouncementList.SceneObject.ActiveSelf = _announcementListItemViews.Count > 0;
        NoAnnouncementView.ActiveSelf = _announcementListItemViews.Count == 0;
    }

    private void OpenAnnouncementDetailsSection(AnnouncementVO announcement)
    {
        AnnouncementList.SceneObject.ActiveSelf = false;
        DetailView.SceneObject.ActiveSelf = true;
        DetailView.Init(announcement, RefreshWindow);
        // The badge change and the action are only needed for unseen news, so news already seen
        // ends here.
        if (HasSeenAnnouncement(announcement.Id))
            return;

        _announcementListItemViews[announcement.Id].SetNewState(false);
        MessageHub.Publish(new ZoneNewAnnouncementViewedAction { AnnouncementId = announcement.Id });
    }
}
