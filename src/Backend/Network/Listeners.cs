using System.Collections.Immutable;

namespace Pallmere.Backend.Network;

/// <summary>Listeners may come and go while they are told something: that counts from the next time on.</summary>
internal sealed class Listeners<T>
{
    private ImmutableList<T> _listeners = [];

    public void Add(T listener) => _listeners = _listeners.Add(listener);

    public void Remove(T listener) => _listeners = _listeners.Remove(listener);

    public void Tell(Action<T> tell) => _listeners.ForEach(tell);
}
