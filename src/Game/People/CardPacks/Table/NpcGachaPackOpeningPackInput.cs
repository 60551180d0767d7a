namespace Pallmere.Game.People;

/// <summary>
/// The table on which the player opens packs. While it exists, the game's camera sees nothing else, and the table controls the sun and the
/// weather.
/// </summary>
public sealed partial class NpcGachaPackOpeningPackInput : CharacterWidget
{
    public const string NpcGachaTableLayerName = "NpcGachaPackOpening";
    public const string OpenBookAnimatorTrigger = "OpenBook";

    [Install] public IRayCastService RayCastService = null!;
    [Install] public IAssetService AssetService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public IInputRestrictionService InputRestrictionService = null!;
    [Install] public IWeatherEffectsService WeatherEffectsService = null!;
    [Install] public IGameWorldReferenceService ReferenceService = null!;

    private readonly ViewState _viewState = new();
    private IStateChart? _inputStateChart;
    private SceneObject _tagParent = null!;
    private PremiumButtonView _premiumButton = null!;
    private SceneObject? _bookAnimationObject;
    private uint _defaultCullingMask;

    public event Action<Key>? PackDroppedForOpen;
    public event Action<Key>? PackOpenAnimationFinished;
    public event Action<Key>? PackOpenAnimationSkipped;
    public event Action<bool>? OnShowFeaturedPacks;
    public event Action<bool>? OnBlockSceneTransition;

    public readonly record struct NpcGachaPackPickupEvent(Key PackKey) : IMessage;

    public readonly record struct NpcGachaPackDroppedEvent(Key PackKey) : IMessage;

    public readonly record struct NpcGachaPackPutBackEvent(Key PackKey) : IMessage;

    /// <summary>The parent of the packs. The pointer moves the packs in its plane.</summary>
    public required Transform PacksContainer { get; init; }

    public required VirtualCamera TableCamera { get; init; }

    /// <summary>The position of a pack on the book.</summary>
    public required Transform AnimatedBookTransform { get; init; }

    /// <summary>The closed book, which is hidden while the animated book opens.</summary>
    public required SceneObject RestingBook { get; init; }

    public required ParticleSystem BookDropDustVFX { get; init; }
    public required SceneObject[] DropTargetHighlights { get; init; }
    public required Collider ScrollAreaTrigger { get; init; }
    public required Collider PackDropTargetTrigger { get; init; }

    /// <summary>The position of a pack while the player reads its probabilities.</summary>
    public required Transform InfoTargetPosition { get; init; }

    public required Key Weather { get; init; }
    public required Light Sun { get; init; }

    /// <summary>Whether the screen can't be closed or left at the moment.</summary>
    public bool BlockSceneTransitions { get; private set; }

    /// <summary>The packs that have loaded, from left to right.</summary>
    public IEnumerable<NpcGachaPackOpeningDragPack> Packs => _viewState.AvailablePackVisuals.OfType<NpcGachaPackOpeningDragPack>();

    private NpcGachaPackOpeningDragPack DraggedPack => _viewState.DraggedPack!;
    private NpcGachaPackOpeningDragPack PackToOpen => _viewState.PackToOpen!;

    /// <param name="tagParent">The element of the screen that contains the prices of the packs.</param>
    /// <param name="premiumButton">The button with which the player confirms that diamonds are spent.</param>
    public void Setup(SceneObject tagParent, PremiumButtonView premiumButton)
    {
        _tagParent = tagParent;
        _premiumButton = premiumButton;
        _dragPlane = new Plane(PacksContainer.Up, -Vector3.Dot(PacksContainer.Up, PacksContainer.Position));
        SceneObject.SetLayerOfSubtree(Layers.Find(NpcGachaTableLayerName));

        WeatherEffectsService.SetTerrain(null);
        WeatherEffectsService.SetSun(Lighting.Sun = Sun);
        WeatherEffectsService.SetActiveWeatherCondition(Weather, blendDuration: 0);

        var camera = ReferenceService.GameCamera!.Camera;
        _defaultCullingMask = camera.CullingMask;
        camera.CullingMask = Layers.MaskOf(SceneObject.Layer);
        TableCamera.Enabled = true;
        GameHost.FocusChanged += OnFocusChanged;

        _inputStateChart = StateChartFactory.Create(SetupStateChart);
        _inputStateChart.Start();
    }

