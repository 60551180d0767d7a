using System.Collections;
using System.Runtime.ExceptionServices;

namespace Com.Tarvosk.Core.Frontend.CoroutineProvider;

/// <summary>A routine that steps another one and ends in success or failure.</summary>
public abstract class APromiseEnumerator : IEnumerator
{
    private readonly List<Action<PromiseFailureYieldInstruction>> _onFailureCallbacks = [];
    private object? _enumeratorCurrent;
    private bool _hasAlreadySucceeded;
    private PromiseFailureYieldInstruction? _raisedFailureYieldInstruction;

    /// <summary>What the stepped routine yielded last, and what stands for it while it is waited for.</summary>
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

    // The promise does all waiting itself: its scheduler only has to step it in every frame.
    object? IEnumerator.Current => null;

    public abstract bool MoveNext();

    public void Reset() => throw new NotSupportedException("Promise enumerator reset is not supported");

    public bool IsMarkedAsFinished() => _hasAlreadySucceeded || _raisedFailureYieldInstruction != null;

    /// <summary>Calls back at once if the promise has failed already.</summary>
    public APromiseEnumerator OnFailure(Action<PromiseFailureYieldInstruction> callback)
    {
        _onFailureCallbacks.Add(callback);
        if (_raisedFailureYieldInstruction is { } failure)
            RaiseFailure(failure);
        return this;
    }

    protected virtual void RaiseSuccess() => _hasAlreadySucceeded = true;

    /// <summary>An error that nobody listens for goes to the scheduler and leaves the promise unmarked.</summary>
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
