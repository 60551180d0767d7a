namespace Pallmere.Play.Tests;

public class DiskTests
{
    [Fact]
    public void Where_nothing_can_be_written_the_player_is_told_and_plays_on_and_all_is_saved_once_that_changes()
    {
        Player.Play(player =>
        {
            // Rights don't stop an administrator. A file in the folder's place stops everybody.
            DataFolder.Path = Path.Combine(DataFolder.Path, "obstacle");
            File.WriteAllText(DataFolder.Path, "");
            return Script(player);
        });

        static IEnumerator Script(Player player)
        {
            player.Give(ZoneTypeNames.Key.Stones, 7);
            yield return player.UntilOpen<GenericPopupView>();
            Assert.Contains(Loca.GetText("ui.save.writeFailed"), Player.TextsOf(player.Screen<GenericPopupView>()));
            yield return player.Click<GenericPopupView>("GreenButton");
            yield return player.UntilMainHud();

            var stones = player.AmountOf(ZoneTypeNames.Key.Stones);
            File.Delete(DataFolder.Path);
            yield return player.Restart();
            Assert.Equal(stones, player.AmountOf(ZoneTypeNames.Key.Stones));
        }
    }
}
