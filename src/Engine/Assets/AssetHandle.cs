namespace Pallmere.Engine.Assets;

/// <summary>One load from the catalogue. A routine may yield it to wait for its end.</summary>
public sealed class AssetHandle : Wait
{
    private Action<AssetHandle>? _completed;
    private bool _isReleased;

    internal AssetHandle(string key) => Key = key;

    public string Key { get; }

    public bool IsDone { get; private set; }

    public bool Succeeded => IsDone && Error == null;

    public object? Result { get; private set; }

    public Exception? Error { get; private set; }

    public override bool KeepWaiting => !IsDone;

    internal int RequestedInFrame { get; } = Time.Frame;

    /// <summary>Calls back when the load ends, or at once if it has ended.</summary>
    public void WhenDone(Action<AssetHandle> callback)
    {
        if (IsDone)
            callback(this);
        else
            _completed += callback;
    }

    /// <summary>Gives the asset up. Callers that wait for a load under way still get it.</summary>
    public void Release()
    {
        _isReleased = true;
        if (_completed == null)
            Result = null;
    }

    internal void Complete(Func<object> make)
    {
        try
        {
            Result = make();
        }
        catch (Exception exception)
        {
            Error = exception;
        }

        IsDone = true;
        foreach (var callback in Delegate.EnumerateInvocationList(_completed))
            Guard.Call((callback, handle: this), static call => call.callback(call.handle));
        _completed = null;
        if (_isReleased)
            Result = null;
    }
}
