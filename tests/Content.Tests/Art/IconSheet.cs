/*
 * Finds the embedded SVG icons whose name after "Icons/" matches a pattern, draws them row by row
 * onto one surface and writes it as a PNG. Draw does it all in one pass and returns 0.
 */
using System.Text.RegularExpressions;
using SkiaSharp;
using Svg.Skia;

namespace Pallmere.Content.Tests;

/// <summary>Draws icons side by side, sorted by name, so that a person can look at them.</summary>
internal static class IconSheet
{
    private const int Columns = 14;
    private const int Cell = 108;
    private const string Folder = "Icons/";

    public static int Draw(string file, string pattern)
    {
        var content = typeof(Sculptor).Assembly;
        var names = content.GetManifestResourceNames()
            .Where(name => name.StartsWith(Folder, StringComparison.Ordinal) && Regex.IsMatch(name[Folder.Length..], pattern))
            .Order(StringComparer.Ordinal).ToList();
        // The extra row makes room for a partly filled one and keeps the height above zero without
        // icons; 28 icons get three rows, the last empty.
        using var sheet = SKSurface.Create(new SKImageInfo(Columns * Cell, (names.Count / Columns + 1) * Cell));
        sheet.Canvas.Clear(new SKColor(0xFFF1DDB6));
        foreach (var (index, name) in names.Index())
        {
            using var icon = new SKSvg();
            using var text = content.GetManifestResourceStream(name)!;
            // Icons keep their own size, 6 from the cell's corner. Index 15 lands at 114, 114.
            sheet.Canvas.DrawPicture(icon.Load(text), index % Columns * Cell + 6, index / Columns * Cell + 6);
        }

        using var picture = sheet.Snapshot();
        using var png = picture.Encode();
        File.WriteAllBytes(file, png.ToArray());
        return 0;
    }
}
