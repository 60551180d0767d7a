/*
 * Hands routines to the engine's scheduler on this component, either bare or wrapped in a promise
 * that the engine steps in their place. StopCoroutine and Dispose do nothing once the component is
 * no longer alive.
 */
namespace Com.Tarvosk.Core.Frontend.CoroutineProvider;

/// <summary>Runs routines on its scene object, which stops them when it is destroyed.</summary>
public sealed class CoroutineService : Component, ICoroutineService, IDisposable
{
    public Routine StartCoroutine(IEnumerator routine) => StartRoutine(routine);

    public PromiseEnumerator StartCoroutineWithPromise(IEnumerator routine) => Start(new PromiseEnumerator(this, routine));

    public DirectChainPromiseEnumerator StartCoroutineWithDirectChainPromise(IEnumerator routine, int maxIterationsInSameFrame) =>
        Start(new DirectChainPromiseEnumerator(this, routine, maxIterationsInSameFrame));

    public void StopCoroutine(Routine handle)
    {
        // Destruction has already stopped the routines, so a late call has nothing left to do.
        if (this.IsAlive())
            StopRoutine(handle);
    }

    public void StopCoroutine(IEnumerator routine)
    {
        if (this.IsAlive())
            StopRoutine(routine);
    }

    public void StopAllCoroutines() => StopAllRoutines();

    public void Dispose()
    {
        if (!this.IsAlive())
            return;
        StopAllCoroutines();
        SceneObject.DestroyNow();
    }

    /// <summary>
    /// StartRoutine runs the first step, so the promise may have ended before the caller receives
    /// it.
    /// </summary>
    private T Start<T>(T promise) where T : PromiseEnumerator
    {
        StartRoutine(promise);
        return promise;
    }
}
