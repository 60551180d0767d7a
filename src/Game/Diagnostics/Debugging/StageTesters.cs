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

[Spare]
public static class DebugHighlightUtils
{
    /// <summary>Outlines each cell of a group for a number of seconds.</summary>
    public static void Highlight(UnveilGroupId groupId, IInfoService infoService, Color color, float duration)
    {
        var group = infoService.GameDesign.StageUnveilGroups.Get(groupId);
        var stage = infoService.GameDesign.StageConfigs.Get(group.StageId);
        foreach (var cell in group.Cells)
        {
            HighlightCell(
                cell % stage.Width, cell / stage.Width, color, duration, new Vector3(stage.OffsetX, stage.OffsetY, stage.OffsetZ));
        }
    }

    public static void HighlightCell(int cellX, int cellY, Color color, float duration, Vector3 offset)
    {
        var corner = offset + new Vector3(cellX, 0, cellY) * Cell.WorldSize;
        DebugLines.DrawRect(corner, corner + new Vector3(Cell.WorldSize), color, duration);
    }
}

/// <summary>Logs when its object is activated and deactivated.</summary>
[Spare]
public sealed class GameObjectActivationTester : Component
{
    protected override void OnEnabled() => CoreLogger.Info($"GameObject {SceneObject.Name} Enabled");

    protected override void OnDisabled() => CoreLogger.Info($"GameObject {SceneObject.Name} Disabled");
}
