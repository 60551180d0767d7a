namespace Pallmere.Game.People;

/// <summary>
/// The table on which packs are opened. While it stands, the game's camera sees nothing else, and the sun and the weather are its own.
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

    /// <summary>The parent of the packs. Pointers move them in its plane.</summary>
    public required Transform PacksContainer { get; init; }

    public required VirtualCamera TableCamera { get; init; }

    /// <summary>Where a pack lies on the book.</summary>
    public required Transform AnimatedBookTransform { get; init; }

    /// <summary>It makes way for the book that opens.</summary>
    public required SceneObject RestingBook { get; init; }

    public required ParticleSystem BookDropDustVFX { get; init; }
    public required SceneObject[] DropTargetHighlights { get; init; }
    public required Collider ScrollAreaTrigger { get; init; }
    public required Collider PackDropTargetTrigger { get; init; }

    /// <summary>Where a pack floats while its chances are read.</summary>
    public required Transform InfoTargetPosition { get; init; }

    public required Key Weather { get; init; }
    public required Light Sun { get; init; }

    /// <summary>The screen may not be closed or left.</summary>
    public bool BlockSceneTransitions { get; private set; }

    /// <summary>From left to right, once they have loaded.</summary>
    public IEnumerable<NpcGachaPackOpeningDragPack> Packs => _viewState.AvailablePackVisuals.OfType<NpcGachaPackOpeningDragPack>();

    private NpcGachaPackOpeningDragPack DraggedPack => _viewState.DraggedPack!;
    private NpcGachaPackOpeningDragPack PackToOpen => _viewState.PackToOpen!;

    /// <param name="tagParent">The element of the screen that holds the packs' prices.</param>
    /// <param name="premiumButton">Where the player is asked before diamonds are spent.</param>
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

    /// <summary>Gives the world back what was taken from it. A second call does nothing.</summary>
    public void Close()
    {
        if (_inputStateChart is not { } chart)
            return;

        _inputStateChart = null;
        GameHost.FocusChanged -= OnFocusChanged;
        chart.Stop();
        DestroyAnimatedBook();
        TableCamera.Enabled = false;

        // When the zone restarts, the world may be gone before the table.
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

    /// <summary>It opens as soon as the shelf has been filled anew.</summary>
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

    /// <summary>Also takes that pack in hand. One that isn't on the shelf, as behind the tutorial's, stays where it is.</summary>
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

    /// <summary>Buys only what is missing: the price itself is paid when the server opens the pack.</summary>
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
        /// <summary>A press only skips the book's animation.</summary>
        public bool BlockSceneInput { get; set; }

        public NpcGachaPackOpeningDragPack?[] AvailablePackVisuals { get; set; } = [];

        /// <summary>Under the pointer, in hand, or being read about.</summary>
        public NpcGachaPackOpeningDragPack? DraggedPack { get; set; }

        public NpcGachaPackOpeningDragPack? PackToOpen { get; set; }
        public Key PackToOpenAfterLoadPackVisuals { get; set; }
        public bool SkipPackOpeningAnimation { get; set; }
        public bool IsFeaturedPopupOpen { get; set; }
        public bool IsOverScrollArea { get; set; }
        public bool IsOverTargetArea { get; set; }
        public bool IsHorizontalScrollingMode { get; set; }
        public Vector3 DragStart { get; set; }

        /// <summary>In canvas units.</summary>
        public Vector2 DragStartScreenSpace { get; set; }

        public Vector3 DragOffset { get; set; }
        public Vector3 LastFrameDragOffset { get; set; }

        /// <summary>How much of the shelf the window shows.</summary>
        public float PacksHorizontalSpace { get; set; }

        public float PacksHorizontalScrollOffset { get; set; }

        public Vector3 DragDelta => DragOffset - LastFrameDragOffset;
    }
}
