namespace Com.Tarvosk.Core.Frontend.CoroutineProvider;

/// <summary>Yielded by a routine to make its promise fail.</summary>
public sealed class PromiseFailureYieldInstruction(string error, Exception? originalException = null) : PromiseCustomYieldInstruction
{
    public string Error { get; } = error;

    public Exception? OriginalException { get; } = originalException;

    public override bool IsDone => true;
}
