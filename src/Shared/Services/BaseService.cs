namespace Modules.Services.Base;

/// <summary>A service with its settings. It is started and stopped explicitly, as often as the game needs.</summary>
public abstract class BaseService : ConfiguredAsset, IBaseService
{
    private bool _isActive;

    /// <summary>Called after each start that succeeded.</summary>
    public event Action? OnStarted;

    public virtual bool IsActive => _isActive;

    public virtual void Start()
    {
        if (IsActive)
            throw new ServiceAlreadyInStateException($"Service {GetType().Name} is already active");
        _isActive = true;
        StartService();
        OnStarted?.Invoke();
    }

    public virtual void Stop()
    {
        if (!IsActive)
            throw new ServiceAlreadyInStateException($"Service {GetType().Name} is not yet active");
        StopService();
        _isActive = false;
    }

    /// <summary>Runs with the service already active. A service whose start fails stays active.</summary>
    protected virtual void StartService() { }

    protected virtual void StopService() { }
}

/// <summary>A service that begins every start with a fresh state.</summary>
public abstract class BaseService<TState> : BaseService
    where TState : IServiceData, new()
{
    private TState? _state;

    protected TState State => IsActive ? _state! : throw new ServiceNotActiveStateException(GetType());

    public override void Start()
    {
        if (!IsActive)
            _state = new TState();
        base.Start();
    }
}
