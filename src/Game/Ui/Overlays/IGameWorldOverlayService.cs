using static Pallmere.Game.Ui.GameWorldOverlayService;
using static Pallmere.Game.Ui.GameWorldOverlayView;

namespace Pallmere.Game.Ui;

/// <summary>Knows which bubbles hang over world objects. <see cref="GameWorldOverlayView"/> draws them.</summary>
public interface IGameWorldOverlayService : IBaseService
{
    /// <summary>A bubble that is on the screen keeps its data, also when it is withdrawn and registered again within a frame.</summary>
    void RegisterOverlay(EntityId id, Transform anchor, GameWorldOverlayType overlayType, Vector3 offset, IUiData? additionalUiData);

    /// <summary>Ends every registration of the key.</summary>
    void UnregisterOverlay(OverlayId id);

    void UnregisterOverlay(EntityId id, GameWorldOverlayType overlayType);

    /// <summary>The list itself, with the withdrawn entries that the screen hasn't seen yet.</summary>
    IReadOnlyList<OverlayEntity> GetOverlayEntities();

    void CleanupUnregisterOverlays();

    void AssignGameWorldOverlayView(GameWorldOverlayView view);

    /// <summary>None while the bubble isn't on the screen.</summary>
    Rectangle? GetOverlayUiTransform(OverlayId id);

    /// <summary>Where an entity's bubble is on the screen, from the canvas's middle.</summary>
    Rect? FindBubbleOf(EntityId id);

    /// <param name="point">From the canvas's middle.</param>
    /// <param name="margin">How near to a bubble counts as on it.</param>
    bool IsOnBubble(Vector2 point, float margin);
}
