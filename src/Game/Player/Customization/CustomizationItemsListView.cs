/*
 * Fills a pool with item views and marks the view of the selected key. SetContent rebuilds the map
 * from keys to views, and SelectItem uses that map to move the mark.
 */
namespace Pallmere.Game.Player;

/// <summary>Lists the items for one part of the look.</summary>
public sealed class CustomizationItemsListView : SubPresenter
{
    [UiRef] public Label Title = null!;
    [UiRef] public UiPooledItemsHandler CustomizationItemsPool = null!;

    private readonly Dictionary<Key, BaseCustomizationItemView> _items = [];

    public IReadOnlyDictionary<Key, BaseCustomizationItemView> Items => _items;

    public Key SelectedKey { get; private set; }

    public void SetContent(
        string titleLocaKey, IEnumerable<CustomizationItemData> items, Key selectedKey, CustomizationItemCallbacks callbacks)
    {
        Title.Text = Loca.GetText(titleLocaKey);
        _items.Clear();
        // Without this reset, SelectItem would return early if the selection is the same as
        // before, and the new view would stay unmarked.
        SelectedKey = Key.None;
        CustomizationItemsPool.Show(items, (BaseCustomizationItemView view, CustomizationItemData item) =>
            (_items[item.Key] = view).Initialize(this, item, callbacks));
        SelectItem(selectedKey, animate: false);
    }

    public void SelectItem(Key key, bool animate)
    {
        if (key == SelectedKey)
            return;
        // A key without a view in this list is skipped here, but it can still be the selected key.
        _items.GetValueOrDefault(SelectedKey)?.SetSelectedState(false, animate);
        SelectedKey = key;
        _items.GetValueOrDefault(key)?.SetSelectedState(true, animate);
    }

    protected override void OnLoaded() => CustomizationItemsPool.Initialize();
}
