namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>Data that screens haven't shown yet.</summary>
internal sealed class UiDataStore
{
    private readonly Dictionary<IUiDefinition, UiDataHolder> _modal = [];
    private readonly Dictionary<IUiDefinition, Queue<UiDataHolder>> _queued = [];

    public void Save(IUiDefinition definition, IUiData? data)
    {
        var holder = new UiDataHolder(data);
        if (definition.OpenBehaviour == OpenBehaviour.Modal)
            _modal[definition] = holder;
        else if (_queued.TryGetValue(definition, out var queue))
            queue.Enqueue(holder);
        else
            _queued[definition] = new Queue<UiDataHolder>([holder]);
    }

    public int CountQueued(IUiDefinition definition) => _queued.GetValueOrDefault(definition)?.Count ?? 0;

    public IUiData? PeekQueued(IUiDefinition definition) => _queued[definition].Peek().Data;

    /// <summary>Returns the next data, or null. Null may also mean that nothing is waiting.</summary>
    public IUiData? Dequeue(IUiDefinition definition) =>
        _queued.TryGetValue(definition, out var queue) && queue.TryDequeue(out var holder) ? holder.Data : null;

    public bool TryTakeModal(IUiDefinition definition, out IUiData? data)
    {
        var isWaiting = _modal.Remove(definition, out var holder);
        data = holder.Data;
        return isWaiting;
    }

    public void Clear(IUiDefinition definition)
    {
        _modal.Remove(definition);
        _queued.GetValueOrDefault(definition)?.Clear();
    }

    public void Clear()
    {
        _modal.Clear();
        _queued.Clear();
    }
}

/// <summary>An entry of the queue. A screen may be waiting without any data.</summary>
internal readonly record struct UiDataHolder(IUiData? Data);
