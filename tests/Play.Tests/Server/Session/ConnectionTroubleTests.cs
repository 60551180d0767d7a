/*
 * Runs scripted online sessions against a test server whose answers are made to fail, and checks
 * that the windows shown lead back into a playable game. A test hands PlayOnline a setup and a
 * coroutine; the coroutine queues faults with FailNext or Disturb, causes the requests by a
 * restart, an event or a sale, and then presses the buttons a player would. Faults have to be in
 * place before the step that sends the request. Confirm and Retry handle the two kinds of window,
 * and AssertPlays proves recovery by a sale that the server must accept. That sale costs one
 * wheat, which matters where amounts are compared.
 */
using Pallmere.TestServer;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Play.Tests.OnlinePlayTests;

namespace Pallmere.Play.Tests;

public sealed class ConnectionTroubleTests
{
    private const string Batches = "/pallmere/zone/action";
    private const string Login = "/core/api/account/play";
    private const string Refused = """{"error":"CREDENTIALS_INVALID"}""";

    /// <summary>
    /// The copy made by "with" leaves WithWheat untouched. Scripts that use this setup begin before
    /// the game is ready, so they meet the start's own windows or wait for UntilPlayable
    /// themselves.
    /// </summary>
    private static readonly PlaySetup FromTheStart = WithWheat with { WaitsForGame = false };

    /// <summary>
    /// The order of the confirmations follows the order in which the start meets its troubles. No
    /// network comes first, then direct-play fails twice, with 503 named as an update and the cut
    /// as an unreachable server. The three /pallmere faults queued after these take two presses of
    /// Retry, and the 503 for the texts is named as an update again.
    /// </summary>
    [Fact]
    public void Every_trouble_of_a_first_start_has_a_button_that_leads_on()
    {
        // Shared by the CanReach callback and the script, which is why Script can not be static.
        // Setting it to true in the script changes what the running game is told at its next
        // check.
        var isConnected = false;
        Player.PlayOnline(
            Script, FromTheStart with { Configure = services => services.NetworkStateMachine.CanReach = _ => isConnected }, Arrange);

        static void Arrange(GameServer server)
        {
            server.World.Flags[nameof(GameFeatureFlags.DOWNLOADABLE_TRANSLATIONS)] = true;
            // Two faults on one path are used up in the order they were queued, so the 503 has to
            // stand before the cut to match the confirmations in the script.
            server.FailNext("/core/api/account/direct-play", Fault.Answers(503));
            server.FailNext("/core/api/account/direct-play", Fault.CutBeforeWork);
            server.FailNext("/pallmere/socketserver/login", Fault.Answers(500));
            server.FailNext("/pallmere/getInitialData", Fault.Answers(200, """{"unheardOf":1}"""));
            server.FailNext("/pallmere/gameDesign/getIndividualStagesData", Fault.CutBeforeWork);
            server.FailNext("/pallmere/localization/getLocalization", Fault.Answers(503));
        }

        IEnumerator Script(Player player)
        {
            yield return player.UntilOpen<GenericPopupView>();
            // Checked while the network still counts as unreachable: the game must not have sent a
            // request before it showed the popup.
            Assert.Empty(player.Server.Requests);
            isConnected = true;
            yield return Confirm(player, "networkUnreachableErrorMessage");
            yield return Confirm(player, "serverUpdateErrorMessage");
            yield return Confirm(player, "serverUnreachableErrorMessage");
            yield return Retry(player);
            yield return Retry(player);
            yield return Confirm(player, "serverUpdateErrorMessage");
            yield return AssertPlays(player);
            // The failed direct-play requests and their repetitions must not leave further
            // accounts behind.
            Assert.Single(player.Server.Portal.Accounts);
        }
    }

