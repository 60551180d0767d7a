/*
 * Shows a line of production, from the producer's own producer through the producer to the item,
 * in a panel that SetData fills and that closes by deactivating its own scene object.
 */
namespace Pallmere.Game.MergeBoard;

public sealed class MergeTwoChainInfoProducerOfProducerView : Component
{
    [UiRef] public ZoneTypeImage ProducerTypeOfProducer = null!;
    [UiRef] public ZoneTypeImage Producer = null!;
    [UiRef] public ZoneTypeImage Item = null!;
    [UiRef] public Button CloseButton = null!;

    public void SetData(Key producerTypeOfProducer, Key producer, Key item)
    {
        ProducerTypeOfProducer.ZoneType = producerTypeOfProducer;
        Producer.ZoneType = producer;
        Item.ZoneType = item;
    }

    protected override void OnCreated() => CloseButton.Clicked.Add(() => SceneObject.ActiveSelf = false);
}
