/*
 * Keeps a stage's markers in a plain list and finds them by id or cell with a linear search.
 * MarkerData is a struct, so a failed search gives a default value, not null.
 */
namespace Pallmere.Pipeline;

public sealed class MarkerDataContainer
{
    public List<MarkerData> Markers { get; } = [];

    public int Count => Markers.Count;

    public List<MarkerData> GetAll() => Markers;

    /// <summary>
    /// Returns the id of the first marker on the cell, or the default id if there is none.
    /// </summary>
    public EntityId GetId(int x, int y) => Markers.Find(marker => (marker.X, marker.Y) == (x, y)).EntityId;

    public MarkerData Get(EntityId id) => Markers.Find(marker => marker.EntityId == id);

    public bool TryGet(EntityId id, out MarkerData marker)
    {
        // The default marker can't show that nothing was found, so Exists decides the result.
        marker = Get(id);
        return Exists(id);
    }

    /// <summary>
    /// Only overwrites an existing marker and never adds one. The new value may carry another id,
    /// which is how DavoStageData.ReplaceId renumbers it.
    /// </summary>
    public void Set(EntityId id, MarkerData marker)
    {
        if (TryFindIndex(id, out var index))
            Markers[index] = marker;
    }

    public bool TryFindIndex(EntityId id, out int index) => Markers.TryFindIndex(marker => marker.EntityId == id, out index);

    public bool Exists(EntityId id) => TryFindIndex(id, out _);

    public bool Exists(int id) => Exists(new EntityId(id));

    public void Remove(EntityId stageId, EntityId entityId)
    {
        if (TryFindIndex(entityId, out var index))
            Markers.RemoveAt(index);
    }
}
