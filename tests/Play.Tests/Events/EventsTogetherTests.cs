/*
 * Checks how events share the player's attention: when invitations and ends open, what holds them
 * back and in which order they come. Most scripts set the date close to a change and skip the
 * remaining minutes, so dates and skips belong together and must be altered together. A last day
 * ends at 15 hours, which makes 14.4 hours 36 minutes before the end and 14.8 hours 12 minutes.
 * Chat provides the interruption that several scripts put in front of a due window.
 */
using Pallmere.Design;

namespace Pallmere.Play.Tests;

public sealed class EventsTogetherTests
{
    [Fact]
    public void One_event_gives_way_to_the_next_between_a_chat_and_a_window_and_a_week_later_to_another() => Player.Play(HandOver, new()
    {
        AfterQuest = "MendWindmill", Level = 18, WaitsForGame = false, Date = Player.DayOf(Key.MazeEvent, day: 6).AddHours(14.4),
        Events = [GameFeatureFlags.MAZE_EVENT, GameFeatureFlags.MULTI_STAGE_EVENT, GameFeatureFlags.TILE_EVENT],
    });

    [Theory]
    [InlineData(Key.TileEvent, GameFeatureFlags.TILE_EVENT)]
    [InlineData(Key.MazeEvent, GameFeatureFlags.MAZE_EVENT)]
    public void An_event_that_ends_under_the_players_hands_says_so_even_right_after_a_chat(Key kind, GameFeatureFlags flag)
    {
        Player.Play(Script, new()
        {
            AfterQuest = "MendWindmill", Level = 12, WaitsForGame = false, Events = [flag],
            Date = Player.DayOf(kind, day: 6).AddHours(14.4),
        });

        IEnumerator Script(Player player)
        {
            yield return player.JoinMapEvent($"{kind}StartScreenView");
            // 34 minutes of the remaining 36 pass here, which leaves two for the chat and for
            // entering the event. The later skip of two minutes then crosses the end.
            yield return player.Skip(TimeSpan.FromMinutes(34));
            yield return Chat(player);
            yield return player.UntilMainHud();
            yield return player.Click(player.Part<AbstractHudSeasonalEventPanelView>().OpenScreenButton);
            // The farm's HUD has to disappear first. Without this wait the next condition would be
            // met at once by the HUD the player is just leaving, whereas it is meant for the one
            // inside the maze.
            yield return player.Until(() => !player.IsInMainHud);
            yield return player.Until(() => player.OpenViews.Contains("TileEventToolbarView") || player.IsInMainHud);
            yield return player.Wait(1);
            yield return player.Skip(TimeSpan.FromMinutes(2));
            // The maze is a stage of its own, so the player is first told that he has to leave it,
            // and the end window follows only when that is closed.
            if (kind == Key.MazeEvent)
            {
                yield return player.UntilOpen("KickOutOfStageView");
                yield return player.Wait(1);
                yield return player.Escape();
            }

            yield return player.UntilOpen($"{kind}EndScreenView");
        }
    }

    /// <summary>
    /// With 12 minutes left the event no longer opens its invitation by itself, but its HUD panel
    /// still does so on request. Skipping those 12 minutes ends the event, and the open window has
    /// to close without any input.
    /// </summary>
    [Fact]
    public void An_event_that_ends_soon_invites_nobody_unasked_and_takes_an_open_invitation_along()
    {
        Player.Play(Script, new()
        {
            AfterQuest = "MendWindmill", Level = 12, WaitsForGame = false, Events = [GameFeatureFlags.MAZE_EVENT],
            Date = Player.DayOf(Key.MazeEvent, day: 6).AddHours(14.8),
        });

        static IEnumerator Script(Player player)
        {
            yield return player.UntilMainHud();
            yield return player.Wait(3);
            Assert.True(player.IsInMainHud);
            yield return player.Click(player.Part<AbstractHudSeasonalEventPanelView>().OpenScreenButton);
            yield return player.UntilOpen("MazeEventStartScreenView");
            yield return player.Wait(1);
            yield return player.Skip(TimeSpan.FromMinutes(12));
            // The short limit is part of the check: the invitation has to vanish promptly.
            yield return player.Until(() => player.IsInMainHud, seconds: 3);
        }
    }

    [Fact]
    public void Invitations_come_with_quiet_between_and_a_week_later_the_ends_at_once() => Player.Play(JoinAll, new()
    {
        AfterQuest = "MendWindmill", Level = 18, WaitsForGame = false, Date = Player.DayOf(Key.MultiStageEvent, day: 4),
        Events = [GameFeatureFlags.MULTI_STAGE_EVENT, GameFeatureFlags.MARKET_CHALLENGE, GameFeatureFlags.TIMED_STAGES_EVENT],
    });

