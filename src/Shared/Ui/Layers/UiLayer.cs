/*
 * Loads, opens, closes and unloads the screens of one layer. A request to open a screen that isn't
 * loaded starts a LoadingJob and leaves its data in _data; OnLoadUiComplete sets the screen up and
 * opens it if the job still asks for it. Requests for a loaded screen go through
 * InstantOpenLoadedUi, and both paths end in OpenUiPresenter, which moves the screen to the front
 * and sorts the layer. Presenters report back through events, and OnPresenterClosed uses them to
 * show the next queued entry or destroy a stacked copy. Init has to run before anything is loaded.
 */
namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>The screens of one layer. Each is loaded once and then kept; closing only hides it.</summary>
public sealed class UiLayer : IUiLayer
{
    /// <summary>
    /// Holds one presenter per definition; for a stacked screen that is the pattern, not its
    /// copies.
    /// </summary>
    private readonly Dictionary<IUiDefinition, UiPresenter> _loaded = [];
    private readonly Dictionary<IUiDefinition, LoadingJob> _loadingJobs = [];
    private readonly UiDataStore _data = new();

    // The screens from back to front.
    private readonly List<UiPresenter> _presenters = [];

    private UiLayerDefinition _definition = null!;
    private IUiLoader _loader = null!;
    private ICoroutineService _coroutineService = null!;
    private UiServiceSettings _settings = null!;
    private Camera? _uiCamera;
    private Scene _uiRootScene = null!;
    private float _planeDistance;
    private int _baseSortingOrder;
    private bool _childOrderDirty = true;
    private bool _visible = true;
    private bool _blocksRaycasts = true;
    private float _alpha = 1;

    public event Action<IUiDefinition, UiLayerDefinition> UiLoadingStarted = delegate { };
    public event Action<IUiDefinition, UiLayerDefinition> UiLoaded = delegate { };
    public event Action<IUiDefinition, UiLayerDefinition> UiOpened = delegate { };
    public event Action<IUiDefinition, UiLayerDefinition> UiClosed = delegate { };

    /// <summary>The layer's name in messages to developers.</summary>
    public string Name { get; private set; } = "";

    public bool Visible { get => _visible; set => Change(ref _visible, value); }

    public bool BlocksRaycasts { get => _blocksRaycasts; set => Change(ref _blocksRaycasts, value); }

    public float Alpha { get => _alpha; set => Change(ref _alpha, value); }

    /// <summary>
    /// Anchors at 0 and 1 with no extra size make the rectangle fill its parent.
    /// </summary>
    public static void ResetScale(Rectangle rectangle)
    {
        rectangle.LocalPosition = Vector3.Zero;
        rectangle.LocalScale = Vector3.One;
        rectangle.AnchorMin = Vector2.Zero;
        rectangle.AnchorMax = Vector2.One;
        rectangle.AnchoredPosition = Vector2.Zero;
        rectangle.SizeDelta = Vector2.Zero;
    }

    public void Init(
        UiLayerDefinition definition,
        IUiLoader loader,
        ICoroutineService coroutineService,
        Camera? uiCamera,
        Scene uiRootScene,
        UiServiceSettings settings,
        string name)
    {
        _definition = definition;
        _loader = loader;
        _coroutineService = coroutineService;
        _uiCamera = uiCamera;
        _uiRootScene = uiRootScene;
        _settings = settings;
        Name = name;
        // With ordinal 2 and 100 children per layer the orders start at -200, while ordinal 1
        // starts at -100, so higher ordinals lie further back. More than 100 shown screens would
        // reach into the range of the layer in front.
        _baseSortingOrder = settings.AssignCanvasSortingOrder ? -(definition.Ordinal * settings.MaxAmountOfChildrenPerLayer) : 0;
        // With a start of 10 and a gap of 5, ordinal 2 gets 10 + 5 * 3 = 25. The result is never
        // below 0.1.
        if (definition.RenderMode == RenderMode.ScreenCamera)
            _planeDistance = Math.Max(settings.StartPlaneDistance + settings.PlaneDistanceBetweenLayerOrdinals * (definition.Ordinal + 1), 0.1f);
    }

