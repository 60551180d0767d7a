using System.Diagnostics.CodeAnalysis;

namespace Modules.ZoneSimulation.Utils;

/// <summary>The methods of <see cref="ListExtensions"/> for arrays.</summary>
public static class ArrayUtils
{
    public static bool All<T>(this T[] array, Func<T, bool> predicate) => array.NumberOf(predicate) == array.Length;

    public static bool Any<T>(this T[] array, Func<T, bool> predicate) => array.NumberOf(predicate) > 0;

    public static int NumberOf<T>(this T[] array, Func<T, bool> predicate)
    {
        var count = 0;
        foreach (var element in array)
            count += predicate(element) ? 1 : 0;

        return count;
    }

    /// <summary>Converts each element. If the array is null, the result is too.</summary>
    [return: NotNullIfNotNull(nameof(array))]
    public static TResult[]? Select<T, TResult>(this T[]? array, Func<T, TResult> mapFunc) =>
        array == null ? null : Array.ConvertAll(array, element => mapFunc(element));

    /// <summary>Converts each element. If the array is null, the result is empty.</summary>
    public static TResult[] SelectWithNullCheck<T, TResult>(this T[]? array, Func<T, TResult> mapFunc) => array.Select(mapFunc) ?? [];

    public static T[] Fill<T>(this T[] array, T value)
    {
        Array.Fill(array, value);
        return array;
    }

    public static T[,] Fill<T>(this T[,] array, T value)
    {
        for (var row = 0; row < array.GetLength(0); row++)
        {
            for (var column = 0; column < array.GetLength(1); column++)
                array[row, column] = value;
        }

        return array;
    }
}
