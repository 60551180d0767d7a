/*
 * Checks how CoreLocalizationService turns a key into a text, by count or by parameters, and what
 * it returns when the key or the text is of no use. The constructor feeds it one small JSON
 * document through a loader of its own and switches to a locale, after which the tests just look
 * texts up.
 */
namespace Pallmere.Shared.Tests.Localisation;

public sealed class TextLookupTests
{
    private readonly CoreLocalizationService _service = new();

    public TextLookupTests()
    {
        var texts = LocalizationDataCollection.Read("""
            {
              "": "nothing",
              "apple": ["apple", "apples"],
              "egg": ["an egg", "a pair", "eggs"],
              "score": "{0} of {1}",
              "slip": "{0} and {2} {",
              "blank": "",
              "formless": []
            }
            """u8);
        _service.Init(Locale.en_DK, [], [], new Loader(texts));
        _service.Switch(Locale.en_DK);
    }

    /// <summary>
    /// In these cases the form's index is the count less one, held within the list: 50 gives 49,
    /// cut to 1, hence "apples". With no usable form the key itself comes back.
    /// </summary>
    [Theory]
    [InlineData("apple", int.MinValue, "apple")]
    [InlineData("apple", 0, "apple")]
    [InlineData("apple", 1, "apple")]
    [InlineData("apple", 2, "apples")]
    [InlineData("apple", 50, "apples")]
    [InlineData("egg", 2, "a pair")]
    [InlineData("egg", 3, "eggs")]
    [InlineData("score", 7, "{0} of {1}")]
    [InlineData("blank", 0, "blank")]
    [InlineData("formless", 3, "formless")]
    [InlineData("missing", 3, "missing")]
    public void A_count_chooses_the_form(string key, int count, string text) => Assert.Equal(text, _service.GetText(key, count));

    /// <summary>
    /// "slip" can't be formatted, having an index beyond the two arguments and an open brace, so it
    /// comes back untouched instead of throwing.
    /// </summary>
    [Theory]
    [InlineData("score", "3 of 7")]
    [InlineData("slip", "{0} and {2} {")]
    [InlineData("missing", "missing")]
    public void Parameters_fill_the_text_or_leave_it_as_it_is(string key, string text) => Assert.Equal(text, _service.GetText(key, [3, 7]));

    [Fact]
    public void An_empty_key_is_never_valid()
    {
        // The document does hold a text under the empty key, so the refusal can't come from a
        // failed lookup.
        Assert.False(_service.IsValidKey(""));
        Assert.False(_service.IsValidKey(null));
        Assert.True(_service.IsValidKey("blank"));
    }

    [Fact]
    public void A_text_that_stands_twice_in_a_document_is_refused()
    {
        var error = Assert.Throws<JsonFormatException>(() => LocalizationDataCollection.Read("""{"ok": "OK", "ok": "Fine"}"""u8));
        Assert.Contains("\"ok\"", error.Message);
    }

    private sealed class Loader(LocalizationDataCollection texts) : ILocalisationLoader
    {
        /// <summary>
        /// Calls back before it returns, so the texts are there by the time the constructor of the
        /// tests ends.
        /// </summary>
        public void LoadLocalisationData(Locale locale, Action<LocalizationDataCollection> onLoaded, Action? onFailed) => onLoaded(texts);
    }
}
