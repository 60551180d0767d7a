using Shared;

namespace Pallmere.Play.Tests;

public sealed class LanguageTests
{
    [Fact]
    public void A_new_language_reaches_the_screen_of_the_running_game()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var subject = new SceneObject("Notice", transform: new Rectangle());
            var label = subject.Add<Label>();
            subject.Add<LocalizedTextUiText>().Set(LocaKeys.ui.buildMenu.buildingRequired, ["Mühle"]);
            Assert.Equal("Requires: Mühle", label.Text);

            LocalizationService.Instance.Switch(Locale.de_DE);
            yield return null;
            Assert.Equal("Benötigt: Mühle", label.Text);
            Assert.Equal("Tage", LocalizationService.Instance.GetText(LocaKeys.ui.DateTime.daysLong, 3));
        }
    }
}