    public List<UiPresenter> GetAllUiPresenters() => [.. _presenters];

    public void SetChildOrderDirty() => _childOrderDirty = true;

    public void AddPresenter(UiPresenter presenter) => _presenters.Add(presenter);

    public void RemovePresenter(UiPresenter presenter) => _presenters.Remove(presenter);

    public IEnumerator PreloadUi(IUiDefinition uiDefinition)
    {
        yield return LoadUi(new LoadingJob(uiDefinition));
    }

    public IEnumerator OpenUiAsync(IUiDefinition uiDefinition, IUiData? uiData)
    {
        if (_loaded.ContainsKey(uiDefinition))
        {
            InstantOpenLoadedUi(uiDefinition, uiData);
            yield break;
        }

        // The data has to be stored before loading, because OnLoadUiComplete takes it from there.
        // If a load is already running, its job is only marked and this routine ends without
        // waiting.
        _data.Save(uiDefinition, uiData);
        if (_loadingJobs.TryGetValue(uiDefinition, out var job))
            job.OpenAfterLoad = true;
        else
            yield return LoadUi(new LoadingJob(uiDefinition) { OpenAfterLoad = true });
    }

    public void OpenUi(IUiDefinition uiDefinition, IUiData? uiData)
    {
        if (_loaded.ContainsKey(uiDefinition))
        {
            InstantOpenLoadedUi(uiDefinition, uiData);
        }
        else if (_loadingJobs.TryGetValue(uiDefinition, out var job))
        {
            _data.Save(uiDefinition, uiData);
            job.OpenAfterLoad = true;
        }
        else
        {
            _coroutineService.StartCoroutine(OpenUiAsync(uiDefinition, uiData));
        }
    }

    public void CloseUi(IUiDefinition uiDefinition)
    {
        if (_loaded.ContainsKey(uiDefinition))
        {
            _childOrderDirty = true;
            // A stacked definition can match several copies. The waiting data of a queued screen
            // is kept, so its next entry is shown once it has closed.
            CloseWhere(presenter => ReferenceEquals(presenter.UiDefinition, uiDefinition));
        }
        else if (_loadingJobs.TryGetValue(uiDefinition, out var job))
        {
            // The load itself goes on, and the screen is then kept hidden; a later open request
            // can set the flag again.
            job.OpenAfterLoad = false;
            _data.Clear(uiDefinition);
        }
    }

    public void CloseAllUi() => CloseAllUiExcept(null);

    /// <summary>
    /// Null closes every screen on the list, since a missing result also differs from true. Screens
    /// that are still loading aren't affected.
    /// </summary>
    public void CloseAllUiExcept(IUiDefinition[]? uiNotToClose) =>
        CloseWhere(presenter => uiNotToClose?.Contains(presenter.UiDefinition) != true);

    public void UnloadUi(IUiDefinition uiDefinition)
    {
        if (!_loaded.TryGetValue(uiDefinition, out var presenter))
            return;
        // Queued data would open the screen again as soon as it has closed.
        _data.Clear(uiDefinition);
        presenter.ExecuteStateTrigger(UiPresenter.StateTrigger.Unload);
        // The handlers are removed after the trigger, so that events it raises still reach the
        // layer.
        Unsubscribe(presenter);
        _loader.UnloadUi(presenter);
        _data.Clear(uiDefinition);
        _loaded.Remove(uiDefinition);
        _presenters.Remove(presenter);
    }

    public void UnloadAllUi()
    {
        _data.Clear();
        // The list includes the patterns of stacked screens. Looping over an array lets handlers
        // change the list meanwhile.
        foreach (var presenter in _presenters.ToArray())
        {
            if (!presenter.IsAlive() || !presenter.SceneObject.IsAlive())
                continue;
            presenter.ExecuteStateTrigger(UiPresenter.StateTrigger.Unload);
            _loader.UnloadUi(presenter);
        }

        _presenters.Clear();
        _data.Clear();
        _loaded.Clear();
    }

