/*
 * Opens, closes and unloads screens by view type: it finds the layer of the type and passes the
 * call to the UiService that StartService creates, so StartService must have run first. The
 * service reports back through OnLoaded, OnOpened and OnClosed, which raise the public events and
 * keep State.OpenedUi up to date. State.UiViewTypeLookUp decides which views are reported: opening
 * and preloading add a view, unloading removes it.
 */
namespace Pallmere.Game.Ui;

/// <inheritdoc cref="IUiServiceWrapper"/>
public sealed class UiServiceWrapper : BaseService<UiServiceWrapperState>, IUiServiceWrapper
{
    private static readonly LayerType[] AllLayers = Enum.GetValues<LayerType>();

    private SceneObject? _gameCamera;

    /// <summary>
    /// The empty delegates let the events be raised without a null check when nobody listens.
    /// </summary>
    public event Action<UiViewType> UiLoaded = delegate { };
    public event Action<UiViewType> UiOpened = delegate { };
    public event Action<UiViewType> UiClosed = delegate { };

    [Install] public ICoroutineService CoroutineService = null!;
    [Install] public IAssetService AssetService = null!;

    /// <summary>
    /// This and the following settings are read once, in StartService, so they must be set when the
    /// object is created.
    /// </summary>
    public float StartPlaneDistance { get; init; } = 1;

    public float PlaneDistanceBetweenLayerOrdinals { get; init; } = 10;

    public int MaxAmountOfChildrenPerLayer { get; init; } = 100;

    public bool AssignCanvasSortingOrder { get; init; } = true;

    public float WebGLDefaultUiScaleFactor { get; init; } = 0.8f;

    public Color ClearColor { get; init; } = Color.Black;

    /// <summary>The place of the screens. It is far away from the world, whose camera must never see them.</summary>
    public Vector3 UiRootWorldOffset { get; init; }

    public Camera? GetUICamera() => State.UiService.GetUICamera();

    public void OpenUi(UiViewType viewType, IUiData? uiData = null)
    {
        // Has to come before the opening, because LookUpAndInvokeUiViewType drops events of views
        // that aren't in the list.
        Remember(viewType);
        State.UiService.OpenUi(viewType, LayerOf(viewType), uiData);
        // Comes after the opening, because there may be no camera before the first screen is
        // opened or preloaded.
        ColorCamera();
    }

    public void OpenUi(UiViewType viewType, Action? onComplete, IUiData? uiData = null) =>
        CoroutineService.StartCoroutine(OpenUiAsync(viewType, onComplete, uiData));

    /// <summary>
    /// As an iterator, this does nothing until it is run, for example as a coroutine; even Remember
    /// waits for the first step.
    /// </summary>
    public IEnumerator PreloadUi(UiViewType viewType, Action? onComplete = null)
    {
        Remember(viewType);
        yield return State.UiService.PreloadUi(viewType, LayerOf(viewType));
        onComplete?.Invoke();
    }

    public IEnumerator PreloadUi(int counter, UiViewType viewType, Action? onComplete = null)
    {
        // Each pass waits for one step of the coroutine, so 2 skips two frames, while zero or less
        // starts loading at once.
        for (var i = 0; i < counter; i++)
            yield return null;
        yield return PreloadUi(viewType, onComplete);
    }

    public void CloseUi(UiViewType viewType) => State.UiService.CloseUi(viewType, LayerOf(viewType));

    public void CloseAllUiOnLayer(LayerType layerType) => State.UiService.CloseAllUiOnLayer(LayerOf(layerType));

    public void CloseAllUiOnAllLayersExcept(LayerType[] layerTypes)
    {
        foreach (var layer in AllLayers.Except(layerTypes))
            CloseAllUiOnLayer(layer);
    }

    public void CloseAllUiOnLayerExept(LayerType layerType, UiViewType[] uiNotToClose) =>
        State.UiService.CloseAllUiOnLayerExcept(LayerOf(layerType), uiNotToClose);

