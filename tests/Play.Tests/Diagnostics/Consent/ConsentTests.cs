/*
 * Plays the consent screen against a server on a phone and on the desktop. The phone script goes
 * through one account's life in a fixed order: closing the screen without an answer, answering,
 * restarting, losing the stored answer and leaving the account. Each step builds on the state that
 * the one before left on the server and the device. The marketing journal, read from its file,
 * shows what an answer really sets in motion.
 */
namespace Pallmere.Play.Tests;

public sealed class ConsentTests
{
    private static readonly PlaySetup OnAPhone = new() { Platform = PlatformKind.Android };

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void On_a_phone_the_answer_is_stored_with_the_account_and_only_a_yes_starts_the_journal(bool allows)
    {
        Player.PlayOnline(Script, OnAPhone, static server => server.World.Flags["CMP_FRAMEWORK"] = true);

        IEnumerator Script(Player player)
        {
            // Marketing is allowed on the account in both cases, so that the answer alone makes
            // the difference in the journal. The restart follows so that the game starts with this
            // account state.
            player.Server.Account.AllowsMarketing = true;
            yield return player.Restart();
            yield return player.OpenSettings(SettingsView.TabType.Data);
            yield return Ask(player);
            yield return player.Picture("consent");
            yield return player.Escape();
            yield return player.UntilClosed<ConsentView>();
            // Escape closes the screen without counting as an answer: nothing is stored, not even
            // a refusal.
            Assert.Equal((false, null), (player.Services.ConsentManagementService.HasConsent(), player.Server.Account.Consent));

            yield return Ask(player);
            yield return player.Click<ConsentView>(allows ? "AllowButton" : "DenyButton");
            yield return player.Until(() => TrackingTests.Received(player, "cmp-layer-close").Count == 1);
            Assert.Equal(player.Services.ConsentManagementService.GetControllerId(), player.Server.Account.Consent);
            // The layer was opened twice but reported as closed once, since leaving it with Escape
            // sends no such event.
            Assert.Equal(2, TrackingTests.Received(player, "cmp-layer-open").Count);
            // Even a yes doesn't bring this entry into the journal of the running game; it is
            // expected only after the restart below.
            Assert.DoesNotContain("ready-to-play", Journal());

            yield return player.Restart();
            Assert.True(player.Services.ConsentManagementService.HasConsent());
            // HasConsent is true after a refusal too, so it tells that there is an answer, not
            // which one. The journal tells them apart: a no must leave it empty.
            Assert.Equal((allows, allows), (Journal() != "", Journal().Contains("ready-to-play")));

            // An account without an answer doesn't use the answer of the device.
            player.Server.Account.Consent = null;
            yield return player.Restart();
            Assert.False(player.Services.ConsentManagementService.HasConsent());

            // The same applies to an account that replaces another one while the program is running.
            yield return player.OpenSettings(SettingsView.TabType.Data);
            yield return Ask(player);
            yield return player.Click<ConsentView>("AllowButton");
            yield return player.Until(player.Services.ConsentManagementService.HasConsent);
            ConnectionTroubleTests.RefuseLogin(player);
            player.Publish(new RestartGameAction());
            yield return player.Click<GenericPopupView>("RedButton");
            yield return AccountTests.Leave(player);
            yield return player.UntilPlayable();
            // The yes was given just before the account was left, so a true here would mean that
            // it had leaked into the next account.
            Assert.False(player.Services.ConsentManagementService.HasConsent());
        }
    }

    [Fact]
    public void On_the_desktop_nobody_is_asked()
    {
        Player.PlayOnline(Script, arrange: static server => server.World.Flags["CMP_FRAMEWORK"] = true);

        static IEnumerator Script(Player player)
        {
            player.Services.ConsentManagementService.OpenConsentLayer();
            yield return player.Wait(1);
            // On the desktop consent counts as given without a question, and even an explicit
            // request opens no screen.
            Assert.Equal((true, false), (player.Services.ConsentManagementService.HasConsent(), player.IsOpen<ConsentView>()));
        }
    }

    /// <summary>
    /// A missing file reads as an empty journal, so the tests needn't tell the two apart.
    /// </summary>
    private static string Journal() => File.Exists(MarketingJournal.FilePath) ? File.ReadAllText(MarketingJournal.FilePath) : "";

    private static IEnumerator Ask(Player player)
    {
        yield return player.Click<SettingsView>("PersonalizedAdConsentButton");
        yield return player.UntilOpen<ConsentView>();
        yield return player.Wait(0.5f);
    }
}
