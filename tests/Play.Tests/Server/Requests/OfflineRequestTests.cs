/*
 * Plays without a server and checks that a new nickname and the four announcements are there again
 * after a restart.
 */
namespace Pallmere.Play.Tests;

public sealed class OfflineRequestTests
{
    [Fact]
    public void Without_a_server_there_is_news_and_a_new_name_outlives_a_restart() => Player.Play(RenameAndRestart);

    private static IEnumerator RenameAndRestart(Player player)
    {
        yield return player.Until(() => News() == 4);
        var isDone = false;
        player.Services.ServerRequestService.Request(new NicknameUpdateRequest("Robin"), () => isDone = true, null);
        yield return player.Until(() => isDone, 2);

        yield return player.Restart(TimeSpan.FromMinutes(1));

        Assert.Equal("Robin", player.Services.ZoneInfoService.Player.Customization.CharacterName);
        yield return player.Until(() => News() == 4);

        // Reads player.Services anew on each call, because a restart replaces the services and the
        // second wait has to look at the new ones.
        int News() => player.Services.ZoneInfoService.Server.AnnouncementModel.GetTargetGroupAnnouncements().Count;
    }
}
