/*
 * Takes an event through its whole round: joining, scoring, missing the end, settling it and
 * joining the next one. The theory runs one script for four kinds of event and restarts the game
 * between the steps, so what it checks has to survive in the saved state. Join, Score, SeeEnd and
 * GlanceAtRanking are its building blocks and rely on being called in that order. A separate fact
 * checks that an end pushed aside by the world map returns once the map is closed.
 */
using Pallmere.Design;

namespace Pallmere.Play.Tests;

public sealed class EventRoundTests
{
    [Theory]
    [InlineData(Key.TileEvent, GameFeatureFlags.TILE_EVENT)]
    [InlineData(Key.ChestEvent, GameFeatureFlags.CHEST_EVENT)]
    [InlineData(Key.MazeEvent, GameFeatureFlags.MAZE_EVENT)]
    [InlineData(Key.MultiStageEvent, GameFeatureFlags.MULTI_STAGE_EVENT)]
    public void Who_returns_when_the_event_comes_again_sees_the_old_end_until_it_is_settled_and_then_begins_anew(
        Key kind, GameFeatureFlags flag)
    {
        Player.Play(Script, new()
        {
            AfterQuest = "MendWindmill", Level = 12, WaitsForGame = false, Events = [flag], Date = Player.DayOf(kind),
        });

        IEnumerator Script(Player player)
        {
            yield return Join(player, kind);
            yield return Score(player, kind);

            // The old round is long over after 28 days, yet its end must come first, before any
            // invitation to the new one.
            yield return player.Restart(TimeSpan.FromDays(28));
            yield return SeeEnd(player);
            // SeeEnd leaves the window open and unclaimed, so the same end has to appear again
            // after a plain restart.
            yield return player.Restart();
            yield return SeeEnd(player);
            // Saves of the first version don't contain the time at which the player joined.
            player.Arrange(_ => player.Zone.GetStateContainer().Player.ActiveEvents = [new() { ActiveEvent = ActiveEvent(player) }]);
            yield return player.Restart(TimeSpan.FromDays(1));
            yield return SeeEnd(player);
            yield return GlanceAtRanking(player);
            yield return player.ClaimEventEnd();
            yield return player.Wait(1);
            Assert.False(player.IsOpen<GenericPopupView>());

            yield return player.AwaitAnnouncement();
            yield return Join(player, kind);
            // The ranking entry of the settled round must not carry over into the one just joined.
            Assert.False(player.Services.EventRankingService.SourceOf(kind).IsParticipatingOnRanking(EventRankingType.Normal));
            yield return player.Restart(TimeSpan.FromDays(1));
            yield return player.Until(() => player.IsInActiveZone);
            // A day into the new round it must still be running; judged by the old round's dates
            // it would be over.
            Assert.False(player.Zone.EventLogic.IsActiveEventOver(kind, Time.UtcNow));
        }

        // Where the script replaces ActiveEvents, this is evaluated before the assignment, so it
        // still finds the old entry and its id is kept. Without an active event it gives the
        // default id.
        EntityId ActiveEvent(Player player) => player.Zone.EventLogic.TryGetActiveEvent(kind, out var active) ? active.EventId : default;
    }

    [Fact]
    public void An_end_that_gives_way_to_the_map_comes_when_the_map_is_closed()
    {
        Player.Play(Script, new()
        {
            AfterQuest = "MendWindmill", Level = 12, WaitsForGame = false, Events = [GameFeatureFlags.MULTI_STAGE_EVENT],
            Date = Player.DayOf(Key.MultiStageEvent, day: 6).AddHours(14.4),
        });

        static IEnumerator Script(Player player)
        {
            yield return Join(player, Key.MultiStageEvent);
            // Progress is needed for the end to be shown at all; a player who has done nothing on
            // these stages gets no end window.
            player.Arrange(static game => game.MultiStageEventLogic.OnEnergyInvested(EntityId.Invalid, DesignIds.Of("StarLanding"), 5));
            yield return player.Travel(EntityIdConstants.StageC1S1);
            yield return player.ReadDialog();
            yield return player.Travel(EntityIdConstants.HomeStage);
            yield return player.OpenQuest("HazelGap/Threshold");
            // Play began 36 minutes before the event's end, at 14.4 of 15 hours on its last day,
            // so an hour more is well past it. The skip isn't yielded: the script goes straight on
            // to the click that opens the map, and a wait here could let the end window open
            // first.
            Time.Skip(TimeSpan.FromHours(1));
            yield return player.Click(
                player.Screen<QuestDetailsView>().RowOf(player.GoalOf("HazelGap/Threshold", 1)).GuidanceButton);
            yield return player.UntilOpen<WorldMapScreenView>();
            yield return player.Wait(1);
            yield return player.Picture("end-gives-way");
            yield return player.Escape();
            yield return player.Wait(1);
            yield return player.Picture("end-after-the-map");
            Assert.True(player.IsOpen<MultiStageEventEndScreenView>(), "The end didn't come back.");
        }
    }

