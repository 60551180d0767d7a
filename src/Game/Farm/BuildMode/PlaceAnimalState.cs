/*
 * Carries out the actions and conditions that the state chart of this class calls. The pen, not
 * the player, decides the place: NextSpawnPoint is worked out anew from the current number of
 * animals, so it moves on after each purchase. Panel messages and payment callbacks are turned
 * into chart events, and the chart decides what follows. The preview, the chosen currency and the
 * stored camera position carry data from one step to the next. SetAnimalToBuild must be called
 * before each run, because StopPlaceAnimalMode clears the animal.
 */
namespace Pallmere.Game.Farm;

/// <summary>Lets the player buy animals. Each one has its place in the pen, where it floats until it is paid for.</summary>
public sealed partial class PlaceAnimalState : AbstractCameraControlState
{
    private readonly IStateChartEvent _currencyDeductionSuccessEvent = StateChartFactory.CreateEvent("evCurrencyDeductionSuccess");
    private readonly IStateChartEvent _currencyDeductionAbortEvent = StateChartFactory.CreateEvent("evCurrencyDeductionAbort");
    private readonly IStateChartEvent _actionPointerDownEvent = StateChartFactory.CreateEvent("evActionPointerDown");
    private readonly IStateChartEvent _buildingConfirmedEvent = StateChartFactory.CreateEvent("evBuildingConfirmed");
    private readonly IStateChartEvent _buildingAbortEvent = StateChartFactory.CreateEvent("evBuildingAborted");
    private readonly PlacementPreview _preview = new();

    private Key _animalToBuild;
    /// <summary>
    /// Written by ApprovedDeduction and read by StartConstruction, which passes it on with the
    /// request to create the animal.
    /// </summary>
    private bool _useHardCurrency;
    private Vector3 _previousCameraPosition;
    /// <summary>
    /// Loaded on first use and kept when the mode ends, so later animals and later runs reuse it.
    /// Only the instance belongs to a single animal.
    /// </summary>
    private Template? _groundSpritePrefab;
    private SceneObject? _groundSpritePrefabInstance;

    [Install] public IAssetService AssetService = null!;
    [Install] public IAudioService AudioService = null!;
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;
    [Install] public IMicroVegetationService MicroVegetationService = null!;
    [Install] public IWorldAssetService WorldAssetService = null!;

    public required UiViewType ConfirmationPanelViewType { get; init; }

    /// <summary>The mark on the ground below the animal.</summary>
    public required AssetReference GroundSpritePrefabReference { get; init; }

    public float AnimalHeight { get; init; } = 2;

    public AudioContainer? PlaceSound { get; init; }

    /// <summary>The place of the next animal, or null if the pen is full.</summary>
    private EntityId? NextSpawnPoint =>
        InfoService.Stage.Animal.GetAnimalSpawnPointConfig(
            _animalToBuild, InfoService.Stage.Animal.GetAmount(_animalToBuild))?.SpawnPointId;

    /// <summary>Sets the animal. Call this before the chart is entered.</summary>
    public void SetAnimalToBuild(Key animal) => _animalToBuild = animal;

    protected override void HandleActionPointerDown(PointerEvent pointerEvent) => StateMachine.Trigger(_actionPointerDownEvent);

    /// <summary>
    /// NextSpawnPoint passes the current amount to the lookup: with two animals in the pen it asks
    /// with 2, and gets null if there is no such place.
    /// </summary>
    private bool IsPenFull() => NextSpawnPoint == null;

    /// <summary>
    /// False both for a full pen and for a place that is still veiled. The chart tells them apart
    /// with IsPenFull.
    /// </summary>
    private bool IsSpawnPointAvailable() => NextSpawnPoint is { } point && InfoService.Stage.UnveilInfo.IsEntityUnveiled(point);

    private void ShowMeadowMissingWarning()
    {
        // The text is the fallback for when the guidance service can't lead the player to the
        // feeding area.
        if (!GuidanceService.GuideMeTo(InfoService.GameDesign.Animal.Get(_animalToBuild).FeedingArea, null))
        {
            MessageHub.Publish(new ShowNotificationTextEvent(
                $"{Loca.GetText($"Animals.FeedingAreaName{_animalToBuild}")} {Loca.GetText("Animals.NoFoodMessage")}"));
        }
    }

    private void StartPlaceAnimalMode()
    {
        _useHardCurrency = false;
        GameCamera.LookSteeply(true);
        MicroVegetationService.SetMicroVegetationVisible(false);
        MessageHub.Subscribe<PointerEvent>(PointerEventReceived, this);
        MessageHub.Subscribe<MouseScrollEvent>(MouseScrollEventReceived, this);
    }

    private void StopPlaceAnimalMode()
    {
        // Removes an animal that was not bought, whether the player aborted or the simulation
        // refused it.
        _preview.Discard();
        _animalToBuild = default;
        ForgetPointers();
        // Reads the camera through the service and accepts null, so that leaving the mode still
        // works when there is no camera.
        GameWorldReferenceService.GameCamera?.LookSteeply(false);
        MicroVegetationService.SetMicroVegetationVisible(true);
        MessageHub.Publish(new SwitchToDefaultCameraEvent());
        MessageHub.Publish(new BuildModeDeactivatedEvent());
        MessageHub.UnsubscribeAll(this);
    }

    private void StoreCameraPosition() => _previousCameraPosition = GameCamera.BuildModeCursor;

    private void MoveCameraToPreviousPosition() => GameCamera.MoveCameraTarget(_previousCameraPosition, 0, Eases.OutQuad);

