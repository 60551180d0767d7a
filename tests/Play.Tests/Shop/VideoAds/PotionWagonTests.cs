/*
 * Takes the potion wagon from a locked feature through three videos to its rest and its reopening
 * eight hours later. The script reads two signs as a pair, the video bubble over the wagon and the
 * timer panel on its view, and compares the pair at each stage. Watching is simulated by
 * publishing the action, so no film is opened here.
 */
namespace Pallmere.Play.Tests;

public sealed class PotionWagonTests
{
    private static readonly EntityId Wagon = EntityIdConstants.PotionWagon;

    [Fact]
    public void The_wagon_is_open_until_its_videos_are_used_up_and_again_after_its_rest() => Player.Play(Watch, new PlaySetup
    {
        Level = 10,
        Login = login => login with { OverrideFeatureFlags = new() { [nameof(GameFeatureFlags.VIDEO_ADS)] = true } },
    });

    private static IEnumerator Watch(Player player)
    {
        yield return player.Uncover(Wagon);
        var view = player.ObjectOf(Wagon).LoadedView!.Get<PotionWagonView>()!;
        Assert.Equal((false, false), State());
        player.Arrange(game => game.UnlockLogic.SetFeatureUnlocked(ZoneTypeNames.Key.AdCampaignVideoAdFeature, true));
        yield return player.Wait(1);
        yield return player.Picture("potion-wagon");
        // The check stands before the publish, so the first and second video must leave the wagon
        // open; the third closes it.
        for (var video = 0; video < 3; video++)
        {
            Assert.Equal((true, false), State());
            player.Publish(new ZoneVideoAdWatchedAction { EntityId = Wagon });
            yield return player.Settle();
        }

        Assert.Equal((false, true), State());
        yield return player.Picture("potion-wagon-closed");
        yield return player.Skip(TimeSpan.FromHours(8));
        Assert.Equal((true, false), State());

        (bool HasBubble, bool CountsDown) State() =>
            (player.BubbleOf(Wagon, GameWorldOverlayService.GameWorldOverlayType.VideoAdBlimp) != null, view.TimerPanel.ActiveSelf);
    }
}