    /// <summary>
    /// Two failures of the login are told apart by their window: an answer of 500 opens the generic
    /// popup, a cut connection the retry dialog. After that the server refuses the credentials
    /// themselves, and the player first keeps the old farm and then gives it up.
    /// </summary>
    [Fact]
    public void A_failed_login_opens_one_window_that_leads_into_the_game_and_lost_credentials_can_be_reset()
    {
        Player.PlayOnline(Script, FromTheStart);

        static IEnumerator Script(Player player)
        {
            foreach (var isRefused in (bool[])[true, false])
            {
                yield return player.UntilPlayable();
                player.Server.FailNext(Login, isRefused ? Fault.Answers(500) : Fault.CutBeforeWork);
                yield return player.Restart();
                yield return player.Until(() => player.IsOpen<GenericPopupView>() || player.IsOpen<RetryConnectDialog>());
                // The wait above ends with whichever window comes first. The extra second gives a
                // wrong second window time to appear, and the pair compared below then demands
                // exactly one: (true, false) for the 500, (false, true) for the cut.
                yield return player.Wait(1);
                yield return player.Picture($"login-failed-{isRefused}");
                Assert.Equal((isRefused, !isRefused), (player.IsOpen<GenericPopupView>(), player.IsOpen<RetryConnectDialog>()));
                yield return isRefused ? Confirm(player, "authenticationFailedErrorMessage") : Retry(player);
                yield return AssertPlays(player);
            }

            player.Server.Account.Password = "changed elsewhere";
            RefuseLogin(player);
            yield return player.Restart();
            yield return player.Click<GenericPopupView>("RedButton");
            yield return player.Wait(0.6f);
            yield return player.Picture("new-farm-question");
            yield return player.ReadPopup("your old one (Farmer, level 1) will be gone for good");
            yield return AssertPlays(player);
            // Reading the question through ReadPopup has not started a new farm: the player is
            // still on account 1. The second round goes through AccountTests.Leave instead and
            // ends on account 2.
            Assert.Equal("1", player.Services.NetworkService.AccountId);

            RefuseLogin(player);
            player.Publish(new RestartGameAction());
            yield return player.Click<GenericPopupView>("RedButton");
            yield return AccountTests.Leave(player);
            yield return AssertPlays(player);
            Assert.Equal("2", player.Services.NetworkService.AccountId);
        }
    }

    /// <summary>
    /// Makes the stored login unreadable by taking away the folder "keys". The first time the
    /// folder comes back and the old account goes on; the second time it is gone for good and the
    /// player chooses a new farm.
    /// </summary>
    [Fact]
    public void A_login_that_can_not_be_read_any_more_is_asked_about_before_a_new_farm_begins()
    {
        Player.PlayOnline(Script, FromTheStart);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilPlayable();
            var keys = Path.Combine(DataFolder.Path, "keys");
            var elsewhere = Path.Combine(DataFolder.Path, "elsewhere");
            Directory.Move(keys, elsewhere);
            yield return player.Restart();
            yield return Ask(player);
            yield return player.Picture("login-unreadable");
            // The question is still open here, so no second account may have been created before
            // the player has answered.
            Assert.Single(player.Server.Portal.Accounts);

            // The restart has made a new "keys" folder. It must go first, because Directory.Move
            // fails when its destination exists.
            Directory.Delete(keys, recursive: true);
            Directory.Move(elsewhere, keys);
            yield return player.Click<GenericPopupView>("GreenButton");
            yield return AssertPlays(player);
            Assert.Equal("1", player.Services.NetworkService.AccountId);

            Directory.Delete(keys, recursive: true);
            yield return player.Restart();
            yield return Ask(player);
            yield return player.Click<GenericPopupView>("RedButton");
            yield return AssertPlays(player);
            // Another start shows that the login of the new farm was stored in a readable form: no
            // question comes up, and the account is still 2.
            yield return player.Restart();
            yield return AssertPlays(player);
            Assert.Equal("2", player.Services.NetworkService.AccountId);
        }