    public void Dispose()
    {
        // These listeners are dropped first, so that they don't hear of screens that close during
        // the unloading.
        UiLoaded = UiOpened = UiClosed = delegate { };
        UnloadAllUi();
        // Without its job, a load that finishes later is ignored by OnLoadUiComplete.
        _loadingJobs.Clear();
    }

    /// <summary>
    /// Sets the value before the presenters update, and updates them even if it is unchanged.
    /// UpdateCanvasStates must not add or remove presenters, because the loop runs over the list
    /// itself.
    /// </summary>
    private void Change<T>(ref T field, T value)
    {
        field = value;
        foreach (var presenter in _presenters)
            presenter.UpdateCanvasStates();
    }

    private void CloseWhere(Func<UiPresenter, bool> matches)
    {
        foreach (var presenter in _presenters.ToArray())
        {
            if (matches(presenter))
                presenter.Close();
        }
    }

    private IEnumerator LoadUi(LoadingJob job)
    {
        // Allows one load per definition: if the screen is loaded or loading, the routine ends at
        // once and the new job is dropped.
        if (_loaded.ContainsKey(job.UiDefinition) || !_loadingJobs.TryAdd(job.UiDefinition, job))
            yield break;
        UiLoadingStarted(job.UiDefinition, _definition);
        yield return _loader.LoadUi(job.UiDefinition, OnLoadUiComplete);
    }

    private void OnLoadUiComplete(IUiDefinition definition, UiPresenter? presenter)
    {
        // The job is removed even if there is no presenter, so a later request can try to load
        // again.
        if (!_loadingJobs.Remove(definition, out var job) || presenter == null)
            return;
        _loaded[definition] = presenter;
        presenter.SceneObject.ActiveSelf = false;
        InitUiPresenter(presenter);
        // A stacked screen itself is never shown; it is only the pattern for its copies.
        if (definition.OpenBehaviour == OpenBehaviour.Stacked)
            _presenters.Add(presenter);
        else
            InitPresenter(definition, presenter);

        if (job.OpenAfterLoad)
            OpenPendingUiPresenter(definition);
        else
            _data.Clear(definition);
    }

    /// <summary>Fits the screen's canvas into the layer and lays its elements out.</summary>
    private void InitUiPresenter(UiPresenter presenter)
    {
        presenter.SceneObject.MoveTo(_uiRootScene);
        var scaler = presenter.Get<ExtendedCanvasScaler>() ?? UiService.ChangeCanvasScalerRuntime(presenter.Get<CanvasScaler>()!);
        scaler.ScaleMode = ScaleMode.ScaleWithScreenSize;
        scaler.ScreenMatchMode = _definition.ScreenMatchMode;
        scaler.MatchWidthOrHeight = _definition.MatchWidthOrHeight;
        scaler.ReferenceResolution = _definition.ReferenceResolution;
        scaler.Source = _definition.ScalingSourceMode;

        var canvas = presenter.Get<UiCanvas>()!;
        if (_definition.RenderMode == RenderMode.ScreenCamera)
        {
            canvas.Camera = _uiCamera;
            canvas.PlaneDistance = _planeDistance;
        }

        canvas.RenderMode = _definition.RenderMode;
        canvas.SortingOrder = _baseSortingOrder;
        canvas.Fit();
        LayoutQueue.RebuildNow(canvas.Rectangle);
    }

    private void InitPresenter(IUiDefinition definition, UiPresenter presenter)
    {
        _presenters.Add(presenter);
        presenter.SceneObject.SetLayerOfSubtree(Layers.UI);
        // The handlers come before Init, so that events raised during it aren't missed.
        presenter.UiLoaded += OnPresenterLoaded;
        presenter.UiOpened += OnPresenterOpened;
        presenter.UiClosed += OnPresenterClosed;
        presenter.Init(definition);
        presenter.SetLayer(this);
    }

    private void Unsubscribe(UiPresenter presenter)
    {
        presenter.UiLoaded -= OnPresenterLoaded;
        presenter.UiOpened -= OnPresenterOpened;
        presenter.UiClosed -= OnPresenterClosed;
    }

