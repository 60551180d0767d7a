using System.Diagnostics;

namespace Pallmere.Game.Diagnostics;

/// <summary>Divides the fog of the current stage into rectangles, and logs how long this takes. It can be added to any object.</summary>
[Spare]
public sealed class GreedyFogAreaTester : Component
{
    private const float GizmoHeight = 15;

    [Install] public IInfoService InfoService = null!;

    /// <summary>The rectangles along x and z in the world.</summary>
    public IReadOnlyList<Rect> Areas { get; private set; } = [];

    public void HandleWholeStage()
    {
        var stage = InfoService.GameDesign.StageConfigs.Get(InfoService.Player.Stage.CurrentStage);
        var mask = Enumerable.Repeat(1, stage.Width * stage.Height).ToArray();
        foreach (var group in InfoService.Stage.UnveilInfo.GetUnveiledGroups(stage.StageId))
        {
            foreach (var cell in InfoService.GameDesign.StageUnveilGroups.Get(group).Cells)
                mask[cell] = 0;
        }

        Areas = GreedyAreaRectangleDivisor.FindMaskAreas(
            mask, stage.Width, stage.Height, new Vector2((int)stage.OffsetX, (int)stage.OffsetZ));
    }

    /// <summary>Draws the rectangles for this frame.</summary>
    public void DrawGizmos()
    {
        foreach (var area in Areas)
        {
            DebugLines.DrawBox(
                new Bounds(new(area.Center.X, 0, area.Center.Y), new(area.Width, GizmoHeight, area.Height)), new Color(1, 0, 1));
        }
    }

    protected override void OnEnabled()
    {
        var watch = Stopwatch.StartNew();
        HandleWholeStage();
        CoreLogger.Info($"took {watch.ElapsedMilliseconds} ms");
        CoreLogger.Info($"{Areas.Count} areas");
    }
}
