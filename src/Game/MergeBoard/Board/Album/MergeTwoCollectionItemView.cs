using ItemState = Modules.ZoneSimulation.State.ZoneMergeTwoCollectionsState.ItemState;

namespace Pallmere.Game.MergeBoard;

/// <summary>Shows one chain of the album.</summary>
public sealed class MergeTwoCollectionItemView : Component
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public Label NameText = null!;
    [UiRef] public UiPooledItemsHandler CollectionItems = null!;

    private readonly List<Key> _chain = [];

    public int CollectableItemCount => _chain.Count(item => InfoService.Player.MergeTwoCollectionsInfo.GetState(item) == ItemState.Known);

    public void SetData(string collectionName, Key firstItem)
    {
        NameText.Text = collectionName;
        _chain.Clear();
        var combinations = InfoService.GameDesign.MergeTwoCombinationConfigs;
        _chain.AddRange([firstItem, .. MergeChain.After(firstItem, item => combinations.TryGet(item)?.Result)]);
        CollectionItems.Show(_chain, (MergeTwoCollectionSlotItemView sticker, Key item) => sticker.SetData(item, item != _chain[^1]));
    }
}
