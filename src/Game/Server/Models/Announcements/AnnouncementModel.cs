/*
 * Holds the announcements in two lists: the records as received, and the view objects in the
 * player's language that pass the filters. A full request replaces both; it runs at construction,
 * on return to the foreground, after a restart and after a change of language. Between requests,
 * pushes from the server add, replace or remove single entries by their id. Add is the one place
 * where records are filtered and converted, and subscribers learn of changes through the message
 * hub.
 */
using System.Globalization;
using static Pallmere.Game.Server.AnnouncementMessages;

namespace Pallmere.Game.Server;

/// <summary>Stores the operators' news, and selects those for this player, language and platform.</summary>
public sealed class AnnouncementModel : IDisposable
{
    /// <summary>The platform that the game reports, because the server doesn't know desktops.</summary>
    internal const string PlatformName = "android";

    /// <summary>
    /// Also contains records that are not meant for this player or lack the current language. Their
    /// ids are reported as received too.
    /// </summary>
    private readonly List<AnnouncementDTO> _unfilteredAnnouncementDTOs = [];
    /// <summary>
    /// Kept sorted by CompareAnnouncements after each insertion.
    /// </summary>
    private readonly List<AnnouncementVO> _announcementVOs = [];
    private readonly ServerModelContext _context;
    private readonly ILocalizationServiceWrapper _localization;
    private readonly IPlayerInfo _player;
    private readonly GetAllPlayerAnnouncementsHandle _handle;

    public AnnouncementModel(ServerModelContext context, ILocalizationServiceWrapper localization, IPlayerInfo player, string sampleLink)
    {
        _context = context;
        _localization = localization;
        _player = player;
        _handle = new GetAllPlayerAnnouncementsHandle(context, sampleLink);
        // The fields above must be set first, because the callback for the answer uses them.
        RequestAnnouncements();
        context.Pushes.Register<AnnouncementAddedPush>(OnAdded);
        context.Pushes.Register<AnnouncementRemovedPush>(OnRemoved);
        context.Pushes.Register<AnnouncementUpdatedPush>(push => Put(push.AnnouncementDTO));
        Hub.Subscribe<ApplicationBroughtToForegroundEvent>(_ => RequestAnnouncements(), this);
        Hub.Subscribe<GameRestartedEvent>(_ => RequestAnnouncements(), this);
        Hub.Subscribe<CorePlayerLocaleChangedEvent>(OnLocaleChanged, this);
    }

    private IMessageHubService Hub => _context.MessageHub;

    /// <summary>Returns the news, beginning with the oldest. Those with priority come after all others.</summary>
    public IReadOnlyList<AnnouncementVO> GetTargetGroupAnnouncements() => _announcementVOs;

    public void ResetCachedData()
    {
        _unfilteredAnnouncementDTOs.Clear();
        _announcementVOs.Clear();
    }

    public void ResetRequestHandles() => _handle.Reset();

    /// <summary>
    /// Ends the hub subscriptions and push registrations made in the constructor. A new
    /// registration there needs its counterpart here.
    /// </summary>
    public void Dispose()
    {
        ResetRequestHandles();
        Hub.UnsubscribeAll(this);
        _context.Pushes.Unregister<AnnouncementAddedPush>();
        _context.Pushes.Unregister<AnnouncementRemovedPush>();
        _context.Pushes.Unregister<AnnouncementUpdatedPush>();
    }

    /// <summary>
    /// Tuples compare from left to right and false sorts before true, so priority outweighs the
    /// date. A priority entry from May comes after a normal one from June.
    /// </summary>
    private static int CompareAnnouncements(AnnouncementVO x, AnnouncementVO y) =>
        (x.IsPriority, x.CreationDate).CompareTo((y.IsPriority, y.CreationDate));

    private static bool IsPlatformTarget(AnnouncementDTO record) => record.Platforms.Count == 0 || record.Platforms.Contains(PlatformName);

