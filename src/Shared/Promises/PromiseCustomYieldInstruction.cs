namespace Com.Tarvosk.Core.Frontend.CoroutineProvider;

/// <summary>Yielded by a routine in a promise. The routine continues when this is done.</summary>
public abstract class PromiseCustomYieldInstruction : IPromiseCustomYieldInstruction
{
    public abstract bool IsDone { get; }
}
