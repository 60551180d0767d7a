/*
 * Switches the language of a running game and checks the texts that result, first directly through
 * the localization service and then through the settings screen against a test server. The online
 * scripts cut requests off before the server does its work, and then go on to the main HUD to show
 * that the game carries on.
 */
using Pallmere.TestServer;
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
            // The label is not set again here; one frame after the switch it has to show the
            // German text with its argument Mühle kept.
            yield return null;
            Assert.Equal("Benötigt: Mühle", label.Text);
            Assert.Equal("Tage", LocalizationService.Instance.GetText(LocaKeys.ui.DateTime.daysLong, 3));
        }
    }

    [Fact]
    public void A_server_that_misses_the_change_disturbs_nobody()
    {
        Player.PlayOnline(Script);

        static IEnumerator Script(Player player)
        {
            const string path = "/core/api/tracking/update-locale";
            yield return player.OpenSettings();
            player.Server.FailNext(path, Fault.CutBeforeWork);
            yield return player.Choose(player.Screen<SettingsView>().LanguageDropdown, "Deutsch");
            // Without this wait the script could leave the settings before the failing request was
            // sent, and would prove nothing.
            yield return player.Until(() => player.Server.RequestsTo(path).Count > 0);
            yield return player.Wait(1);
            yield return player.Escape();
            yield return player.UntilMainHud();
        }
    }

    [Fact]
    public void A_language_can_be_chosen_during_an_outage_and_its_new_texts_come_with_the_next_start()
    {
        Player.PlayOnline(Script, arrange: static server =>
        {
            server.World.Flags[nameof(GameFeatureFlags.DOWNLOADABLE_TRANSLATIONS)] = true;
            // The server's word differs from the Weizen expected during the outage, so the text
            // itself tells where it came from.
            server.Design.SetTexts(Locale.de_DE, """{ "Wheat.name": "Dinkel" }""");
        });

        static IEnumerator Script(Player player)
        {
            yield return player.OpenSettings();
            player.Disturb(Fault.CutBeforeWork);
            yield return player.Choose(player.Screen<SettingsView>().LanguageDropdown, "Deutsch");
            yield return player.Wait(3);
            Assert.Equal("Weizen", Loca.GetText("Wheat.name"));
            yield return player.Escape();
            yield return player.UntilMainHud();

            // The connection has to be back before the restart, because the new start is what
            // brings the server's text.
            player.Disturb(null);
            yield return player.Restart();
            yield return player.UntilMainHud();
            Assert.Equal("Dinkel", Loca.GetText("Wheat.name"));
        }
    }
}
