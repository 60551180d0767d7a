namespace Pallmere.Game.Server;

public enum RequestState
{
    Invalid = 0,
    InProgress = 1,
    Finished = 2,
    Failed = 3,
}

/// <summary>The result of a request, which may not have arrived yet.</summary>
public interface IDataRequestHandleRead<T>
{
    /// <summary>Raised once with the next result. A failure removes the callback.</summary>
    event Action<T>? Completed;

    /// <summary>Raised once with the next failure. A result removes the callback.</summary>
    event Action<PallmereErrorCode>? Failed;

    T Result { get; }

    /// <summary>Adds an activity that is completed with the next result.</summary>
    IStateChartDoActivity? Activity { set; }

    RequestState RequestState { get; }
}

/// <inheritdoc cref="IDataRequestHandleRead{T}"/>
public sealed class DataRequestHandle<T> : IDataRequestHandleRead<T>
{
    private readonly List<IStateChartDoActivity> _activities = [];
    private T? _result;
    private Action<T>? _completed;
    private Action<PallmereErrorCode>? _failed;

    public event Action<T>? Completed
    {
        add => _completed = AddOnce(_completed, value);
        remove => _completed -= value;
    }

    public event Action<PallmereErrorCode>? Failed
    {
        add => _failed = AddOnce(_failed, value);
        remove => _failed -= value;
    }

    public bool HasData { get; private set; }

    public RequestState RequestState { get; set; }

    public T Result
    {
        get => HasData
            ? _result!
            : throw new InvalidOperationException(
                $"Data of type '{typeof(T).Name}' has not been set yet. Please set the data first before accessing it.");
        set
        {
            // The callbacks are removed before they are called, because they can send a new request.
            var completed = _completed;
            var activities = TakeActivities();
            _completed = null;
            _failed = null;
            HasData = true;
            _result = value;
            RequestState = RequestState.Finished;
            completed?.Invoke(value);
            Complete(activities);
        }
    }

    public IStateChartDoActivity? Activity
    {
        set
        {
            if (value != null)
                _activities.Add(value);
        }
    }

    /// <summary>Reports a failure. It doesn't complete the activities, because the callbacks decide how their states end.</summary>
    public void RaiseError(PallmereErrorCode code)
    {
        var failed = _failed;
        _completed = null;
        _failed = null;
        RequestState = RequestState.Failed;
        failed?.Invoke(code);
    }

    public void CompleteStateChartActivities() => Complete(TakeActivities());

    private static void Complete(List<IStateChartDoActivity> activities) => activities.ForEach(activity => activity.Complete());

    private static Action<TArgument>? AddOnce<TArgument>(Action<TArgument>? callbacks, Action<TArgument>? callback) =>
        callbacks?.GetInvocationList().Contains(callback) == true ? callbacks : callbacks + callback;

    private List<IStateChartDoActivity> TakeActivities()
    {
        List<IStateChartDoActivity> taken = [.. _activities];
        _activities.Clear();
        return taken;
    }
}