    /// <summary>Restores the camera, the sun and the weather. Further calls do nothing.</summary>
    public void Close()
    {
        if (_inputStateChart is not { } chart)
            return;

        _inputStateChart = null;
        GameHost.FocusChanged -= OnFocusChanged;
        chart.Stop();
        DestroyAnimatedBook();
        TableCamera.Enabled = false;

        // When the game restarts, the world can be removed before the table.
        if (!ReferenceService.IsActive)
            return;

        ReferenceService.GameCamera?.Camera.CullingMask = _defaultCullingMask;
        Lighting.Sun = ReferenceService.Sun?.Light;
        if (!WeatherEffectsService.IsActive)
            return;

        WeatherEffectsService.SetSun(Lighting.Sun);
        WeatherEffectsService.SetTerrain(ReferenceService.Terrain);
        MessageHub.Publish(new WeatherEffectsService.RestoreWeatherConditionEvent());
    }

    public void TriggerOpenFeaturedPack()
    {
        _viewState.IsFeaturedPopupOpen = true;
        Trigger(OpenFeaturedAlbumPopupEvent);
    }

    public void TriggerFeaturedPackClosed()
    {
        _viewState.IsFeaturedPopupOpen = false;
        Trigger(FeaturedPackClosedEvent);
    }

    public void TriggerDailyFreePackAvailable() => Trigger(DailyFreePackAvailableEvent);

    public void OnOpenNextPack() => TriggerDelayed(OpenNextPack);

    public void OnRewardsCollected() => TriggerDelayed(RewardsCollectedEvent);

    /// <summary>Sets the pack that is opened as soon as the shelf has been filled again.</summary>
    public void SetPackToOpenAfterUpdateVisuals(Key pack) => _viewState.PackToOpenAfterLoadPackVisuals = pack;

    protected override void OnDisabled() => Close();

    private void Trigger(IStateChartEvent chartEvent) => _inputStateChart?.Trigger(chartEvent);

    private void TriggerDelayed(IStateChartEvent chartEvent) => StateChartExtension.TickProvider.TriggerDelayed(() => Trigger(chartEvent));

    private void OnFocusChanged(bool hasFocus)
    {
        if (!hasFocus)
            Trigger(ApplicationLostFocusEvent);
    }

    private ZoneIntData PriceOf(Key pack) => InfoService.GameDesign.NpcGachaPackConfig.Get(pack).Price;

    private bool Owns(ZoneIntData price) => Player.Items.CanDeduct(price, useHardCurrency: false).HasEnough;

    private void UpdateAvailablePacks(IStateChartDoActivity activity)
    {
        GameUiView.RemoveChildren(PacksContainer);
        var packs = Player.NpcGachaInfo.FindAvailablePacks(Now);
        var shelf = _viewState.AvailablePackVisuals = new NpcGachaPackOpeningDragPack?[packs.Count];
        UpdateHorizontalScrollOffset();

        foreach (var (index, pack) in packs.Index())
        {
            AssetService.LoadAsset<Template>(
                pack.ZoneType, AssetCategory.Ui3dPrefab, template => LoadPackVisuals(template, pack, shelf, index), activity.Split());
        }

        activity.Complete();
    }

    private void LoadPackVisuals(Template? template, ZoneIntData pack, NpcGachaPackOpeningDragPack?[] shelf, int index)
    {
        if (template == null || _inputStateChart == null)
            return;

        var view = shelf[index] = Place(template, PacksContainer.SceneObject).Get<NpcGachaPackOpeningDragPack>()!;
        view.PutOnShelf(pack.ZoneType, _tagParent, ReferenceService.GameCamera!.Camera);
        if (PriceOf(pack.ZoneType) is { ZoneType: not Key.None } price)
            view.Canvas.SetCost(price, price.ZoneType == Key.HardCurrency || Player.Items.GetAmount(price.ZoneType, Now) >= price.Value);
        else if (pack.ZoneType == Key.NpcGachaPackDailyFree)
            view.Canvas.SetCost(new ZoneIntData(Key.Gift, 0), hasEnough: true);
        else
            view.Canvas.SetAvailableAmount(pack.Value);

        SetPackPositionToDragOffset(view, index, shelf.Length);
        view.InfoOpened += TriggerInfoOpened;
        view.InfoClosed += _ => Trigger(InfoClosedEvent);
    }

    private SceneObject Place(Template template, SceneObject parent)
    {
        var placed = template.Instantiate(parent);
        placed.SetLayerOfSubtree(SceneObject.Layer);
        return placed;
    }

    private void TriggerInfoOpened(NpcGachaPackOpeningDragPack pack)
    {
        _viewState.DraggedPack = pack;
        Trigger(InfoOpenedEvent);
    }

    /// <summary>
    /// Returns whether a pack should be opened, and takes it in hand. A pack that isn't on the shelf, as during the tutorial, stays where
    /// it is.
    /// </summary>
    private bool HasPackToOpenAfterUpdateVisuals()
    {
        _viewState.DraggedPack = _viewState.PackToOpen =
            Packs.FirstOrDefault(pack => pack.PackKey == _viewState.PackToOpenAfterLoadPackVisuals);
        _viewState.PackToOpenAfterLoadPackVisuals = Key.None;
        return _viewState.PackToOpen != null;
    }

