/*
 * Hosts the ranking and the pass as tabs. Opening picks a tab from the request or from pending
 * news, and showing the ranking marks its news as seen. Collecting a pass reward refreshes the tab
 * notifications.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows the event's rankings and its pass. It opens with a tab on which something can be claimed.</summary>
public sealed class ChestEventMainScreenView : EventTabWindow<ChestEventMainScreenView.TabTypes>
{
    [UiRef] public EventPassView EventPassTab = null!;

    public enum TabTypes
    {
        Ranking = 0,
        EventPass = 1,
    }

    private EntityId PassId => Player.ChestEvents.GetActiveEventConfig().PassEventId;

    protected override void OnOpeningView() => UpdateTabNotificationsOn<ZoneCollectedEventPassRewardEvent>();

    /// <summary>
    /// A requested tab wins, then ranking news, then unclaimed pass rewards, and otherwise the
    /// current tab stays. UiData with a null tab counts as no request.
    /// </summary>
    protected override TabTypes ChooseTab(IUiData? data) =>
        data is UiData { TabToFocus: { } wanted } ? wanted
        : HasNews(TabTypes.Ranking) ? TabTypes.Ranking
        : HasNews(TabTypes.EventPass) ? TabTypes.EventPass
        : CurrentTab;

    protected override bool IsOffered(TabTypes tab) => tab != TabTypes.EventPass || Player.EventPassEvents.Counts(PassId);

    protected override bool HasNews(TabTypes tab) =>
        tab == TabTypes.Ranking
            ? Player.ChestEvents.IsRankingNotificationVisible()
            : Player.EventPassEvents.HasUnclaimedEventPassRewards(PassId);

    /// <summary>
    /// The seen action is sent only while there is news.
    /// </summary>
    protected override void ShowTab(TabTypes tab)
    {
        if (tab == TabTypes.EventPass)
            EventPassTab.SetEventPass(PassId);
        else if (HasNews(tab))
            MessageHub.Publish(new ZoneChestEventRankingNotificationSeenAction());
    }

    public readonly record struct UiData(TabTypes? TabToFocus) : IUiData;
}
