using System.Globalization;

namespace Pallmere.Game.Social;

/// <summary>The four parts of a banner. Each is an index into its list in the <see cref="GuildBannerConfig"/>.</summary>
public readonly record struct GuildBannerIdViewData(int ShapeId, int GlyphId, int PatternId, int ColorId)
{
    private const char IdDelimiter = ',';
    private const int PartCount = 4;

    /// <summary>Reads a banner from its text. Without a text it is the default banner, and a part that isn't a number becomes 0.</summary>
    /// <exception cref="ZoneSimulationException">The text hasn't four parts.</exception>
    public static GuildBannerIdViewData Parse(string? bannerId) => bannerId?.Split(IdDelimiter) switch
    {
        null => default,
        [var shape, var glyph, var pattern, var color] => new(Part(shape), Part(glyph), Part(pattern), Part(color)),
        _ => throw new ZoneSimulationException($"The given BannerId of {bannerId} is invalid"),
    };

    /// <summary>Reads a banner in order to show it. An invalid text from another guild must not break a list.</summary>
    public static GuildBannerIdViewData ParseOrDefault(string? bannerId) =>
        bannerId.AsSpan().Count(IdDelimiter) == PartCount - 1 ? Parse(bannerId) : default;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{ShapeId},{GlyphId},{PatternId},{ColorId}");

    private static int Part(string text) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var part) ? part : 0;
}
