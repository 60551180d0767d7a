namespace Com.Tarvosk.Core.Frontend.CoroutineProvider;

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
