namespace Com.Tarvosk.Core.Frontend.CoroutineProvider;

public interface ICoroutineService
{
    /// <summary>Runs the routine's first step before it returns, and then continues as its yields ask.</summary>
    Routine StartCoroutine(IEnumerator routine);

    PromiseEnumerator StartCoroutineWithPromise(IEnumerator routine);

    /// <param name="routine">Goes on in the same frame when a nested routine ends.</param>
    /// <param name="maxIterationsInSameFrame">How often it does so before it waits for a frame.</param>
    DirectChainPromiseEnumerator StartCoroutineWithDirectChainPromise(IEnumerator routine, int maxIterationsInSameFrame);

    void StopCoroutine(Routine handle);
    void StopCoroutine(IEnumerator routine);
    void StopAllCoroutines();
}