        static IEnumerator Ask(Player player)
        {
            yield return player.UntilOpen<GenericPopupView>();
            Assert.Contains(Loca.GetText("ui.save.loginUnreadable"), Player.TextsOf(player.Screen<GenericPopupView>()));
            yield return player.Wait(0.5f);
        }
    }

    /// <summary>
    /// The restart is published without waiting for it to finish, so the 401 for the socket login
    /// must already be queued by then. Retry then has to work although the restart was interrupted
    /// halfway.
    /// </summary>
    [Fact]
    public void A_session_that_is_refused_while_the_old_world_still_unloads_can_be_tried_again()
    {
        Player.PlayOnline(Script, WithWheat);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilDelivered();
            player.Server.FailNext("/pallmere/socketserver/login", Fault.Answers(401));
            player.Publish(new RestartGameAction());
            yield return Retry(player);
            yield return AssertPlays(player);
        }
    }

    /// <summary>
    /// Silence means that requests get no answer, rather than an error. The loading screen has to
    /// say so first, and later the retry dialog opens. The second wait begins when the first has
    /// ended, so its 20 seconds come on top of the 10.
    /// </summary>
    [Fact]
    public void A_silent_server_is_named_while_the_game_loads_and_only_one_request_waits_for_it()
    {
        Player.PlayOnline(Script, WithWheat);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilDelivered();
            player.Disturb(Fault.Silence, "/pallmere/*");
            player.Publish(new RestartGameAction());
            yield return player.UntilOpen<LoadingScreen>();
            var text = Loca.GetText("ui.widgets.serverIsLate");
            yield return player.Until(() => Player.TextsOf(player.Screen<LoadingScreen>()).Contains(text), seconds: 10);
            yield return player.Picture("loading-late");
            yield return player.Until(player.IsOpen<RetryConnectDialog>, seconds: 20);
            // Lifted before the button is pressed, so that the repeated request gets its answer.
            player.Disturb(null);
            yield return Retry(player);
            yield return AssertPlays(player);
        }
    }

    [Fact]
    public void Who_tries_again_in_vain_is_logged_in_anew_because_the_address_may_have_changed()
    {
        Player.PlayOnline(Script, WithWheat);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilDelivered();
            player.Disturb(Fault.CutBeforeWork, "/pallmere/*");
            player.Publish(new RestartGameAction());
            var logins = 0;
            for (var i = 0; i < 3; i++)
            {
                yield return player.UntilOpen<RetryConnectDialog>();
                // Read anew before each press, so after the loop it holds the count before the
                // third one. If that was 1, the wait below ends at 2. Reading it after the press
                // could already include the new login.
                logins = player.Server.RequestsTo(Login).Count;
                yield return Retry(player);
            }

            yield return player.Until(() => player.Server.RequestsTo(Login).Count == logins + 1);
            player.Disturb(null);
            yield return Retry(player);
            yield return AssertPlays(player);
        }
    }

    /// <summary>
    /// Follows the wheat through several losses: 9 at the start, 20 with the gift, 19 after a sale.
    /// The sale in the lost session is undone, the one during 55 minutes without connection is
    /// kept, and the one during a whole hour is undone again. An outdated version is the one loss
    /// from which no way leads back into the game.
    /// </summary>
    [Fact]
    public void A_running_game_finds_its_way_back_from_each_loss_but_that_of_its_version()
    {
        Player.PlayOnline(Script, WithWheat);

        static IEnumerator Script(Player player)
        {
            var server = player.Server;
            yield return player.UntilConnected();
            // Without a push the gift stays unnoticed on the server, so its arrival proves that
            // coming to the foreground made the game load its state again.
            server.Farm.AddPending(new ZoneChangeInventoryAction { Item = new ZoneIntData(Wheat, 11) }, pushes: false);
            var loadingScreens = player.Listen<LoadingScreenOpenedEvent>();
            player.Publish(new ApplicationBroughtToForegroundEvent());
            yield return player.Until(() => server.Sockets.Handshakes == 2 && player.AmountOf(Wheat) == 20);
            Assert.Single(loadingScreens);
            yield return AssertPlays(player);

            // This is what happens when the player logs in on another device.
            server.Account.SessionId = "another";
            // The sale makes the game send something with the session that is no longer valid. It
            // lowers the wheat from 19 to 18 locally, and the restart brings back the server's 19.
            SellOneWheat(player);
            yield return player.RestartingBy(Confirm(player, "sessionInvalidErrorMessage"));
            Assert.Equal(19, player.AmountOf(Wheat));
            yield return player.ReadPopup("undone");
            yield return AssertPlays(player);

            // The connection is lost for most of an hour, and then for a whole one.
            yield return LoseConnectionFor(TimeSpan.FromMinutes(55));
            yield return player.UntilDelivered();
            // AssertPlays had left 18, and the sale made during the 55 minutes was delivered
            // afterwards, which gives 17.
            Assert.Equal(17, player.AmountOf(Wheat));
            yield return player.RestartingBy(LoseConnectionFor(TimeSpan.FromHours(1), isInBackground: true));
            yield return player.ReadPopup("undone");
            yield return AssertPlays(player);

            using var links = new OpenedLinks();
            player.Services.MobileStorePageHandler.DefaultUrl = "https://pallmere.example/download";
            server.ClientVersion = "99.0.0";
            SellOneWheat(player);
            yield return player.UntilOpen<VersionIncompatibleDialogView>();
            // Escape must not close this dialog: its button is pressed right after, and even then
            // it is still the first of the open views.
            yield return player.Escape();
            yield return player.Picture("version");
            yield return player.Click<VersionIncompatibleDialogView>("RedirectToUpdateButton");
            Assert.Equal(["https://pallmere.example/download"], links);
            Assert.Equal("VersionIncompatibleDialogView", player.OpenViews.First());

            // Fails the batch that carries one sale, then lets the given time pass. The clock may
            // jump only after the server has seen the request, otherwise the sale would not yet
            // have been sent when the connection is lost.
            IEnumerator LoseConnectionFor(TimeSpan span, bool isInBackground = false)
            {
                var sent = server.RequestsTo(Batches).Count;
                server.FailNext(Batches, Fault.CutBeforeWork);
                SellOneWheat(player);
                yield return player.Until(() => server.RequestsTo(Batches).Count > sent);
                Time.Skip(span);
                if (isInBackground)
                    player.Publish(new ApplicationLifecycleChangedEvent(AppLifecycle.ToForeground));
            }
        }
    }

    /// <summary>
    /// PlayOnline adds an account before the game starts, so that one has id 1 and the player's own
    /// farm becomes id 2. Switching therefore ends on 1 and cancelling stays on 2.
    /// </summary>
    [Theory]
    [InlineData("SwitchButton", "1")]
    [InlineData("CancelButton", "2")]
    public void With_single_sign_on_a_start_links_the_farm_and_asks_when_the_account_has_another(string choice, string account)
    {
        using var platform = new SignInPlugin();
        Player.PlayOnline(Script, FromTheStart with { Settings = "\"singleSignOn\": true" }, server => server.Portal.AddAccount());

        IEnumerator Script(Player player)
        {
            yield return player.UntilPlayable();
            var accounts = player.Server.Portal.Accounts;
            // Remove returns true only if the link was there, which proves that the first start
            // made it. Giving the same token to the other account then creates the conflict that
            // the next start has to ask about.
            Assert.True(accounts[1].Networks.Remove("GOOGLE_PLAY"));
            accounts[0].Networks["GOOGLE_PLAY"] = SignInPlugin.Token;
            player.Publish(new RestartGameAction());
            yield return player.Click<SwitchAccountPopupView>(choice);
            yield return AssertPlays(player);
            Assert.Equal(account, player.Services.NetworkService.AccountId);
        }
    }

    /// <summary>
    /// The server exists just to give the market a real address and to count what reaches it. The
    /// sale would cause a batch in online play, and three seconds give it time to be sent.
    /// </summary>
    [Fact]
    public void Without_a_host_no_connection_is_opened_even_to_a_market()
    {
        using var server = new GameServer();
        Player.Play(Script, WithWheat with { Settings = $$""" "markets": [{ "id": "Eu", "url": "{{server.Address}}", "group": "Production" }] """ });
        Assert.Equal((0, 0), (server.Requests.Count, server.Sockets.Handshakes));

        static IEnumerator Script(Player player)
        {
            SellOneWheat(player);
            yield return player.Wait(3);
        }
    }

    /// <summary>Refuses the next login both with the password and with the token.</summary>
    internal static void RefuseLogin(Player player)
    {
        // Both refusals are queued at once. If a start makes just one login, the other refusal
        // stays and hits a later one.
        for (var login = 0; login < 2; login++)
            player.Server.FailNext(Login, Fault.Answers(401, Refused));
    }

    private static IEnumerator Confirm(Player player, string message)
    {
        var text = Loca.GetText($"ui.GenericNotifications.{message}");
        // Waits for the text and not merely for an open popup, since the popup of the previous
        // trouble may still be there. The message is also passed as the name of the wait.
        yield return player.Until(
            () => player.IsOpen<GenericPopupView>() && Player.TextsOf(player.Screen<GenericPopupView>()).Contains(text), what: message);
        yield return player.Click<GenericPopupView>("GreenButton");
    }

    private static IEnumerator Retry(Player player)
    {
        yield return player.Click<RetryConnectDialog>("RetryButton");
        // Gives the pressed dialog time to close, so that a following wait for the same dialog
        // does not find the old one.
        yield return player.Wait(0.6f);
    }

    /// <summary>
    /// Sells one wheat, so the player needs at least one, and callers that compare amounts must
    /// count it. The comparison with the server makes sense only after delivery, because until then
    /// the game is ahead by the sale.
    /// </summary>
    private static IEnumerator AssertPlays(Player player)
    {
        yield return player.UntilPlayable();
        SellOneWheat(player);
        yield return player.UntilDelivered();
        player.AssertServerAgrees();
        Assert.False(player.IsOpen<GenericPopupView>() || player.IsOpen<RetryConnectDialog>() || player.IsOpen<LoadingScreen>());
    }
}
