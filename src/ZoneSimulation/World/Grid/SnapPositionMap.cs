namespace Modules.ZoneSimulation.Logic.Grid;

/// <summary>
/// Stores for each cell around a target how many free cells follow it in a row, so that the search for the nearest free place doesn't check
/// them again and again.
/// </summary>
public readonly struct SnapPositionMap(int width, int height)
{
    private readonly SnapCell[] _cells = new SnapCell[width * height];

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>The number of free cells towards larger x, including this one.</summary>
    public ushort GetVerticalClearance(int x, int y) => _cells[GetIndex(x, y)].VerticalClearance;

    public void SetVerticalClearance(int x, int y, ushort clearance) => _cells[GetIndex(x, y)].VerticalClearance = clearance;

    /// <summary>The number of free cells towards larger y, including this one.</summary>
    public ushort GetHorizontalClearance(int x, int y) => _cells[GetIndex(x, y)].HorizontalClearance;

    public void SetHorizontalClearance(int x, int y, ushort clearance) => _cells[GetIndex(x, y)].HorizontalClearance = clearance;

    private int GetIndex(int x, int y) => x + y * Width;

    private struct SnapCell
    {
        public ushort VerticalClearance;
        public ushort HorizontalClearance;
    }
}
