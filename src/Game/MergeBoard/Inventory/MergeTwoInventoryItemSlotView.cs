/*
 * Draws one inventory slot and passes its clicks to the MergeTwoMergeItemInventoryView that filled
 * it. The handlers are added once on creation and read the mediator and the slot's data at the
 * time of the click, so a slot can be filled again without adding them twice. SetData or SetLocked
 * has to run before the first click.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>A slot for one stored item. It is empty, occupied or for sale.</summary>
public sealed class MergeTwoInventoryItemSlotView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMergeTwoPopupService MergeTwoPopupService = null!;

    [UiRef] public SceneObject LockedRoot = null!;
    [UiRef] public SceneObject OccupiedRoot = null!;
    [UiRef] public ZoneTypeImage ZoneImage = null!;
    [UiRef] public Button Button = null!;
    [UiRef] public PremiumButtonView ButtonSlotPurchase = null!;
    [UiRef] public Button InfoButton = null!;

    private MergeTwoMergeItemInventoryView _mediator = null!;

    public EntityId EntityId { get; private set; }

    public int SlotIndex { get; private set; }

    /// <summary>
    /// An invalid entityId makes an empty slot, which hides its content and can't be clicked. The
    /// locked root is switched off because the slot may have been for sale before.
    /// </summary>
    public void SetData(MergeTwoMergeItemInventoryView mediator, EntityId entityId, int slotIndex)
    {
        _mediator = mediator;
        EntityId = entityId;
        SlotIndex = slotIndex;
        OccupiedRoot.ActiveSelf = entityId.IsValid;
        LockedRoot.ActiveSelf = false;
        Button.Enabled = entityId.IsValid;
        ZoneImage.ZoneType = InfoService.Stage.ZoneType.Get(entityId);
    }

    public void SetLocked(MergeTwoMergeItemInventoryView mediator, int slotPurchasePrice)
    {
        // Has to come first, since SetData switches the locked root off. The index -1 marks a slot
        // that isn't part of the inventory yet.
        SetData(mediator, EntityId.Invalid, -1);
        LockedRoot.ActiveSelf = true;
        ButtonSlotPurchase.PremiumPrice = slotPurchasePrice;
    }

    protected override void OnCreated()
    {
        Button.Clicked.Add(() => _mediator.OnSlotClicked(this));
        ButtonSlotPurchase.PremiumButton.Clicked.Add(() => _mediator.OnSlotPurchaseClicked(ButtonSlotPurchase));
        InfoButton.Clicked.Add(() => MergeTwoPopupService.OpenMergeChainInfoPopup(ZoneImage.ZoneType));
    }
}
