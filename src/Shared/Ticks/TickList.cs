namespace Modules.Services.TickProviders;

/// <summary>
/// Callbacks that tick together, called from the last to the first. They may come and go while they are called: each one that is
/// still there is called once, and what comes meanwhile waits for the next time.
/// </summary>
internal sealed class TickList
{
    private readonly List<Action<float>> _callbacks = new(64);

    // The callback that is running; -1 between the walks.
    private int _position = -1;

    public int Count => _callbacks.Count;

    public Action<float> this[int index] => _callbacks[index];

    public bool Contains(Action<float> callback) => _callbacks.Contains(callback);

    public void Add(Action<float> callback) => _callbacks.Add(callback);

    public void Remove(Action<float> callback)
    {
        var index = _callbacks.IndexOf(callback);
        if (index >= 0)
            RemoveAt(index);
    }

    public void RemoveAt(int index)
    {
        _callbacks.RemoveAt(index);
        if (index < _position)
            _position--;
    }

    public void Call(float passedTimeInSeconds)
    {
        for (_position = _callbacks.Count - 1; _position >= 0; _position--)
        {
            try
            {
                _callbacks[_position](passedTimeInSeconds);
            }
            catch (Exception exception)
            {
                PallmereCoreLogger.Exception(exception);
            }
        }
    }
}
