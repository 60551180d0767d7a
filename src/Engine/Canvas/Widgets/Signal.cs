namespace Pallmere.Engine.Canvas.Widgets;

/// <summary>An event whose listeners are called in order and can all be removed at once.</summary>
public sealed class Signal
{
    private Action? _listeners;

    public void Add(Action listener) => _listeners += listener;

    public void Remove(Action listener) => _listeners -= listener;

    public void Clear() => _listeners = null;

    /// <summary>Calls the listeners. An exception in one of them is logged, and the others are still called.</summary>
    public void Raise()
    {
        foreach (var listener in Delegate.EnumerateInvocationList(_listeners))
            Guard.Call(listener, static call => call());
    }
}

/// <inheritdoc cref="Signal"/>
public sealed class Signal<T>
{
    private Action<T>? _listeners;

    public void Add(Action<T> listener) => _listeners += listener;

    public void Remove(Action<T> listener) => _listeners -= listener;

    public void Clear() => _listeners = null;

    /// <inheritdoc cref="Signal.Raise"/>
    public void Raise(T value)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(_listeners))
            Guard.Call((listener, value), static call => call.listener(call.value));
    }
}
