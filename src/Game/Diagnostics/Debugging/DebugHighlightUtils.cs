/*
 * Draws outlines around stage cells. Highlight converts each cell number of a group to a column
 * and a row, and HighlightCell converts these to a rectangle in the world.
 */
namespace Pallmere.Game.Diagnostics;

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
            // Cells are numbered row by row: in a stage of width 10, cell 23 is column 3, row 2.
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
