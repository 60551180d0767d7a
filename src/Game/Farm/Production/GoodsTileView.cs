using Game.Utils;

namespace Pallmere.Game.Farm;

/// <summary>A good that the player selects by pressing it, and can drag away without releasing it first.</summary>
public abstract class GoodsTileView : Component, IPoolEntity
{
    [Install] public IInfoService InfoService = null!;

    [UiRef(Own = true)] public Toggle Toggle = null!;
    [UiRef] public DraggableView Draggable = null!;
    [UiRef] public ZoneTypeImage ResourceImage = null!;

    /// <summary>Stays in its place while the good is being dragged.</summary>
    [UiRef] public ZoneTypeImage ShadowImage = null!;

    [UiRef] public Label AmountText = null!;

    /// <summary>Called when the tile is selected.</summary>
    public Action<GoodsTileView>? OnRecipeClicked { get; set; }

    public Key Resource { get; private set; }

    public void ToggleOn(DraggableView draggable) => Toggle.IsOn = true;

    public virtual void SetSelected(bool isSelected)
    {
        Toggle.SetSilently(isSelected);
        if (isSelected)
            OnRecipeClicked?.Invoke(this);
    }

    public void OnSpawn() => SceneObject.ActiveSelf = true;

    public void OnDespawn()
    {
        Draggable.ResetDrag();
        OnRecipeClicked = null;
        SceneObject.ActiveSelf = false;
    }

    /// <summary>Shows the good. The tile is told of a press before its owner, so it is selected by then.</summary>
    protected void Show(Key good)
    {
        Resource = ResourceImage.ZoneType = ShadowImage.ZoneType = good;
        Toggle.SwitchOff();
        Draggable.OptionalParent ??= SceneObject.GetInParents<UiCanvas>()?.SceneObject;
        Draggable.OnPointerDownCallback -= ToggleOn;
        Draggable.OnPointerDownCallback += ToggleOn;
    }

    protected override void OnEnabled() => Toggle.Changed.Add(SetSelected);

    protected override void OnDisabled()
    {
        Toggle.Changed.Remove(SetSelected);
        Toggle.SwitchOff();
    }
}
