/*
 * Checks how long the rating prompt stays away after each way of leaving it. Every case starts
 * from a level 10 game with the feature flag on, moves three days ahead, and opens and leaves the
 * storage screen, upon which the prompt appears. The script then clicks the case's buttons in
 * order and compares the link opened and the moment at which the service would ask again.
 */
namespace Pallmere.Play.Tests;

public sealed class RatingTests
{
    private const string Store = "https://store.example/pallmere";

    [Theory]
    [InlineData("", 3, null)]
    [InlineData("LikesAppButton RateButton", 28, Store)]
    [InlineData("DislikesAppButton DismissButton", 60, null)]
    public void The_prompt_comes_once_and_stays_away_for_the_time_of_the_answer(string clicks, int days, string? link)
    {
        Player.Play(Script, new PlaySetup
        {
            AfterQuest = "MendWindmill",
            Level = 10,
            Login = login => login with { OverrideFeatureFlags = new() { [nameof(GameFeatureFlags.APP_RATING_POPUP)] = true } },
            Configure = services => services.MobileStorePageHandler.DefaultUrl = Store,
        });

        IEnumerator Script(Player player)
        {
            using var links = new OpenedLinks();
            yield return player.Skip(TimeSpan.FromDays(3));
            yield return player.Ask("StorageScreenView");
            yield return player.Escape();
            yield return player.UntilOpen<RatingAppStoreScreenView>();
            var screen = player.Screen<RatingAppStoreScreenView>();
            Assert.False(screen.ForumButton.SceneObject.ActiveSelf || screen.SupportButton.SceneObject.ActiveSelf);
            // Splitting an empty string gives one empty entry, not none, so the first case runs
            // the loop once and leaves by Escape.
            foreach (var button in clicks.Split(' '))
            {
                yield return player.Wait(0.7f);
                yield return player.Picture($"rating-{button}");
                yield return button == "" ? player.Escape() : player.Click<RatingAppStoreScreenView>(button);
            }

            yield return player.UntilMainHud();
            yield return player.Wait(0.2f);
            // No link gives null, which two of the cases expect; more than one link would throw.
            Assert.Equal(link, links.SingleOrDefault());
            // Tests both sides of the limit. For 28 days the restart lands at 27 days and 23
            // hours, where the prompt must still stay away, and one more hour makes it due.
            yield return player.Restart(TimeSpan.FromDays(days) - TimeSpan.FromHours(1));
            Assert.False(player.Services.RatingAppService.ShouldShowAppRating());
            yield return player.Skip(TimeSpan.FromHours(1));
            Assert.True(player.Services.RatingAppService.ShouldShowAppRating());
        }
    }
}
