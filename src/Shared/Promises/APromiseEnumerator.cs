using System.Runtime.ExceptionServices;

namespace Com.Tarvosk.Core.Frontend.CoroutineProvider;

/// <summary>A routine that runs another one and ends in success or failure.</summary>
public abstract class APromiseEnumerator : IEnumerator
{
    private readonly List<Action<PromiseFailureYieldInstruction>> _onFailureCallbacks = [];
    private object? _enumeratorCurrent;
    private bool _hasAlreadySucceeded;
    private PromiseFailureYieldInstruction? _raisedFailureYieldInstruction;

    /// <summary>The last value that the inner routine yielded, or what replaces it while the promise waits for it.</summary>
    public object? EnumeratorCurrent
    {
        get => _enumeratorCurrent;
        protected set
        {
            EnumeratorPrevious = _enumeratorCurrent;
            _enumeratorCurrent = value;
        }
    }

    public object? EnumeratorPrevious { get; private set; }

    // The promise does all waiting itself, so its scheduler only has to step it in every frame.
    object? IEnumerator.Current => null;

    public abstract bool MoveNext();

    public void Reset() => throw new NotSupportedException("Promise enumerator reset is not supported");

    public bool IsMarkedAsFinished() => _hasAlreadySucceeded || _raisedFailureYieldInstruction != null;

    /// <summary>Adds a callback for a failure. It is called at once if the promise has failed already.</summary>
    public APromiseEnumerator OnFailure(Action<PromiseFailureYieldInstruction> callback)
    {
        _onFailureCallbacks.Add(callback);
        if (_raisedFailureYieldInstruction is { } failure)
            RaiseFailure(failure);
        return this;
    }

    protected virtual void RaiseSuccess() => _hasAlreadySucceeded = true;

    /// <summary>An error without listeners is thrown to the scheduler, and the promise isn't marked as failed.</summary>
    protected virtual void RaiseFailure(PromiseFailureYieldInstruction failure)
    {
        if (_onFailureCallbacks.Count == 0 && failure.OriginalException is { } exception)
            ExceptionDispatchInfo.Throw(exception);
        for (var i = 0; i < _onFailureCallbacks.Count; i++)
            _onFailureCallbacks[i](failure);
        _raisedFailureYieldInstruction = failure;
        _onFailureCallbacks.Clear();
    }
}
