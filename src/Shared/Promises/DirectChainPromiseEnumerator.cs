using System.Collections;

namespace Com.Tarvosk.Core.Frontend.CoroutineProvider;

/// <summary>
/// A promise whose parents go on in the frame in which a nested routine ended. One in so many waits for the next frame, so that a
/// long chain can't hold up a frame.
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
