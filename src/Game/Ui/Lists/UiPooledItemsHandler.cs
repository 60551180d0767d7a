/*
 * Hands out instances of the Prefab template from a pool and tracks the components in use in
 * _spawnedItems. Spawn creates the pool on first use, takes an object, records its component and
 * shows it, while Despawn gives the object back and hides it. Show clears the list and then spawns
 * and fills one item for each entry. After DeInitialize the next Spawn starts with a new pool.
 */
using Game.Utils;

namespace Pallmere.Game.Ui;

/// <summary>Fills its row, column, grid or scroll view with copies of one template, and reuses copies that were removed.</summary>
[ForElement("Row", "Column", "Grid", "Scroll", "Box", "Stack")]
public sealed class UiPooledItemsHandler : Component
{
    [UiRef] public Template Prefab = null!;

    private readonly List<Component> _spawnedItems = [];
    private SimplePool<SceneObject>? _pool;

    public Transform ContentRoot => Get<ScrollView>()?.Content ?? Transform;

    public IReadOnlyList<Component> SpawnedItems => _spawnedItems;

    public void Initialize() => _pool ??= new SimplePool<SceneObject>(MakeItem);

    /// <summary>Adds an item at the end. An item that is an <see cref="IPoolEntity"/> makes itself visible.</summary>
    public T Spawn<T>() where T : Component
    {
        Initialize();
        var item = _pool!.Spawn();
        var component = item.Get<T>();
        if (component == null)
            Report($"Prefab {item.Name} does not have a component of type {typeof(T).Name}");
        else
            _spawnedItems.Add(component);

        // A reused object may still have its former place among its siblings, so it's moved to the
        // end to match the order of _spawnedItems.
        item.SiblingIndex = int.MaxValue;
        if (component is IPoolEntity entity)
            entity.OnSpawn();
        else
            item.ActiveSelf = true;
        // This is null if the prefab has no T, which was reported above.
        return component!;
    }

    /// <summary>Replaces all items by one for each entry.</summary>
    public void Show<TItem, TData>(IEnumerable<TData> entries, Action<TItem, TData> fill) where TItem : Component
    {
        // The old items go back to the pool first, so that the new entries can reuse them. Each
        // fill runs after its item was made visible or had its OnSpawn called.
        DespawnAll();
        foreach (var entry in entries)
            fill(Spawn<TItem>(), entry);
    }

    public void Despawn<T>(T? component) where T : Component
    {
        if (!component.IsAlive())
        {
            Report($"Can't despawn component of type {typeof(T).Name}, since it is null (destroyed?)");
            return;
        }

        _pool?.Despawn(component.SceneObject);
        _spawnedItems.Remove(component);
        if (component is IDespawnPoolEntity entity)
            entity.OnDespawn();
        else
            component.SceneObject.ActiveSelf = false;
    }

    public void DespawnAll()
    {
        // Destroyed items have to go first: Despawn returns early for them without taking them off
        // the list, so the loop below would never end.
        _spawnedItems.RemoveAll(static item => !item.IsAlive());
        while (_spawnedItems.Count > 0)
            Despawn(_spawnedItems[^1]);
    }

    public void DeInitialize()
    {
        DespawnAll();
        _pool?.Destroy(static item => item.Destroy());
        _pool = null;
    }

    private SceneObject MakeItem()
    {
        var item = Prefab.Instantiate(ContentRoot.SceneObject);
        // A new item stays hidden until Spawn activates it or its own OnSpawn does.
        item.ActiveSelf = false;
        return item;
    }

    private void Report(string problem) => CoreLogger.Error(PallmereClientLoggerCategory.PallmereClient_Main, problem, this);
}
