namespace Pallmere.Game.Farm;

using static GameWorldOverlayService;

/// <summary>Uses up what the player is dragging, and shows this over the object.</summary>
public abstract class BaseToolActionStateChart(string stateName) : BaseActionStateChart(stateName)
{
    [Install] public CropFarmingState CropFarmingState = null!;
    [Install] public IGameWorldOverlayService GameWorldOverlayService = null!;

    protected void ShowFeedback(GameWorldOverlayType type, ZoneIntData goods) =>
        GameWorldOverlayService.RegisterOverlay(EntityId, Transform, type, Vector3.Zero, new DeductionOverlayView.CostViewData(goods));
}
