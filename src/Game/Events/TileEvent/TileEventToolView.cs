/*
 * Shows one tool with its picture, selection and amount. Init gives the same key to the image, the
 * drop target and the UI reference, and LateUpdate then keeps the amount current. Energy depends
 * on the time, while the amount of other tools comes from storage.
 */
namespace Pallmere.Game.Events;

/// <summary>A tool in the bar, with the number that the player has.</summary>
public sealed class TileEventToolView : Component, ILateUpdate
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public DraggableView Draggable = null!;
    [UiRef] public ZoneTypeImage ToolImage = null!;
    [UiRef] public SceneObject SelectedState = null!;
    [UiRef] public Label StorageAmount = null!;
    [UiRef(Own = true)] public UiDynamicReferenceComponent UiReferenceComponent = null!;
    [UiRef(Own = true)] public BrellowResourceDropTarget DropTarget = null!;

    /// <summary>
    /// The amount that the label shows now. It starts at -1 so that a first amount of 0 still
    /// counts as a change and is written.
    /// </summary>
    private int _currentAmountTextValue = -1;

    public Key Tool { get; private set; }

    public void Init(Key toolKey)
    {
        Tool = ToolImage.ZoneType = DropTarget.SubType = toolKey;
        UiReferenceComponent.Reference = new UiReferenceKey(Key.UIProductionRecipe, EntityReference.Invalid, toolKey);
        // Fills in the amount at once instead of waiting for the next frame.
        LateUpdate();
    }

    public void SetSelected(bool isSelected) => SelectedState.ActiveSelf = isSelected;

    // The amount is checked in each frame, because regenerated energy isn't published.
    public void LateUpdate()
    {
        if (Tool == Key.None || InfoService.Player is not { } player)
            return;
        var amount = Tool == Key.Energy ? player.Energy.GetCurrentEnergy(TimeService.GetDateTimeNow()) : player.Storage.GetAmount(Tool);
        if (amount != _currentAmountTextValue)
        {
            StorageAmount.Text = $"{amount}";
            _currentAmountTextValue = amount;
        }
    }
}