    private bool RequiresItemDeduction() => PackToOpen.PackKey != Key.NpcGachaPackDailyFree
        && PriceOf(PackToOpen.PackKey) is { ZoneType: not Key.None } price && (price.ZoneType == Key.HardCurrency || !Owns(price));

    private bool CanPayPrice() => PriceOf(PackToOpen.PackKey) is var price
        && (price.ZoneType == Key.HardCurrency || Player.HardCurrency.CanBeConvertedToHardCurrency(price.ZoneType, false) || Owns(price));

    private void DeductCostsWithPremiumConfirmation()
    {
        var price = PriceOf(PackToOpen.PackKey);
        _premiumButton.PremiumPrice = price.Value;
        ItemDeductionService.Deduct(new()
        {
            Costs = [price],
            OnPlayerExecuteDeductionAction = _ => DeductCosts(),
            OnPlayerAbortDeductionAction = () => TriggerDelayed(ItemDeductionFailedEvent),
            DeductionFeedbackPosition = PackToOpen.Transform,
            PremiumButton = _premiumButton,
        });
    }

    /// <summary>Only buys the resources that are missing. The price itself is paid when the server opens the pack.</summary>
    private void DeductCosts()
    {
        if (_viewState.PackToOpen is not { PackKey: var pack })
            return;

        if (Player.Items.CanDeduct(PriceOf(pack), useHardCurrency: false) is { HasEnough: false } lack)
            MessageHub.Publish(new ZoneBuyItemAction { Item = new ZoneIntData(lack.ZoneType, lack.MissingAmount) });
        TriggerDelayed(ItemDeductionSuccessfulEvent);
    }

    private void LoadAnimatedVisual(Key pack, Action<Template?, Transform>? onLoaded, IStateChartDoActivity? activity = null) =>
        AssetService.LoadAsset(pack, AssetCategory.Ui3dPrefab, AssetVariation.Animated, onLoaded, AnimatedBookTransform, activity);

    private void UnloadAnimatedVisual(NpcGachaPackOpeningDragPack pack) =>
        AssetService.UnloadAssetVariationOrDefault(pack.PackKey, AssetCategory.Ui3dPrefab, AssetVariation.Animated);

    private void SwitchToAnimatedVisual(Template? template, Transform place)
    {
        if (_inputStateChart == null || template?.Prototype.GetInChildren<AnimationEventHandler>(includeInactive: true) == null)
            return;

        _bookAnimationObject = Place(template, place.SceneObject);
        _bookAnimationObject.GetInChildren<AnimationEventHandler>()!.OnAnimationEvent += () => Trigger(BookAnimationFinishedEvent);
        _bookAnimationObject.GetInChildren<NpcGachaFeaturedPackLoadNpc>()?.LoadFeaturedPack(PackToOpen.PackKey);
        RestingBook.ActiveSelf = false;
    }

    private void StartBookAnimation() => _bookAnimationObject?.GetInChildren<Animator>()?.SetTrigger(OpenBookAnimatorTrigger);

    private void DestroyAnimatedBook()
    {
        _bookAnimationObject?.Destroy();
        _bookAnimationObject = null;
        RestingBook.ActiveSelf = true;
    }

    private sealed class ViewState
    {
        /// <summary>Whether a press only skips the animation of the book.</summary>
        public bool BlockSceneInput { get; set; }

        public NpcGachaPackOpeningDragPack?[] AvailablePackVisuals { get; set; } = [];

        /// <summary>The pack that is under the pointer, dragged or shown in detail.</summary>
        public NpcGachaPackOpeningDragPack? DraggedPack { get; set; }

        public NpcGachaPackOpeningDragPack? PackToOpen { get; set; }
        public Key PackToOpenAfterLoadPackVisuals { get; set; }
        public bool SkipPackOpeningAnimation { get; set; }
        public bool IsFeaturedPopupOpen { get; set; }
        public bool IsOverScrollArea { get; set; }
        public bool IsOverTargetArea { get; set; }
        public bool IsHorizontalScrollingMode { get; set; }
        public Vector3 DragStart { get; set; }

        /// <summary>The position where the drag began, in canvas units.</summary>
        public Vector2 DragStartScreenSpace { get; set; }

        public Vector3 DragOffset { get; set; }
        public Vector3 LastFrameDragOffset { get; set; }

        /// <summary>The width of the shelf that is visible in the window.</summary>
        public float PacksHorizontalSpace { get; set; }

        public float PacksHorizontalScrollOffset { get; set; }

        public Vector3 DragDelta => DragOffset - LastFrameDragOffset;
    }
}
