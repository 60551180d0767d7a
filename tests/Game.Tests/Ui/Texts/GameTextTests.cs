/*
 * Checks the formatter that turns tags into colours and picks a text by the player's gender, and
 * the redirection of keys in the localization service.
 */
namespace Pallmere.Game.Tests;

public sealed class GameTextTests
{
    private readonly PallmereLocalizationFormatter _formatter = new(new() { Tags = [new("gold", Color.FromRgb(0xffc800))] });

    /// <summary>
    /// The colour gains a full alpha, FFC800 becoming FFC800FF. A comma between the variants
    /// passes, while other text around them is reported and dropped. Without a female part the text
    /// stays as it is; if only its closing tag is missing, the rest of the text is taken.
    /// </summary>
    [Theory]
    [InlineData("Pay <gold>10</gold>", false, "Pay <color=#FFC800FF>10</color>", "")]
    [InlineData("<male>He</male>,<female>She</female>", true, "She", "")]
    [InlineData("<male>He</male><female>She</female> wins", false, "He", "There is text after Male/Female tags")]
    [InlineData("So <female>She</female> or <male>He</male>", false, "He", "There is text before Male/Female tags;There is text between Male/Female tags")]
    [InlineData("<male>He</male>", true, "<male>He</male>", "Female opening tag missing;Female closing tag missing")]
    [InlineData("<male>Er</male><female>Sie", true, "Sie", "Female closing tag missing")]
    [InlineData("", false, "?key | missing", "")]
    public void Tags_become_colours_and_the_players_gender_picks_the_variant(string text, bool isFemale, string shown, string faults)
    {
        var reported = new List<string>();
        _formatter.OnFormatError += (_, _, fault) => reported.Add(fault);
        _formatter.IsPlayerGenderFemale = isFemale;
        Assert.Equal(shown, _formatter.ConvertValue("key", text, 0));
        Assert.Equal(faults, string.Join(';', reported));
    }

    /// <summary>
    /// "Farm.Barn.name" stays, because the part compared is "Farm.Barn". A key without a dot is
    /// compared whole.
    /// </summary>
    [Theory]
    [InlineData("Barn.name", "Shed.name")]
    [InlineData("Barn", "Shed")]
    [InlineData("Farm.Barn.name", "Farm.Barn.name")]
    public void A_key_is_redirected_by_all_before_its_last_dot(string key, string lookedUp)
    {
        using var texts = new PallmereLocalizationService(null);
        texts.SetOverrideMap(new LocalizationKeyOverrideMap(new KeyToOverrideKey("Barn", "Shed")));
        // No texts are loaded, so the answer is the key that was looked up.
        Assert.Equal(lookedUp, texts.GetText(key));
    }
}
