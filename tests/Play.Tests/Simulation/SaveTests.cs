/*
 * Checks how actions reach the state in memory and the save on disk, and what the game does when
 * that save is missing, damaged or in use. StateOf reads the running simulation and Saved reads
 * the file, so comparing them shows what has been written so far. Sell supplies the small action
 * that most of the state checks rely on.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class SaveTests
{
    private static readonly PlaySetup WithThreeWheat = new() { NewGame = game => game.Player.StorageContent = [new ZoneIntData(Wheat, 3)] };

    /// <summary>
    /// The sale changes the state at once, but the file follows later: after half a second it still
    /// holds the old amount, and it catches up when the queue is empty.
    /// </summary>
    [Fact]
    public void An_action_is_executed_queued_and_saved()
    {
        Player.Play(Script, WithThreeWheat);

        static IEnumerator Script(Player player)
        {
            var executed = new List<IZoneAction>();
            var before = StateOf(player).SoftCurrency;
            player.Services.MessageHub.Subscribe<ExecutedZoneActionEvent>(message => executed.Add(message.Action), player);
            Sell(player, 1);

            Assert.True(StateOf(player).SoftCurrency > before);
            // The executed action must carry the current time and the random state that it left
            // behind.
            Assert.Equal((player.Services.TimeService.GetDateTimeNow(), StateOf(player).RngState),
                (executed[0].ExecutionTime, executed[0].RngStateAfter));
            yield return player.Wait(0.5f);
            Assert.Equal(before, Saved().SoftCurrency);
            yield return player.Until(() => !player.Services.ZoneActionQueueService.HasQueuedZoneActionsOrBatch());
            Assert.Equal(StateOf(player).SoftCurrency, Saved().SoftCurrency);
        }
    }

    /// <summary>
    /// Restarts twice, by closing the window or by the restart action, directly after a sale. That
    /// sale may still be waiting in the queue, so the restart must not lose it.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_a_restart_the_state_is_equal_to_the_bit_with_the_last_moment_in_it(bool closesWindow)
    {
        Player.Play(Script, WithThreeWheat);

        IEnumerator Script(Player player)
        {
            for (var round = 0; round < 2; round++)
            {
                Sell(player, 1);
                var zone = player.Zone;
                var before = Snapshot(player.Zone);
                if (closesWindow)
                {
                    yield return player.Restart(TimeSpan.FromMinutes(1));
                }
                else
                {
                    player.Publish(new RestartGameAction());
                    yield return player.Until(() => player.IsInActiveZone);
                }

                // A different simulation object proves that the state was loaded anew and not
                // merely kept.
                Assert.NotSame(zone, player.Zone);
                Assert.Equal(before, Snapshot(player.Zone));
            }

            // Three wheat less one sale in each of two rounds leaves one.
            Assert.Equal(1, StateOf(player).StorageContent.Single(item => item.ZoneType == Wheat).Value);
        }

        // These two values change at each start.
        static string Snapshot(ZoneSimulation zone) => System.Text.RegularExpressions.Regex.Replace(
            PallmereJsonConvert.SerializeManifestObject(zone.GetStateContainer()), "\"(CreationTime|LastActionExecutionTimeStamp)\": .*",
            "");
    }

    /// <summary>
    /// The first sale uses up the three wheat, so the second is refused, as is collecting from an
    /// entity with a default type. One executed event remains.
    /// </summary>
    [Fact]
    public void An_action_that_throws_is_dropped_without_an_error()
    {
        Player.Play(Script, WithThreeWheat);

        static IEnumerator Script(Player player)
        {
            var executed = 0;
            player.Services.MessageHub.Subscribe<ExecutedZoneActionEvent>(_ => executed++, player);
            player.Expect("refused ZoneMarketSellItemsAction");
            player.Expect("refused ZoneCollectAction");
            Sell(player, 3);
            Sell(player, 3);
            player.Publish(new ZoneCollectAction { Id = new EntityId(1), ZoneType = default });
            Assert.Equal(1, executed);
            // Makes this method an iterator, as the player expects, though it has nothing to wait
            // for.
            yield break;
        }
    }

    /// <summary>
    /// The script starts before the game is loaded, because WaitsForGame is false, and can still
    /// move the save away. The unusual amount of 4711 shows which save was played.
    /// </summary>
    [Fact]
    public void A_save_that_is_gone_is_played_from_its_backup()
    {
        Player.Play(Script, new PlaySetup { WaitsForGame = false, NewGame = game => game.Player.HardCurrency = 4711 });

        static IEnumerator Script(Player player)
        {
            File.Move(Player.SavePath, Player.SavePath + ".backup");
            yield return player.Until(() => player.IsInActiveZone);
            Assert.Equal(4711, StateOf(player).HardCurrency);
        }
    }

    /// <summary>
    /// The null case stands for the amount of a new game, which is read from its document below.
    /// </summary>
    [Theory]
    [InlineData(true, 4711)]
    [InlineData(false, null)]
    public void A_damaged_save_gives_way_to_its_backup_or_else_to_a_new_game(bool hasBackup, int? diamonds)
    {
        Player.Play(Script, new PlaySetup { WaitsForGame = false, NewGame = game => game.Player.HardCurrency = 4711 });

        IEnumerator Script(Player player)
        {
            // The first 200 characters are not complete JSON. Written over the whole save, they
            // leave that one behind as the backup; if the save is deleted first, there is none to
            // fall back on.
            var half = File.ReadAllText(Player.SavePath)[..200];
            if (!hasBackup)
                File.Delete(Player.SavePath);
            SafeFile.WriteText(Player.SavePath, half);
            yield return player.Until(() => player.IsInActiveZone);

            Assert.Equal(diamonds ?? NewGameDocuments.Read().Player.HardCurrency, StateOf(player).HardCurrency);
            // The unreadable text is kept beside the save and not thrown away.
            Assert.Equal(half, File.ReadAllText(Player.SavePath + ".damaged1"));
        }
    }

    [Fact]
    public void A_second_copy_on_the_same_folder_says_so_and_ends()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            // The error output is caught while Main runs and put back before the checks, so a
            // failed check can't leave it redirected.
            var console = Console.Error;
            var said = new StringWriter();
            Console.SetError(said);
            var exitCode = Program.Main();
            Console.SetError(console);

            Assert.Equal((1, GameContent.AlreadyRunningText), (exitCode, said.ToString().Trim()));
            // The first copy must still be able to restart after the second has given up.
            yield return player.Restart();
        }
    }

    private static ZonePlayerState StateOf(Player player) => player.Zone.GetStateContainer().Player;

    private static ZonePlayerState Saved() =>
        PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(File.ReadAllText(Player.SavePath))!.Player;

    internal static void Sell(Player player, int wheat) =>
        player.Publish(new ZoneMarketSellItemsAction { Items = new ZoneIntData(Wheat, wheat) });
}
