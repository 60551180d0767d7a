/*
 * Builds one shelf per collection and fills them all from the player's current item amounts.
 * SetInitialData creates the shelves and the map from id to shelf, and Refresh then looks each
 * shelf up in that map, so the map must be complete first. A click on a shelf publishes the
 * exchange, lets the rewards fly out of the button, and refreshes everything.
 */
namespace Pallmere.Game.Goods;

/// <param name="CollectionId">The collection to put into the middle.</param>
public sealed record CollectionsViewData(Key CollectionId) : IUiData;

/// <summary>Shows a shelf for each set of finds. The player exchanges a complete set for its rewards.</summary>
public sealed class CollectionsView : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [UiRef] public UiPooledItemsHandler CollectionShelves = null!;
    [UiRef] public ScrollRectExtended ScrollRect = null!;
    [UiRef] public Label ReadyToCollectAmount = null!;

    /// <summary>
    /// Filled together with the pool: both are cleared and rebuilt in SetInitialData, so that no id
    /// points to a despawned shelf.
    /// </summary>
    private readonly Dictionary<Key, CollectionShelfView> _collectionsMap = [];

    public IReadOnlyDictionary<Key, CollectionShelfView> Shelves => _collectionsMap;

    private IZoneCollectionInfo Collections => InfoService.Player.Collections;

    public override void SetInitialData(IUiData? data)
    {
        CollectionShelves.DespawnAll();
        _collectionsMap.Clear();
        foreach (var collection in Collections.GetAllCollections())
        {
            var shelf = _collectionsMap[collection.CollectionId] = CollectionShelves.Spawn<CollectionShelfView>();
            shelf.OnClaimButtonClicked = OnClaimButtonClicked;
        }

        Refresh();
        // Centring comes after the shelves exist and are filled. Without data, or with an id that
        // has no shelf, the scroll position is left alone.
        if (data is CollectionsViewData wanted && _collectionsMap.TryGetValue(wanted.CollectionId, out var found))
            ScrollRect.CenterItem((Rectangle)found.Transform);
    }

    /// <summary>Updates all shelves, because two sets may need the same find.</summary>
    private void Refresh()
    {
        // One time is used for all amounts, so that shelves sharing a find show the same number.
        var now = TimeService.GetDateTimeNow();
        var models = Collections.GetAllCollections().Select(collection => new ShelfViewModel(
            collection.CollectionId,
            Array.ConvertAll(collection.RequiredResource, item => new ZoneIntData(item, InfoService.Player.Items.GetAmount(item, now))),
            collection.Rewards)).ToList();
        // The indexer throws for a collection without a shelf, so this relies on the same list of
        // collections that SetInitialData went through.
        models.ForEach(model => _collectionsMap[model.CollectionId].SetData(model));
        // Adds up possible exchanges, not ready shelves: counts of 2, 0 and 1 show 3.
        ReadyToCollectAmount.Text =
            StringViewFormatter.IntToStringSeparator(models.Sum(static model => model.GetPossibleCompletionCount()));
    }

    private void OnClaimButtonClicked(Key collectionId, Rectangle button)
    {
        MessageHub.Publish(new ZoneConsumeCollectionAction { CollectionId = collectionId });
        // The button's centre is converted from its own space to the world and then to pixels, as
        // the starting point for each reward.
        var from = Canvas.ToPixel(button.ToWorldPoint(new Vector3(button.Rect.Center, 0)));
        foreach (var reward in Collections.GetCollectionConfig(collectionId).Rewards)
            MessageHub.Publish(new ResourcesDroppedEvent(reward, from));
        // Comes after the action is published, because the amounts are read again here.
        Refresh();
    }
}
