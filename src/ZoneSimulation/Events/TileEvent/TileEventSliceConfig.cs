/*
 * Describes a reusable piece of a board that is placed beside others to form a stage.
 */
namespace Modules.ZoneSimulation.Config;

/// <summary>A part of a board, stored column by column.</summary>
[JsonRecord]
public struct ZoneTileEventSliceConfig : IEntityConfig
{
    public readonly EntityId KeyId => SliceId;

    public EntityId SliceId;
    public int CellCountX;
    public int CellCountY;
    public ZoneTileEventTileType[] Cells;

    /// <summary>
    /// With a CellCountY of 5, (2, 3) is cell 13. A y beyond the height can silently reach the next
    /// column.
    /// </summary>
    public readonly ZoneTileEventTileType this[int x, int y]
    {
        get => Cells[x * CellCountY + y];
        set => Cells[x * CellCountY + y] = value;
    }
}

public enum ZoneTileEventTileType : byte
{
    Invalid = 0,
    MapStart = 1,
    MapEnd = 2,
    Cleared = 3,
    Empty = 4,
    NormalObstacle = 5,
    DifficultObstacle = 6,
    TaskObstacle = 7,
    HardBlock = 8,
}
