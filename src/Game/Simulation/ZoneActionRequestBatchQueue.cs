namespace Pallmere.Game.Simulation;

/// <summary>The closed batches, oldest first.</summary>
public sealed class ZoneActionRequestBatchQueue
{
    private readonly List<ZoneActionRequestBatch> _batches = [];

    public void Add(ZoneActionRequestBatch batch) => _batches.Add(batch);

    public ZoneActionRequestBatch? Next() => _batches.FirstOrDefault();

    public void Remove(ZoneActionRequestBatch batch) => _batches.Remove(batch);

    public void Clear() => _batches.Clear();

    public bool IsEmpty() => _batches.Count == 0;

    public IReadOnlyList<ZoneActionRequestBatch> GetActions() => _batches;

    public override string ToString() => $"Count: {_batches.Count}, Items: "
        + string.Concat(_batches.Select(batch => $"[{string.Concat(batch.Actions.Select(action => action.GetType().Name + ", "))}]; "));
}
