/*
 * Fills one tab from the data of its type and reports its index when it is switched on.
 * ToggleGroupView calls Init on the tabs it needs, makes more with CreateSiblingInstance and hides
 * the surplus with Disable. The view listens to its Toggle only while enabled, and each change it
 * hears updates the pictures.
 */
namespace Pallmere.Game.Ui;

/// <summary>The tab for one type.</summary>
public sealed class ToggleView : Component
{
    [UiRef(Own = true)] public Toggle Toggle = null!;
    [UiRef(Optional = true, Own = true)] public TooltipSource? TooltipSource;
    [UiRef(Optional = true, Own = true)] public UiDynamicReferenceComponent? UiReferenceComponent;
    [UiRef(Optional = true)] public ZoneTypeImage? Image;
    [UiRef(Optional = true)] public Graphic? ImageNormal;
    [UiRef(Optional = true)] public Graphic? ImageSelected;
    [UiRef(Optional = true)] public SceneObject? LockImage;
    [UiRef(Optional = true)] public LocalizedMeshText? TabName;
    public UiViewType? UnlockedToolTip;
    public UiViewType? LockedToolTip;

    private ToggleGroupView.ToggleData _data;
    private Action<int>? _onClickCallback;
    private int _id;

    public Key ZoneType => _data.ZoneType;

    public void Init(ToggleGroupView.ToggleData toggleData, int index, Action<int>? onToggleClickCallback)
    {
        _data = toggleData;
        _id = index;
        _onClickCallback = onToggleClickCallback;
        // Brings back a tab that an earlier update hid with Disable.
        SceneObject.ActiveSelf = true;
        SceneObject.Name = $"Item{ZoneType}";
        var isUnlocked = toggleData.UnlockState == UnlockState.Unlocked;
        Image?.ZoneType = ZoneType;
        UiReferenceComponent?.Reference = new UiReferenceKey(ZoneType, EntityReference.Invalid, Key.None);
        TabName?.Key = UiLoca.LocaName(ZoneType);
        TooltipSource?.ReferenceId = toggleData.EntityId;
        TooltipSource?.ZoneTypeSource = ZoneType;
        TooltipSource?.TooltipView = isUnlocked ? UnlockedToolTip : LockedToolTip;
        LockImage?.ActiveSelf = !isUnlocked;
        // A locked tab stays visible with its lock, but can't be chosen. An unlocked one can also
        // be blocked by its data.
        Toggle.Interactable = toggleData.CanBeSelected;
        // Each Init ends deselected, so a selection doesn't survive new data. The group selects a
        // tab afterwards if it wants one.
        Deselect();
    }

    /// <summary>Makes this tab show the same as another one.</summary>
    public void InitLike(ToggleView other) => Init(other._data, other._id, other._onClickCallback);

    public void Select()
    {
        Toggle.IsOn = true;
        // Sets the pictures directly too, because OnValueChange hears nothing while the component
        // is disabled.
        ShowSelected(true);
    }

    public void Deselect()
    {
        Toggle.SwitchOff();
        ShowSelected(false);
    }

    public void Disable() => SceneObject.ActiveSelf = false;

    /// <summary>
    /// The copy still needs Init, which gives it its own data, index and callback.
    /// </summary>
    public ToggleView CreateSiblingInstance()
    {
        var copy = this.Instantiate(SceneObject.Parent);
        // Clears a selection that came along from this tab, before the copy gets its group.
        copy.Deselect();
        copy.Toggle.Group = Toggle.Group;
        return copy;
    }

    protected override void OnEnabled() => Toggle.Changed.Add(OnValueChange);

    protected override void OnDisabled() => Toggle.Changed.Remove(OnValueChange);

    private void OnValueChange(bool isSelected)
    {
        ShowSelected(isSelected);
        // Only switching on is reported, so moving from one tab to another calls back for the new
        // tab alone.
        if (isSelected)
            _onClickCallback?.Invoke(_id);
    }

    private void ShowSelected(bool isSelected)
    {
        ImageNormal?.Enabled = !isSelected;
        ImageSelected?.Enabled = isSelected;
    }
}