    [Fact]
    public void An_invitation_that_is_due_lets_the_words_of_a_chat_linger_but_not_for_ever() => Player.Play(ChatBetween, new()
    {
        AfterQuest = "MendWindmill", Level = 18, WaitsForGame = false, Date = Player.DayOf(Key.MultiStageEvent, day: 4),
        Events = [GameFeatureFlags.MULTI_STAGE_EVENT, GameFeatureFlags.MARKET_CHALLENGE],
    });

    /// <summary>
    /// Closing an invitation without joining leaves it due. Three windows are recorded, and they
    /// must alternate: the first event, the other one, then the first again.
    /// </summary>
    [Fact]
    public void An_invitation_that_stays_due_lets_the_next_one_come_first()
    {
        Player.Play(Script, new()
        {
            AfterQuest = "MendWindmill", Level = 18, WaitsForGame = false, Date = Player.DayOf(Key.MultiStageEvent, day: 4),
            Events = [GameFeatureFlags.MULTI_STAGE_EVENT, GameFeatureFlags.MARKET_CHALLENGE],
        });

        static IEnumerator Script(Player player)
        {
            yield return player.Until(() => player.IsInActiveZone);
            var seen = new List<Type>();
            for (var window = 0; window < 3; window++)
            {
                yield return player.Until(() => Invitation(player) != null);
                yield return player.Wait(1);
                seen.Add(Invitation(player)!.GetType());
                // Its buttons would join the event.
                Invitation(player)!.CloseView();
                yield return player.Wait(1);
                yield return player.AwaitAnnouncement();
            }

            Assert.NotEqual(seen[0], seen[1]);
            Assert.Equal(seen[0], seen[2]);
        }

        // Gives null while no start window is open, which the waiting loop relies on. The window
        // is looked for by the end of its type name, so each event's own type can be told apart in
        // the list.
        static GameUiView? Invitation(Player player) => player.Services.UiServiceWrapper.GetOpenScreens()
            .OfType<GameUiView>().FirstOrDefault(static screen => screen.GetType().Name.EndsWith("StartScreenView"));
    }

    [Theory]
    [InlineData(Key.TileEvent, GameFeatureFlags.TILE_EVENT, "poster-truffles")]
    [InlineData(Key.MazeEvent, GameFeatureFlags.MAZE_EVENT, "poster-maze")]
    [InlineData(Key.ChestEvent, GameFeatureFlags.CHEST_EVENT, "poster-fireflies")]
    public void The_large_button_of_an_invitation_leads_to_the_event_and_the_next_start_shows_its_poster(
        Key kind, GameFeatureFlags flag, string poster)
    {
        Player.Play(Script, new()
        {
            AfterQuest = "MendWindmill", Level = 12, Events = [flag], Date = Player.DayOf(kind), WaitsForGame = false,
            IsInAlbum = false,
        });

        IEnumerator Script(Player player)
        {
            yield return player.Until(() => player.OpenViews.Any(static view => view.Contains("Start") || view.Contains("Help")));
            yield return player.Wait(1);
            yield return player.Picture($"invitation-{kind}");
            // Enter stands in for a click on the window's large button.
            player.Robot.Hit(KeyCode.Enter);
            yield return player.UntilOpen<LoadingScreen>();
            // Counts the checks at which the farm's HUD is visible without a loading screen over
            // it. The count is taken before the goal is tested, so the check that ends the wait is
            // included, and a single glimpse of the farm fails the test.
            var framesOnFarm = 0;
            yield return player.Until(() =>
            {
                framesOnFarm += player.IsInMainHud && !player.OpenViews.Any(static view => view.StartsWith("Loading")) ? 1 : 0;
                return kind == Key.MazeEvent
                    ? player.IsInActiveZone && player.Zone.StageLogic.GetStageType(player.CurrentStage) == ZoneStageType.MazeEventStage
                    : player.OpenViews.Any(static view => view.StartsWith("TileEventT") || view == nameof(ChestEventScreenView));
            });
            Assert.Equal(0, framesOnFarm);
            // The goal may be reached behind the loading screen, which then has two seconds to go
            // away.
            yield return player.Until(() => !player.IsOpen<LoadingScreen>(), seconds: 2);
            yield return player.Wait(1);
            yield return player.Picture($"invitation-led-{kind}");

            yield return player.Restart();
            yield return player.UntilOpen<LoadingScreen>();
            // Other images on the loading screen may have no sprite, hence the null check; one
            // match is enough.
            Assert.Contains(player.Screen<LoadingScreen>().SceneObject.GetAllInChildren<Image>(), image => image.Sprite?.Name == poster);
            yield return player.Picture($"loading-{kind}");
        }
    }

