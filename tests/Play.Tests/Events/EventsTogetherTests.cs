using Key = Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class EventsTogetherTests
{
    [Fact]
    public void Three_invitations_on_one_Friday_come_one_at_a_time_and_each_is_joined() => Player.Play(JoinAll, new()
    {
        AfterQuest = "MendWindmill", Level = 18, WaitsForGame = false, Date = Player.DayOf(Key.MultiStageEvent, day: 4),
        Events = [GameFeatureFlags.MULTI_STAGE_EVENT, GameFeatureFlags.MARKET_CHALLENGE, GameFeatureFlags.TIMED_STAGES_EVENT],
    });

    private static IEnumerator JoinAll(Player player)
    {
        yield return player.Until(() => player.IsInActiveZone);
        for (var invitation = 0; invitation < 3; invitation++)
        {
            yield return player.Until(() => player.OpenViews.Any(view => view.EndsWith("StartScreenView")));
            yield return player.Wait(1.5f);
            yield return player.Escape();
            yield return player.Wait(2);
            Assert.True(player.IsInMainHud);
            yield return player.OpenSettings();
            yield return player.Escape();
        }

        yield return player.UntilMainHud();
        Assert.True(player.Zone.MarketChallengeLogic.HasActiveEvent());
        Assert.Equal(2, LoadedScenes.FindAll<HudStageEventPanelView>().Count(panel => panel.EventButton.IsActive));
    }
}
