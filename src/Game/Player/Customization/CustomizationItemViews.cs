using Group = Modules.GameEnums.ZoneTypeNames.Group;

namespace Pallmere.Game.Player;

/// <param name="Key">A hairstyle, face, outfit or colour.</param>
/// <param name="IsLocked">Whether the player can only try the item on, but not keep it.</param>
/// <param name="OfferConfig">The current offer of an event's trader, if there is one.</param>
public readonly record struct CustomizationItemData(Key Key, bool IsLocked, ZoneEventMerchantOfferItemConfig? OfferConfig = null)
{
    public bool IsAvailableFromEventMerchant => OfferConfig != null;
}

public sealed record CustomizationItemCallbacks(
    Action<BaseCustomizationItemView> OnHold, Action<BaseCustomizationItemView> OnRelease, Action<BaseCustomizationItemView> OnClick,
    Action<BaseCustomizationItemView> OnGuidance);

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
        SelectedKey = Key.None;
        CustomizationItemsPool.Show(items, (BaseCustomizationItemView view, CustomizationItemData item) =>
            (_items[item.Key] = view).Initialize(this, item, callbacks));
        SelectItem(selectedKey, animate: false);
    }

    public void SelectItem(Key key, bool animate)
    {
        if (key == SelectedKey)
            return;
        _items.GetValueOrDefault(SelectedKey)?.SetSelectedState(false, animate);
        SelectedKey = key;
        _items.GetValueOrDefault(key)?.SetSelectedState(true, animate);
    }

    protected override void OnLoaded() => CustomizationItemsPool.Initialize();
}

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

/// <summary>Shows a hairstyle, face or outfit on the player's own figure.</summary>
public sealed class CustomizationItemView : BaseCustomizationItemView
{
    [UiRef] public PlayerVisualizationView Figure = null!;
    [UiRef] public SceneObject Lock = null!;
    [UiRef] public CustomizationItemEventMerchantGuidanceView GuidanceView = null!;

    [Install] private readonly IInfoService _infoService = null!;

    public override void Initialize(
        CustomizationItemsListView listView, CustomizationItemData itemData, CustomizationItemCallbacks callbacks)
    {
        base.Initialize(listView, itemData, callbacks);
        Lock.ActiveSelf = itemData is { IsLocked: true, IsAvailableFromEventMerchant: false };
        GuidanceView.Initialize(itemData.IsLocked ? itemData.OfferConfig : null, () => Callbacks?.OnGuidance(this));
    }

    public void ShowOn(ZonePlayerCustomizationState look)
    {
        var wardrobe = _infoService.Player.Customization;
        var (bottom, top) = wardrobe.GetCustomizationGroupForItem(ItemData.Key) switch
        {
            Group.Outfit => (-0.05f, 1.9f),
            Group.Face => (1.02f, 1.8f),
            _ => (0.95f, 1.9f),
        };
        Figure.Frame(bottom, top);
        Figure.UpdatePlayerVisualization(wardrobe.GetAlteredCustomization(look, ItemData.Key), updateBoth: false);
    }
}

/// <summary>Shows a hair colour or skin tone.</summary>
public sealed class CustomizationColorItemView : BaseCustomizationItemView
{
    private const float FadeDuration = 0.5f;

    [UiRef] public Image Image = null!;
    [UiRef] public SceneObject LoadingSpinner = null!;

    [Install] private readonly IAssetService _assetService = null!;
    private Tween? _fade;

    public override void Initialize(
        CustomizationItemsListView listView, CustomizationItemData itemData, CustomizationItemCallbacks callbacks)
    {
        base.Initialize(listView, itemData, callbacks);
        if (ZoneKeyLookUp.IsInGroup(itemData.Key, Group.SkinTone))
            Load<CharacterSkinToneConfig>(AssetCategory.CharacterSkinToneConfig, static skin => skin.Color);
        else if (ZoneKeyLookUp.IsInGroup(itemData.Key, Group.HairColor))
            Load<CharacterHairColorConfig>(AssetCategory.CharacterHairColorConfig, static hair => hair.Color);
        else
            throw new ArgumentException("ZoneKey is not a valid color item key.");
    }

    private void Load<T>(AssetCategory category, Func<T, Color> colorOf)
        where T : CharacterConfig
    {
        var key = ItemData.Key;
        var isWaiting = !_assetService.IsAssetCachedAndLoaded(key, category, AssetVariation.None);
        _fade?.Kill();
        LoadingSpinner.ActiveSelf = isWaiting;
        Image.Color = Color.Clear;
        _assetService.LoadAsset<T>(key, category, config =>
        {
            // The view may have been reused for another item in the meantime.
            if (config != null && this.IsAlive() && key == ItemData.Key)
                Show(colorOf(config), isWaiting);
        });
    }

    private void Show(Color color, bool fadesIn)
    {
        LoadingSpinner.ActiveSelf = false;
        Image.Color = color.WithAlpha(fadesIn ? 0 : 1);
        _fade?.Kill();
        if (!fadesIn)
            return;
        _fade = Tween.Value(0, 1, FadeDuration, alpha => Image.Color = color.WithAlpha(alpha)).For(this);
        _fade.Play();
    }
}

/// <summary>Shows the trader's price for a locked item on a button that leads to the trader.</summary>
public sealed class CustomizationItemEventMerchantGuidanceView : Component
{
    [UiRef] public Label AmountText = null!;
    [UiRef] public ZoneTypeImage Currency = null!;
    [UiRef] public Button GuidanceButton = null!;

    private Action? _onGuidanceCallback;

    /// <param name="offer">The offer. Null hides the view.</param>
    /// <param name="onGuidance">Called when the button is clicked.</param>
    public void Initialize(ZoneEventMerchantOfferItemConfig? offer, Action onGuidance)
    {
        _onGuidanceCallback = onGuidance;
        SceneObject.ActiveSelf = offer != null;
        if (offer is { OfferPrice: var price })
        {
            AmountText.Text = $"{price.Value}";
            Currency.ZoneType = price.ZoneType;
        }
    }

    protected override void OnCreated() => GuidanceButton.Clicked.Add(() => _onGuidanceCallback?.Invoke());
}
