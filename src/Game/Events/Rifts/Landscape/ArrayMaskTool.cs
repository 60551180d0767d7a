/*
 * Each conversion runs through the flat index once and computes the cell from it by division and
 * remainder. Both directions use the same formula, so converting there and back restores the
 * values if the same sizes are passed and they divide the length evenly.
 */
using System.Diagnostics.CodeAnalysis;

namespace Pallmere.Game.Events;

/// <summary>
/// Converts between flat arrays and arrays with several dimensions. In a flat array, the first index changes faster than the second, and a
/// third one changes fastest of all.
/// </summary>
[Spare]
public static class ArrayMaskTool
{
    public static T[,] CreateMask<T>(int width, int height) => new T[width, height];

    /// <summary>
    /// A width of 0 is handled apart, because the conversion divides by the width.
    /// </summary>
    public static T[,] CreateMask<T>(int width, int height, T defaultValue) =>
        width == 0 ? new T[0, height] : ConvertToTwoDimensionalArray(Enumerable.Repeat(defaultValue, width * height).ToArray(), width);

    [return: NotNullIfNotNull(nameof(values))]
    public static T[]? ConvertToOneDimensionalArray<T>(T[,]? values) => values == null
        ? null
        : [.. Enumerable.Range(0, values.Length).Select(i => values[i % values.GetLength(0), i / values.GetLength(0)])];

    /// <summary>
    /// With width 2, length 3 and depth 4, index 17 gives 17 / 4 = 4, then 4 % 2 = 0, 4 / 2 = 2 and
    /// 17 % 4 = 1, so it reads [0, 2, 1].
    /// </summary>
    public static T[] ConvertToOneDimensionalArray<T>(T[,,] values)
    {
        var width = values.GetLength(0);
        var depth = values.GetLength(2);
        return [.. Enumerable.Range(0, values.Length).Select(i => values[i / depth % width, i / depth / width, i % depth])];
    }

    public static T[,] ConvertToTwoDimensionalArray<T>(T[] values, int width)
    {
        // The width must not be 0. Values that don't fill a whole row are left out: 7 values with
        // width 3 give 3 by 2 cells.
        var shaped = new T[width, values.Length / width];
        for (var i = 0; i < shaped.Length; i++)
            shaped[i % width, i / width] = values[i];
        return shaped;
    }

    public static T[,,] ConvertToThreeDimensionalArray<T>(T[] weights, int width, int length)
    {
        // The depth follows from the rest: 24 values with width 2 and length 3 give 4. Neither
        // size may be 0.
        var depth = weights.Length / width / length;
        var shaped = new T[width, length, depth];
        for (var i = 0; i < shaped.Length; i++)
            shaped[i / depth % width, i / depth / width, i % depth] = weights[i];
        return shaped;
    }
}
