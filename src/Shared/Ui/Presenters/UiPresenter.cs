/*
 * Runs the life of a screen as a state machine: Loaded, Opening, Opened, Closing, Closed and back
 * to Opening, with Unloaded reachable from any state. Init reads the components, configures the
 * states and starts the machine; after that, triggers alone change the state, and the entry
 * handlers switch the object on or off, call the hooks and raise the events. An animation, if
 * there is one, ends Opening and Closing through its callback. Visibility, alpha and raycast
 * blocking are kept as the screen's own values and combined with those of the layer.
 */
namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>
/// The base class of all screens. It is on the screen's root object, beside a canvas and a canvas group. Its layer opens and closes it, and
/// the hooks inform the screen and the <see cref="SubPresenter"/>s below it.
/// </summary>
public class UiPresenter : Component
{
    private readonly FiniteStateMachine<State, StateTrigger> _stateMachine = new();
    private readonly List<SubPresenter> _subPresenters = [];
    private CanvasGroup _canvasGroup = null!;
    private IUiPresenterAnimation? _animation;
    private UiLayer? _uiLayer;
    private bool _visible = true;
    private float _alpha = 1;
    private bool _blocksRaycasts;

    public event Action<IUiDefinition> UiLoaded = delegate { };
    public event Action<IUiDefinition> UiOpened = delegate { };
    public event Action<IUiDefinition, UiPresenter> UiClosed = delegate { };

    public enum State
    {
        Loaded = 0,
        Opening = 1,
        Opened = 2,
        Closing = 3,
        OpenWhileClosing = 4,
        Closed = 5,
        Unloaded = 6,
    }

    public enum StateTrigger
    {
        Open = 0,
        OpeningComplete = 1,
        Close = 2,
        ClosingComplete = 3,
        Unload = 4,
    }

    public UiCanvas Canvas { get; private set; } = null!;

    public IUiDefinition UiDefinition { get; private set; } = null!;

    public UiLayer? UiLayer => _uiLayer;

    /// <summary>
    /// Closing doesn't count as open. The first check keeps the state from being read before Init
    /// has started the machine.
    /// </summary>
    public bool IsOpen => _stateMachine.IsFinalized && _stateMachine.CurrentState is State.Opening or State.Opened;

    /// <summary>Whether the screen reacts to input. The layer doesn't change this.</summary>
    public bool Interactable
    {
        get => _canvasGroup.Interactable;
        set => _canvasGroup.Interactable = value;
    }

    /// <summary>
    /// Hides the canvas without closing the screen. The next opening sets it back to true.
    /// </summary>
    public bool Visible
    {
        get => _visible;
        set
        {
            _visible = value;
            UpdateCanvasStates();
        }
    }

    public float Alpha
    {
        get => _alpha;
        set
        {
            _alpha = value;
            UpdateCanvasStates();
        }
    }

    /// <summary>When false, the screen opens and closes without its animation.</summary>
    protected bool CanPlayAnimations { get; set; } = true;

    /// <summary>Called once by the layer.</summary>
    public void Init(IUiDefinition definition)
    {
        InitComponents();
        // The definition must be set before the machine starts, because HandleLoaded passes it to
        // UiLoaded. Subscribers to that event must be there before Init, too.
        UiDefinition = definition;
        ConfigureStates();
        _stateMachine.Finalize(State.Loaded);
    }

    public void InitComponents()
    {
        Canvas = Get<UiCanvas>()!;
        _canvasGroup = Get<CanvasGroup>()!;
        _animation = Get<IUiPresenterAnimation>();
        // These are taken as the screen's own values, so this must run before UpdateCanvasStates
        // has mixed in those of the layer. Otherwise, an alpha of 0.5 on a layer with 0.5 would be
        // read back as 0.25 and then shown as 0.125.
        _visible = Canvas.Enabled;
        _alpha = _canvasGroup.Alpha;
        _blocksRaycasts = _canvasGroup.BlocksRaycasts;
    }

    public void ExecuteStateTrigger(StateTrigger trigger)
    {
        // Triggers that come before Init has completed the machine are ignored.
        if (_stateMachine.IsFinalized)
            _stateMachine.ExecuteTrigger(trigger);
    }

    public void Close() => ExecuteStateTrigger(StateTrigger.Close);

    public void SetLayer(UiLayer layer)
    {
        _uiLayer = layer;
        UpdateCanvasStates();
    }

    public void UpdateCanvasStates()
    {
        // Until SetLayer is called, changes are only stored; SetLayer then applies them.
        if (_uiLayer == null)
            return;
        Canvas.Enabled = _uiLayer.Visible && _visible;
        _canvasGroup.BlocksRaycasts = _uiLayer.BlocksRaycasts && _blocksRaycasts;
        _canvasGroup.Alpha = _alpha * _uiLayer.Alpha;
    }

    public void RefreshSubPresenterList()
    {
        // Parts that are added later get no hooks until this runs again. It must not be called
        // from a part's hook, because Tell is enumerating this list then.
        _subPresenters.Clear();
        if (SceneObject.IsAlive())
            SceneObject.GetAllInChildren(_subPresenters, includeInactive: true);
    }

    /// <summary>Called after the opening hooks. It comes before <see cref="OnOpened"/> only when an animation plays.</summary>
    public virtual void SetInitialData(IUiData? data) { }

    protected virtual void OnLoaded() { }

    protected virtual void OnOpening() { }

    protected virtual void OnOpened() { }

    protected virtual void OnClosing() { }

