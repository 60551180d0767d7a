using Com.Tarvosk.Core.Frontend.AssetReferenceSystem;
using Com.Tarvosk.Core.Frontend.CrashReporting;
using Pallmere.Content;
using Pallmere.Engine.Assets;
using Pallmere.Engine.Canvas.Typography;

namespace Pallmere.Game.Tests;

public sealed class FallbackFontTests : ScreenStage
{
    private readonly Reporter _reports = new();
    private readonly FallbackFontLoaderService _service;
    private readonly Label _label;

    public FallbackFontTests()
    {
        ScreenContent.Open();
        Catalogue.Add("Noto", static () => new Font("Noto", TextAsset.Read(typeof(ScreenContent).Assembly, "Fonts/NotoSans-Bold.ttf").Bytes));
        _service = new() { AssetService = Assets, CrashReporter = _reports, FallbackFonts = [new AssetReference { GUID = "Noto" }] };
        _service.Start();
        _label = Cover().Add(new Label());
    }

    [Theory]
    [InlineData("λ", "")]
    [InlineData("字", "MissingCharacter: unicode character 23383 is is missing in fonts, textpath: Test/Root/Cover, text: 字")]
    [InlineData("🐄", "InvalidUnicode: unicode character 128004 is not a valid char, textpath: Test/Root/Cover, text: 🐄")]
    public void A_letter_that_the_fonts_lack_is_looked_for_in_more_fonts_and_reported_if_none_has_it(string letter, string report)
    {
        Fonts.Fallbacks.Clear();
        _label.Text = letter;
        Assert.Equal(1, _label.LetterCount);
        for (var i = 0; i < 5; i++)
            Frame.Step();
        Assert.Equal("Noto", Assert.Single(Fonts.Fallbacks).Name);
        Assert.Equal(report, string.Join('\n', _reports.Lines).Replace("FallbackFontLoaderService.TryReloadTextForCharacter.", ""));
        _service.Stop();
        Fonts.Fallbacks.Clear();
    }

    private sealed class Reporter : ICrashReporter
    {
        public List<string> Lines { get; } = [];

        public void SetCustomKey(string key, string value) { }

        public void Log(string message) { }

        public void LogNonFatal(string message) => Lines.Add(message);
    }
}
