/*
 * Forwards routines to the runner kept in the state, which SetCoroutineProvider must supply before
 * the first one starts. Promises also get a callback that logs their failures. Stopping the
 * service stops the routines but keeps the runner.
 */
namespace Modules.Services.CoroutineProvider;

/// <summary>Starts the game's routines. They run on a component that start-up provides after each start.</summary>
public sealed class CoroutineService : BaseService<CoroutineServiceState>, ICoroutineService, IDisposable
{
    private ICoroutineService Runner =>
        State.CoroutineProvider ?? throw new InvalidOperationException($"{nameof(SetCoroutineProvider)} comes before the first routine.");

    public void SetCoroutineProvider(ICoroutineService runner) => State.CoroutineProvider = runner;

    public Routine StartCoroutine(IEnumerator routine) => Runner.StartCoroutine(routine);

    public PromiseEnumerator StartCoroutineWithPromise(IEnumerator routine)
    {
        var promise = Runner.StartCoroutineWithPromise(routine);
        // Besides logging, this gives the promise a listener, so later exceptions are no longer
        // thrown to the scheduler.
        promise.OnFailure(LogFailure);
        return promise;
    }

    public DirectChainPromiseEnumerator StartCoroutineWithDirectChainPromise(IEnumerator routine, int maxIterationsInSameFrame)
    {
        var promise = Runner.StartCoroutineWithDirectChainPromise(routine, maxIterationsInSameFrame);
        promise.OnFailure(LogFailure);
        return promise;
    }

    /// <summary>Runs the action in the next frame.</summary>
    public void DeferAction(Action action) => Runner.StartCoroutine(RunInNextFrame(action));

    public void StopCoroutine(Routine handle)
    {
        // A late call on a stopped service is ignored and doesn't touch Runner, which throws
        // without a provider.
        if (IsActive)
            Runner.StopCoroutine(handle);
    }

    public void StopCoroutine(IEnumerator routine)
    {
        if (IsActive)
            Runner.StopCoroutine(routine);
    }

    public void StopAllCoroutines() => Runner.StopAllCoroutines();

    public void Dispose() => (Runner as IDisposable)?.Dispose();

    /// <summary>
    /// The service may stop before it has a runner, so this reads the state directly.
    /// </summary>
    protected override void StopService() => State.CoroutineProvider?.StopAllCoroutines();

    private static void LogFailure(PromiseFailureYieldInstruction failure) => PallmereCoreLogger.Error(failure.Error);

    private static IEnumerator RunInNextFrame(Action action)
    {
        // The first step runs inside StartCoroutine. Without this yield the action would run
        // before DeferAction returns.
        yield return null;
        action();
    }
}
