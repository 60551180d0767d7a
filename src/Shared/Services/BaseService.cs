namespace Modules.Services.Base;

/// <summary>A service with its settings. Code starts and stops it, as often as the game needs.</summary>
public abstract class BaseService : ConfiguredAsset, IBaseService
{
    private bool _isActive;

    /// <summary>Raised after each successful start.</summary>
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

    /// <summary>Starts the service, which counts as active already. It stays active if this fails.</summary>
    protected virtual void StartService() { }

    protected virtual void StopService() { }
}

/// <summary>A service that gets a new state with every start.</summary>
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
