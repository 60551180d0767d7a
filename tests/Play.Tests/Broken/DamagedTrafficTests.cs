/*
 * Damages what the server sends and checks that the game carries on and still agrees with the
 * server. The first test spoils pushed frames while the connection is up, and the second spoils
 * one answer at a time during a start. A Vandal made from the seed does the damage, so a failing
 * seed can be run again. Both end with a check of the deliveries and of the server's state.
 */
using Pallmere.TestServer;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Play.Tests.OnlinePlayTests;

namespace Pallmere.Play.Tests;

public class DamagedTrafficTests
{
    private static readonly PlaySetup Member = WithWheat with { Level = 16 };

    public static TheoryData<int> FrameSeeds => Seeds.Or(1);

    public static TheoryData<int> AnswerSeeds => Seeds.Or(1);

    [Theory, MemberData(nameof(FrameSeeds))]
    public void Damaged_frames_cost_only_themselves(int seed)
    {
        Player.PlayOnline(Script, Member);

        IEnumerator Script(Player player)
        {
            var server = player.Server;
            var vandal = new Vandal(seed);
            var guild = server.Guilds.Found("Mill Folk");
            server.Guilds.Admit(server.Account, guild);
            // The guild was joined on the server alone, so the game has to start again to learn of
            // it.
            yield return player.Restart();
            yield return player.UntilConnected();
            using var rosa = new Neighbour(player, "Rosa", guild);
            server.Chat.Say(guild.Channel, rosa.Account.Id, "Hello");
            server.Chat.Leave(guild.Channel, rosa.Account.Id);
            server.Push(server.Account, "AnnouncementAddedPush", """{"announcementDTO":{"id":1}}""");
            server.Push(server.Account, nameof(GuildSettingsChangedMessage), """{"name":"Mill Folk","minLevel":16}""");
            // Frames of several kinds have now been pushed, and serve as patterns for the damage.
            yield return UntilHeard(player);

            // The list is copied under the server's lock, because the loop itself goes on sending.
            foreach (var frame in server.Locked(() => server.Sockets.Pushed.ToList()))
            {
                var body = frame.IndexOf("\n\n", StringComparison.Ordinal) + 2;
                // Ten of the thirty rounds damage the whole frame, headers included. The other
                // twenty keep the headers and the closing zero character and damage only the body,
                // so that the damage gets past the frame parser to the code that reads messages.
                for (var i = 0; i < 30; i++)
                    server.Sockets.SendRaw(i % 3 == 0 ? vandal.Damage(frame) : $"{frame[..body]}{vandal.Damage(frame[body..^1])}\0");
            }

            // A well-formed frame whose heart-beat values are a word and a negative number.
            server.Sockets.SendRaw("CONNECTED\nheart-beat:soon,-1\n\n\0");
            yield return UntilHeard(player);
            yield return player.UntilDelivered();
            player.AssertServerAgrees();
        }

        // Messages keep their order, so all earlier ones have been handled when this gift arrives.
        static IEnumerator UntilHeard(Player player)
        {
            // Read before the gift is sent, or a quick delivery would already be counted and the
            // wait would never end.
            var wheat = player.AmountOf(Wheat);
            player.Server.Farm.AddPending(new ZoneChangeInventoryAction { Item = new ZoneIntData(Wheat, 1) });
            yield return player.Until(() => player.AmountOf(Wheat) > wheat);
        }
    }

    [Theory, MemberData(nameof(AnswerSeeds))]
    public void Whichever_answer_of_a_start_is_damaged_the_game_goes_on_or_has_a_button_that_leads_back(int seed)
    {
        var vandal = new Vandal(seed);
        // Declared outside the script, so that the catch block can still name the request that was
        // being damaged.
        var path = "";
        try
        {
            Player.PlayOnline(Script, Member);
        }
        catch (Exception failure)
        {
            Assert.Fail($"On the way from {path} somebody {vandal.LastDeed}: {failure}");
        }

        IEnumerator Script(Player player)
        {
            var server = player.Server;
            yield return player.UntilDelivered();
            // Requests after this mark belong to the undamaged restart that follows, and their
            // paths are the ones to damage.
            var known = server.Requests.Count;
            player.Publish(new RestartGameAction());
            yield return FindTheWayBack(player);

            // The error screen is acceptable for a state that can't be read, but restarting from it must help.
            player.Tolerate("The game logged");
            // Order reads all requests before the first round, so those made by the restarts in
            // the loop don't lengthen it.
            foreach (var asked in server.Requests.Skip(known).Select(static request => request.Path).Distinct().Order())
            {
                // The path is noted in the same step that arms the fault, so a failure names the
                // right one.
                server.FailNext(path = asked, Fault.DamagedBy(vandal));
                player.Publish(new RestartGameAction());
                yield return FindTheWayBack(player);
                // Refusals caused by one damaged answer must not carry over to the next round.
                server.World.Refusals.Clear();
            }

            // After all the damage, a clean start and a sale must still reach the server.
            yield return player.Restart();
            SellOneWheat(player);
            yield return player.UntilDelivered();
            player.AssertServerAgrees();
        }

        IEnumerator FindTheWayBack(Player player)
        {
            yield return player.Wait(1);
            yield return new Monkey(player, seed).FindTheWayBack();
        }
    }
}
