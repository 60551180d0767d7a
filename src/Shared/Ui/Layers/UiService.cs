/*
 * Manages screens by layer and creates each layer when it is first needed. Preloading, opening and
 * adding go through LayerOf, which sets up the camera, initialises the layer, forwards its events
 * and registers it here and with the UiRoot. Closing, unloading and hiding go through GetLayer
 * instead and do nothing for a layer that doesn't exist yet. The layers do the work on the
 * screens; what they share is the loader, the settings and a single camera that is widened as
 * layers are added.
 */
namespace Com.Tarvosk.Core.Frontend.Ui;

/// <inheritdoc cref="IUiService"/>
public sealed class UiService : IUiService, IDisposable
{
    private const float PlaneBuffer = 10;
    private const string UISceneName = "UiRootScene";

    private readonly UiRoot _uiRoot;
    private readonly IUiLoader _uiLoader;
    private readonly ICoroutineService _coroutineService;
    private readonly UiServiceSettings _settings;
    private readonly Scene _uiRootScene;
    /// <summary>
    /// The keys are compared by reference, because UiLayerDefinition has no equality of its own:
    /// two definitions with the same name and ordinal get two layers. Enumeration follows the order
    /// of creation.
    /// </summary>
    private readonly OrderedDictionary<UiLayerDefinition, UiLayer> _layers = [];
    private Camera? _uiCamera;

    public UiService(UiRoot uiRoot, IUiLoader uiLoader, ICoroutineService coroutineService, UiServiceSettings settings)
    {
        _uiRoot = uiRoot;
        _uiLoader = uiLoader;
        _coroutineService = coroutineService;
        _settings = settings;
        // A scene that is already open is reused, so that a second service doesn't open another
        // one of the same name.
        _uiRootScene = LoadedScenes.All.FirstOrDefault(static scene => scene.Name == UISceneName) ?? LoadedScenes.Open(UISceneName);
        uiRoot.SceneObject.MoveTo(_uiRootScene);
    }

    public event Action<IUiDefinition, UiLayerDefinition> UiLoadingStarted = delegate { };
    public event Action<IUiDefinition, UiLayerDefinition> UiLoaded = delegate { };
    public event Action<IUiDefinition, UiLayerDefinition> UiOpened = delegate { };
    public event Action<IUiDefinition, UiLayerDefinition> UiClosed = delegate { };

    /// <summary>Replaces a plain canvas scaler with the one that screens need.</summary>
    public static ExtendedCanvasScaler ChangeCanvasScalerRuntime(CanvasScaler plain)
    {
        // The object is fetched first because the plain scaler is destroyed before its replacement
        // is added. Source isn't set here and stays at Screen; a caller that needs the safe area
        // must set it afterwards.
        var subject = plain.SceneObject;
        plain.DestroyNow();
        return subject.Add(new ExtendedCanvasScaler
        {
            ScaleMode = plain.ScaleMode,
            ReferenceResolution = plain.ReferenceResolution,
            ScreenMatchMode = plain.ScreenMatchMode,
            MatchWidthOrHeight = plain.MatchWidthOrHeight,
            ReferencePixelsPerUnit = plain.ReferencePixelsPerUnit,
        });
    }

    public bool HasUiLayer(UiLayerDefinition uiLayerDefinition) => _layers.ContainsKey(uiLayerDefinition);

    public IUiLayer? GetLayer(UiLayerDefinition uiLayerDefinition) => _layers.GetValueOrDefault(uiLayerDefinition);

    public void AddUiLayer(UiLayerDefinition uiLayerDefinition) => LayerOf(uiLayerDefinition);

    /// <summary>There is nothing to do, because layers are always sorted.</summary>
    public void SortLayer() { }

    public IEnumerator PreloadUi(IUiDefinition uiDefinition, UiLayerDefinition uiLayerDefinition) =>
        LayerOf(uiLayerDefinition).PreloadUi(uiDefinition);

    public IEnumerator OpenUiAsync(IUiDefinition uiDefinition, UiLayerDefinition uiLayerDefinition, IUiData? uiData) =>
        LayerOf(uiLayerDefinition).OpenUiAsync(uiDefinition, uiData);

    public IEnumerator OpenUiListAsync(List<IUiDefinition> uiDefinitions, UiLayerDefinition uiLayerDefinition)
    {
        // As an iterator, this creates the layer only when the routine reaches the first screen,
        // and not at all for an empty list. OpenUiAsync itself creates the layer as soon as it is
        // called.
        foreach (var definition in uiDefinitions)
            yield return OpenUiAsync(definition, uiLayerDefinition, null);
    }

    public void OpenUi(IUiDefinition uiDefinition, UiLayerDefinition uiLayerDefinition, IUiData? uiData) =>
        LayerOf(uiLayerDefinition).OpenUi(uiDefinition, uiData);

