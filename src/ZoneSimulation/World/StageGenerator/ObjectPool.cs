using System.Collections.Concurrent;

namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>Keeps temporary collections for reuse. Callers have to clear them first.</summary>
public sealed class ObjectPool<T>
    where T : class
{
    private readonly ConcurrentBag<T> _objects = [];
    private readonly Func<T> _objectGenerator;

    public ObjectPool(Func<T> objectGenerator)
    {
        ArgumentNullException.ThrowIfNull(objectGenerator);
        _objectGenerator = objectGenerator;
    }

    public T Get() => _objects.TryTake(out var item) ? item : _objectGenerator();

    public void Return(T item) => _objects.Add(item);

    /// <summary>Takes an object from the pool. Disposing the result returns it.</summary>
    public ObjectHolder Use(out T obj)
    {
        obj = Get();
        return new ObjectHolder(obj, this);
    }

    public readonly struct ObjectHolder(T value, ObjectPool<T> objectPool) : IDisposable
    {
        public void Dispose() => objectPool.Return(value);
    }
}
