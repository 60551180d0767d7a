/*
 * Plays the game while its data folder or its save can't be written, and checks what the player is
 * told and what is still there after a restart. Two tests put a file in the place of the folder,
 * and the third holds the save open. Each script is an iterator that runs while the game goes on
 * between its steps, so it waits for a screen before it reads or clicks it. The folder is static
 * state shared by test and game, so the moment at which it changes decides what the game can still
 * read.
 */
namespace Pallmere.Play.Tests;

public class DiskTests
{
    [Fact]
    public void Where_nothing_can_be_written_the_player_is_told_and_plays_on_and_all_is_saved_once_that_changes()
    {
        Player.Play(player =>
        {
            // File permissions don't affect an administrator, but a file in the place of the folder does.
            DataFolder.Path = Path.Combine(DataFolder.Path, "obstacle");
            File.WriteAllText(DataFolder.Path, "");
            return Script(player);
        });

        static IEnumerator Script(Player player)
        {
            player.Give(Key.Stones, 7);
            yield return player.UntilOpen<GenericPopupView>();
            Assert.Contains(Loca.GetText("ui.save.writeFailed"), Player.TextsOf(player.Screen<GenericPopupView>()));
            yield return player.Click<GenericPopupView>("GreenButton");
            yield return player.UntilMainHud();

            yield return player.Escape();
            yield return player.UntilOpen<ExitGameView>();
            yield return player.Picture("quit-unsaved");
            Assert.Contains(Loca.GetText("ui.exitGame.unsaved"), Player.TextsOf(player.Screen<ExitGameView>()));
            yield return player.Click<ExitGameView>("CancelButton");
            yield return player.UntilMainHud();

            // The question has to come up for the second attempt too, and not just for the first.
            for (var i = 0; i < 2; i++)
            {
                player.Robot.CloseWindow();
                yield return player.UntilOpen<GenericPopupView>();
                yield return player.Wait(0.5f);
                yield return player.Picture("close-unsaved");
                yield return player.ReadPopup(Loca.GetText("ui.exitGame.unsaved"));
            }

            // The amount includes the seven stones given while nothing could be written, so the
            // comparison at the end holds only if they were saved after the obstacle was gone.
            var stones = player.AmountOf(Key.Stones);
            File.Delete(DataFolder.Path);
            yield return player.Escape();
            yield return player.UntilOpen<ExitGameView>();
            Assert.Contains(Loca.GetText("ui.exitGame.question"), Player.TextsOf(player.Screen<ExitGameView>()));
            // This is checked before the restart, so that the save must come from the attempt to
            // quit and not from the restart.
            Assert.True(File.Exists(Player.SavePath));
            yield return player.Restart();
            Assert.Equal(stones, player.AmountOf(Key.Stones));
        }
    }

    [Fact]
    public void While_another_program_has_the_save_open_the_player_plays_on_and_is_told_only_if_that_lasts()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            // FileShare.None makes other attempts to open the save fail until the block ends. The
            // restart comes after the block, when the save can be written again.
            using (File.Open(Player.SavePath, FileMode.Open, FileAccess.Read, FileShare.None))
            {
                player.Give(Key.Stones, 7);
                // A short hold must pass unnoticed, so there is no popup after 3 seconds, and only
                // then does the script wait for one.
                yield return player.Wait(3);
                Assert.False(player.IsOpen<GenericPopupView>());
                yield return player.UntilOpen<GenericPopupView>();
                yield return player.Picture("save-held");
                Assert.Contains(Loca.GetText("ui.save.writeHeld"), Player.TextsOf(player.Screen<GenericPopupView>()));
                yield return player.Click<GenericPopupView>("GreenButton");
            }

            var stones = player.AmountOf(Key.Stones);
            yield return player.Restart();
            Assert.Equal(stones, player.AmountOf(Key.Stones));
        }
    }

    [Fact]
    public void Online_a_guest_is_told_that_the_login_is_not_kept_and_plays_on_without_the_downloads()
    {
        var setup = PurchaseTests.WithShop with { WaitsForGame = false };
        Player.PlayOnline(Script, setup, static server =>
        {
            server.World.Flags[nameof(GameFeatureFlags.DOWNLOADABLE_TRANSLATIONS)] = true;
            // The server offers another name for wheat. That the game still says "Wheat" later
            // shows that the download wasn't applied.
            server.Design.SetTexts(Locale.en_DK, """{ "Wheat.name": "Spelt" }""");
            server.Campaigns.AddInterstitial("inventory");
        });

        static IEnumerator Script(Player player)
        {
            // The settings have already been read.
            DataFolder.Path = Path.Combine(DataFolder.Path, "obstacle");
            File.WriteAllText(DataFolder.Path, "");
            yield return player.UntilOpen<GenericPopupView>();
            yield return player.Wait(1);
            yield return player.Picture("login-not-kept");
            Assert.Contains(Loca.GetText("ui.save.loginNotKept"), Player.TextsOf(player.Screen<GenericPopupView>()));
            yield return player.Click<GenericPopupView>("GreenButton");
            Assert.Equal("Wheat", Loca.GetText("Wheat.name"));
            yield return player.Click<CRMInterstitialView>("CloseButton");

            var diamonds = player.AmountOf(Key.HardCurrency);
            yield return player.OpenShop();
            yield return player.Buy(player.ShopCardOf("1").BuyButton);
            yield return player.ClaimRewards();
            yield return player.UntilDelivered();

            player.Publish(new RestartGameAction());
            yield return player.UntilPlayable();
            // The obstacle is still there during the restart. One account means that the guest
            // came back to the same one instead of getting a second, and the 50 diamonds are those
            // of the purchase.
            Assert.Equal((1, diamonds + 50), (player.Server.Portal.Accounts.Count, player.AmountOf(Key.HardCurrency)));
        }
    }
}