    /// <summary>
    /// Closes the first invitation, then holds two chats, each two minutes after the last, and
    /// expects the main HUD to stay free for two seconds after each of them.
    /// </summary>
    private static IEnumerator ChatBetween(Player player)
    {
        yield return player.Until(IsInvited);
        yield return player.Wait(1.5f);
        yield return player.Escape();
        for (var chat = 0; chat < 2; chat++)
        {
            yield return player.UntilMainHud();
            yield return player.Skip(TimeSpan.FromMinutes(2));
            yield return Chat(player);
            yield return player.Wait(2);
            Assert.True(player.IsInMainHud);
        }

        // The same two minutes pass again, but this time without a chat, and now the second
        // invitation has to open.
        yield return player.Skip(TimeSpan.FromMinutes(2));
        yield return player.Until(IsInvited);

        bool IsInvited() => player.OpenViews.Any(static view => view.EndsWith("StartScreenView"));
    }

    /// <summary>
    /// Starts a conversation and returns when it has been read to its end.
    /// </summary>
    private static IEnumerator Chat(Player player)
    {
        player.BeginChat();
        yield return player.ReadDialog();
    }

    private static IEnumerator HandOver(Player player)
    {
        yield return player.UntilOpen("MazeEventStartScreenView");
        yield return player.Wait(1);
        // Listening starts before the click, so a loading screen opened by it would be counted.
        var loadings = player.Listen<LoadingScreenOpenedEvent>();
        yield return player.Click(player.Screen<MapEventStartScreenView>().CloseButton);
        yield return player.Until(() => player.Zone.MazeEventLogic.HasActiveEvent());
        yield return player.Wait(1);
        // The close button joins the event too, but leaves the player on the farm: no loading
        // screen may have opened.
        Assert.Equal((true, 0), (player.IsInMainHud, loadings.Count));

        // 35 minutes and the one after the chat use up the 36 that remained, so the end falls due
        // right after the conversation.
        yield return player.Skip(TimeSpan.FromMinutes(35));
        yield return Chat(player);
        yield return player.UntilMainHud();
        yield return player.Skip(TimeSpan.FromMinutes(1));
        yield return player.UntilOpen("MazeEventEndScreenView");
        yield return player.Wait(1);
        yield return player.Picture("handover-end");
        yield return player.Click(player.Part<EventEndWindow>().ClaimRewardButton);

        yield return player.UntilMainHud();
        yield return player.Picture("handover-farm");
        // The next event began when the maze ended. A few moments into its seven days the timer
        // reads 6d 23h.
        Assert.Contains("6d 23h", Player.TextsOf(player.Part<HudStageEventPanelView>().TimerText).Single());
        // Opening and closing a window comes between the end and the next invitation, which must
        // still arrive afterwards.
        yield return player.OpenSettings();
        yield return player.Escape();
        yield return player.AwaitAnnouncement();
        yield return player.UntilOpen<MultiStageEventStartScreenView>();
        yield return player.Wait(1);
        yield return player.Click(player.Screen<MultiStageEventStartScreenView>().CloseButtons[0]);
        yield return player.UntilMainHud();

        // The player has done nothing on the isles, so their end isn't shown.
        yield return player.Skip(TimeSpan.FromDays(7));
        yield return player.UntilOpen("TileEventStartScreenView");
        Assert.False(player.Zone.MultiStageEventLogic.HasActiveEvent());
    }

    /// <summary>
    /// Closes three invitations, each followed by two seconds in which no other window may open,
    /// and then lets the next be announced.
    /// </summary>
    private static IEnumerator JoinAll(Player player)
    {
        yield return player.Until(() => player.IsInActiveZone);
        for (var window = 0; window < 3; window++)
        {
            yield return Close("StartScreenView");
            yield return player.Wait(2);
            Assert.True(player.IsInMainHud);
            yield return player.AwaitAnnouncement();
        }

        yield return player.Picture("events-together");
        Assert.True(player.Zone.MarketChallengeLogic.HasActiveEvent());
        // Only two of the three events have an active HUD button of this type; the market
        // challenge is checked through its logic instead.
        Assert.Equal(2, LoadedScenes.FindAll<HudStageEventPanelView>().Count(panel => panel.EventButton.IsActive));
        // Without progress the stage event would finish silently, and the second end window
        // awaited below wouldn't come.
        player.Arrange(static game => game.MultiStageEventLogic.OnEnergyInvested(EntityId.Invalid, DesignIds.Of("StarLanding"), 5));

        // A week later the ends must follow each other directly, so the loop below has no
        // AwaitAnnouncement between them, unlike the one for the invitations.
        yield return player.Restart(TimeSpan.FromDays(7));
        yield return player.Until(() => player.IsInActiveZone);
        // The third event was a call for help, which ends without a window.
        for (var window = 0; window < 2; window++)
            yield return Close("EndScreenView");
        yield return player.UntilMainHud();

        // The argument is the end of a view's name, so one function serves start and end windows
        // of different events.
        IEnumerator Close(string kind)
        {
            yield return player.Until(() => player.OpenViews.Any(view => view.EndsWith(kind)));
            yield return player.Wait(1.5f);
            yield return player.Escape();
        }
    }
}
