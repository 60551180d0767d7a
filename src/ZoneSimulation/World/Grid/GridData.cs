namespace Modules.ZoneSimulation.Config;

/// <summary>The placement grid of a stage. Its cells are stored row by row, beginning at the offset.</summary>
[JsonRecord]
public class GridData
{
    public EntityId StageId;
    public int OffsetX;
    public int OffsetY;
    public int CellCountX;
    public int CellCountY;
    public ZoneGridFlags[] Cells;

    public ZoneGridFlags this[int x, int y]
    {
        get => Cells[ToIndex(x, y)];
        set => Cells[ToIndex(x, y)] = value;
    }

    public bool IsValidGridPosition(int x, int y) =>
        x >= OffsetX && x < OffsetX + CellCountX && y >= OffsetY && y < OffsetY + CellCountY;

    private int ToIndex(int x, int y) => x - OffsetX + CellCountX * (y - OffsetY);
}
