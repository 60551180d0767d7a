/*
 * Holds one pure function per family of languages, chosen by LocaleExtensions.PluralForm; the
 * index it returns must match the order of a text's forms.
 */
namespace Com.Tarvosk.Core.Frontend.Localization;

/// <summary>Converts a count into the index of a text's form.</summary>
internal static class PluralRules
{
    public static int None(int n) => 0;

    public static int Simple(int n) => n == 1 ? 0 : 1;

    public static int AboveOne(int n) => n > 1 ? 1 : 0;

    /// <summary>
    /// The last two digits decide from 3 on: 103 gives 3, 111 gives 4 and 100 gives 5.
    /// </summary>
    public static int Arabic(int n) => n switch
    {
        0 or 1 or 2 => n,
        _ => (n % 100) switch { >= 3 and <= 10 => 3, >= 11 => 4, _ => 5 },
    };

    public static int EastSlavic(int n) => EndsInOne(n) ? 0 : EndsInTwoToFour(n) ? 1 : 2;

    public static int Czech(int n) => n switch { 1 => 0, >= 2 and <= 4 => 1, _ => 2 };

    /// <summary>
    /// 21 gives 0 and 22 gives 1, but 11, 12 and 20 give 2.
    /// </summary>
    public static int Lithuanian(int n) => EndsInOne(n) ? 0 : n % 10 >= 2 && !EndsInTeen(n) ? 1 : 2;

    public static int Polish(int n) => n == 1 ? 0 : EndsInTwoToFour(n) ? 1 : 2;

    public static int Romanian(int n) => n == 1 ? 0 : n == 0 || n % 100 is >= 1 and <= 19 ? 1 : 2;

    /// <summary>
    /// Index 0 is for the remaining counts, so 5 gives 0 while 101 gives 1.
    /// </summary>
    public static int Slovenian(int n) => (n % 100) switch { 1 => 1, 2 => 2, 3 or 4 => 3, _ => 0 };

    private static bool EndsInOne(int n) => n % 10 == 1 && n % 100 != 11;

    private static bool EndsInTwoToFour(int n) => n % 10 is >= 2 and <= 4 && !EndsInTeen(n);

    private static bool EndsInTeen(int n) => n % 100 is >= 10 and <= 19;
}
