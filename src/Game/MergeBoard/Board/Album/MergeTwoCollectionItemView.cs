/*
 * Builds one album row by following the merge results in the game design from the row's first item
 * and giving each item of the chain a pooled sticker view.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Shows one chain of the album.</summary>
public sealed class MergeTwoCollectionItemView : Component
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public Label NameText = null!;
    [UiRef] public UiPooledItemsHandler CollectionItems = null!;

    /// <summary>The stickers whose reward the player can take.</summary>
    public IEnumerable<MergeTwoCollectionSlotItemView> NewStickers =>
        CollectionItems.SpawnedItems.Cast<MergeTwoCollectionSlotItemView>().Where(static sticker => sticker.IsNew);

    public void SetData(string collectionName, Key firstItem)
    {
        NameText.Text = collectionName;
        var combinations = InfoService.GameDesign.MergeTwoCombinationConfigs;
        Key[] chain = [firstItem, .. MergeChain.After(firstItem, item => combinations.TryGet(item)?.Result)];
        // If A merges into B and B into C, the chain is A, B, C, and only C, which equals
        // chain[^1], gets no arrow.
        CollectionItems.Show(chain, (MergeTwoCollectionSlotItemView sticker, Key item) => sticker.SetData(item, item != chain[^1]));
    }
}
