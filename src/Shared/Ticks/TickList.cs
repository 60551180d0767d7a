namespace Modules.Services.TickProviders;

/// <summary>
/// Callbacks that are called together, from the last to the first. They may be added and removed meanwhile: each one that is still in the
/// list is called once, and new ones wait for the next time.
/// </summary>
internal sealed class TickList
{
    private readonly List<Action<float>> _callbacks = new(64);

    // The index of the callback that is running, or -1.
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
