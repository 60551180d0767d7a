using System.Globalization;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Pallmere.Engine.Canvas.Typography;

/// <summary>The fonts that are installed on this computer, found by a character that they have.</summary>
internal static partial class SystemFonts
{
    private const string FontConfig = "libfontconfig.so.1";

    // Each search takes several milliseconds, so a text of rare characters would stop the game for a long time. The characters that are left
    // out are searched for when the text is shown again.
    private const int MostMissingInFrame = 200;

    private static readonly List<Font> Opened = [];
    private static readonly HashSet<int> Missing = [];
    private static (int Frame, int Count) _missingNow;
    private static Func<int, SKTypeface?> _search = Ask;

    /// <summary>Returns a typeface for a character, which may lack it nevertheless. Null stands for the system's own answers.</summary>
    public static Func<int, SKTypeface?>? Search
    {
        set
        {
            _search = value ?? Ask;
            Opened.Clear();
            Missing.Clear();
            _missingNow = default;
        }
    }

    public static Font? Find(int character)
    {
        if (Opened.Find(font => font.Has(character)) is { } known)
            return known;
        if (_missingNow.Frame != Time.Frame)
            _missingNow = (Time.Frame, 0);
        if (_missingNow.Count == MostMissingInFrame || Missing.Contains(character))
            return null;
        // Very old kinds of fonts have no tables, so their text can't be shaped.
        if (_search(character) is { TableCount: > 0 } typeface && new Font(typeface.FamilyName, typeface) is var font && font.Has(character))
        {
            Opened.Add(font);
            return font;
        }

        Missing.Add(character);
        _missingNow.Count++;
        return null;
    }

    private static SKTypeface? Ask(int character) => OperatingSystem.IsWindows() || OperatingSystem.IsMacOS()
        ? SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, character)
        : AskFontConfig(character);

    /// <summary>On Linux, this build of Skia knows no fonts of the system, but the library that manages them is on every desktop.</summary>
    private static SKTypeface? AskFontConfig(int character)
    {
        // Many symbols are in plain fonts too, where they have no colours.
        var family = CharUnicodeInfo.GetUnicodeCategory(character) == UnicodeCategory.OtherSymbol ? "emoji" : "sans-serif";
        try
        {
            var wanted = FcNameParse($"{family}:bold:scalable=true:charset={character:x}");
            FcConfigSubstitute(0, wanted, 0);
            FcDefaultSubstitute(wanted);
            var match = FcFontMatch(0, wanted, out _);
            FcPatternDestroy(wanted);
            if (match == 0)
                return null;
            var hasFile = FcPatternGetString(match, "file", 0, out var file) == 0;
            _ = FcPatternGetInteger(match, "index", 0, out var index);
            var typeface = hasFile ? SKTypeface.FromFile(Marshal.PtrToStringUTF8(file), index) : null;
            FcPatternDestroy(match);
            return typeface;
        }
        catch (DllNotFoundException)
        {
            return null;
        }
    }

    [LibraryImport(FontConfig, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint FcNameParse(string name);

    [LibraryImport(FontConfig)]
    private static partial int FcConfigSubstitute(nint config, nint pattern, int kind);

    [LibraryImport(FontConfig)]
    private static partial void FcDefaultSubstitute(nint pattern);

    [LibraryImport(FontConfig)]
    private static partial nint FcFontMatch(nint config, nint pattern, out int result);

    [LibraryImport(FontConfig, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int FcPatternGetString(nint pattern, string name, int place, out nint value);

    [LibraryImport(FontConfig, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int FcPatternGetInteger(nint pattern, string name, int place, out int value);

    [LibraryImport(FontConfig)]
    private static partial void FcPatternDestroy(nint pattern);
}
