/*
 * Holds the chain popups for plain items, producers and collectables. The base class takes the
 * item key from the UI data, fills the header, the chain and the level, and then calls UpdateUi,
 * where each subclass adds its own part for the same ItemType. The item popup also has a nested
 * panel that traces production back one more step.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Shows the whole chain of an item, as far as the player has discovered it.</summary>
public abstract class BaseMergeTwoChainInfoView : GameUiView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public UiPooledItemsHandler MergeChainRoot = null!;
    [UiRef] public Label HeaderText = null!;
    [UiRef] public ZoneTypeImage ZoneTypeImage = null!;
    [UiRef] public Label LevelText = null!;

    protected Key ItemType { get; private set; }

    /// <summary>
    /// The data must be a MergeTwoChainInfoUiData. Null or another type throws before anything on
    /// the view has changed.
    /// </summary>
    public override void SetInitialData(IUiData? data)
    {
        ItemType = ((MergeTwoChainInfoUiData)data!).ItemType;
        HeaderText.Text = UiLoca.NameOf(ItemType);
        ZoneTypeImage.ZoneType = ItemType;

        var chain = InfoService.Player.MergeTwoInfo.GetMergeChain(ItemType);
        // The slots are spawned one by one below, so those of an earlier item have to go first.
        MergeChainRoot.DespawnAll();
        foreach (var (index, (item, state)) in chain.Index())
        {
            // In a chain of three links, indexes 0 and 1 get an arrow and index 2 doesn't.
            MergeChainRoot.Spawn<MergeTwoChainInfoItemSlotView>()
                .SetData(item, item == ItemType, state, hasFollowUp: index < chain.Count - 1);
        }

        // FindIndex returns -1 for an item that isn't in the chain, so the level counts from 1 and
        // 0 means not found. Without the level > 0 test an empty chain, where level and count are
        // both 0, would be labelled with MaxLevel.
        var level = chain.FindIndex(link => link.Item == ItemType) + 1;
        LevelText.Text = Loca.GetText("ui.merge.chain.level", level, level > 0 && level == chain.Count ? Loca.GetText("MaxLevel") : "");
        // Runs after ItemType is set, because the subclasses look up their data by it.
        UpdateUi();
    }

    /// <summary>Updates what this kind of item shows below its chain.</summary>
    protected abstract void UpdateUi();
}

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
        // The second search needs a producer to start from. Without one both keys are None, and
        // the panel and the info button are hidden.
        var producerOfProducer = producer == Key.None ? Key.None : producers.FindProducerType(producer);
        ProducedByPanel.ActiveSelf = producer != Key.None;
        ProducerZoneTypeImage.ZoneType = producer;
        InfoButton.SceneObject.ActiveSelf = producerOfProducer != Key.None;
        ProducerOfProducerView.SetData(producerOfProducer, producer, ItemType);
        // A panel that was opened for an earlier item would otherwise stay open.
        ProducerOfProducerView.SceneObject.ActiveSelf = false;
    }
}

/// <summary>
/// The item popup fills this panel before it can be opened, with None as the first key if the
/// producer has no producer of its own.
/// </summary>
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

/// <summary>Also shows what the producer can create.</summary>
public sealed class MergeTwoChainInfoProducerView : BaseMergeTwoChainInfoView
{
    [UiRef] public UiPooledItemsHandler ProducedItemRoot = null!;

    /// <summary>
    /// The fallback to an empty list lets Show run for an item without a producer config too.
    /// </summary>
    protected override void UpdateUi() => ProducedItemRoot.Show(
        InfoService.GameDesign.MergeTwoProducerConfigs.TryGet(ItemType)?.Production.Entries ?? [],
        (MergeTwoChainInfoItemSlotView slot, ZoneMergeTwoProducerQueueEntry entry) => slot.SetData(
            entry.ZoneType, isSelected: false, InfoService.Player.MergeTwoCollectionsInfo.GetState(entry.ZoneType), hasFollowUp: false));
}

/// <summary>Also shows what the player gets for collecting the item.</summary>
public sealed class MergeTwoChainInfoCollectableView : BaseMergeTwoChainInfoView
{
    [UiRef] public ImageWithNumber Reward = null!;

    protected override void UpdateUi()
    {
        // The pattern needs a config with at least one entry, and only the first entry is shown.
        if (InfoService.GameDesign.MergeTwoCollectableConfigs.TryGet(ItemType) is { CollectableEntries: [var reward, ..] })
            Reward.Set(reward, "+");
    }
}
