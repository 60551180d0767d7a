/*
 * Adds the item's producer to the chain popup and, behind an info button, the producer of that
 * producer. UpdateUi looks both up for the current item, fills the nested panel and leaves it
 * closed until the button is clicked.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Also shows which producers create the item.</summary>
public sealed class MergeTwoChainInfoItemView : BaseMergeTwoChainInfoView
{
    [UiRef] public SceneObject ProducedByPanel = null!;
    [UiRef] public ZoneTypeImage ProducerZoneTypeImage = null!;
    [UiRef] public Button InfoButton = null!;
    [UiRef] public MergeTwoChainInfoProducerOfProducerView ProducerOfProducerView = null!;

    protected override void OnLoaded() => InfoButton.Clicked.Add(() => ProducerOfProducerView.SceneObject.ActiveSelf = true);

    protected override void UpdateUi()
    {
        var producers = InfoService.Player.MergeTwoProducerInfo;
        var producer = producers.FindProducerType(ItemType);
        // An item without a producer ends the search here, which hides both the panel and the info
        // button.
        var producerOfProducer = producer == Key.None ? Key.None : producers.FindProducerType(producer);
        ProducedByPanel.ActiveSelf = producer != Key.None;
        ProducerZoneTypeImage.ZoneType = producer;
        InfoButton.SceneObject.ActiveSelf = producerOfProducer != Key.None;
        ProducerOfProducerView.SetData(producerOfProducer, producer, ItemType);
        ProducerOfProducerView.SceneObject.ActiveSelf = false;
    }
}
