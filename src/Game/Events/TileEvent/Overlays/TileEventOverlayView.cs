/*
 * Matches pooled bubble items to the overlay service's entries after each camera update.
 * AfterCameraUpdate releases the items of removed entries and passes the others to Follow, which
 * places them or gives them back when off screen. The service's list is cleaned only after the
 * loop, once marked entries have been seen.
 */
using Game.Utils;
using static Pallmere.Game.Events.TileEventOverlayService;

namespace Pallmere.Game.Events;

/// <summary>Shows the bubbles over the board that are inside the screen.</summary>
public sealed class TileEventOverlayView : GameUiView, IAfterCameraUpdate
{
    [Install] public ITileEventOverlayService TileEventOverlayService = null!;
    [Install] public IGameWorldReferenceService ReferenceService = null!;

    [UiRef] public SceneObject Overlays = null!;

    /// <summary>The templates, indexed by the number of their type.</summary>
    [UiRef] public Template[] OverlayGroups = [];

    private readonly Dictionary<TileEventOverlayType, SimplePool<TileEventOverlayItemView>> _poolMap = [];
    /// <summary>
    /// Holds only the bubbles now shown; an entry outside the screen has no item here.
    /// </summary>
    private readonly Dictionary<TileOverlayId, TileEventOverlayItemView> _overlayMap = [];

    public TileEventOverlayItemView? FindOverlay(TileOverlayId id) => _overlayMap.GetValueOrDefault(id);

    public void AfterCameraUpdate()
    {
        if (!TileEventOverlayService.IsActive || ReferenceService.GameCamera is not { } camera)
            return;
        var entities = TileEventOverlayService.GetOverlayEntities();
        var screen = ScreenSpaceUtil.GetVirtualCameraSpaceRect(Canvas);
        var isRemovalDue = false;
        // Walks by index because Follow may mark an entry in the same list, which would break a
        // foreach. A replaced bubble has two entries with one id: the newer may briefly take the
        // old item, then the older releases it, and the next update sets it up with the new data.
        for (var i = entities.Count - 1; i >= 0; i--)
        {
            var entity = entities[i];
            isRemovalDue |= entity.Unregister;
            if (entity.Unregister)
                ReleaseOverlay(entity.Id);
            else if (entity.Transform.SceneObject.IsAlive())
                Follow(entity, camera.Camera, screen);
        }

        if (isRemovalDue)
            TileEventOverlayService.CleanupUnregisterOverlays();
    }

    /// <summary>
    /// Works on a copy of the keys, since ReleaseOverlay removes them from the map.
    /// </summary>
    protected override void OnClosed() => Array.ForEach([.. _overlayMap.Keys], ReleaseOverlay);

    private void Follow(OverlayEntity entity, Camera camera, Rect screen)
    {
        var place = ScreenSpaceUtil.WorldToVirtualCameraSpace(entity.Transform.Position + entity.Offset, camera, Canvas);
        if (screen.Contains(place))
            RetrieveOverlay(entity)?.Transform.LocalPosition = new Vector3(place, 0);
        else
            ReleaseOverlay(entity.Id);
    }

    private TileEventOverlayItemView? RetrieveOverlay(OverlayEntity entity)
    {
        if (_overlayMap.TryGetValue(entity.Id, out var item))
            return item;
        var type = entity.Id.OverlayType;
        // A type without a template is logged once and unregistered, so the error doesn't return
        // with each update.
        if (OverlayGroups.ElementAtOrDefault((int)type) is not { } template)
        {
            Log.Error($"OverlayType {type} is not implemented");
            TileEventOverlayService.UnregisterOverlay(entity.Id);
            return null;
        }

        if (!_poolMap.TryGetValue(type, out var pool))
            _poolMap[type] = pool = new(() => template.Instantiate(Overlays).Get<TileEventOverlayItemView>()!);
        item = _overlayMap[entity.Id] = pool.Spawn();
        item.SceneObject.ActiveSelf = true;
        // Runs only when an item is taken from the pool, so later updates move the bubble but
        // don't refresh its data.
        item.Setup(entity.UiData);
        return item;
    }

    private void ReleaseOverlay(TileOverlayId id)
    {
        // An entry that was off screen has no item, so releasing it again does nothing.
        if (!_overlayMap.Remove(id, out var item))
            return;
        item.SceneObject.ActiveSelf = false;
        _poolMap[id.OverlayType].Despawn(item);
    }
}
