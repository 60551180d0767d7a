/*
 * Pins translation keys that a tidy-minded change could break, and the equality of translated
 * texts. The keys are constants, as attribute arguments must be, so the comparison shows the text
 * that was compiled in.
 */
using Modules.Translation;

namespace Pallmere.Shared.Tests.Localisation;

public class KeyTests
{
    /// <summary>Most keys are created from their place in the class. These look like mistakes, but translations exist for them.</summary>
    [Theory]
    [InlineData(LocaKeys.Guild.Chat.infoMessage.textMessageCopied, "Guild.Chat.infoMessage.textMessageCopied")]
    [InlineData(LocaKeys.Languages.LanguageKey.LanguageKeyKey, "Languages.LanguageKey")]
    [InlineData(LocaKeys.multiStageEvent.Ranking.TeamRankingName, "chestEvent.Ranking.TeamRankingName")]
    [InlineData(LocaKeys.multiStageEvent.multiStageEventKey, "MultiStageEvent")]
    [InlineData(LocaKeys.Overview.Headline, "mazeEvent.Overview.Headline")]
    [InlineData(LocaKeys.SortingOptions.Option_0, "Overview.SortingOptions.Option_0")]
    [InlineData(LocaKeys.ui.GenericNotifications.lostConnectionError, "ui.GenericNotifications.lostConnectionErrorMessage")]
    [InlineData(LocaKeys.Notifications.Energy.FirstTitle, "Notifications.Energy.Title.FirstTitle")]
    public void Keys_are_those_of_the_translations(string constant, string key) => Assert.Equal(key, constant);

    [Fact]
    public void Translated_texts_are_told_apart_by_their_keys()
    {
        // Equality and hash code use the key alone, so the English and the German text are equal.
        // The key as a plain string is not equal to the text object.
        var english = new TranslatedText("ready", "Ready!");
        Assert.Equal(english, new TranslatedText("ready", "Fertig!"));
        Assert.Equal(english.GetHashCode(), new TranslatedText("ready", "Fertig!").GetHashCode());
        Assert.False(english.Equals((object)english.Key));
    }
}
