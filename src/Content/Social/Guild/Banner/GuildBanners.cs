namespace Pallmere.Content.Social;

/// <summary>
/// The parts of guild banners, drawn in a square with a side of 96. Guilds store their banner as indexes into these lists, so new parts
/// must be added at the end.
/// </summary>
internal static class GuildBanners
{
    private const string Frame = """fill="none" stroke="#5B3516" stroke-width="4" stroke-linejoin="round" """;

    private static readonly string[] Shapes =
    [
        "M12 8H84V46C84 70 66 84 48 92C30 84 12 70 12 46Z",
        "M14 6H82V92L48 76L14 92Z",
        "M14 6H82V70L48 92L14 70Z",
        "M48 5A43 43 0 1 1 47.9 5Z",
        "M48 4L87 25V71L48 92L9 71V25Z",
        "M12 6H84V78A12 12 0 0 1 60 78A12 12 0 0 1 36 78A12 12 0 0 1 12 78Z",
    ];

    /// <summary>The patterns, which are the lighter parts of the cloth.</summary>
    private static readonly string[] Patterns =
    [
        "M0 0Z",
        "M48 0H96V96H48Z",
        "M0 0H48V48H0ZM48 48H96V96H48Z",
        "M0 20L20 0L96 76L76 96Z",
        "M0 14H96V28H0ZM0 42H96V56H0ZM0 70H96V84H0Z",
        "M0 0L96 96H0L96 0Z",
    ];

    private static readonly string[] Glyphs = ["wheat", "hen", "apple", "sunflower", "cow", "fish", "boat", "fox", "honey", "lantern"];
    private static readonly uint[] Colors = [0x4C942A, 0x2F8CC4, 0xCF4436, 0xEC8E12, 0x8A55BD, 0x2A9C93, 0xD9609B, 0x55606E];

    public static GuildBannerConfig Config()
    {
        var cloths = new Dictionary<(int, int, int), Sprite>();
        return new()
        {
            BannerShapes = [.. Shapes.Select(static shape => Cloth(shape, Patterns[0], 0xFFF6E3))],
            BannerPatterns = [.. Patterns.Select(Swatch)],
            BannerGlyphs = Glyphs,
            BannerColors = [.. Colors.Select(static color => Color.FromRgb(color))],
            NoGuildIcon = "chat",
            Cloth = (shape, pattern, color) => cloths.TryGetValue((shape, pattern, color), out var cloth)
                ? cloth
                : cloths[(shape, pattern, color)] = Cloth(Shapes[shape], Patterns[pattern], Colors[color]),
        };
    }

    private static Sprite Cloth(string shape, string pattern, uint color) => Draw($"""
        <clipPath id="cloth"><path d="{shape}"/></clipPath>
        <path d="{shape}" fill="#{color:X6}"/>
        <path d="{pattern}" fill="#fff" fill-opacity="0.4" clip-path="url(#cloth)"/>
        <path d="{shape}" {Frame}/>
        """);

    private static Sprite Swatch(string pattern) => Draw($"""
        <path d="M0 0H96V96H0Z{pattern}" fill="#fff" fill-rule="evenodd"/>
        <path d="{pattern}" fill="#fff" fill-opacity="0.5"/>
        """);

    private static Sprite Draw(string drawing) => Sprite.FromSvgWhenShown("GuildBanner", new Vector2(96), $"""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96" width="96" height="96">{drawing}</svg>
        """);
}
