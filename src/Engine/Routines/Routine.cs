using System.Collections;

namespace Pallmere.Engine.Routines;

/// <summary>The handle of a started routine. Another routine may yield it to wait for its end.</summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator> _stack = new();
    private object? _waitingFor;

    internal Routine(Component owner, IEnumerator steps)
    {
        Owner = owner;
        Steps = steps;
        _stack.Push(steps);
    }

    public bool IsDone { get; private set; }

    internal Component Owner { get; }

    internal IEnumerator Steps { get; }

    internal bool WaitsForEndOfFrame => !IsDone && _waitingFor is WaitForEndOfFrame;

    internal void Stop() => IsDone = true;

    /// <summary>Runs the routine up to the next yield that has to wait. An exception ends the routine.</summary>
    internal void Step()
    {
        try
        {
            if (_waitingFor is Wait { KeepWaiting: true } or Routine { IsDone: false })
                return;
            while (!IsDone && !Advance())
            {
            }
        }
        catch (Exception exception)
        {
            IsDone = true;
            Log.Exception(exception);
        }
    }

    /// <summary>Returns false when the routine can continue at once, because a nested one has begun or ended.</summary>
    private bool Advance()
    {
        var current = _stack.Peek();
        if (!current.MoveNext())
        {
            _stack.Pop();
            IsDone |= _stack.Count == 0;
            return false;
        }

        _waitingFor = current.Current;
        if (_waitingFor is not IEnumerator nested)
            return true;
        _stack.Push(nested);
        return false;
    }
}