    public void CloseAllUiExept(UiViewType[] uiNotToClose)
    {
        // Each layer gets only the exceptions that belong to it. With one PopUp view in the array,
        // the PopUp layer gets that view and the other layers get an empty array.
        foreach (var layer in AllLayers)
            CloseAllUiOnLayerExept(layer, Array.FindAll(uiNotToClose, view => view.LayerType == layer));
    }

    public void CloseAllUi() => State.UiService.CloseAllUi();

    /// <summary>Unloads a screen. If it is open, it is closed first without raising <see cref="UiClosed"/>.</summary>
    public void UnloadUi(UiViewType viewType)
    {
        // Removed first, so that a close event raised during unloading no longer finds the view
        // and isn't passed on.
        State.UiViewTypeLookUp.Remove(viewType);
        State.UiService.UnloadUi(viewType, LayerOf(viewType));
    }

    public void UnloadAllUiOnLayer(LayerType layerType)
    {
        // As in UnloadUi, the views leave the list before the service unloads them.
        State.UiViewTypeLookUp.RemoveAll(view => view.LayerType == layerType);
        State.UiService.UnloadAllUiOnLayer(LayerOf(layerType));
    }

    public void UnloadAllUi()
    {
        State.UiViewTypeLookUp.Clear();
        State.UiService.UnloadAllUi();
    }

    public void SetLayerVisible(LayerType layerType, bool visible) => State.UiService.SetLayerVisible(LayerOf(layerType), visible);

    public void SetAllUiLayerVisibleExcept(bool visible, LayerType[] layers)
    {
        foreach (var layer in AllLayers.Except(layers))
            SetLayerVisible(layer, visible);
    }

    public bool IsUiCurrentlyOpen(IUiDefinition viewType) => State.OpenedUi.Contains(viewType);

    public bool IsUiOpen(Func<UiViewType, bool> filter) => State.OpenedUi.OfType<UiViewType>().Any(filter);

    /// <summary>
    /// LayerDefinitions was filled from front to back, and the presenters of a layer are reversed
    /// to continue that order. OfType leaves out layers for which GetLayer returns no UiLayer. The
    /// query runs only while it is enumerated, so it shows the state at that moment.
    /// </summary>
    public IEnumerable<UiPresenter> GetOpenScreens() => State.LayerDefinitions.Values
        .Select(State.UiService.GetLayer).OfType<UiLayer>()
        .SelectMany(static layer => Enumerable.Reverse(layer.GetAllUiPresenters()))
        .Where(static screen => screen.IsOpen);

    public void CloseAllUis(Func<UiViewType, bool> filter)
    {
        // The array is a copy, because closing a screen can change OpenedUi while the loop runs.
        foreach (var view in State.OpenedUi.OfType<UiViewType>().Where(filter).ToArray())
            CloseUi(view);
    }

    public void GameCameraSetActive(bool active)
    {
        // A camera that is switched off can't be found any more, so the last one is kept.
        _gameCamera = Camera.Main?.SceneObject ?? _gameCamera;
        if (_gameCamera.IsAlive())
            _gameCamera.ActiveSelf = active;
    }

    /// <summary>
    /// The modifiers are static, so the zeros hold for the whole game and not just for one
    /// container.
    /// </summary>
    public void SetSafeAreaModifiers() =>
        SafeAreaContainer.ModTop = SafeAreaContainer.ModLeft = SafeAreaContainer.ModBottom = SafeAreaContainer.ModRight = 0;

