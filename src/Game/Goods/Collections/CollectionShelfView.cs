/*
 * Pairs the numbers of one collection with the shelf that draws them. The model derives from the
 * find amounts how often the set can be exchanged, and the shelf uses that for its button and for
 * the glow of its finds. A click is only reported to the owner, which does the exchange and sends
 * a new model.
 */
namespace Pallmere.Game.Goods;

/// <param name="GatheredResource">Each find of the set, with how many of it the player has.</param>
public sealed record ShelfViewModel(Key CollectionId, ZoneIntData[] GatheredResource, ZoneIntData[] Rewards)
{
    /// <summary>
    /// The scarcest find sets the limit: amounts of 3, 1 and 2 allow one exchange, and 3, 0 and 2
    /// allow none. An empty array makes Min throw, so a set needs at least one find.
    /// </summary>
    public int GetPossibleCompletionCount() => GatheredResource.Min(static find => find.Value);

    public bool IsReadyToComplete() => GetPossibleCompletionCount() > 0;
}

public sealed class CollectionShelfView : Component
{
    [UiRef] public UiPooledItemsHandler Items = null!;
    [UiRef] public UiPooledItemsHandler Rewards = null!;
    [UiRef] public Button ClaimButton = null!;
    [UiRef] public LocalizedMeshText CollectionName = null!;

    private Key _collectionId;

    public Action<Key, Rectangle>? OnClaimButtonClicked { get; set; }

    public void SetData(ShelfViewModel model)
    {
        _collectionId = model.CollectionId;
        CollectionName.Key = UiLoca.LocaName(model.CollectionId);
        ClaimButton.Interactable = model.IsReadyToComplete();
        Items.Show(model.GatheredResource,
            (CollectionItemView item, ZoneIntData find) => item.SetData(find, glow: model.IsReadyToComplete()));
        Rewards.Show(model.Rewards, (ImageWithNumber item, ZoneIntData reward) => item.Set(reward));
    }

    /// <summary>
    /// Attached once. The id and the callback are read at the click, so a shelf that is filled
    /// again reports its current collection.
    /// </summary>
    protected override void OnCreated() =>
        ClaimButton.Clicked.Add(() => OnClaimButtonClicked?.Invoke(_collectionId, (Rectangle)ClaimButton.Transform));
}
