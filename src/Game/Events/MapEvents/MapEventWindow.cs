/*
 * Connects the tabs that both events share to the event's Source, which it takes from ShopTab.
 * Choosing a tab first ends a shop cycle that is overdue, and then lets the subclass name a tab or
 * keeps the current one. Showing the shop or the ranking also reports its news as seen.
 */
namespace Pallmere.Game.Events;

/// <summary>The main window of the event, with the three tabs that both kinds have.</summary>
public abstract class MapEventWindow<TTab> : EventTabWindow<TTab> where TTab : struct, Enum
{
    [UiRef] public MapEventShopView ShopTab = null!;
    [UiRef] public EventPassView EventPassTab = null!;

    protected abstract (TTab Shop, TTab Ranking, TTab Pass) SharedTabs { get; }

    private MapEventSource Source => ShopTab.Source;

    protected abstract TTab? GetTabToFocus(IUiData? data);

    protected sealed override TTab ChooseTab(IUiData? data)
    {
        ShopTab.EndCycleIfDue();
        return GetTabToFocus(data) ?? CurrentTab;
    }

    protected override void OnOpeningView() => UpdateTabNotificationsOn<ZoneCollectedEventPassRewardEvent>();

    protected sealed override bool IsOffered(TTab tab) => !tab.Equals(SharedTabs.Pass) || Player.EventPassEvents.Counts(Source.PassId);

    /// <summary>
    /// Each tab other than the shop and the ranking is treated as the pass, so a subclass with
    /// further tabs has to answer for those itself.
    /// </summary>
    protected override bool HasNews(TTab tab) =>
        tab.Equals(SharedTabs.Shop) ? Source.Info.HasNewShopOffers()
        : tab.Equals(SharedTabs.Ranking) ? Source.Info.IsRankingNotificationVisible()
        : Source.HasPassRewards;

    protected override void ShowTab(TTab tab)
    {
        if (tab.Equals(SharedTabs.Pass))
        {
            // The pass has no step for having been seen, because its notification depends on
            // rewards that are still unclaimed.
            EventPassTab.SetEventPass(Source.PassId);
            return;
        }

        var isShop = tab.Equals(SharedTabs.Shop);
        if (isShop)
            ShopTab.Open();
        // Without news nothing is requested, so opening the same tab again sends no further step.
        if (HasNews(tab))
            Source.Ask(isShop ? MapEventStep.SeeShop : MapEventStep.SeeRanking);
    }
}