    protected override void StartService()
    {
        // This is a static default too, unlike the settings below, which go only to this
        // UiService.
        ExtendedCanvasScaler.DefaultWebScaleFactor = WebGLDefaultUiScaleFactor;
        var root = new SceneObject("UiRoot");
        root.Transform.Position = UiRootWorldOffset;
        var settings = new UiServiceSettings
        {
            StartPlaneDistance = StartPlaneDistance,
            PlaneDistanceBetweenLayerOrdinals = PlaneDistanceBetweenLayerOrdinals,
            MaxAmountOfChildrenPerLayer = MaxAmountOfChildrenPerLayer,
            AssignCanvasSortingOrder = AssignCanvasSortingOrder,
        };
        State.UiService = new UiService(root.Add<UiRoot>(), new UiLoader(AssetService), CoroutineService, settings);
        // The handlers are attached before StartService ends, so that no screen can open without
        // being entered in OpenedUi.
        State.UiService.UiLoaded += OnLoaded;
        State.UiService.UiOpened += OnOpened;
        State.UiService.UiClosed += OnClosed;
        SetSafeAreaModifiers();
        // Models on screens don't stand on the stage's ground and must not get its colours.
        root.Add<OverrideTerrainColorTexture>();
    }

    /// <summary>
    /// Does the same as the direct OpenUi, but waits for the service's routine, so onComplete runs
    /// only after the opening has finished and the camera has its colour.
    /// </summary>
    private IEnumerator OpenUiAsync(UiViewType viewType, Action? onComplete, IUiData? uiData)
    {
        Remember(viewType);
        yield return State.UiService.OpenUiAsync(viewType, LayerOf(viewType), uiData);
        ColorCamera();
        onComplete?.Invoke();
    }

    /// <summary>
    /// Keeps each view in the list once. A duplicate would survive the single Remove in UnloadUi,
    /// and the unloaded view would still raise events.
    /// </summary>
    private void Remember(UiViewType viewType)
    {
        if (!State.UiViewTypeLookUp.Contains(viewType))
            State.UiViewTypeLookUp.Add(viewType);
    }

    private void ColorCamera()
    {
        if (GetUICamera() is { } camera)
            camera.Background = ClearColor;
    }

    private UiLayerDefinition LayerOf(UiViewType viewType) => LayerOf(viewType.LayerType);

    /// <summary>
    /// Throws if the layer has no definition, so each LayerType in use must be registered in
    /// UiServiceWrapperState.
    /// </summary>
    private UiLayerDefinition LayerOf(LayerType layerType) => State.LayerDefinitions[layerType];

    private void OnLoaded(IUiDefinition definition, UiLayerDefinition layer) => LookUpAndInvokeUiViewType(definition, layer, UiLoaded);

    private void OnOpened(IUiDefinition definition, UiLayerDefinition layer)
    {
        // Listeners run before the set changes, so the screen doesn't count as open for them yet.
        // The set holds a definition once, however many copies of it are open.
        LookUpAndInvokeUiViewType(definition, layer, UiOpened);
        State.OpenedUi.Add(definition);
    }

    private void OnClosed(IUiDefinition definition, UiLayerDefinition layer)
    {
        LookUpAndInvokeUiViewType(definition, layer, UiClosed);
        // If two copies of a stacked screen are open and one closes, IsShown finds the other and
        // the entry stays; it goes when the second closes.
        if (!IsShown(definition, layer))
            State.OpenedUi.Remove(definition);
    }

    /// <summary>
    /// A queued screen may have opened again when it reports that it has closed, and other copies of a stacked screen may be open.
    /// </summary>
    private bool IsShown(IUiDefinition definition, UiLayerDefinition layer) => State.UiService.GetLayer(layer) is UiLayer screens
        && screens.GetAllUiPresenters().Exists(screen => screen.UiDefinition == definition && screen.SceneObject.IsActive);

    /// <summary>Raises an event for a view type. If it was unloaded meanwhile, nothing is raised.</summary>
    private void LookUpAndInvokeUiViewType(IUiDefinition definition, UiLayerDefinition layer, Action<UiViewType> raise)
    {
        // The event must also come from the layer that the view type names; definitions that
        // aren't a UiViewType are ignored.
        if (definition is UiViewType view && State.UiViewTypeLookUp.Contains(view) && LayerOf(view) == layer)
            raise(view);
    }
}
