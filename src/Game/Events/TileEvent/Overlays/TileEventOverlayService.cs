namespace Pallmere.Game.Events;

public enum TileEventOverlayType
{
    EnergyCost = 0,
}

public readonly record struct TileOverlayId(int CellId, TileEventOverlayType OverlayType);

/// <summary>The list of bubbles over the board. A removed entry stays in the list, with a mark, until the screen has seen it.</summary>
public interface ITileEventOverlayService : IBaseService
{
    /// <summary>Adds a bubble, in place of an earlier one of the same tile and type.</summary>
    void RegisterOverlay(int id, Transform transform, TileEventOverlayType overlayType, Vector3 offset, IUiData additionalUiData);

    void UnregisterOverlay(TileOverlayId id);

    void CleanupUnregisterOverlays();

    /// <summary>Returns the entries, oldest first.</summary>
    IReadOnlyList<TileEventOverlayService.OverlayEntity> GetOverlayEntities();
}

/// <inheritdoc cref="ITileEventOverlayService"/>
public sealed class TileEventOverlayService : BaseService<TileEventOverlayService.ServiceState>, ITileEventOverlayService
{
    public readonly record struct OverlayEntity(TileOverlayId Id, Transform Transform, Vector3 Offset, bool Unregister, IUiData UiData);

    public sealed class ServiceState : IServiceData
    {
        public List<OverlayEntity> OverlayEntities { get; } = [];
    }

    public void RegisterOverlay(int id, Transform transform, TileEventOverlayType overlayType, Vector3 offset, IUiData additionalUiData)
    {
        var key = new TileOverlayId(id, overlayType);
        UnregisterOverlay(key);
        State.OverlayEntities.Add(new OverlayEntity(key, transform, offset, Unregister: false, additionalUiData));
    }

    public void UnregisterOverlay(TileOverlayId id)
    {
        var entities = State.OverlayEntities;
        for (var i = 0; i < entities.Count; i++)
        {
            if (entities[i].Id == id)
                entities[i] = entities[i] with { Unregister = true };
        }
    }

    public void CleanupUnregisterOverlays() => State.OverlayEntities.RemoveAll(static entity => entity.Unregister);

    public IReadOnlyList<OverlayEntity> GetOverlayEntities() => State.OverlayEntities;
}
