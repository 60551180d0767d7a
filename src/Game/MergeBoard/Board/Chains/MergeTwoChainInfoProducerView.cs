/*
 * Adds a slot to the chain popup for each entry in the producer's production config, drawn in the
 * player's discovery state of that item.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Also shows what the producer can create.</summary>
public sealed class MergeTwoChainInfoProducerView : BaseMergeTwoChainInfoView
{
    [UiRef] public UiPooledItemsHandler ProducedItemRoot = null!;

    /// <summary>
    /// An item without a producer config gives an empty list, so Show gets no entries.
    /// </summary>
    protected override void UpdateUi() => ProducedItemRoot.Show(
        InfoService.GameDesign.MergeTwoProducerConfigs.TryGet(ItemType)?.Production.Entries ?? [],
        (MergeTwoChainInfoItemSlotView slot, ZoneMergeTwoProducerQueueEntry entry) => slot.SetData(
            entry.ZoneType, isSelected: false, InfoService.Player.MergeTwoCollectionsInfo.GetState(entry.ZoneType), hasFollowUp: false));
}
