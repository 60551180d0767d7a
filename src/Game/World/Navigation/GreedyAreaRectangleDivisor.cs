namespace Pallmere.Game.World;

/// <summary>
/// Covers the marked cells of a mask with few rectangles. Each is made as wide as possible first, and then as high as possible.
/// </summary>
public static class GreedyAreaRectangleDivisor
{
    private const float CellSize = 0.5f;

    /// <summary>
    /// Returns the rectangles in world units. Cells with different values are never joined. Afterwards the whole mask is zero.
    /// </summary>
    public static List<Rect> FindMaskAreas(int[] mask, int maskWidth, int maskHeight, Vector2 offset)
    {
        var areas = new List<Rect>();
        for (var y = 0; y < maskHeight; y++)
        {
            for (var x = 0; x < maskWidth; x++)
            {
                var value = mask[GetCellIndex(x, y, maskWidth)];
                if (value == 0)
                    continue;
                var width = FindMaximumWidthOfTheArea(x, y, mask, maskWidth, value);
                var height = FindMaximumHeightOfTheArea(x, y, mask, maskWidth, maskHeight, value, width);
                MarkAreaAsProcessed(x, y, width, height, mask, maskWidth);
                areas.Add(new Rect(offset + new Vector2(x, y) * CellSize, new Vector2(width, height) * CellSize));
            }
        }

        return areas;
    }

    private static int GetCellIndex(int x, int y, int gridWidth) => x + y * gridWidth;

    private static int FindMaximumWidthOfTheArea(int x, int y, int[] mask, int maskWidth, int maskValue) =>
        mask.AsSpan(GetCellIndex(x, y, maskWidth), maskWidth - x).IndexOfAnyExcept(maskValue) is >= 0 and var width ? width : maskWidth - x;

    private static int FindMaximumHeightOfTheArea(int x, int y, int[] mask, int maskWidth, int maskHeight, int maskValue, int areaWidth)
    {
        var end = y + 1;
        while (end < maskHeight && !mask.AsSpan(GetCellIndex(x, end, maskWidth), areaWidth).ContainsAnyExcept(maskValue))
            end++;
        return end - y;
    }

    private static void MarkAreaAsProcessed(int x, int y, int areaWidth, int areaHeight, int[] mask, int maskWidth)
    {
        for (var row = y; row < y + areaHeight; row++)
            mask.AsSpan(GetCellIndex(x, row, maskWidth), areaWidth).Clear();
    }
}
