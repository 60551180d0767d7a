using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Pallmere.Game.Ui;

/// <summary>Formats numbers and times for screens. All calls share one buffer, so this is for the main thread only.</summary>
public static partial class StringViewFormatter
{
    private const string Days = "ui.DateTime.daysShort";
    private const string Hours = "ui.DateTime.hoursShort";
    private const string Minutes = "ui.DateTime.minutesShort";
    private const string Seconds = "ui.DateTime.secondsShort";

    private const long SecondsOfMinute = 60;
    private const long SecondsOfHour = 60 * SecondsOfMinute;
    private const long SecondsOfDay = 24 * SecondsOfHour;

    private static readonly StringBuilder StringBuilder = new();

    public static string DaysUnit => GetTimeUnit(Days);

    public static string HoursUnit => GetTimeUnit(Hours);

    public static string MinutesUnit => GetTimeUnit(Minutes);

    public static string SecondsUnit => GetTimeUnit(Seconds);

    /// <summary>Returns the unit of a time. All units but the last one include the blank after them.</summary>
    public static string GetTimeUnit(string locaKey) => locaKey == Seconds ? Loca.GetText(locaKey) : Loca.GetText(locaKey) + " ";

    public static string TimeToString(long timeInSec, bool showAllDigits = false) => TimeToString(timeInSec, null, showAllDigits);

    /// <summary>
    /// Formats a time with its two largest units or with all of them. If the text ends in days, hours or minutes, there is a blank after
    /// them.
    /// </summary>
    public static string TimeToString(long timeInSec, int? timeFontSize, bool showAllDigits)
    {
        StringBuilder.Clear();
        var isShort = false;
        if (timeInSec >= SecondsOfDay)
        {
            Append(timeInSec / SecondsOfDay, Days, timeFontSize);
            Append(timeInSec % SecondsOfDay / SecondsOfHour, Hours, timeFontSize);
            isShort = !showAllDigits;
            if (showAllDigits)
                Append(timeInSec % SecondsOfHour / SecondsOfMinute, Minutes, timeFontSize);
        }
        else if (timeInSec >= SecondsOfHour)
        {
            Append(timeInSec / SecondsOfHour, Hours, timeFontSize);
            Append(timeInSec % SecondsOfHour / SecondsOfMinute, Minutes, timeFontSize);
            isShort = !showAllDigits;
        }
        else if (timeInSec >= SecondsOfMinute)
        {
            Append(timeInSec / SecondsOfMinute, Minutes, timeFontSize);
            isShort = timeInSec % SecondsOfMinute == 0;
        }

        if (!isShort)
            Append(timeInSec % SecondsOfMinute, Seconds, timeFontSize);
        return StringBuilder.ToString();
    }

    /// <summary>Formats a day as people write it in the language of the game, such as "Monday, 6 May 2030".</summary>
    public static string DateToString(DateTime date) =>
        date.ToString("D", CultureInfo.GetCultureInfo($"{LocalizationService.Instance.CurrentLanguage}".Replace('_', '-')));

    /// <summary>Formats a number such as 12 345. Negative numbers don't get blanks.</summary>
    public static string IntToStringSeparator(int value) =>
        value > 0 ? value.ToString("#,0", Blanks) : value.ToString(CultureInfo.InvariantCulture);

    public static string StripAllWhitespaces(string text) => Whitespace().Replace(text, "");

    private static NumberFormatInfo Blanks { get; } = new() { NumberGroupSeparator = " ", NumberGroupSizes = [3] };

    private static void Append(long number, string unit, int? size)
    {
        if (size is { } inner)
            StringBuilder.Append(CultureInfo.InvariantCulture, $"<size={inner}>{number}</size>");
        else
            StringBuilder.Append(CultureInfo.InvariantCulture, $"{number}");
        StringBuilder.Append(Loca.GetText(unit));
        if (unit != Seconds)
            StringBuilder.Append(' ');
    }

    [GeneratedRegex(@"\s")]
    private static partial Regex Whitespace();
}
