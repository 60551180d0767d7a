/*
 * Takes the finished collection's id from the main HUD service at each opening, shows its name,
 * and passes the same id on when the player goes to the collections.
 */
namespace Pallmere.Game.Goods;

/// <summary>Tells the player that a set is complete, and leads to it.</summary>
public sealed class CollectionCompleteView : GameUiView
{
    [Install] public IMainHudService MainHudService = null!;
    [UiRef] public Button ExchangeButton = null!;
    [UiRef] public LocalizedMeshText CollectionName = null!;
    public UiViewType CollectionsView = null!;

    private Key _collectionId;

    protected override void OnLoaded() => ExchangeButton.Clicked.Add(OnExchangeButtonClicked);

    protected override void OnOpeningView()
    {
        _collectionId = MainHudService.ReadyToCollectCollectionId;
        CollectionName.Key = UiLoca.LocaName(_collectionId);
    }

    /// <summary>
    /// Runs for a close without a click too, so ignoring the message also counts as having seen it.
    /// </summary>
    protected override void OnClosingView() => MainHudService.MarkCompleteCollectionAsSeen();

    private void OnExchangeButtonClicked()
    {
        // The id travels along so that the collections view can scroll to this set.
        MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(CollectionsView, new CollectionsViewData(_collectionId)));
        CloseView();
    }
}
