using System.Globalization;
using System.Numerics;

namespace Pallmere.Core.Json;

/// <summary>
/// Writes the shortest text that reads back to the same number: without an exponent from 0.0001 up to fifteen digits, and otherwise with
/// one.
/// </summary>
internal static class FloatText
{
    public static string Format<T>(T value)
        where T : IFloatingPointIeee754<T>
    {
        if (!T.IsFinite(value))
            throw new JsonFormatException($"{value} has no JSON form");

        if (value == T.Zero)
            return "0";

        var (digits, exponent) = Split(T.Abs(value).ToString("R", CultureInfo.InvariantCulture));
        return (T.IsNegative(value) ? "-" : "") + (exponent is >= -4 and < 15 ? Plain(digits, exponent) : Scientific(digits, exponent));
    }

    /// <summary>Returns the significant digits and the power of ten of the first one, in whichever way the number is written.</summary>
    private static (string Digits, int Exponent) Split(string text)
    {
        var parts = text.Split('E');
        var wholeDigits = parts[0].Split('.')[0].Length;
        var allDigits = parts[0].Replace(".", "");
        var digits = allDigits.TrimStart('0');
        var exponent = wholeDigits - 1 - (allDigits.Length - digits.Length);
        return (digits.TrimEnd('0'), parts.Length == 1 ? exponent : exponent + int.Parse(parts[1], CultureInfo.InvariantCulture));
    }

    private static string Plain(string digits, int exponent)
    {
        if (exponent < 0)
            return "0." + new string('0', -exponent - 1) + digits;

        return digits.Length <= exponent + 1 ? digits.PadRight(exponent + 1, '0') : digits.Insert(exponent + 1, ".");
    }

    private static string Scientific(string digits, int exponent) =>
        (digits.Length == 1 ? digits : digits.Insert(1, ".")) + exponent.ToString("'E'+0;'E'-0", CultureInfo.InvariantCulture);
}
