using static Pallmere.Game.Ui.GameWorldOverlayService.GameWorldOverlayType;

namespace Pallmere.Game.Farm;

/// <summary>
/// Shows the bubble of a landmark. Each time its child succeeds, the camera turns to the landmark and the child is started again.
/// </summary>
public sealed class VisualProgressionBuildingStateChart : BaseOverlayStateChart
{
    [Install] public IVisualProgressionUpgradeService VisualProgressionUpgradeService = null!;

    public required BaseStateChart OverlayVisibleStateChart { get; init; }

    /// <summary>
    /// The height of the bubble for each level, in world units, so that it rises with the walls. Without them, it has a fixed place.
    /// </summary>
    public float[]? Heights { get; init; }

    public override Vector3 OverlayOffset =>
        Heights != null && InfoService.Stage.VisualProgressionBuildingInfo.TryGet(WorldObject.ZoneType, out var landmark)
            ? VectorMaths.Up * Heights[landmark.level]
            : OverlayPosition;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var visible = StateWithOverlay(
            editor, "OverlayVisibleState", VisualProgressionBuildingBubble,
            () => new VisualProgressionBubbleView.VisualProgressionBuildingOverlayItemViewData(WorldObject.ZoneType, Transform));
        init.Transition().Target(visible);

        var inner = visible.Nest();
        var waiting = inner.State("OverlayState");
        var clicked = inner.Step("ClickedState", waiting, () => VisualProgressionUpgradeService.MoveCameraToBuilding(WorldObject.ZoneType));
        inner.Initial().Transition().Target(waiting.NestWithResult(OverlayVisibleStateChart, clicked, fail));
    }
}
