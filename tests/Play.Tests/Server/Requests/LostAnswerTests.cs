/*
 * Plays against a test server whose requests or answers get lost, and checks that the player
 * neither loses work nor gets something twice. A script first waits until the game is connected or
 * has delivered its work, then sets a fault, acts, and looks at the screen, the amounts and the
 * requests that the server has seen. Faults are set for the next request to a path, or as a
 * disturbance that lasts until Disturb(null). Lists from Listen fill up while the game runs, so
 * they must be created before the event that they are to catch.
 */
using Pallmere.TestServer;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class LostAnswerTests
{
    private const string Batches = "/pallmere/zone/action";
    private const string Gifts = "/pallmere/pendingActions/collect";
    private const string SocketLogin = "/pallmere/socketserver/login";
    private const string Packs = "/pallmere/npcGacha/collectPack";

    /// <summary>
    /// The copy keeps everything else of WithWheat and changes only the level.
    /// </summary>
    private static readonly PlaySetup WithPack = OnlinePlayTests.WithWheat with { Level = 8 };

    [Fact]
    public void A_pack_can_be_opened_after_a_refusal_and_a_lost_request_and_its_cards_are_shown_though_the_answer_is_lost()
    {
        Player.PlayOnline(Script, WithPack);

        static IEnumerator Script(Player player)
        {
            yield return player.ClickHud("FriendshipHUDButton");
            yield return player.UntilShelf();
            // The same pack goes through three attempts: refused, lost before the server did the
            // work, and done with only the answer lost. The first two must leave the pack on the
            // shelf, or the next drop would have nothing to take.
            yield return player.BeRefused(Packs, player.DropOnBook(NpcGachaTutorialPack));
            yield return player.UntilShelf();
            yield return player.LoseAnswer(Packs, player.DropOnBook(NpcGachaTutorialPack), isDone: false);
            // After the lost request the shelf has to be opened from the HUD again, unlike after
            // the refusal.
            yield return player.ClickHud("FriendshipHUDButton");
            yield return player.UntilShelf();
            yield return player.LoseAnswer(Packs, player.DropOnBook(NpcGachaTutorialPack), nameof(RewardScreenView));
            // The server did the work of the last attempt, so the pack has to be gone although its
            // answer never came.
            Assert.Empty(player.Zone.GetStateContainer().Player.GachaPacks);
        }
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_gift_whose_delivery_is_lost_is_shown_within_seconds(bool hasLeft)
    {
        Player.PlayOnline(Script);

        IEnumerator Script(Player player)
        {
            yield return player.UntilConnected();
            yield return player.UntilDelivered();
            // The amount is read after both waits, so that nothing from the start of the game is
            // mistaken for the gift.
            var before = player.AmountOf(HardCurrency);
            yield return player.LoseAnswer(Gifts, Give(player), nameof(RewardScreenView), hasLeft);
            Assert.Equal(before + 3, player.AmountOf(HardCurrency));
        }

        // As an iterator, this adds the gift only when LoseAnswer takes its first step, not when
        // the argument is evaluated.
        static IEnumerator Give(Player player)
        {
            player.Server.Farm.AddPending(new ZoneChangeHardCurrencyAction { Amount = 3 });
            yield return null;
        }
    }

    [Fact]
    public void A_gift_that_waited_while_the_game_reconnected_is_there_within_seconds_though_its_delivery_is_lost()
    {
        Player.PlayOnline(Script);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilConnected();
            yield return player.UntilDelivered();
            var before = player.AmountOf(HardCurrency);
            yield return player.LoseAnswer(Gifts, Reconnect(player), nameof(RewardScreenView));
            Assert.Equal(before + 3, player.AmountOf(HardCurrency));
        }

        static IEnumerator Reconnect(Player player)
        {
            // The gift is added without a push and before the sockets are cut, so the game can't
            // hear of it from an announcement and has to ask for it.
            player.Server.Farm.AddPending(new ZoneChangeHardCurrencyAction { Amount = 3 }, pushes: false);
            player.Server.Sockets.CutAll();
            yield return null;
        }
    }

    [Fact]
    public void A_server_that_never_answers_when_asked_for_gifts_does_not_make_the_game_load_again_and_again()
    {
        // The fault is handed over with the arrangement of the server and is not lifted by the
        // script, so requests for gifts go without an answer in all three rounds.
        Player.PlayOnline(Script, arrange: static server => server.Relay.Break(Fault.CutAfterWork, Gifts));

        static IEnumerator Script(Player player)
        {
            var restarts = player.Listen<GameRestartedEvent>();
            for (var i = 0; i < 3; i++)
            {
                yield return player.UntilConnected();
                yield return player.Wait(3);
                // The count is taken before the cut, so the wait below ends only with a request
                // that was made after it.
                var asked = player.Server.RequestsTo(Gifts).Count;
                player.CutSockets();
                yield return player.Until(() => player.Server.RequestsTo(Gifts).Count > asked);
            }

            // A restart could still follow the last request, so the game gets three more seconds
            // before the list is checked.
            yield return player.Wait(3);
            Assert.Empty(restarts);
        }
    }

    [Fact]
    public void Who_returns_to_the_window_while_nobody_answers_stays_on_the_farm()
    {
        Player.PlayOnline(Script);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilConnected();
            yield return player.UntilDelivered();
            player.Disturb(Fault.Silence);
            player.Robot.Minimize();
            yield return player.Wait(1);
            player.Robot.Restore();
            yield return player.Wait(40);
            Assert.True(player.IsOpen<PlayerControlsHudView>());
        }
    }

    /// <summary>
    /// Both lengths of silence have to end in the same way: the game restarts and the harvest and
    /// the sale are still there.
    /// </summary>
    [Theory, InlineData(5), InlineData(40)]
    public void Work_on_the_farm_is_kept_though_a_request_gets_no_answer_meanwhile(int secondsOfSilence)
    {
        Player.PlayOnline(Script, OnlinePlayTests.WithWheat);

        IEnumerator Script(Player player)
        {
            yield return player.UntilDelivered();
            var restarts = player.Listen<GameRestartedEvent>();
            player.Disturb(Fault.Silence);
            // This request goes out into the silence and is the one that gets no answer. The
            // second of waiting puts it on its way before the work on the farm begins.
            player.Services.ServerRequestService.Request(new NicknameUpdateRequest("Wren"), null, null);
            yield return player.Wait(1);
            yield return player.Sweep(None, player.EntitiesOf(FarmPlot)[0]);
            OnlinePlayTests.SellOneWheat(player);
            // Read after the harvest and the sale but before the restart, so it is the amount that
            // has to survive.
            var wheat = player.AmountOf(Wheat);
            yield return player.Wait(secondsOfSilence);
            player.Disturb(null);
            yield return player.Until(() => restarts.Count > 0, seconds: 60);
            yield return player.UntilOutcome(nameof(GenericPopupView));
            Assert.Equal(wheat, player.AmountOf(Wheat));
        }
    }

    [Fact]
    public void Work_that_no_longer_fits_the_servers_farm_after_a_lost_answer_ends_in_a_fresh_farm_and_not_in_an_error()
    {
        Player.PlayOnline(Script, OnlinePlayTests.WithWheat);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilDelivered();
            var restarts = player.Listen<GameRestartedEvent>();
            player.Disturb(Fault.Silence);
            player.Services.ServerRequestService.Request(new NicknameUpdateRequest("Wren"), null, null);
            yield return player.Wait(1);
            OnlinePlayTests.SellOneWheat(player);
            yield return player.Wait(15);
            // Set while the silence still lasts, so that the refusal is ready for the first batch
            // that gets through once the disturbance ends.
            player.Server.FailNext(Batches, Fault.Answers(400, """{"errorCode":5}"""));
            player.Disturb(null);
            yield return player.Until(() => restarts.Count > 0, seconds: 60);
            yield return player.ReadPopup(Loca.GetText("ui.save.movesLost"));
            yield return player.UntilPlayable();
            yield return player.UntilDelivered();
            // The sale had brought the wheat from 9 to 8. The refused work is dropped with the old
            // farm, so the fresh one has 9 again.
            Assert.Equal(9, player.AmountOf(Wheat));
            player.AssertServerAgrees();
        }
    }

    [Fact]
    public void A_pack_that_a_silent_server_has_received_ends_after_seconds_in_a_fresh_farm()
    {
        Player.PlayOnline(Script, WithPack);

        static IEnumerator Script(Player player)
        {
            yield return player.ClickHud("FriendshipHUDButton");
            yield return player.UntilShelf();
            var end = new TaskCompletionSource();
            var restarts = player.Listen<GameRestartedEvent>();
            // Game time stands still while another thread works, and a held answer would keep it
            // waiting. The switch therefore stays off until the answer has been released.
            player.Robot.WaitsForOtherThreads = false;
            player.Server.FailNext(Packs, Fault.HoldUntil(end.Task));
            yield return player.DropOnBook(NpcGachaTutorialPack);
            // This must end while the answer is still held, which shows that the game gives up by
            // itself and doesn't need the server for it.
            yield return player.Robot.UntilArrived(() => restarts.Count > 0);
            end.SetResult();
            player.Robot.WaitsForOtherThreads = true;
            yield return player.UntilOutcome(nameof(RewardScreenView));
        }
    }

    /// <summary>
    /// The flag tells whether the server opened the pack before its answer was cut. If it did, the
    /// cards are shown after the restart, otherwise only a popup.
    /// </summary>
    [Theory]
    [InlineData(false, nameof(GenericPopupView))]
    [InlineData(true, nameof(RewardScreenView))]
    public void Who_has_no_work_stays_in_the_game_until_a_silent_server_answers(bool isPackOpened, string outcome)
    {
        Player.PlayOnline(Script, WithPack);

        IEnumerator Script(Player player)
        {
            yield return player.ClickHud("FriendshipHUDButton");
            yield return player.UntilShelf();
            yield return player.UntilDelivered();
            var restarts = player.Listen<GameRestartedEvent>();
            var notices = player.Listen<ShowNotificationTextEvent>();
            if (isPackOpened)
                player.Server.FailNext(Packs, Fault.CutAfterWork);
            player.Disturb(Fault.Silence);
            for (var i = 1; i <= 2; i++)
            {
                yield return player.DropOnBook(NpcGachaTutorialPack);
                // The list keeps the notices of earlier rounds, so round i waits for i of them:
                // one after the first drop, two after the second.
                yield return player.Until(() => notices.Count(static notice => notice.Text == "Please try again later.") == i);
                yield return player.UntilShelf();
            }

            yield return player.Wait(60);
            // Now the login of the socket is answered with 503 instead of silence. That is still
            // no reason to restart or to show a popup, as the check after ten seconds requires.
            player.Disturb(Fault.Answers(503), SocketLogin);
            yield return player.Wait(10);
            Assert.Equal((0, false), (restarts.Count, player.IsOpen<GenericPopupView>()));

            // The refusal with 401 is what finally makes the game restart. It is set before the
            // disturbance ends, so that the next login is sure to meet it.
            player.Server.FailNext(SocketLogin, Fault.Answers(401, "The server has been restarted."));
            player.Disturb(null);
            yield return player.Until(() => restarts.Count > 0, seconds: 60);
            // The pack was dropped twice, yet the server may have seen only one request for it.
            Assert.Single(player.Server.RequestsTo(Packs));
            yield return player.UntilOutcome(outcome);
        }
    }

    [Fact]
    public void While_work_can_not_be_delivered_a_pack_is_given_up_after_seconds_and_the_player_goes_on()
    {
        Player.PlayOnline(Script, WithPack);

        static IEnumerator Script(Player player)
        {
            yield return player.ClickHud("FriendshipHUDButton");
            yield return player.UntilShelf();
            yield return player.UntilDelivered();
            // Batches are cut before the server works on them, so the sale below stays undelivered
            // and the pack has to wait behind it.
            player.Disturb(Fault.CutBeforeWork, Batches);
            OnlinePlayTests.SellOneWheat(player);
            var notices = player.Listen<ShowNotificationTextEvent>();
            yield return player.DropOnBook(NpcGachaTutorialPack);
            yield return player.Until(() => notices.Exists(static notice => notice.Text == "Please try again later."));
            yield return player.UntilShelf();
            player.Disturb(null);
            yield return player.DropOnBook(NpcGachaTutorialPack);
            yield return player.UntilCards();
            // The second drop has shown its cards, so this one request is its own. The drop that
            // was given up never reached the server.
            Assert.Single(player.Server.RequestsTo(Packs));
        }
    }
}
