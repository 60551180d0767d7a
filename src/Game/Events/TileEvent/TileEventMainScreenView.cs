/*
 * Adds a missions tab to the tabs that the base window handles. The missions tab gets callbacks
 * into this window, one to close it and show the board, one to offer the pass.
 */
namespace Pallmere.Game.Events;

public sealed class TileEventMainScreenView : MapEventWindow<TileEventMainScreenView.TabTypes>
{
    [UiRef] public TileEventMissionsScreenView MissionsTab = null!;

    public enum TabTypes
    {
        Missions = 0,
        EventShop = 1,
        Ranking = 2,
        EventPass = 3,
    }

    public readonly record struct UiData(TabTypes? TabToFocus) : IUiData;

    public readonly record struct TileEventMainScreenClosedEvent : IMessage;

    /// <summary>
    /// The position gives each element its role. All three have the same type, so the compiler
    /// would not notice a swap.
    /// </summary>
    protected override (TabTypes, TabTypes, TabTypes) SharedTabs => (TabTypes.EventShop, TabTypes.Ranking, TabTypes.EventPass);

    /// <summary>
    /// Missing data, or data of another type, gives null and so names no tab.
    /// </summary>
    protected override TabTypes? GetTabToFocus(IUiData? data) => (data as UiData?)?.TabToFocus;

    protected override void OnClosingView() => MessageHub.Publish(new TileEventMainScreenClosedEvent());

    protected override bool HasNews(TabTypes tab) =>
        tab == TabTypes.Missions
            ? CurrentTab != tab && TileEventMissionsScreenView.IsAnyClaimable(Player.TileEvents, Now)
            : base.HasNews(tab);

    protected override void ShowTab(TabTypes tab)
    {
        if (tab == TabTypes.Missions)
            MissionsTab.Open(showBoard: CloseView, showPass: OfferPass);
        else
            base.ShowTab(tab);
    }

    private void OfferPass()
    {
        // If no popup opens, the pass tab is shown at once; otherwise it is shown only after the
        // purchase.
        if (!EventPassTab.TryOpenBuyPopup(MissionsTab.Source.PassId, onBought: ShowPass))
            ShowPass();

        void ShowPass() => OpenTab(TabTypes.EventPass);
    }
}
