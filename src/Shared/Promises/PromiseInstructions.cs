using System.Collections;

namespace Com.Tarvosk.Core.Frontend.CoroutineProvider;

public interface IPromiseCustomYieldInstruction;

/// <summary>Yielded by a routine in a promise: it goes on once this is done.</summary>
public abstract class PromiseCustomYieldInstruction : IPromiseCustomYieldInstruction
{
    public abstract bool IsDone { get; }
}

/// <summary>Yielded by a routine to fail its promise.</summary>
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

/// <summary>For waits that only the engine can tell the end of: a routine of their own waits for them.</summary>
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
