namespace Modules.ZoneSimulation.Logic.Grid;

/// <summary>How many free cells follow each cell around a target, so that the nearest free place is found quickly.</summary>
public readonly struct SnapPositionMap(int width, int height)
{
    private readonly SnapCell[] _cells = new SnapCell[width * height];

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>Free cells from this one on, itself included, towards larger x.</summary>
    public ushort GetVerticalClearance(int x, int y) => _cells[GetIndex(x, y)].VerticalClearance;

    public void SetVerticalClearance(int x, int y, ushort clearance) => _cells[GetIndex(x, y)].VerticalClearance = clearance;

    /// <summary>Free cells from this one on, itself included, towards larger y.</summary>
    public ushort GetHorizontalClearance(int x, int y) => _cells[GetIndex(x, y)].HorizontalClearance;

    public void SetHorizontalClearance(int x, int y, ushort clearance) => _cells[GetIndex(x, y)].HorizontalClearance = clearance;

    private int GetIndex(int x, int y) => x + y * Width;

    private struct SnapCell
    {
        public ushort VerticalClearance;
        public ushort HorizontalClearance;
    }
}
