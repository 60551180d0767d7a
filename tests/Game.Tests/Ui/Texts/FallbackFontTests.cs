/*
 * Checks how letters missing from the shipped font are found in fallback fonts or system fonts,
 * and what is reported when none has them. The loader service fills `Fonts.Fallbacks` from the
 * catalogue, and text that still lacks a letter leads to `SystemFonts.Search`. Both are static and
 * outlive a test, so the constructor sets them up and each test clears them at its end.
 */
using Com.Tarvosk.Core.Frontend.AssetReferenceSystem;
using Com.Tarvosk.Core.Frontend.CrashReporting;
using Pallmere.Content;
using Pallmere.Engine.Assets;
using Pallmere.Engine.Canvas.Typography;
using SkiaSharp;

namespace Pallmere.Game.Tests;

public sealed class FallbackFontTests : ScreenStage
{
    private readonly Reporter _reports = new();

    public FallbackFontTests()
    {
        ScreenContent.Open();
        Fonts.Fallbacks.Clear();
        // Offers the same font whatever the letter, so a letter that this font lacks as well must
        // be recognised as missing.
        SystemFonts.Search = static _ => SKTypeface.FromData(SKData.CreateCopy(Read("NotoSans-Bold")));
    }

    /// <summary>
    /// The first font has λ itself, so nothing is added. The second lacks it and Noto Sans joins
    /// the fallbacks. The cow, 128004, is in neither, so it is reported and no font is added.
    /// </summary>
    [Theory]
    [InlineData("λ", "NotoSans-Bold", "Shipped", "")]
    [InlineData("λ", "Nunito-Bold", "Shipped, Noto Sans", "")]
    [InlineData("𐞀", "Nunito-Bold", "Shipped, Noto Sans", "")]
    [InlineData("🐄", "Nunito-Bold", "Shipped",
        "MissingCharacter: unicode character 128004 is is missing in fonts, textpath: Test/Root/Cover, text: 🐄")]
    public void A_letter_that_the_fonts_lack_is_looked_for_in_more_fonts_and_in_those_of_the_system(
        string letter, string shipped, string fonts, string report)
    {
        Catalogue.Add(shipped, () => new Font("Shipped", Read(shipped)));
        var service = new FallbackFontLoaderService
        {
            AssetService = Assets, CrashReporter = _reports, FallbackFonts = [new AssetReference { GUID = shipped }],
        };
        service.Start();
        var label = Cover().Add(new Label { Text = letter });

        // Two of the cases lie beyond 16 bits and take two chars in the string, but must count as
        // one letter.
        Assert.Equal(1, label.LetterCount);
        for (var i = 0; i < 5; i++)
            Frame.Step();

        Assert.Equal(fonts, string.Join(", ", Fonts.Fallbacks.Select(static font => font.Name)));
        Assert.Equal(report, string.Join('\n', _reports.Lines).Replace("FallbackFontLoaderService.TryReloadTextForCharacter.", ""));
        // A letter without a report must have a real width, and a reported one has none.
        Assert.Equal(report.Length == 0, label.LetterRect(0).Width > 0);
        service.Stop();
        Fonts.Fallbacks.Clear();
        SystemFonts.Search = null;
    }

    [Fact]
    public void A_long_text_that_no_font_can_show_neither_stops_the_game_nor_costs_later_texts_their_letters()
    {
        var searches = 0;
        SystemFonts.Search = character =>
        {
            searches++;
            return character == 'λ' ? SKTypeface.FromData(SKData.CreateCopy(Read("NotoSans-Bold"))) : null;
        };
        Assert.DoesNotContain(true, Enumerable.Range(0x4E00, 2000).Select(Fonts.TrySupply));
        // Of 2000 failing letters only the first 200 are searched for, which bounds the cost of
        // one frame. The step that follows renews the allowance, so λ is found.
        Assert.Equal(200, searches);
        Frame.Step();
        Assert.True(Fonts.TrySupply('λ'));
        Fonts.Fallbacks.Clear();
        SystemFonts.Search = null;
    }

    private static byte[] Read(string font) => TextAsset.Read(typeof(ScreenContent).Assembly, $"Fonts/{font}.ttf").Bytes;

    /// <summary>
    /// Keeps only the non-fatal reports, since those are what the first test compares.
    /// </summary>
    private sealed class Reporter : ICrashReporter
    {
        public List<string> Lines { get; } = [];

        public void SetCustomKey(string key, string value) { }

        public void Log(string message) { }

        public void LogNonFatal(string message) => Lines.Add(message);
    }
}
