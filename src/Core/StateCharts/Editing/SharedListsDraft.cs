using Com.Tarvosk.Core.Frontend.StateChart.Data;

namespace Com.Tarvosk.Core.Frontend.StateChart.Editing;

/// <summary>Collects the items of all vertices or transitions in any order. Items with the same owner keep their order.</summary>
internal sealed class SharedListsDraft<T>
{
    private readonly List<(int Owner, T Item)> _items = [];

    public void Add(int owner, T item)
    {
        StateChartEditData.CheckCount(_items.Count + 1, "actions, conditions or events");
        _items.Add((owner, item));
    }

    public SharedLists<T> Build(int ownerCount)
    {
        if (_items.Count == 0) return new SharedLists<T>([], []);

        // Each entry first holds the end of its list, and moves to the start while the list is filled from its end.
        var starts = new ushort[ownerCount + 1];
        foreach (var (owner, _) in _items) starts[owner]++;
        for (var owner = 1; owner < starts.Length; owner++) starts[owner] += starts[owner - 1];

        var items = new T[_items.Count];
        for (var i = items.Length - 1; i >= 0; i--) items[--starts[_items[i].Owner]] = _items[i].Item;
        return new SharedLists<T>(items, starts);
    }
}