    protected virtual void OnClosed() { }

    /// <summary>
    /// An override must call the base method, or the layer keeps the unloaded screen.
    /// </summary>
    protected virtual void OnUnloaded() => _uiLayer?.RemovePresenter(this);

    /// <summary>
    /// Also covers a screen whose object is destroyed without being unloaded. After an unload, the
    /// layer can thus be told twice.
    /// </summary>
    protected override void OnDestroyed() => _uiLayer?.RemovePresenter(this);

    private void ConfigureStates()
    {
        // Unloading an active screen runs HandleClosed, so the closed hooks and UiClosed still
        // come, but without OnClosing or a closing animation.
        _stateMachine.AnyState.AddTransition(State.Unloaded, StateTrigger.Unload, HandleClosed);
        _stateMachine.AddState(State.Loaded).OnEntryAction(HandleLoaded).AddTransition(State.Opening, StateTrigger.Open);
        _stateMachine.AddState(State.Opening).OnEntryAction(HandleOpening)
            .AddTransition(State.Opened, StateTrigger.OpeningComplete)
            .AddTransition(State.Closing, StateTrigger.Close);
        _stateMachine.AddState(State.Opened).OnEntryAction(HandleOpened).AddTransition(State.Closing, StateTrigger.Close);
        _stateMachine.AddState(State.Closing).OnEntryAction(HandleClosing)
            .AddTransition(State.Closed, StateTrigger.ClosingComplete)
            .AddTransition(State.OpenWhileClosing, StateTrigger.Open);
        _stateMachine.AddState(State.OpenWhileClosing).OnEntryAction(HandleOpenWhileClosing)
            .AddTransition(State.Closed, StateTrigger.ClosingComplete);
        _stateMachine.AddState(State.Closed).OnEntryAction(HandleClosed).AddTransition(State.Opening, StateTrigger.Open);
        _stateMachine.AddState(State.Unloaded).OnEntryAction(HandleUnloaded);
    }

    private void HandleLoaded()
    {
        RefreshSubPresenterList();
        OnLoaded();
        Tell(static part => part.OnLoaded());
        UiLoaded(UiDefinition);
    }

    private void HandleOpening()
    {
        // Subscribers hear of the opening before the object is active and before any opening hook
        // has run.
        UiOpened(UiDefinition);
        // Input stays off until HandleOpened.
        Interactable = false;
        SceneObject.ActiveSelf = true;
        Visible = true;
        Tell(static part => part.OnOpening());
        OnOpening();
        if (_stateMachine.CurrentState != State.Opening)
        {
            // The screen may have been closed meanwhile, even before it was visible.
            if (_stateMachine.CurrentState == State.Closed)
                HandleClosed();
            return;
        }

        // The screen stays in Opening until the callback comes. Without an animation, it is opened
        // before this method returns.
        if (_animation != null && CanPlayAnimations)
            _animation.PlayOpenAnimation(() => ExecuteStateTrigger(StateTrigger.OpeningComplete));
        else
            ExecuteStateTrigger(StateTrigger.OpeningComplete);
    }

    private void HandleOpened()
    {
        Interactable = true;
        OnOpened();
        Tell(static part => part.OnOpened());
    }

    private void HandleClosing()
    {
        Interactable = false;
        Tell(static part => part.OnClosing());
        OnClosing();
        if (_animation != null && CanPlayAnimations)
            _animation.PlayCloseAnimation(() => ExecuteStateTrigger(StateTrigger.ClosingComplete));
        else
            ExecuteStateTrigger(StateTrigger.ClosingComplete);
    }

    private void HandleOpenWhileClosing()
    {
        // A screen that is reopened while closing first finishes closing, with its closed hooks
        // and UiClosed, and then opens from the start. Switching the object off in between also
        // lets ScreenMotion stop its tween.
        ExecuteStateTrigger(StateTrigger.ClosingComplete);
        ExecuteStateTrigger(StateTrigger.Open);
    }

    private void HandleClosed()
    {
        // Makes repeated calls harmless: hooks and event come once per deactivation. If a UiOpened
        // subscriber closes the screen, the object is still inactive and this returns early;
        // HandleOpening then activates the object, finds the state Closed and calls this again to
        // switch it off.
        if (!SceneObject.IsActive)
            return;
        SceneObject.ActiveSelf = false;
        OnClosed();
        Tell(static part => part.OnClosed());
        UiClosed(UiDefinition, this);
        _uiLayer?.SetChildOrderDirty();
    }

    private void HandleUnloaded()
    {
        // Drops the subscribers. Empty delegates rather than null let the events still be raised.
        UiLoaded = delegate { };
        UiOpened = delegate { };
        UiClosed = delegate { };
        Tell(static part => part.OnUnloaded());
        OnUnloaded();
    }

    private void Tell(Action<SubPresenter> hook)
    {
        foreach (var part in _subPresenters)
            hook(part);
    }
}

/// <summary>A screen that is opened with data of one type.</summary>
public class UiPresenter<T> : UiPresenter
    where T : IUiData
{
    /// <summary>The data of this opening or, if it had none, of an earlier one.</summary>
    protected T? UiData { get; private set; }

    public override void SetInitialData(IUiData? data)
    {
        // Data of another type throws an InvalidCastException. The hook below runs even without
        // data, so it must cope with UiData that was never set.
        if (data != null)
            UiData = (T)data;
        OnSetInitialData();
    }

    protected virtual void OnSetInitialData() { }
}