    private void OnPresenterLoaded(IUiDefinition definition) => UiLoaded(definition, _definition);

    private void OnPresenterOpened(IUiDefinition definition) => UiOpened(definition, _definition);

    private void OnPresenterClosed(IUiDefinition definition, UiPresenter presenter)
    {
        if (definition.OpenBehaviour == OpenBehaviour.Stacked)
        {
            presenter.ExecuteStateTrigger(UiPresenter.StateTrigger.Unload);
            Unsubscribe(presenter);
            presenter.SceneObject.Destroy();
        }
        else if (definition.OpenBehaviour == OpenBehaviour.Queued)
        {
            // The first entry belongs to the screen that has just closed. It goes before the next
            // one opens, and UiClosed is only raised after that.
            _data.Dequeue(definition);
            OpenPendingUiPresenter(definition);
        }

        UiClosed(definition, _definition);
    }

    private void InstantOpenLoadedUi(IUiDefinition definition, IUiData? data)
    {
        _data.Save(definition, data);
        // A queued screen opens here only if its count is 1, which means that nothing else was
        // shown or waiting. A second request makes it 2 and waits until OnPresenterClosed removes
        // the first.
        if (definition.OpenBehaviour != OpenBehaviour.Queued)
            OpenPendingUiPresenter(definition);
        else if (_data.CountQueued(definition) == 1)
            OpenUiPresenter(_loaded[definition], data);
    }

    private void OpenPendingUiPresenter(IUiDefinition definition)
    {
        if (definition.OpenBehaviour == OpenBehaviour.Stacked)
        {
            // Three requests during loading give three copies, in the order of the requests, with
            // the last in front.
            while (_data.CountQueued(definition) > 0)
                OpenCopy(definition, _data.Dequeue(definition));
        }
        else if (definition.OpenBehaviour == OpenBehaviour.Queued)
        {
            // The first entry stays in the queue until its screen closes.
            if (_data.CountQueued(definition) > 0)
                OpenUiPresenter(_loaded[definition], _data.PeekQueued(definition));
        }
        else if (_data.TryTakeModal(definition, out var data))
        {
            OpenUiPresenter(_loaded[definition], data);
        }
    }

    private void OpenCopy(IUiDefinition definition, IUiData? data)
    {
        var copy = _loader.Instantiate(_loaded[definition]);
        copy.SceneObject.ActiveSelf = false;
        InitUiPresenter(copy);
        InitPresenter(definition, copy);
        OpenUiPresenter(copy, data);
    }

    private void OpenUiPresenter(UiPresenter presenter, IUiData? data)
    {
        _childOrderDirty = true;
        // Removing and adding moves the screen to the end of the list, which is the front, without
        // listing it twice.
        _presenters.Remove(presenter);
        _presenters.Add(presenter);
        presenter.ExecuteStateTrigger(UiPresenter.StateTrigger.Open);
        presenter.SetInitialData(data);
        SortChildren();
    }

    private void SortChildren()
    {
        if (!_childOrderDirty)
            return;
        _childOrderDirty = false;
        var shown = _presenters.FindAll(static presenter => presenter.SceneObject.IsActive);
        // The shown screens share half the gap between layers: with a gap of 5 and 3 screens the
        // step is 5 * 0.5 / 2 = 1.25, so a layer at 25 uses 25, 23.75 and 22.5. A single screen
        // would divide by zero.
        var step = shown.Count > 1 ? _settings.PlaneDistanceBetweenLayerOrdinals * 0.5f / (shown.Count - 1) : 0;
        for (var i = 0; i < shown.Count; i++)
        {
            shown[i].Canvas.PlaneDistance = _planeDistance - i * step;
            if (_settings.AssignCanvasSortingOrder)
                shown[i].Canvas.SortingOrder = _baseSortingOrder + i;
        }
    }
}

internal sealed class LoadingJob(IUiDefinition uiDefinition)
{
    public IUiDefinition UiDefinition { get; } = uiDefinition;

    /// <summary>
    /// Open and close requests may change this during loading; the last one counts.
    /// </summary>
    public bool OpenAfterLoad { get; set; }
}
