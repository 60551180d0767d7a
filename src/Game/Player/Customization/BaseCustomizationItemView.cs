/*
 * Forms the base of a selectable item in a customization list: Initialize stores the item's data
 * and callbacks, and the button's hold, release and click events are forwarded to them with this
 * view as argument. Before Initialize, Callbacks is null and input has no effect.
 */
namespace Pallmere.Game.Player;

public abstract class BaseCustomizationItemView : Component
{
    [UiRef] public HoldButton Button = null!;
    [UiRef] public SimpleUiAnimation SelectAnimation = null!;

    public CustomizationItemData ItemData { get; private set; }

    public CustomizationItemsListView ListView { get; private set; } = null!;

    protected CustomizationItemCallbacks? Callbacks { get; private set; }

    public virtual void Initialize(
        CustomizationItemsListView listView, CustomizationItemData itemData, CustomizationItemCallbacks callbacks)
    {
        ListView = listView;
        ItemData = itemData;
        Callbacks = callbacks;
        SetSelectedState(false, animate: false);
    }

    /// <summary>
    /// Selecting plays the animation forwards and deselecting plays it backwards; without animate
    /// it jumps to the matching end.
    /// </summary>
    public void SetSelectedState(bool selected, bool animate)
    {
        SelectAnimation.Stop(reset: false);
        if (animate)
            SelectAnimation.Play(backwards: !selected);
        else
            SelectAnimation.Rewind(toEnd: selected);
    }

    protected override void OnCreated()
    {
        Button.OnHoldCallback.Add(() => Callbacks?.OnHold(this));
        Button.OnReleaseCallback.Add(() => Callbacks?.OnRelease(this));
        Button.Clicked.Add(() => Callbacks?.OnClick(this));
    }
}