    private void LoadAnimalAtNextSpawnPoint(IStateChartDoActivity activity)
    {
        var location = InfoService.Stage.Location;
        // Relies on the chart, which comes here only after IsSpawnPointAvailable has been true,
        // both for the first animal and for the following ones.
        var point = NextSpawnPoint!.Value;
        var place = location.GetWorldPositionFromEntity(point).ToVector3();
        var turn = Rotation.Euler(0, location.GetRotation(point, ZoneLocationLogic.RotationType.Both), 0);
        LookAt(place);
        if (_groundSpritePrefab == null)
        {
            AssetService.LoadAssetReference<Template>(
                GroundSpritePrefabReference, marker => _groundSpritePrefab = marker, activity.Split());
        }

        _preview.Load(AssetService, GameWorldReferenceService, _animalToBuild, activity, animal => animal.Transform.Set(place, turn));
    }

    private void StartConstructionMode()
    {
        // The mark is attached to the animal's scene object, while Pickup moves the view parent.
        // This keeps the mark on the ground while the view floats.
        _groundSpritePrefabInstance = _groundSpritePrefab?.Instantiate(_preview.Subject!.SceneObject);
        // With a duration of 0, Pickup sets the height at once, so the animal floats from the
        // start. StartConstruction later lowers it to 0 within 0.25 seconds.
        Pickup.PlayPickupAnimation(_preview.Subject!, AnimalHeight, 0);
    }

    private void OpenConfirmationPanel()
    {
        // The position is reported as valid without a test because the player can't move the
        // animal.
        UiService.OpenUi(
            ConfirmationPanelViewType,
            default(ConfirmPanelInitialData) with { ItemType = _animalToBuild, ValidPosition = true, ShowText = true });
        MessageHub.Subscribe<BuildConfirmPanelTickEvent>(OnBuildConfirmPanelConfirmed, this);
        MessageHub.Subscribe<BuildConfirmPanelCancelEvent>(OnBuildConfirmPanelCancel, this);
    }

    private void CloseConfirmationPanel()
    {
        UiService.CloseUi(ConfirmationPanelViewType);
        // The panel is opened anew for each animal, so its two handlers are removed here one by
        // one. UnsubscribeAll would also end the pointer and scroll subscriptions, which zooming
        // still needs.
        MessageHub.Unsubscribe<BuildConfirmPanelTickEvent>(OnBuildConfirmPanelConfirmed, this);
        MessageHub.Unsubscribe<BuildConfirmPanelCancelEvent>(OnBuildConfirmPanelCancel, this);
    }

    private void OnBuildConfirmPanelConfirmed(BuildConfirmPanelTickEvent message) => StateMachine.Trigger(_buildingConfirmedEvent);

    private void OnBuildConfirmPanelCancel(BuildConfirmPanelCancelEvent message) => StateMachine.Trigger(_buildingAbortEvent);

    private bool HasFreeAnimal() => InfoService.Stage.BuildMode.GetFreeAmount(_animalToBuild) >= 1;

    private void DeductRequiredCurrency()
    {
        // A free animal skips the deduction service and goes straight to approval, without hard
        // currency.
        if (HasFreeAnimal())
        {
            ApprovedDeduction(false);
            return;
        }

        ItemDeductionService.Deduct(new ItemDeductionService.DeductionData
        {
            Costs = InfoService.Stage.Pricing.GetPrice(_animalToBuild).Costs,
            OnPlayerExecuteDeductionAction = ApprovedDeduction,
            // If a price can't be paid at all, this is called during a step of the chart, which accepts no events then.
            OnPlayerAbortDeductionAction = () => StateMachine.TriggerDelayed(_currencyDeductionAbortEvent),
            DeductionFeedbackPosition = _preview.Subject!.Transform,
            DeductionFeedbackOffset = new Vector3(0, AnimalHeight, 0),
        });
    }

    private void ApprovedDeduction(bool useHardCurrency)
    {
        // The choice is stored before the event because StartConstruction reads it. The event is
        // delayed because a free animal gets here during the entry action of the payment state,
        // when the chart accepts no events.
        _useHardCurrency = useHardCurrency;
        StateMachine.TriggerDelayed(_currencyDeductionSuccessEvent);
    }

    private void StartConstruction()
    {
        var animal = _preview.Subject!;
        var stage = InfoService.Player.Stage.CurrentStage;
        // The cell is derived from where the preview stands, which LoadAnimalAtNextSpawnPoint has
        // set to the position of the spawn point.
        var cell = InfoService.Stage.Location.GetCellFromWorldPosition(
            stage, animal.Transform.Position.X, animal.Transform.Position.Z, clamp: false);
        MessageHub.Publish(new ZoneCreateBuildingAction
        {
            ZoneType = animal.ZoneType, X = cell.X, Y = cell.Y, UseHardCurrency = _useHardCurrency, StageId = stage,
        });
        // The preview has the id of the new entity by now, unless the simulation has refused. In that case it is removed with the mode.
        if (animal.EntityId.IsInvalid)
            return;
        _groundSpritePrefabInstance?.Destroy();
        Pickup.PlayPickupAnimation(animal, 0, Pickup.Duration);
        AudioService.PlayAudio(PlaceSound, 0, AudioChannel.Effects);
        _preview.Keep(WorldAssetService);
    }

    /// <summary>
    /// A preview that still exists means that the purchase was refused, which ends the chain. The
    /// spawn point is looked up again with the new animal counted. A restricted type can go on only
    /// while free animals are left.
    /// </summary>
    private bool CanPlaceMoreAnimalsOfSameType() =>
        !_preview.Exists() && IsSpawnPointAvailable() && InfoService.Player.Unlocks.IsTypeUnlocked(_animalToBuild)
        && (HasFreeAnimal() || !InfoService.Player.Restrictions.IsRestricted(_animalToBuild));
}
