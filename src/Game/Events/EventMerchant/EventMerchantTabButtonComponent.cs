/*
 * Binds one category to a toggle of a tab group. Show keeps the category in the icon and stores
 * the callback; switching the toggle on runs Open, which hides the badge and passes the category
 * to that callback. Show has to come before Open, because _open is null until then.
 */
namespace Pallmere.Game.Events;

public sealed class EventMerchantTabButtonComponent : Component
{
    [UiRef(Own = true)] public Toggle Toggle = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public Label Text = null!;
    [UiRef] public BadgeView NotificationBadge = null!;

    private Action<Key> _open = null!;

    public Key Category => Icon.ZoneType;

    public void Show(Key category, bool isSeen, Action<Key> open)
    {
        Icon.ZoneType = category;
        Text.Text = UiLoca.NameOf(category);
        _open = open;
        NotificationBadge.Show(!isSeen);
    }

    public void Open()
    {
        NotificationBadge.Show(false);
        _open(Category);
    }

    protected override void OnCreated()
    {
        Toggle.Group = SceneObject.GetInParents<ToggleGroup>();
        Toggle.Changed.Add(isOn =>
        {
            // Changed also reports switching off, which must not open the category.
            if (isOn)
                Open();
        });
    }
}
