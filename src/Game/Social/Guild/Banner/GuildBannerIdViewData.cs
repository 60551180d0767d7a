using System.Globalization;

namespace Pallmere.Game.Social;

/// <summary>A banner's four parts, each an index into its list in the <see cref="GuildBannerConfig"/>.</summary>
public readonly record struct GuildBannerIdViewData(int ShapeId, int GlyphId, int PatternId, int ColorId)
{
    private const char IdDelimiter = ',';
    private const int PartCount = 4;

    /// <summary>No text is the default banner, and a part that is no number is 0.</summary>
    /// <exception cref="ZoneSimulationException">The text hasn't four parts.</exception>
    public static GuildBannerIdViewData Parse(string? bannerId) => bannerId?.Split(IdDelimiter) switch
    {
        null => default,
        [var shape, var glyph, var pattern, var color] => new(Part(shape), Part(glyph), Part(pattern), Part(color)),
        _ => throw new ZoneSimulationException($"The given BannerId of {bannerId} is invalid"),
    };

    /// <summary>For showing: what another guild has written must not break a list.</summary>
    public static GuildBannerIdViewData ParseOrDefault(string? bannerId) =>
        bannerId.AsSpan().Count(IdDelimiter) == PartCount - 1 ? Parse(bannerId) : default;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{ShapeId},{GlyphId},{PatternId},{ColorId}");

    private static int Part(string text) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var part) ? part : 0;
}