    public void OpenUiListCloseAllOthers(IUiDefinition[] uiDefinitions, UiLayerDefinition uiLayerDefinition, IUiData?[]? uiData)
    {
        GetLayer(uiLayerDefinition)?.CloseAllUiExcept(uiDefinitions);
        // The data may be null or shorter than the list. With three screens and one data object, 1
        // < 1 is false for the second screen, so it and the third open with null.
        for (var i = 0; i < uiDefinitions.Length; i++)
            OpenUi(uiDefinitions[i], uiLayerDefinition, i < uiData?.Length ? uiData[i] : null);
    }

    public void CloseUi(IUiDefinition uiDefinition, UiLayerDefinition uiLayerDefinition) =>
        GetLayer(uiLayerDefinition)?.CloseUi(uiDefinition);

    public void CloseAllUiOnLayer(UiLayerDefinition uiLayerDefinition) => GetLayer(uiLayerDefinition)?.CloseAllUi();

    public void CloseAllUiOnLayerExcept(UiLayerDefinition uiLayerDefinition, IUiDefinition[]? uiNotToClose) =>
        GetLayer(uiLayerDefinition)?.CloseAllUiExcept(uiNotToClose);

    public void CloseAllUiExceptLayers(UiLayerDefinition[] uiLayerDefinitions)
    {
        // Closing raises events whose handlers may open a screen on a new layer. The copy keeps
        // such an addition from breaking the enumeration.
        foreach (var (definition, layer) in _layers.ToArray())
        {
            if (!uiLayerDefinitions.Contains(definition))
                layer.CloseAllUi();
        }
    }

    public void CloseAllUi() => CloseAllUiExceptLayers([]);

    public void UnloadUi(IUiDefinition uiDefinition, UiLayerDefinition uiLayerDefinition) =>
        GetLayer(uiLayerDefinition)?.UnloadUi(uiDefinition);

    public void UnloadAllUiOnLayer(UiLayerDefinition uiLayerDefinition) => GetLayer(uiLayerDefinition)?.UnloadAllUi();

    public void UnloadAllUi()
    {
        foreach (var layer in _layers.Values.ToArray())
            layer.UnloadAllUi();
    }

    public void SetLayerVisible(UiLayerDefinition uiLayerDefinition, bool visible)
    {
        // A call for a layer that doesn't exist yet is not remembered when the layer is created
        // later.
        if (GetLayer(uiLayerDefinition) is not { } layer)
            return;
        layer.Visible = visible;
        layer.BlocksRaycasts = visible;
    }

    /// <summary>
    /// Null until the first layer with RenderMode.ScreenCamera is created.
    /// </summary>
    public Camera? GetUICamera() => _uiCamera;

    public void Dispose()
    {
        // The handlers from LayerOf read these events only when they run, so from here on nothing
        // that the layers raise while being disposed reaches a subscriber.
        UiLoadingStarted = UiLoaded = UiOpened = UiClosed = delegate { };
        foreach (var layer in _layers.Values)
            layer.Dispose();
    }

    private UiLayer LayerOf(UiLayerDefinition definition)
    {
        if (_layers.TryGetValue(definition, out var known))
            return known;
        // The camera must come first, because Init receives it. A layer with another render mode
        // gets whatever camera exists by then, possibly none.
        SetupUiCamera(definition);
        var name = $"{definition.Name} (Ordinal: {definition.Ordinal}) ({definition.RenderMode})";
        var layer = new UiLayer();
        layer.Init(definition, _uiLoader, _coroutineService, _uiCamera, _uiRootScene, _settings, name);
        layer.UiLoadingStarted += (ui, place) => UiLoadingStarted(ui, place);
        layer.UiLoaded += (ui, place) => UiLoaded(ui, place);
        layer.UiOpened += (ui, place) => UiOpened(ui, place);
        layer.UiClosed += (ui, place) => UiClosed(ui, place);
        _layers.Add(definition, layer);
        _uiRoot.Add(layer);
        return layer;
    }

    /// <summary>Creates the camera for the first layer that needs one, and extends its view to the furthest layer.</summary>
    private void SetupUiCamera(UiLayerDefinition definition)
    {
        if (definition.RenderMode != RenderMode.ScreenCamera)
            return;
        _uiCamera ??= _uiRoot.SceneObject.Add(new CanvasCamera
        {
            ClearMode = ClearMode.Depth, CullingMask = Layers.MaskOf(Layers.UI), Near = -10, Far = 10, Order = 0,
        });
        // With the default settings, ordinal 0 gives 1 + 1 * 1 + 10 = 12, so Far grows from 10 to
        // 12 and Near ends at 0.01. Ordinal 4 gives 16. Far never shrinks, so layers can be
        // created in any order.
        var distance = _settings.StartPlaneDistance + _settings.PlaneDistanceBetweenLayerOrdinals * (definition.Ordinal + 1) + PlaneBuffer;
        _uiCamera.Near = Math.Max(Math.Min(_uiCamera.Near, -distance), 0.01f);
        _uiCamera.Far = Math.Max(_uiCamera.Far, distance);
        _uiRoot.SceneObject.SiblingIndex = int.MaxValue;
    }
}
