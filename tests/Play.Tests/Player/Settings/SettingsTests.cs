/*
 * Works the settings screen offline and online, and the survey popup that comes at level 15.
 * Offline, each control is changed and its effect read from the services, then the same check is
 * repeated after a restart to show that it was stored. Online, the buttons are clicked in a fixed
 * order and the opened addresses are compared once the script has ended. The survey test also
 * looks after a restart, to see that the popup stays away.
 */
using Pallmere.TestServer;
using static Pallmere.Game.Player.SettingsView;

namespace Pallmere.Play.Tests;

public sealed class SettingsTests
{
    [Fact]
    public void Offline_each_switch_acts_at_once_and_survives_a_restart()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            yield return player.OpenSettings();
            yield return player.Picture("settings");
            var view = player.Screen<SettingsView>();
            // Each switch gets a single click, which must leave it off; AssertChanged reads the
            // result from the services and from the switches.
            foreach (var toggle in (Toggle[])[view.ButtonToggleMusic, view.ButtonToggleSound, view.ButtonTogglePaymentConfirmation])
                yield return player.Click(toggle);
            yield return player.Click(view.GraphicsQualityDropdown);
            player.Robot.Hit(KeyCode.Escape);
            yield return player.Wait(0.5f);
            // Escape closes only the open dropdown; the settings screen beneath it has to stay
            // open.
            Assert.Equal((false, true), (view.GraphicsQualityDropdown.IsOpen, player.IsOpen<SettingsView>()));
            yield return player.Choose(view.GraphicsQualityDropdown, "Low");
            var world = player.Services.GameWorldReferenceService.GameCamera!;
            // Low turns off the world camera along with the three effects, and Medium has to bring
            // all four back.
            Assert.Equal((false, false, false, false), Drawn());
            yield return player.Choose(view.GraphicsQualityDropdown, "Medium");
            Assert.Equal((true, true, true, true), Drawn());
            yield return player.Choose(view.LanguageDropdown, "Deutsch");
            AssertChanged(player);
            yield return player.Picture("settings-german");

            foreach (var tab in (TabType[])[TabType.Data, TabType.Credits])
            {
                // The enum's number is used as an index into both the tabs and the pages, so these
                // two must keep the enum's order.
                yield return player.Click(view.Tabs.Tabs[(int)tab]);
                yield return player.Picture($"settings-{tab}");
                Assert.Empty(view.Pages[(int)tab].GetAllInChildren<Button>());
            }

            // The settings are already on the disk, in case the program crashes.
            var stored = File.ReadAllText(Path.Combine(DataFolder.Path, "preferences.json"));
            Assert.Contains(nameof(Locale.de_DE), stored);
            Assert.Contains("PerformanceLevel", stored);
            yield return player.Restart();
            yield return player.OpenSettings();
            AssertChanged(player);

