/*
 * Plays one long session in which a player buys diamonds, loses the socket, restarts and moves
 * between two accounts, and checks that nothing is lost or counted twice. The script keeps the
 * diamonds of the start as a base and compares the balance with base plus packs bought after each
 * stage. The helpers must run in the written order, since each AssertAgreement counts the
 * purchases made before it on that account.
 */
using Pallmere.TestServer;
using static Pallmere.Design.Chains;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

[LongPlays]
public sealed class LongOnlinePlayTests
{
    private const int DiamondsInPack = 50;

    [Fact]
    public void Ten_minutes_with_purchases_a_cut_socket_restarts_and_two_accounts_lose_and_double_nothing()
    {
        Player.PlayOnline(Script, PurchaseTests.WithShop with { Level = 8 }, AccountTests.WithAccounts);

        static IEnumerator Script(Player player)
        {
            var server = player.Server;
            // Checked at the end: a restart after 4 minutes, a skip of 5 and 65 seconds of work
            // make 10 minutes and 5 seconds, just over the limit.
            var start = Time.UtcNow;
            var first = server.Account;
            var diamonds = player.AmountOf(HardCurrency);
            yield return BuyDiamonds(player);
            yield return WorkWithoutAPause(player, seconds: 65);
            server.Sockets.CutAll();
            yield return BuyDiamonds(player);
            yield return player.Restart(TimeSpan.FromMinutes(4));
            yield return player.Sweep(None, [.. player.EntitiesOf(FarmPlot).Take(2)]);
            yield return AssertAgreement(player, first, diamonds + 2 * DiamondsInPack);

            yield return ChangeAccountsWhileAPackOpens(player);
            var second = server.Portal.Accounts[1];
            yield return BuyDiamonds(player);
            yield return player.Skip(TimeSpan.FromMinutes(5));
            // The second account starts from the same base as the first, so one purchase gives
            // base plus 50, whatever the first account has bought.
            yield return AssertAgreement(player, second, diamonds + DiamondsInPack);
            // The late answer belonged to the first account, so it must not have used up the pack
            // of the second.
            Assert.Single(player.Zone.GetStateContainer().Player.GachaPacks);

            // Set directly on the server's account, so that the guest farm can be found again
            // through the login form.
            first.Email = "rosa@pallmere.example";
            yield return AccountTests.ManageAccount<SignUpLoginPopupView>(player);
            var view = player.Screen<SignUpLoginPopupView>();
            yield return player.Click(view.Tabs.Tabs[1]);
            yield return AccountTests.Send(player, view.LoginForm, first.Email, first.Password);
            yield return player.RestartingBy(AccountTests.Leave(player));
            yield return BuyDiamonds(player);
            yield return player.Restart();
            yield return AssertAgreement(player, first, diamonds + 3 * DiamondsInPack);
            // The server did collect the pack for the first account, although its answer came when
            // the other one was playing.
            Assert.Empty(player.Zone.GetStateContainer().Player.GachaPacks);
            Assert.True(Time.UtcNow - start > TimeSpan.FromMinutes(10));
        }
    }

    private static IEnumerator BuyDiamonds(Player player)
    {
        yield return player.OpenShop();
        yield return player.Buy(player.ShopCardOf("1").BuyButton);
        yield return player.ClaimRewards();
    }

    /// <summary>Moves the drawer back and forth several times a second.</summary>
    private static IEnumerator WorkWithoutAPause(Player player, int seconds)
    {
        yield return player.OpenBench();
        var drawer = player.PiecesOf(Drawer[1])[0];
        // Even turns go to the board slot, odd ones back to the slot where the drawer stood when
        // this array was made.
        var places = new Component[] { player.Bench.BoardSlotViews[new(4, 5)], player.Bench.SlotOf(drawer.Entity) };
        var actions = player.Listen<ExecutedZoneActionEvent>();
        var end = Time.Now + seconds;
        for (var i = 0; Time.Now < end; i++)
            yield return player.Drag(drawer, places[i % 2]);
        // For 65 seconds this demands at least 66 executed actions, so drags that achieve nothing
        // do not pass as work.
        Assert.True(actions.Count > seconds, $"Only {actions.Count} moves");
        yield return player.CloseBench();
    }

    /// <summary>Lets the answer arrive when another account is already playing.</summary>
    private static IEnumerator ChangeAccountsWhileAPackOpens(Player player)
    {
        const string path = "/pallmere/npcGacha/collectPack";
        var server = player.Server;
        var late = new TaskCompletionSource();
        yield return player.ClickHud("FriendshipHUDButton");
        yield return player.UntilShelf();
        // The answer is held until late is completed, so the robot must not wait for other threads
        // in the meantime. UntilArrived takes over the waiting, and the setting is turned back on
        // only after the answer is released.
        player.Robot.WaitsForOtherThreads = false;
        server.FailNext(path, Fault.HoldUntil(late.Task));
        yield return player.DropOnBook(NpcGachaTutorialPack);
        // The request must have reached the server before the restart, or no answer would be left
        // to arrive late.
        yield return player.Robot.UntilArrived(() => server.RequestsTo(path).Count > 0);

        ConnectionTroubleTests.RefuseLogin(player);
        player.Publish(new RestartGameAction());
        yield return player.Robot.UntilArrived(player.IsOpen<GenericPopupView>);
        yield return player.Click<GenericPopupView>("RedButton");
        yield return AccountTests.Leave(player);
        yield return player.Robot.UntilArrived(() => player.IsInActiveZone);
        late.SetResult();
        player.Robot.WaitsForOtherThreads = true;
        yield return player.UntilPlayable();
    }

    private static IEnumerator AssertAgreement(Player player, TestServer.Account account, int diamonds)
    {
        yield return player.UntilDelivered();
        Assert.Equal(
            ($"{account.Id}", diamonds), (player.Services.NetworkService.AccountId, player.AmountOf(HardCurrency)));
        player.AssertServerAgrees();
    }
}