    /// <summary>
    /// Works for start windows as well as the help window that the chest event opens. Escape closes
    /// the window and thereby joins the event, which is why HasActiveEvent is awaited only
    /// afterwards.
    /// </summary>
    private static IEnumerator Join(Player player, Key kind)
    {
        yield return player.Until(() => player.IsInActiveZone);
        yield return player.Until(() => player.OpenViews.Any(static view => view.Contains("StartScreen") || view.Contains("HelpScreen")));
        yield return player.Wait(1);
        yield return player.Escape();
        yield return player.Until(() => player.Zone.EventLogic.HasActiveEvent(kind));
        yield return player.UntilMainHud();
    }

    /// <summary>
    /// The name alone isn't enough: the ranking button must be running too, because GlanceAtRanking
    /// clicks it next. The window stays open on return.
    /// </summary>
    private static IEnumerator SeeEnd(Player player)
    {
        yield return player.Until(() => player.OpenViews.Any(static view => view.EndsWith("EndScreenView")));
        yield return player.Until(() => player.Part<EventEndWindow>().ShowRankingButton.IsRunning);
        yield return player.Wait(1);
    }

    /// <summary>Opens the ranking and closes it again while it is still loading.</summary>
    private static IEnumerator GlanceAtRanking(Player player)
    {
        yield return player.Click(player.Part<EventEndWindow>().ShowRankingButton);
        // A name ending in EndRankingScreenView doesn't end in EndScreenView, so the two suffixes
        // tell the ranking from the end window it covers.
        yield return player.Until(() => player.OpenViews.Any(static view => view.EndsWith("EndRankingScreenView")));
        yield return player.Escape();
        yield return player.Until(() => player.OpenViews.Any(static view => view.EndsWith("EndScreenView")));
    }

    /// <summary>Leaves points, and the reward of a quest that is complete but hasn't been handed in.</summary>
    private static IEnumerator Score(Player player, Key kind)
    {
        // This event gets some real play first: the player enters its stage, clears one patch of
        // grass and travels home, so that the rest starts from the same place for each kind.
        if (kind == Key.MultiStageEvent)
        {
            yield return player.Click(player.Part<HudStageEventPanelView>().OpenScreenButton);
            yield return player.Until(() => player.CurrentStage == DesignIds.Of("StarLanding") && player.IsInActiveZone);
            yield return player.UntilMainHud();
            var grass = player.EntitiesOf(NewKeys.TallGrass)[0];
            yield return player.Clear(grass);
            // Travelling has to wait until the grass is really gone, or the clearing might be cut
            // short.
            yield return player.Until(() => !player.Entities.Contains(grass));
            yield return player.Travel(EntityIdConstants.HomeStage);
        }

        player.Arrange(game =>
        {
            var state = player.Zone.GetStateContainer().Player;
            // The chained assignment sets all three counters to 3 whatever the kind, so one
            // arrangement serves the whole theory; only the popcorn depends on the kind.
            state.TileEventState.FinishedStageAmount = state.ChestEventState.CollectedChests = state.MazeEventState.FinishedStageAmount = 3;
            game.ItemLogic.Add(Key.Wheat, 10, ItemCollectContext.Shop);
            if (kind == Key.MazeEvent)
                game.ItemLogic.Add(NewKeys.Popcorn, 15, ItemCollectContext.Shop);
            game.QuestSystems.ActionPerformed(
                Key.QuestActionTileEventClearObstacles, Key.None, DesignIds.Of("TruffleHunt"), EntityId.Invalid, 5);
            game.QuestSystems.ActionPerformed(
                Key.QuestActionClearItem, NewKeys.TallGrass, DesignIds.Of("StarLanding"), EntityId.Invalid, 3);
        });
    }
}