            (bool World, bool Glow, bool Caustics, bool Refraction) Drawn() =>
                (world.Camera.Enabled, world.AllowBloom, world.AllowCaustics, world.AllowOpaquePassCapturing);
        }

        // Called once right after the changes and once after the restart, so it must look up the
        // screen and services anew each time.
        static void AssertChanged(Player player)
        {
            var view = player.Screen<SettingsView>();
            var services = player.Services;
            // Two switches cover three channels: with music and sound off, the ambient channel has
            // to be silent too.
            Assert.All(
                [AudioChannel.Music, AudioChannel.Effects, AudioChannel.Ambient],
                channel => Assert.Equal(AudioService.MinLoudnessLevel, services.AudioService.GetLoudness(channel)));
            Assert.False(services.SettingsService.IsPremiumConfirmationEnabled());
            Assert.Equal(1, services.PerformanceTuningService.GetPerformanceLevel());
            Assert.Equal((false, false, false),
                (view.ButtonToggleMusic.IsOn, view.ButtonToggleSound.IsOn, view.ButtonTogglePaymentConfirmation.IsOn));
            // Intersect keeps each text once, in the order found on the screen; sorting downwards
            // gives Musik, Mittel, Deutsch wherever they stand. All three must be there, so the
            // language and the quality name have both changed.
            Assert.Equal(["Musik", "Mittel", "Deutsch"], Player.TextsOf(view).Intersect(["Musik", "Mittel", "Deutsch"]).OrderDescending());
            // Both must be hidden offline: the player id and the tab for referring friends.
            Assert.False(view.PlayerIdGroup.ActiveSelf || view.Tabs.Tabs[(int)TabType.FriendReferral].SceneObject.ActiveSelf);
        }
    }

    [Fact]
    public void Online_the_links_lead_to_the_servers_pages_and_the_supports_badge_goes_once_it_was_seen()
    {
        using var links = new OpenedLinks();
        Player.PlayOnline(Script, new PlaySetup
        {
            NewGame = game => game.Player.HasUnseenSupportToolMessage = true,
            Configure = services => (services.UrlConfig.PrivacyPolicyFormat, services.UrlConfig.DiscordChannel) =
                ("https://pallmere.example/{0}/privacy", "https://pallmere.example/chat"),
        });
        // Six controls are clicked but only four lead to a page: copying the id and changing the
        // tab open nothing. The privacy address has its {0} filled with the language, and the two
        // failed support requests must add no link.
        Assert.Equal(["support", "chat", "en/privacy", "my-data"], links.Select(link => link["https://pallmere.example/".Length..]));

        static IEnumerator Script(Player player)
        {
            yield return player.OpenSettings();
            var view = player.Screen<SettingsView>();
            yield return player.Picture("settings-online");
            // The order matters: the second tab is clicked just before the controls that are used
            // on it, and the expected links follow the same order.
            foreach (var control in (Control[])[view.CopyPlayerIdButton, view.ButtonSupportTool, view.ButtonDiscordChannel,
                view.Tabs.Tabs[1], view.PrivacyPolicy, view.ButtonDeleteAccount])
            {
                yield return player.Click(control);
                yield return player.Wait(0.2f);
            }

            Assert.Equal("1", Clipboard.Text);
            Assert.False(view.ButtonTermsAndConditions.SceneObject.ActiveSelf);
            Assert.False(view.ConnectAccountsButton.IsRunning, "A desktop has no account to connect with.");

            yield return player.Click(view.Tabs.Tabs[0]);
            // Two ways to get no address: the connection is cut before the server does the work,
            // or it answers with success but an empty object. Both must end in the same popup.
            foreach (var fault in (Fault[])[Fault.CutBeforeWork, Fault.Answers(200, "{}")])
            {
                player.Server.FailNext("/pallmere/support/urls", fault);
                yield return player.Click(view.ButtonSupportTool);
                yield return player.ReadPopup(Loca.GetText("ui.system.noPage"));
            }

            yield return player.Escape();
            yield return player.UntilDelivered();
            // Asks the server's own copy of the farm, hence the wait for delivery before it. The
            // game began with the message unseen, so the flag must have been cleared by opening
            // the support page.
            Assert.False(player.Server.Farm.Zone.AccountLogic.HasUnseenSupportToolMessage());
        }
    }

    [Fact]
    public void With_its_address_the_survey_comes_once_at_level_15()
    {
        using var links = new OpenedLinks();
        Player.Play(Script, new PlaySetup
        {
            Level = 15, WaitsForGame = false, Configure = services => services.UrlConfig.SurveyURL = "https://pallmere.example/survey",
        });
        Assert.Equal(["https://pallmere.example/survey"], links);

        static IEnumerator Script(Player player)
        {
            // The setup doesn't wait for the game, so the script itself waits for the popup.
            yield return player.UntilOpen<SurveyPopupView>();
            yield return player.Wait(1);
            yield return player.Picture("survey");
            yield return player.Click<SurveyPopupView>("SurveyLinkButton");
            yield return player.Wait(1);
            Assert.False(player.IsOpen<SurveyPopupView>());
            yield return player.Restart();
            // A missing popup proves something only once the zone is running and it has had a
            // second to appear.
            yield return player.Until(() => player.IsInActiveZone);
            yield return player.Wait(1);
            Assert.False(player.IsOpen<SurveyPopupView>());
        }
    }
}
