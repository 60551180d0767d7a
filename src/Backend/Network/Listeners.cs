using System.Collections.Immutable;

namespace Pallmere.Backend.Network;

/// <summary>A list of listeners. They may be added and removed while it is being called, which takes effect with the next call.</summary>
internal sealed class Listeners<T>
{
    private ImmutableList<T> _listeners = [];

    public void Add(T listener) => _listeners = _listeners.Add(listener);

    public void Remove(T listener) => _listeners = _listeners.Remove(listener);

    public void Tell(Action<T> tell) => _listeners.ForEach(tell);
}
