using Pallmere.TestServer;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class LostAnswerTests
{
    private const string Packs = "/pallmere/npcGacha/collectPack";

    public enum Loss
    {
        BeforeTheWork,
        AfterTheWork,
        Silence,
    }

    [Theory, InlineData(Loss.BeforeTheWork), InlineData(Loss.AfterTheWork), InlineData(Loss.Silence)]
    public void A_pack_whose_answer_is_lost_is_asked_for_once_and_the_farm_is_as_the_server_has_it(Loss loss)
    {
        Player.PlayOnline(Script, new PlaySetup { Level = 8 });

        IEnumerator Script(Player player)
        {
            yield return player.ClickHud("FriendshipHUDButton");
            yield return player.UntilShelf();
            yield return Lose(player, Packs, loss, player.DropOnBook(NpcGachaTutorialPack));
            Assert.Single(player.Server.RequestsTo(Packs));
        }
    }

    [Theory, InlineData(Loss.BeforeTheWork), InlineData(Loss.AfterTheWork), InlineData(Loss.Silence)]
    public void A_gift_whose_delivery_is_lost_is_there_within_seconds(Loss loss)
    {
        Player.PlayOnline(Script);

        IEnumerator Script(Player player)
        {
            yield return player.UntilConnected();
            yield return player.UntilDelivered();
            var before = player.AmountOf(HardCurrency);
            yield return Lose(player, "/pallmere/pendingActions/collect", loss, Give(player));
            Assert.Equal(before + 3, player.AmountOf(HardCurrency));
        }

        static IEnumerator Give(Player player)
        {
            player.Server.Farm.AddPending(new ZoneChangeHardCurrencyAction { Amount = 3 });
            yield return null;
        }
    }

    /// <summary>Lets the player do something whose request fails, and waits until the farm has been loaded again.</summary>
    private static IEnumerator Lose(Player player, string path, Loss loss, IEnumerator deed)
    {
        var (end, restarts) = (new TaskCompletionSource(), player.Listen<GameRestartedEvent>());
        player.Robot.WaitsForOtherThreads = loss != Loss.Silence;
        player.Server.FailNext(path, loss switch
        {
            Loss.BeforeTheWork => Fault.CutBeforeWork,
            Loss.AfterTheWork => Fault.CutAfterWork,
            _ => Fault.HoldUntil(end.Task),
        });
        yield return deed;
        yield return player.Robot.UntilArrived(() => restarts.Count > 0);
        end.SetResult();
        player.Robot.WaitsForOtherThreads = true;
        yield return player.UntilPlayable();
        yield return player.UntilDelivered();
        player.AssertServerAgrees();
    }
}
