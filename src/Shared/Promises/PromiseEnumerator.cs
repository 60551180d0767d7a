/*
 * Steps a routine and the routines nested in it as one scheduler entry. MoveNext repeats MakeStep
 * until something has to wait or the promise ends. A yielded routine becomes the current one and
 * its parent goes on a stack; when it ends, the parent is popped and continues. Engine waits are
 * turned into instructions whose IsDone is polled. The frame fields decide whether a pass may go
 * on in the current frame.
 */
namespace Com.Tarvosk.Core.Frontend.CoroutineProvider;

/// <summary>
/// A promise that manages nested routines itself. After a nested routine that had to wait, its parent continues in the same frame; after
/// one that ended at once, it continues in the next.
/// </summary>
public class PromiseEnumerator : APromiseEnumerator
{
    private readonly Component _host;
    /// <summary>
    /// The innermost parent is on top. The routine that is being stepped isn't in here.
    /// </summary>
    private readonly Stack<IEnumerator> _parents = new();
    private IEnumerator _routine;

    // False when the inner routine has ended.
    private bool _hasNext = true;
    /// <summary>
    /// True makes MakeStep pass only in a later frame than the last synced one. With that at 0, the
    /// first step runs at once from frame 1 on.
    /// </summary>
    private bool _waitAFrame = true;
    private int _lastSyncedFrame;
    /// <summary>
    /// Reset on entering a nested routine, and set when the frame check is passed.
    /// </summary>
    private bool _hasWaitedFrameInDepth;

    internal PromiseEnumerator(Component host, IEnumerator routine)
    {
        _host = host;
        _routine = routine;
    }

    private enum Step
    {
        /// <summary>The promise continues in the same frame.</summary>
        Again,
        Wait,
        End,
    }

    public sealed override bool MoveNext()
    {
        var step = Step.Again;
        while (step == Step.Again)
            step = IsMarkedAsFinished() ? Step.End : MakeStep();
        return step == Step.Wait;
    }

    /// <summary>Whether the parent of a nested routine that has ended continues only in the next frame.</summary>
    protected virtual bool ParentWaitsAFrame() => !_hasWaitedFrameInDepth;

    private Step MakeStep()
    {
        // Comparing frames, not counting calls, lets a parent go on at once after a long Wait:
        // entered in frame 10 and ended in frame 14, the difference is 4.
        if (_waitAFrame)
        {
            if (Time.Frame - _lastSyncedFrame < 1)
                return Step.Wait;
            _hasWaitedFrameInDepth = true;
            _lastSyncedFrame = Time.Frame;
        }

        if (!_hasNext && !ReturnToParent())
            return Succeed();
        // An ended routine may still show its last yield. Being equal to the previous value, it
        // isn't waited for twice.
        if (EnumeratorCurrent is PromiseCustomYieldInstruction instruction && instruction != EnumeratorPrevious)
        {
            if (!instruction.IsDone)
                return Step.Wait;
            if (instruction is PromiseFailureYieldInstruction failure)
                return Fail(failure);
        }

        return _routine is APromiseEnumerator promise ? Await(promise) : StepRoutine();
    }

    private bool ReturnToParent()
    {
        // Without a parent, this is reached when the outermost routine is a finished promise or
        // its last value was a Wait. MoveNext then tells whether anything is left.
        if (!_parents.TryPop(out var parent))
            return _routine.MoveNext();
        _routine = parent;
        // Without this, a nested routine that the parent starts now and that ends at once would be
        // compared with an older frame, and wouldn't cost a frame.
        _lastSyncedFrame = Time.Frame;
        _hasNext = true;
        return true;
    }

    // A nested promise is run by its own scheduler. Its parent also continues after a failure.
    private Step Await(APromiseEnumerator promise)
    {
        if (!promise.IsMarkedAsFinished())
            return Step.Wait;
        // The next pass takes this as the end of the routine and pops the parent.
        _hasNext = false;
        return Step.Again;
    }

    private Step StepRoutine()
    {
        try
        {
            _hasNext = _routine.MoveNext();
            EnumeratorCurrent = _routine.Current;
        }
        catch (Exception exception)
        {
            return Fail(new PromiseFailureYieldInstruction(exception.Message, exception));
        }

        // This is outside the try, so the exception for a Routine reaches the scheduler and not
        // the failure callbacks. The failure case must precede its base type.
        return EnumeratorCurrent switch
        {
            Routine => throw new NotSupportedException(
                "A promise can't wait for the handle of a started routine. Yield a promise from StartCoroutineWithPromise, a nested "
                + "routine, a Wait or a PromiseCustomYieldInstruction, or start a separate routine and wait for a flag."),
            Wait wait => WaitFor(wait),
            _ when !_hasNext => EndRoutine(),
            PromiseFailureYieldInstruction failure => Fail(failure),
            PromiseCustomYieldInstruction => Step.Again,
            IEnumerator nested => Enter(nested),
            _ => WaitAFrame(),
        };
    }

    private Step WaitFor(Wait wait)
    {
        EnumeratorCurrent = wait is WaitForEndOfFrame
            ? new PromiseEngineYieldInstructionWrapper(_host, wait)
            : new PromiseEngineCustomYieldInstructionWrapper(wait);
        // The instruction alone decides how long to wait; if it is done already, the routine goes
        // on in this frame.
        _waitAFrame = false;
        return Step.Again;
    }

    private Step Enter(IEnumerator nested)
    {
        _parents.Push(_routine);
        _routine = nested;
        _waitAFrame = false;
        _hasWaitedFrameInDepth = false;
        return Step.Again;
    }

    private Step EndRoutine()
    {
        if (_parents.Count == 0)
            return Succeed();
        // A child that yields null in frame 10 and ends in 11 lets its parent go on in 11. One
        // that ends at once in 10 also delays it to 11.
        _waitAFrame = ParentWaitsAFrame();
        return Step.Again;
    }

    private Step WaitAFrame()
    {
        _waitAFrame = true;
        return Step.Wait;
    }

    private Step Succeed()
    {
        RaiseSuccess();
        return Step.End;
    }

    private Step Fail(PromiseFailureYieldInstruction failure)
    {
        RaiseFailure(failure);
        return Step.End;
    }
}