    private void RequestAnnouncements() => _handle.RequestAlways(OnSuccess, onFail: null);

    private void OnLocaleChanged(CorePlayerLocaleChangedEvent message)
    {
        // The view objects carry texts in the previous language, so they can't stay until the
        // answer arrives.
        ResetCachedData();
        RequestAnnouncements();
    }

    private void OnSuccess(GetAllPlayerAnnouncementsResponse answer)
    {
        ResetCachedData();
        foreach (var record in answer.Announcements)
            Add(record);
        // The list of news may already be open.
        foreach (var announcement in _announcementVOs)
            Hub.Publish(new AnnouncementReceivedEvent(announcement));
        PublishAvailableAnnouncementsReceived();
    }

    private void OnAdded(AnnouncementAddedPush push)
    {
        // Only entries shown to the player count as known. A record that was filtered out before
        // passes this check, and Put then replaces it.
        if (!_announcementVOs.Exists(known => known.Id == push.AnnouncementDTO.Id))
            Put(push.AnnouncementDTO);
    }

    private void OnRemoved(AnnouncementRemovedPush push)
    {
        Remove(push.AnnouncementId);
        Hub.Publish(new AnnouncementDeletedEvent(push.AnnouncementId));
    }

    /// <summary>
    /// Removing first keeps each id unique, whether the record is new or changed. Nothing is
    /// published if the record isn't for this player.
    /// </summary>
    private void Put(AnnouncementDTO record)
    {
        Remove(record.Id);
        if (Add(record) is not { } announcement)
            return;
        Hub.Publish(new AnnouncementReceivedEvent(announcement));
        PublishAvailableAnnouncementsReceived();
    }

    /// <returns>Null if the news isn't intended for this player.</returns>
    private AnnouncementVO? Add(AnnouncementDTO record)
    {
        _unfilteredAnnouncementDTOs.Add(record);
        // The comparison with true also covers a record without any locales, where the lookup
        // yields null.
        if (!IsTargetGroup(record) || record.Locales?.TryGetValue(_localization.GetCurrentLanguage().ToString(), out var texts) is not true)
            return null;
        var announcement = new AnnouncementVO(
            record.Id, texts.Header, texts.Body, record.AssetId, texts.ButtonText, texts.ButtonLink, texts.Locale, record.AnnouncedAt,
            record.Platforms, HideNotificationBadge: !record.ShowBadgeNotification, record.Priority);
        _announcementVOs.Add(announcement);
        _announcementVOs.Sort(CompareAnnouncements);
        return announcement;
    }

    private void Remove(int id)
    {
        _unfilteredAnnouncementDTOs.RemoveAll(record => record.Id == id);
        _announcementVOs.RemoveAll(announcement => announcement.Id == id);
    }

    /// <summary>
    /// Filters of other types are ignored. Without a player-id filter the record is for everyone,
    /// and with several, each of them must name the player.
    /// </summary>
    private bool IsTargetGroup(AnnouncementDTO record) =>
        IsPlatformTarget(record) && record.Filters.Where(filter => filter.Type == "player-id").TrueForAll(NamesThePlayer);

    /// <summary>
    /// The value is a comma-separated list. For "12, 34", player 34 matches, because parsing
    /// accepts the leading space. Pieces that aren't numbers are skipped, and a null value names
    /// nobody.
    /// </summary>
    private bool NamesThePlayer(TargetFilterValueDTO filter) =>
        Array.Exists(
            (filter.Value ?? "").Split(','),
            piece => int.TryParse(piece, CultureInfo.InvariantCulture, out var id) && id == _player.PlayerId);

    private void PublishAvailableAnnouncementsReceived() =>
        Hub.Publish(new ZoneAvailableAnnouncementsReceivedAction
        {
            ReceivedAnnouncements = _unfilteredAnnouncementDTOs.ConvertAll(record => record.Id),
        });
}
