namespace Com.Tarvosk.Core.Frontend.CoroutineProvider;

/// <summary>
/// A promise whose parent routines continue in the frame in which a nested routine has ended. After a number of them it waits for the next
/// frame, so that a long chain can't hold up a frame.
/// </summary>
public sealed class DirectChainPromiseEnumerator : PromiseEnumerator
{
    private readonly int _maxIterationsInSameFrame;
    private int _iterationsInSameFrame;

    internal DirectChainPromiseEnumerator(Component host, IEnumerator routine, int maxIterationsInSameFrame)
        : base(host, routine) => _maxIterationsInSameFrame = maxIterationsInSameFrame;

    protected override bool ParentWaitsAFrame()
    {
        if (++_iterationsInSameFrame <= _maxIterationsInSameFrame)
            return false;
        _iterationsInSameFrame = 0;
        return true;
    }
}
