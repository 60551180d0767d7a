/*
 * Fills the pages of the inventory popup when it receives its data. Stored merge items are left to
 * MergeItems, fittings fill a grid of fixed size, and the stage page joins the supplies found on
 * the stage with the materials brought from storage. On the home stage that last page is empty and
 * its tab hidden.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Shows what the player owns outside the board: stored items, fittings for landmarks, and the supplies for the stage.</summary>
public sealed partial class MergeTwoInventoryView : GameUiView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public TabBarView Tabs = null!;
    [UiRef] public SceneObject MergeItemsTab = null!;
    [UiRef] public SceneObject StageItemsTab = null!;
    [UiRef] public SceneObject[] Pages = [];
    [UiRef] public MergeTwoMergeItemInventoryView MergeItems = null!;
    [UiRef] public UiPooledItemsHandler ProgressionItems = null!;
    [UiRef] public UiPooledItemsHandler StageItems = null!;
    [UiRef] public Label StageItemsHint = null!;

    public ZoneTypeNames.Group ItemZoneGroup;

    /// <summary>The number of slots on the progression tab.</summary>
    public int InventorySize;

    public override void SetInitialData(IUiData? data)
    {
        // The caller has to pass InventoryViewUiData; the popup can't be opened without it.
        var (board, tab, showMergeItemsTab) = (InventoryViewUiData)data!;
        var stage = InfoService.Player.Stage.CurrentStage;
        var isAtHome = stage == EntityIdConstants.HomeStage;
        MergeItemsTab.ActiveSelf = showMergeItemsTab;
        StageItemsTab.ActiveSelf = !isAtHome;

        if (showMergeItemsTab)
            MergeItems.ShowInventory(board);
        var stored = InfoService.Player.Storage.GetAllStorageItems();
        var fittings = stored.Where(item => ZoneKeyLookUp.IsInGroup(item.ZoneType, ItemZoneGroup));
        // Appends InventorySize default entries and cuts the result to that length, so the grid
        // always has the same number of slots. With 20 slots, 3 fittings leave 17 empty ones, and
        // of 25 fittings the first 20 are shown.
        ProgressionItems.Show<ImageWithNumber, ZoneIntData>(fittings.Concat(new ZoneIntData[InventorySize]).Take(InventorySize), ShowItem);
        var local = InfoService.Stage.StageInventoryInfo.GetContent(stage);
        var brought = stored.Where(IsTakenAlong).ToList();
        StageItems.Show<ImageWithNumber, ZoneIntData>(isAtHome ? [] : local.Concat(brought), ShowItem);
        // Only the supplies of the stage itself decide on the text and are listed in it; the
        // materials brought along don't count.
        StageItemsHint.Text = Loca.GetText(
            local.Any() ? "ui.merge.inventory.supplies.local" : "ui.merge.inventory.supplies.hint",
            string.Join(", ", local.Select(static item => UiLoca.NameOf(item.ZoneType, item.Value))));
        // The stage tab is hidden at home, so a request for it opens the progression tab instead.
        // The enum value serves as the tab's index, so the order of TabTypes has to match that of
        // the tabs.
        Tabs.Select((int)(isAtHome && tab == TabTypes.StageItems ? TabTypes.ProgressionItems : tab));
    }

    protected override void OnLoaded() => Tabs.Pages = Pages;

    /// <summary>Returns whether the item is a building material. These are stored on the farm, but can be used on every stage.</summary>
    private bool IsTakenAlong(ZoneIntData item) => item.Value > 0 && !ZoneKeyLookUp.IsInGroup(item.ZoneType, ItemZoneGroup)
        && (ZoneKeyLookUp.IsInGroup(item.ZoneType, ZoneTypeNames.Group.Resources)
            || ZoneKeyLookUp.IsInGroup(item.ZoneType, ZoneTypeNames.Group.MergeTwoOrderReward));

    private static void ShowItem(ImageWithNumber slot, ZoneIntData item)
    {
        var isFilled = item.ZoneType != Key.None;
        slot.Set(item);
        // An empty slot stays visible but loses its number and tooltip. Both are set each time,
        // because a slot may be reused. The slot has to carry a TooltipSource, otherwise this
        // throws.
        slot.NumberText.SceneObject.ActiveSelf = slot.Get<TooltipSource>()!.Enabled = isFilled;
    }
}
