/*
 * Calls one action on the started components in order; Remove leaves gaps during a run, which Run
 * closes at its end.
 */
namespace Pallmere.Engine.Scenes;

/// <summary>Components in the order in which they were enabled. They may be added and removed while the list runs.</summary>
internal sealed class UpdateList<T>(Action<T> call) where T : class
{
    private readonly List<T?> _items = [];
    private bool _isRunning;
    private bool _hasGaps;

    public void Add(T item) => _items.Add(item);

    public void Remove(T item)
    {
        var index = _items.IndexOf(item);
        if (index < 0)
            return;
        if (!_isRunning)
        {
            _items.RemoveAt(index);
            return;
        }

        // RemoveAt would shift later items down, so the loop in Run could skip one or index past
        // the end.
        _items[index] = null;
        _hasGaps = true;
    }

    public void Run()
    {
        _isRunning = true;
        // Items added during the run lie beyond this count and wait for the next one.
        var count = _items.Count;
        for (var i = 0; i < count; i++)
        {
            if (_items[i] is { } item && item is Component { IsStarted: true })
                Guard.Call(item, call);
        }

        _isRunning = false;
        if (_hasGaps)
            _items.RemoveAll(static item => item == null);
        _hasGaps = false;
    }
}
