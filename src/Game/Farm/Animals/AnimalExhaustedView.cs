/*
 * Shows the price for waking one animal and keeps the offer above it on the screen. SetInitialData
 * stores the animal, its type and the price, which Update and Revive then use. A click on the
 * button hides the offer and hands the payment to the deduction service; the view stays open
 * behind it until the player pays or gives up. A click on the background just closes it.
 */
namespace Pallmere.Game.Farm;

/// <summary>Floats over a sleeping animal and offers to wake it.</summary>
public sealed class AnimalExhaustedView : GameUiView, IUpdate
{
    private EntityId _entityId;
    private Key _animalType;
    private ZoneIntData _reviveCosts;

    [Install] public IInfoService InfoService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;

    /// <summary>The element that follows the point above the animal.</summary>
    [UiRef] public Rectangle Anchor = null!;
    [UiRef] public ZoneTypeImage ReviveCostTypeImage = null!;
    [UiRef] public Label ReviveCostText = null!;
    [UiRef] public Button ReviveButton = null!;
    [UiRef] public Button BackgroundButton = null!;

    public float HeightOffset = 1;
    public Vector3 DeductionFeedbackOffset = new(0, 4, 0);

    public override void SetInitialData(IUiData? data)
    {
        // The order matters: the type is found by the id, and the price by the type.
        _entityId = ((EntityViewData)data!).EntityId;
        _animalType = InfoService.Stage.ZoneType.Get(_entityId);
        _reviveCosts = InfoService.Stage.Animal.GetPriceToReviveAnimal(_animalType);
        ReviveCostTypeImage.ZoneType = _reviveCosts.ZoneType;
        ReviveCostText.Text = $"{_reviveCosts.Value}";
        // Revive hides both elements, so they must be switched on again if the view is reused.
        Anchor.SceneObject.ActiveSelf = true;
        BackgroundButton.SceneObject.ActiveSelf = true;
        // Places the offer at once, so it doesn't appear for a frame at its previous position.
        Update();
    }

    /// <summary>Follows the animal on the screen, because the camera may still be moving.</summary>
    public void Update()
    {
        // Leaves the offer where it is when the world is not active, the animal has no object in
        // it, or the view is not under a canvas.
        if (!GameWorldReferenceService.IsActive || !GameWorldReferenceService.TryGetWorldReference(_entityId, out var animal)
            || SceneObject.GetInParents<UiCanvas>() is not { } canvas)
        {
            return;
        }

        // The offset is added in the world, before the projection, so its size on the screen
        // changes with the camera's distance.
        Anchor.AnchoredPosition = ScreenSpaceUtil.WorldToVirtualCameraSpace(
            animal.Transform.Position + HeightOffset * Vector3.UnitY, GameWorldReferenceService.GameCamera!.Camera, canvas);
    }

    protected override void OnLoaded()
    {
        ReviveButton.Clicked.Add(Revive);
        BackgroundButton.Clicked.Add(CloseView);
    }

    private void Revive()
    {
        // Only the elements are hidden. Closing the view here would come before the player's
        // decision, which the callbacks below still have to handle.
        Anchor.SceneObject.ActiveSelf = false;
        BackgroundButton.SceneObject.ActiveSelf = false;
        ItemDeductionService.Deduct(new ItemDeductionService.DeductionData
        {
            Costs = [_reviveCosts],
            OnPlayerExecuteDeductionAction = useHardCurrency =>
            {
                // The revive action is sent only once the player has confirmed, with the choice of
                // currency. Both outcomes end in CloseView, so the hidden view doesn't stay open.
                MessageHub.Publish(
                    new ZoneAnimalReviveAction { Id = _entityId, AnimalType = _animalType, UseHardCurrency = useHardCurrency });
                CloseView();
            },
            OnPlayerAbortDeductionAction = CloseView,
            DeductionFeedbackPosition = GameWorldReferenceService.GetWorldReference(_entityId).Transform,
            DeductionFeedbackOffset = DeductionFeedbackOffset,
        });
    }
}
