namespace Pallmere.Engine.Tests.Canvas;

public class LabelTests : CanvasStage
{
    [Theory]
    [InlineData("plain", 5)]
    [InlineData("<color=#ff0000>red</color> <size=80%>s</size>", 5)]
    [InlineData("3 <icon=none>", 3)]
    [InlineData("1 < 2 <b>", 9)]
    [InlineData("", 0)]
    public void Tags_are_no_letters_and_unknown_ones_are_text(string text, int letters) =>
        Assert.Equal(letters, AddLabel(text).LetterCount);

    [Fact]
    public void Outside_text_stays_plain_inside_a_text_with_tags() =>
        Assert.Equal("Hi <size=200>!".Length, AddLabel($"Hi {Markup.Escape("<size=200>")}!").LetterCount);

    [Fact]
    public void A_text_without_room_shrinks_as_far_as_its_style_allows()
    {
        var label = AddLabel("A long name", new TextStyle { Size = 40, SmallestSize = 20 });
        var natural = label.Measure(Axis.Horizontal);
        Assert.Equal(natural.Preferred / 2, natural.Minimum);

        label.Rectangle.SetSize(new Vector2(natural.Preferred * 0.8f, 50));
        var last = label.LetterRect(10);

        Assert.InRange(last.X + last.Width - label.Rectangle.Rect.X, natural.Preferred * 0.7f, natural.Preferred * 0.8f + 1);
    }

    [Theory]
    [InlineData(Alignment.Start, 5)]
    [InlineData(Alignment.Center, 3)]
    public void Only_a_centred_text_spreads_its_words_evenly_over_its_lines(Alignment alignment, int wordsInFirstLine)
    {
        var label = AddLabel("hen hen hen hen hen hen");
        label.Rectangle.SetSize(new Vector2(label.Measure(Axis.Horizontal).Preferred - 5, 300));
        label.Wraps = true;
        label.Horizontal = alignment;

        Assert.Equal(wordsInFirstLine, Enumerable.Range(0, 6).Count(word => label.LetterRect(4 * word).Y == label.LetterRect(0).Y));
    }

    [Fact]
    public void A_character_that_no_font_has_is_reported_once_a_layout()
    {
        var missing = new List<int>();
        void Report(int character, Label label) => missing.Add(character);
        Fonts.CharacterMissing += Report;
        try
        {
            _ = AddLabel("a\u4e2db").LetterCount;
            Assert.Equal([0x4e2d], missing);
        }
        finally
        {
            Fonts.CharacterMissing -= Report;
        }
    }

    [Theory]
    [InlineData("hen\U0010fffd", "hen")]
    [InlineData("1\ufe0f\u20e3 hen", "1 hen")]
    public void What_no_font_has_takes_no_room(string text, string shown) =>
        Assert.Equal(AddLabel(shown).Measure(Axis.Horizontal), AddLabel(text).Measure(Axis.Horizontal));

    [Theory]
    [InlineData("hen אבג", "hen גבא")]
    [InlineData("אב, גד!", "!דג ,בא")]
    [InlineData("hen אב 12:30 גד!", "hen דג 12:30 בא!")]
    [InlineData("אב hen 7 גד", "דג hen 7 בא")]
    [InlineData("אב ", "בא ")]
    public void Arabic_and_Hebrew_run_from_right_to_left(string text, string drawn)
    {
        var levels = ReadingOrder.LevelsOf(text)!;
        var places = new List<int>();
        ReadingOrder.Arrange([.. text.Select((letter, i) => new Glyph { Character = letter, Level = levels[i] })], places);

        Assert.Equal(drawn, string.Concat(places.Select(place => text[place])));
    }

    [Fact]
    public void A_font_found_for_a_missing_character_helps_at_once()
    {
        void Help(int character, Label label)
        {
            Fonts.Fallbacks.Add(new Font("Noto", File.ReadAllBytes("NotoSans-Bold.ttf")));
            label.Rebuild();
        }

        Fonts.CharacterMissing += Help;
        try
        {
            Assert.Equal(3, AddLabel("aλb").LetterCount);
            Assert.Single(Fonts.Fallbacks);
        }
        finally
        {
            Fonts.CharacterMissing -= Help;
            Fonts.Fallbacks.Clear();
        }
    }

    [Fact]
    public void A_font_outlives_the_memory_that_it_was_read_from()
    {
        var style = new TextStyle { Font = new Font("Fresh", File.ReadAllBytes("Nunito-Bold.ttf")) };
        var before = AddLabel("Pallmere", style).Measure(Axis.Horizontal);
        GC.Collect();
        for (var i = 0; i < 100; i++)
            GC.AllocateUninitializedArray<byte>(150_000).AsSpan().Fill(0x7f);

        Assert.Equal(before, AddLabel("Pallmere", style).Measure(Axis.Horizontal));
    }

    private Label AddLabel(string text, TextStyle? style = null) =>
        Add("Label", 0, 0, 300, 50).Add(new Label { Text = text, Style = style ?? new TextStyle(), HasTags = true });
}
