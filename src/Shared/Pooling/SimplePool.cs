namespace Game.Utils;

/// <summary>Keeps objects for reuse. The object that was returned last is handed out first.</summary>
public sealed class SimplePool<T>
{
    private readonly Stack<T> _freeObjects;
    private readonly Func<T> _supplier;

    public SimplePool(Func<T> supplier, int initialSize = 0)
    {
        _supplier = supplier;
        _freeObjects = new Stack<T>();
        for (var i = 0; i < initialSize; i++)
            _freeObjects.Push(supplier());
    }

    public SimplePool(Func<T> supplier, IReadOnlyList<T> initialFreeObjects)
    {
        _supplier = supplier;
        _freeObjects = new Stack<T>(initialFreeObjects);
    }

    public int Size => _freeObjects.Count;

    public T Spawn()
    {
        var obj = _freeObjects.TryPop(out var free) ? free : _supplier();
        (obj as IPoolEntity)?.OnSpawn();
        return obj;
    }

    /// <summary>
    /// Returns an object to the pool. Objects that are in the pool already are ignored, so that none is handed out twice.
    /// </summary>
    public void Despawn(T obj)
    {
        if (_freeObjects.Contains(obj))
            return;
        _freeObjects.Push(obj);
        (obj as IDespawnPoolEntity)?.OnDespawn();
    }

    public void Destroy(Action<T> destroyer)
    {
        while (_freeObjects.TryPop(out var obj))
            destroyer(obj);
    }

    public void Clear(Action<T>? destroyAction = null)
    {
        if (destroyAction != null)
        {
            foreach (var obj in _freeObjects)
                destroyAction(obj);
        }
        _freeObjects.Clear();
    }
}
