/*
 * Fills a chain popup from the item key in its UI data: the header and picture, one slot for each
 * chain link, the level text, and last the part that a subclass adds in UpdateUi.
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

    public override void SetInitialData(IUiData? data)
    {
        ItemType = ((MergeTwoChainInfoUiData)data!).ItemType;
        HeaderText.Text = UiLoca.NameOf(ItemType);
        ZoneTypeImage.ZoneType = ItemType;

        var chain = InfoService.Player.MergeTwoInfo.GetMergeChain(ItemType);
        MergeChainRoot.DespawnAll();
        foreach (var (index, (item, state)) in chain.Index())
        {
            MergeChainRoot.Spawn<MergeTwoChainInfoItemSlotView>()
                .SetData(item, item == ItemType, state, hasFollowUp: index < chain.Count - 1);
        }

        // A missing item gives index -1 and so level 0, and the level > 0 test keeps an empty
        // chain from counting as complete. The third item of three gives level 3 and the MaxLevel
        // text.
        var level = chain.FindIndex(link => link.Item == ItemType) + 1;
        LevelText.Text = Loca.GetText("ui.merge.chain.level", level, level > 0 && level == chain.Count ? Loca.GetText("MaxLevel") : "");
        UpdateUi();
    }

    /// <summary>Updates what this kind of item shows below its chain.</summary>
    protected abstract void UpdateUi();
}
