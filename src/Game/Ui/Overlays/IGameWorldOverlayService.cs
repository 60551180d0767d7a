namespace Pallmere.Game.Ui;

/// <summary>Shows bubbles and bars over world objects.</summary>
public interface IGameWorldOverlayService : IBaseService
{
    void RegisterOverlay(
        EntityId id, Transform anchor, GameWorldOverlayService.GameWorldOverlayType overlayType, Vector3 offset, IUiData? additionalUiData);

    void UnregisterOverlay(EntityId id, GameWorldOverlayService.GameWorldOverlayType overlayType);
}
