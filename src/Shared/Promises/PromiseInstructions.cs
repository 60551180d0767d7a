using System.Collections;

namespace Com.Tarvosk.Core.Frontend.CoroutineProvider;

public interface IPromiseCustomYieldInstruction;

/// <summary>Yielded by a routine in a promise. The routine continues when this is done.</summary>
public abstract class PromiseCustomYieldInstruction : IPromiseCustomYieldInstruction
{
    public abstract bool IsDone { get; }
}

/// <summary>Yielded by a routine to make its promise fail.</summary>
public sealed class PromiseFailureYieldInstruction(string error, Exception? originalException = null) : PromiseCustomYieldInstruction
{
    public string Error { get; } = error;

    public Exception? OriginalException { get; } = originalException;

    public override bool IsDone => true;
}

internal sealed class PromiseEngineCustomYieldInstructionWrapper(Wait wait) : PromiseCustomYieldInstruction
{
    public override bool IsDone => !wait.KeepWaiting;
}

/// <summary>Wraps a wait whose end only the engine knows. A separate routine waits for it.</summary>
internal sealed class PromiseEngineYieldInstructionWrapper : PromiseCustomYieldInstruction
{
    private bool _isDone;

    public PromiseEngineYieldInstructionWrapper(Component host, Wait wait) => host.StartRoutine(WaitFor(wait));

    public override bool IsDone => _isDone;

    private IEnumerator WaitFor(Wait wait)
    {
        yield return wait;
        _isDone = true;
    }
}
