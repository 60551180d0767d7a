/*
 * Lets a promise poll an engine wait by inverting its KeepWaiting.
 */
namespace Com.Tarvosk.Core.Frontend.CoroutineProvider;

internal sealed class PromiseEngineCustomYieldInstructionWrapper(Wait wait) : PromiseCustomYieldInstruction
{
    public override bool IsDone => !wait.KeepWaiting;
}
