/*
 * Plays online against a test server and checks that the state in the game and on the server stay
 * the same through restarts, refused or lost answers, pushes and changed content. PlayOnline
 * starts the game with a setup, lets an optional callback prepare the server, and runs the script.
 * Scripts typically sell wheat to cause a batch, wait with UntilDelivered and then call
 * AssertServerAgrees, which has to come after the delivery. WithWheat and SellOneWheat also serve
 * the tests of connection trouble.
 */
using Pallmere.Design;
using Pallmere.TestServer;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class OnlinePlayTests
{
    private const string Batches = "/pallmere/zone/action";

    /// <summary>
    /// The amounts expected in the tests count from these 9 wheat, so changing the number changes
    /// them too: 14 after a gift of 5, 8 after one sale.
    /// </summary>
    internal static readonly PlaySetup WithWheat = new() { NewGame = game => game.Player.StorageContent = [new ZoneIntData(Wheat, 9)] };

    internal static void SellOneWheat(Player player) => SaveTests.Sell(player, 1);

    [Fact]
    public void A_guest_plays_closes_the_window_at_once_and_finds_all_again()
    {
        Player.PlayOnline(Script, new PlaySetup { Level = 8 });

        static IEnumerator Script(Player player)
        {
            // Any online play that wrote to the offline save would replace this text, which is
            // compared again at the end.
            var offlineSave = "The offline game";
            File.WriteAllText(Player.SavePath, offlineSave);
            yield return player.UntilDelivered();
            player.AssertServerAgrees();

            yield return player.Sweep(None, [.. player.EntitiesOf(FarmPlot).Take(2)]);
            yield return player.Until(() => player.AmountOf(Wheat) > 0);
            yield return player.ClickHud("FriendshipHUDButton");
            yield return player.UntilShelf();
            yield return player.DropOnBook(NpcGachaTutorialPack);
            yield return player.UntilCards();
            SellOneWheat(player);
            var wheat = player.AmountOf(Wheat);
            var coins = player.AmountOf(SoftCurrency);
            // Makes sure the sale has not been sent yet. Otherwise the restart would not show that
            // unsent actions survive it.
            Assert.True(player.Services.ZoneActionQueueService.HasQueuedZoneActionsOrBatch());
            yield return player.Restart(TimeSpan.FromMinutes(1));

            // Compared before the delivery, so the amounts must come from the game's own replay of
            // what was still queued.
            Assert.Equal((wheat, coins), (player.AmountOf(Wheat), player.AmountOf(SoftCurrency)));
            yield return player.UntilDelivered();
            player.AssertServerAgrees();
            Assert.Empty(player.Zone.GetStateContainer().Player.GachaPacks);
            // The pack was opened before the restart and must not be requested a second time by
            // the replay.
            Assert.Single(player.Server.RequestsTo("/pallmere/npcGacha/collectPack"));
            Assert.Single(player.Server.Portal.Accounts);
            // Two starts, but one login of this kind: a guest's first start goes through
            // direct-play, and the restart uses the stored login.
            Assert.Single(player.Server.RequestsTo("/core/api/account/play"));
            Assert.Empty(player.Server.Design.Downloads);
            Assert.Equal(offlineSave, File.ReadAllText(Player.SavePath));
            yield return player.Picture("online-farm");
        }
    }

    [Fact]
    public void A_refused_batch_opens_the_error_screen_whose_restart_loads_the_servers_state()
    {
        Player.PlayOnline(Script, WithWheat);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilDelivered();
            SellOneWheat(player);
            // The wheat is given in the game alone. It then has 9 - 1 + 50 = 58 and can sell 50,
            // while the server knows of 9 at most and refuses.
            player.Give(Wheat, 50);
            SaveTests.Sell(player, 50);
            yield return player.UntilOpen<PublicErrorScreenView>();
            yield return player.Wait(1);
            yield return player.Picture("online-refused");
            Assert.Single(player.Server.World.Refusals);
            // This refusal was expected and is checked, so it is taken out of the list before play
            // goes on.
            player.Server.World.Refusals.Clear();

            yield return player.Click<PublicErrorScreenView>("ReloadGameButton");
            yield return player.UntilPlayable();
            // Back at 9 and not 8: the single sale made before the refused one is undone as well.
            Assert.Equal(9, player.AmountOf(Wheat));
            SellOneWheat(player);
            yield return player.UntilDelivered();
            player.AssertServerAgrees();
        }
    }

    [Fact]
    public void A_push_brings_a_pending_gift_also_after_the_socket_was_cut()
    {
        Player.PlayOnline(Script, WithWheat);

        static IEnumerator Script(Player player)
        {
            var drops = player.Listen<StompDisconnectedEvent>();
            yield return player.UntilConnected();
            player.Server.Sockets.CutAll();
            // Without this wait the next one could end at once, because the game may not have
            // noticed the cut yet and still count as connected.
            yield return player.Until(() => drops.Count > 0);
            yield return player.UntilConnected();

            player.Server.Farm.AddPending(new ZoneChangeInventoryAction { Item = new ZoneIntData(Wheat, 5) });
            // 9 + 5. Nothing restarts the game here, so the gift has to come through the push over
            // the new socket.
            yield return player.Until(() => player.AmountOf(Wheat) == 14);
            SellOneWheat(player);
            yield return player.UntilDelivered();
            player.AssertServerAgrees();
        }
    }

    /// <summary>
    /// The first sending is carried out but its answer is cut, the second is answered with 500, and
    /// the third succeeds. The nickname request is made right after the sale and must stay behind
    /// until the batch has been accepted.
    /// </summary>
    [Fact]
    public void A_batch_whose_answer_is_lost_counts_once_and_a_request_waits_for_it()
    {
        Player.PlayOnline(Script, WithWheat);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilDelivered();
            var server = player.Server;
            var before = player.Server.Requests.Count;
            server.FailNext(Batches, Fault.CutAfterWork);
            server.FailNext(Batches, Fault.Answers(500));
            SellOneWheat(player);
            player.Services.ServerRequestService.Request(new NicknameUpdateRequest("Wren"), null, null);
            yield return player.Until(() => player.Services.ZoneInfoService.Player.Customization.CharacterName == "Wren");

            // Tracking requests come at times of their own and would disturb the expected order,
            // so they are left out.
            var sent = server.Requests.Skip(before).Where(request => request.Path != "/pallmere/tracking").ToList();
            Assert.Equal([Batches, Batches, Batches, "/pallmere/account/updateNickname"], sent.Select(request => request.Path));
            Assert.Contains("Mode=FlushedBeforeServerRequest Actions=1 SendingAttempt=3", sent[2].Text("context"));
            // 9 - 1. Had the server's work from the first sending been repeated, the two sides
            // would no longer agree below.
            Assert.Equal(8, player.AmountOf(Wheat));
            player.AssertServerAgrees();
        }
    }

    [Fact]
    public void A_journey_is_replayed_and_the_next_start_is_at_its_end()
    {
        Player.PlayOnline(Script, new PlaySetup { AfterQuest = "MendWindmill", WaitsForGame = false });

        static IEnumerator Script(Player player)
        {
            yield return player.UntilPlayable();
            yield return player.Travel(EntityIdConstants.StageC1S1);
            yield return player.Restart();
            yield return player.Until(() => player.IsInActiveZone);
            // Checked before the delivery, right when the zone becomes active, so the start itself
            // must have led to the end of the journey.
            Assert.Equal(EntityIdConstants.StageC1S1, player.CurrentStage);
            yield return player.UntilDelivered();
            player.AssertServerAgrees();
        }
    }

    [Fact]
    public void In_place_of_damaged_texts_the_built_in_ones_are_shown()
    {
        Player.PlayOnline(Script, WithWheat, server =>
        {
            server.World.Flags[nameof(GameFeatureFlags.DOWNLOADABLE_TRANSLATIONS)] = true;
            // The JSON breaks off inside a string and can not be parsed. The script checks that it
            // was downloaded and that the built-in name is shown all the same.
            server.Design.SetTexts(Locale.en_DK, """{ "Wheat.name": "Spe""");
        });

        static IEnumerator Script(Player player)
        {
            Assert.Single(player.Server.Design.Downloads);
            Assert.Equal("Wheat", Loca.GetText("Wheat.name"));
            // Nothing has to be waited for, but without a yield the method would not be an
            // iterator.
            yield break;
        }
    }

    /// <summary>
    /// Changes one text, one stage and the player levels, which makes three downloads. The count
    /// must still be three after a restart, while the changed content stays in use.
    /// </summary>
    [Fact]
    public void Changed_documents_and_texts_are_downloaded_once_and_used()
    {
        Player.PlayOnline(Script, WithWheat, server =>
        {
            server.World.Flags[nameof(GameFeatureFlags.DOWNLOADABLE_TRANSLATIONS)] = true;
            server.Design.SetTexts(Locale.en_DK, """{ "Wheat.name": "Spelt" }""");
            server.Design.Change<ZoneStageConfig>(
                DocumentNames.OfStageConfig(EntityIdConstants.HomeStage), home => home.Name = "New home");
            server.Design.Change<ZonePlayerConfig>(
                DocumentNames.Of(GameDesign.GENERATED_ZonePlayerConfig), WithoutLastLevel);
        });

        static void WithoutLastLevel(ZonePlayerConfig config) =>
            config.ZonePlayerLevelConfig.RemoveAt(config.ZonePlayerLevelConfig.Count - 1);

        static IEnumerator Script(Player player)
        {
            // Counted from the built-in documents, so the expectation "one level less" holds
            // whatever number of levels they contain.
            var shipped = StorySaves.Simulate(Content.Startup.NewGameDocuments.Read()).GameDesign.PlayerLevels.GetList().Count();
            for (var start = 0; start < 2; start++)
            {
                Assert.Equal(shipped - 1, player.Zone.GameDesign.PlayerLevels.GetList().Count());
                Assert.Equal("New home", player.Zone.GameDesign.GetStages().Single().Name);
                // The server's texts contain only the wheat. The text of the button shows that
                // missing keys are filled from the built-in ones.
                Assert.Equal(("Spelt", "OK"), (Loca.GetText("Wheat.name"), Loca.GetText("ButtonTexts.ok")));
                Assert.Equal(3, player.Server.Design.Downloads.Count);
                // Restarts between the two rounds only; after the second there is nothing left to
                // check.
                if (start == 0)
                    yield return player.Restart();
            }
        }
    }
}
