namespace Pallmere.Shared.Utils;

/// <summary>Lets a routine wait for work that reports its result to a callback.</summary>
[Spare]
public sealed class WaitForCallback<TResult> : Wait
{
    private bool _done;

    public WaitForCallback(Action<Action<TResult>> start)
    {
        start(result =>
        {
            Result = result;
            _done = true;
        });
    }

    public TResult? Result { get; private set; }
    public override bool KeepWaiting => !_done;
}
