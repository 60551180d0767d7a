/*
 * Plays the last evening of the story, from the food for the long table to the morning after, and
 * checks who sits where, what is in sight and what may interrupt it. One script follows the
 * evening straight through, while others cut it short by journeys and restarts or begin with an
 * old save. The helpers work through the game's own windows: they hand over food, travel, look at
 * the settings during a film or let time pass, and leave the game ready for the next step. Whether
 * it is evening is read from the weather, which is Dusk from the feast's film until the story has
 * ended.
 */
using Pallmere.Content.People;
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

/// <summary>Tests the evening on which the story ends.</summary>
public sealed class FeastTests
{
    [Fact]
    public void The_guests_gather_at_the_long_table_and_the_story_ends_with_the_feast() =>
        Player.Play(Feast, new PlaySetup { AfterQuest = "Home/Rounds", PlayedToLevel = 20, WaitsForGame = false });

    /// <summary>
    /// The date lies in the event's fourth day, and two events are switched on. They would have
    /// windows to show during the evening, and the script checks that these wait.
    /// </summary>
    [Fact]
    public void Journeys_and_restarts_neither_end_the_evening_nor_bring_invitations_into_it() => Player.Play(Interrupted, new PlaySetup
    {
        AfterQuest = "Home/Rounds", PlayedToLevel = 20, WaitsForGame = false, Date = Player.DayOf(MultiStageEvent, day: 4),
        Events = [GameFeatureFlags.MULTI_STAGE_EVENT, GameFeatureFlags.MARKET_CHALLENGE],
    });

    [Fact]
    public void A_film_that_a_journey_cuts_off_comes_again() =>
        Player.Play(CutOff, new PlaySetup { AfterQuest = "Home/Rounds", PlayedToLevel = 20 });

    /// <summary>
    /// In this old save the guests' quest is done although the food hasn't been handed over. The
    /// evening must not begin before the food is there.
    /// </summary>
    [Fact]
    public void In_a_save_whose_guests_came_too_early_the_feast_begins_with_the_food()
    {
        Player.Play(Script, new PlaySetup { OldSave = "chapter5-feast" });

        static IEnumerator Script(Player player)
        {
            Assert.True(player.Quests.IsQuestCompleted(DesignIds.Of("Home/Guests")));
            yield return player.Settle();
            yield return player.Picture("feast-awaits-food");
            // Neither the dusk nor the song of the feast may have started yet.
            Assert.NotEqual(NewKeys.Dusk, WeatherOf(player));
            Assert.Null(player.Services.StoryProgress.FeastSong);
            yield return HandOver(player, "Home/Table");
            yield return player.Until(player.Services.CinematicService.IsCinematicPlaying);
            yield return player.Wait(5);
            yield return player.Picture("feast-with-food");
            Assert.Equal(NewKeys.Dusk, WeatherOf(player));
        }
    }

    private static Key WeatherOf(Player player) => player.Services.WeatherEffectsService.GetActiveWeatherCondition();

    /// <summary>
    /// Follows the evening without breaks. The order matters: the food brings the film, the table's
    /// quest brings the talk, the feast's quest the last words, and those the end of the story.
    /// </summary>
    private static IEnumerator Feast(Player player)
    {
        var table = DesignIds.Of("Home/FeastTable");
        yield return player.Settle();
        // The table only becomes an entity with the feast. Later checks measure distances from it.
        Assert.DoesNotContain(table, player.Entities);
        yield return HandOver(player, "Home/Table");

        yield return player.Until(player.Services.CinematicService.IsCinematicPlaying);
        // The guests arrive with the food, and nobody sees them appear.
        Assert.Equal(1, player.Screen<CinematicFadeToBlackView>().CanvasGroup.Alpha);
        // Remembered so that the window can get its old shape back after each look at it upright.
        var size = Window.Size;
        yield return player.Wait(4);
        // An upright window is much narrower, so the guests at the ends of the table are the first
        // to drop out of the picture.
        player.Robot.Resize(720, 1280);
        yield return player.Wait(1);
        AssertAllAreInPicture();
        player.Robot.Resize((int)size.X, (int)size.Y);
        yield return player.Wait(2);
        yield return player.Picture("feast");
        // Bubbles over the wells would spoil the film, so none may be active.
        Assert.DoesNotContain(LoadedScenes.FindAll<FuelBubbleView>(), well => well.SceneObject.IsActive);
        AssertAllAreAtTable();
        AssertAllAreInPicture();
        yield return LookAtSettings(player);
        AssertAllAreInPicture();
        yield return player.Until(() => !player.Services.CinematicService.IsCinematicPlaying());
        yield return player.UntilMainHud();
        yield return player.Picture("feast-evening");
        // The ferryman can't be at the table and on his ferry at once.
        AssertFerrisIs(aboard: false);
        player.BeginChat();
        yield return player.UntilOpen<DialogScreenView>();
        yield return player.Wait(1);
        AssertFacesViewer(player.Farmer.Transform);
        yield return player.ReadDialog();
        // Long enough for guests to wander off if they were free to stroll. They have to stay at
        // the table all evening.
        yield return player.Wait(30);
        AssertAllAreAtTable();

        yield return player.CompleteQuest("Home/Table");
        yield return player.UntilOpen<DialogScreenView>();
        yield return player.Wait(1.5f);
        yield return player.Picture("feast-talk");
        // The dialog is open now, so being in the picture isn't enough: the guests must also be
        // clear of the dialog.
        AssertAllAreBesideChat(player);
        player.Robot.Resize(720, 1280);
        yield return player.Wait(1);
        AssertAllAreInPicture();
        player.Robot.Resize((int)size.X, (int)size.Y);
        yield return player.Wait(1);
        yield return player.ReadDialog();
        yield return player.UntilOpen<DialogScreenView>();
        yield return player.Wait(1.5f);
        yield return player.Picture("feast-queue");
        yield return player.Settle();
        yield return HandOver(player, "Home/Feast");
        yield return player.CompleteQuest("Home/Feast");
        yield return player.UntilOpen<DialogScreenView>();
        Assert.Equal(NewKeys.Dusk, WeatherOf(player));
        // Two clicks in quick succession, one to skip and one where the button for finishing is.
        // Half a second later the dialog must still be open.
        yield return player.Click<DialogScreenView>("SkipButton");
        yield return player.Click(Player.PlaceOf(player.Screen<DialogScreenView>().DoneButton.SceneObject));
        yield return player.Wait(0.5f);
        Assert.True(player.IsOpen<DialogScreenView>(), "A quick reader clicks away the last words of the story.");
        yield return player.Picture("last-words");
        player.Robot.Resize(720, 1280);
        yield return player.Wait(1);
        yield return player.Picture("last-words-upright");
        // In the upright window the dialog doesn't stand beside the guests, so they are measured
        // against its title: their y must lie between the title's and the window's height.
        var title = Player.PlaceOf(player.Screen<DialogScreenView>().Title.SceneObject);
        Assert.All(Company(), guest => Assert.InRange(player.PlaceOf(guest + VectorMaths.Up).Y, title.Y, Window.Size.Y));
        player.Robot.Resize((int)size.X, (int)size.Y);
        yield return player.Wait(1);
        yield return player.ReadDialog();

        yield return player.UntilOpen<StoryEndView>();
        yield return player.Wait(1);
        yield return player.Click<StoryEndView>("Button");
        yield return player.Wait(2);
        yield return player.Picture("the-end");
        // Something that stood in the camera's way must have been hidden for this view.
        Assert.NotEmpty(player.Services.WorldAssetService.GetCameraHiddenObjects());
        AssertAllAreAtTable();
        AssertFacesCanBeSeen();
        yield return LookAtSettings(player);
        // The end has to be still there after the visit to the settings.
        Assert.True(player.IsOpen<StoryEndView>());
        // A list of positions as they are now, at the table. After the restart it shows whether
        // the guests have left their seats, by more than 0.5 each.
        var seats = Company();
        // Closes the game while the end is being shown. It must not come a second time, and the
        // morning after follows instead.
        yield return player.Restart();
        yield return player.UntilOpen<NpcDialogView>();
        Assert.False(player.IsOpen<StoryEndView>());
        yield return LookAtSettings(player);
        yield return player.Wait(1.5f);
        yield return player.Picture("morning-after");
        AssertWilmaIsNearAndFacesViewer();
        Assert.Equal(Sun, WeatherOf(player));
        // Four clicks without a pause between them. They must not be enough to get through Wilma's
        // words.
        for (var click = 0; click < 4; click++)
            yield return player.Click(Window.Size * new Vector2(0.2f, 0.5f));
        Assert.True(player.IsOpen<NpcDialogView>(), "A quick reader clicks away what Wilma says on the morning after.");
        yield return HearWilma(player);
        Assert.True(player.Quests.IsQuestCompleted(DesignIds.Of("Home/Feast")));
        // This leaves out the farmer, who waits for the player.
        yield return player.Until(() =>
            Company().SkipLast(1).Zip(seats).All(static guest => Vector3.Distance(guest.First, guest.Second) > 0.5f));
        yield return player.Picture("guests-stroll");
        AssertFerrisIs(aboard: true);
        // On the second start after the end, the way leads straight to the main HUD, with the
        // ferryman still on his ferry.
        yield return player.Restart();
        yield return player.UntilMainHud();
        AssertFerrisIs(aboard: true);

        // Measures a point one unit above where a person stands, so that the body counts and not
        // only the feet.
        void AssertAllAreInPicture() => Assert.All(
            Company(), guest => Assert.True(new Rect(Vector2.Zero, Window.Size).Contains(player.PlaceOf(guest + VectorMaths.Up))));

        void AssertAllAreAtTable() =>
            Assert.All(Company(), guest => Assert.InRange(Vector3.Distance(guest, player.ObjectOf(table).Transform.Position), 0, 3.2f));

        // The ferryman of the ferry isn't an entity. At the feast he is one of the guests.
        void AssertFerrisIs(bool aboard)
        {
            // Checks both sides, so that he is neither missing nor there twice. A guest whose
            // object is 1000 or more from the origin counts as absent.
            Assert.Equal(aboard, LoadedScenes.FindAll<BoatCharacterAnimatorView>().Exists(static man => man.SceneObject.IsActive));
            Assert.Equal(!aboard, player.EntitiesOf(Cast.Ferris).Exists(id => player.Services.GameWorldReferenceService
                .TryGetWorldReference(id, out var guest) && guest.Transform.Position.Length() < 1000));
        }

        // Measures the angle between the way a head looks and the way to the camera. Zero is
        // straight into it and 90 a pure profile, so up to 80 some of the face still shows. The
        // farmer isn't included.
        void AssertFacesCanBeSeen()
        {
            var eye = player.Services.GameWorldReferenceService.GameCamera!.Camera.Transform.Position;
            Assert.All(Cast.Villagers, villager =>
            {
                var head = player.ObjectOf(player.EntitiesOf(villager)[0]).SceneObject.Find(Skeleton.Head)!.Transform;
                Assert.InRange(VectorMaths.Angle(head.Forward, eye - head.Position), 0, 80);
            });
        }

        void AssertWilmaIsNearAndFacesViewer()
        {
            var eye = player.Services.GameWorldReferenceService.GameCamera!.Camera.Transform.Position;
            var wilma = player.ObjectOf(DesignIds.Of("Home/Wilma")).Transform;
            Assert.InRange(Vector3.Distance(eye, wilma.Position), 0, 20);
            AssertFacesViewer(wilma);
        }

        // Stricter than the check of the heads: the whole body must be turned to within 60 degrees
        // of the camera.
        void AssertFacesViewer(Transform person)
        {
            var eye = player.Services.GameWorldReferenceService.GameCamera!.Camera.Transform.Position;
            Assert.InRange(VectorMaths.Angle(person.Forward, eye - person.Position), 0, 60);
        }

        // A villager can have more than one entity, so the one nearest to the table is taken. The
        // farmer comes last, and the wait for strolling guests relies on that when it skips the
        // last place.
        List<Vector3> Company() =>
        [
            .. Cast.Villagers.Select(villager => player.EntitiesOf(villager).Select(id => player.ObjectOf(id).Transform.Position)
                .MinBy(place => Vector3.Distance(place, player.ObjectOf(table).Transform.Position))),
            player.FarmerPlace,
        ];
    }

    /// <summary>
    /// Breaks off the evening at each stage, by a journey or a restart, and checks after each break
    /// that it goes on where it was.
    /// </summary>
    private static IEnumerator Interrupted(Player player)
    {
        // The end of an event is only shown to a player who has taken part in it.
        yield return player.UntilOpen<MultiStageEventStartScreenView>();
        yield return player.Wait(1);
        yield return player.Click(player.Screen<MultiStageEventStartScreenView>().CloseButtons[0]);
        yield return player.Settle();
        // Investing some energy makes the player a participant, without which the event would end
        // unseen.
        player.Arrange(static game => game.MultiStageEventLogic.OnEnergyInvested(EntityId.Invalid, DesignIds.Of("StarLanding"), 5));

        yield return GoAwayAndBackWith(player, "Home/Table");
        yield return HandOver(player, "Home/Table");
        yield return player.Until(player.Services.CinematicService.IsCinematicPlaying);
        // Restarts in the middle of the film, which then has to play again from the new start.
        yield return player.Restart();
        // The services are new after the restart. The pattern passes over the time in which the
        // film service is still null or inactive, when it can't be asked yet.
        yield return player.Until(() => player.Services.CinematicService is { IsActive: true } films && films.IsCinematicPlaying());
        yield return EnjoyEvening(player);

        yield return player.ClickHud("FriendshipHUDButton");
        yield return player.UntilShelf();
        yield return player.Escape();
        yield return EnjoyEvening(player);
        // Eight days later it must still be the same evening, and whatever the event has to show
        // must wait.
        yield return player.Restart(TimeSpan.FromDays(8));
        yield return EnjoyEvening(player);
        yield return GoAwayAndBackWith(player, "Home/Table");
        yield return EnjoyEvening(player);

        yield return player.CompleteQuest("Home/Table");
        yield return player.UntilOpen<DialogScreenView>();
        yield return player.Restart();
        // The restart came while the first of these dialogs was open. Both must follow, the end of
        // one quest before the start of the next.
        foreach (var line in (string[])["Dialogs.Home.Table.end1", "Dialogs.Home.Feast.start1"])
        {
            yield return player.UntilOpen<DialogScreenView>();
            yield return player.Wait(1.5f);
            Assert.Contains(Loca.GetText(line), Player.TextsOf(player.Screen<DialogScreenView>()));
            AssertAllAreBesideChat(player);
            yield return player.ReadDialog();
        }

        yield return GoAwayAndBackWith(player, "Home/Feast");
        yield return HandOver(player, "Home/Feast");
        // The same journey as before, but now with the food handed over, so the card and the
        // window are in another state.
        yield return GoAwayAndBackWith(player, "Home/Feast");
        yield return EnjoyEvening(player);
        yield return player.CompleteQuest("Home/Feast");
        yield return player.UntilOpen<DialogScreenView>();
        // Closing the game during the last words must not lose them. They come again, with the
        // guests in their seats.
        yield return player.Restart();
        yield return player.UntilOpen<DialogScreenView>();
        yield return player.Wait(1.5f);
        yield return player.Picture("last-words-after-restart");
        AssertAllAreBesideChat(player);
        yield return player.ReadDialog();
        yield return player.UntilOpen<StoryEndView>();
        yield return player.Wait(5);
        yield return player.Click<StoryEndView>("Button");
        yield return HearWilma(player);

        Assert.Equal(Sun, WeatherOf(player));
        // The event's end must not burst in right after the story. One minute later the HUD is
        // still free, and again one minute after the restart.
        yield return player.Skip(TimeSpan.FromMinutes(1));
        Assert.True(player.IsInMainHud);
        yield return player.Restart();
        yield return player.UntilMainHud();
        Assert.Equal(Sun, WeatherOf(player));
        yield return player.Skip(TimeSpan.FromMinutes(1));
        Assert.True(player.IsInMainHud);
        // Only now, another minute on, may the end of the event appear, which shows that it was
        // put off and not lost.
        yield return player.Skip(TimeSpan.FromMinutes(1));
        yield return player.UntilOpen<MultiStageEventEndScreenView>();
    }

    /// <summary>
    /// Leaves the stage one second into the film, and expects the film to start anew on return.
    /// </summary>
    private static IEnumerator CutOff(Player player)
    {
        yield return player.Settle();
        // Collects the films from before the food is handed over, so that the list holds each
        // start in order.
        var films = player.Listen<CinematicStartedEvent>();
        yield return HandOver(player, "Home/Table");
        yield return player.Until(() => films.Count == 1);
        yield return player.Wait(1);
        yield return player.Travel(EntityIdConstants.StageC1S4);
        yield return player.Settle();
        // The film must have ended with the journey and not run on at the other stage.
        Assert.False(player.Services.CinematicService.IsCinematicPlaying());
        yield return player.Travel(EntityIdConstants.HomeStage);
        yield return player.UntilMainHud();
        // Exactly two starts, both of the feast: the one that was cut off and the one after the
        // return.
        Assert.Equal([new(NewKeys.FeastScene), new(NewKeys.FeastScene)], films);
        Assert.Equal(NewKeys.Dusk, WeatherOf(player));
    }

    /// <summary>
    /// Checks that everybody is at the table and looks ahead, also if they were strolling about, and that the dialog covers nobody.
    /// </summary>
    private static void AssertAllAreBesideChat(Player player)
    {
        // Seats are stored relative to the table, so its position is added to each of them below.
        var table = player.ObjectOf(DesignIds.Of("Home/FeastTable")).Transform.Position;
        Assert.All(player.Services.StoryProgress.Seats, seat =>
        {
            var place = player.ObjectOf(seat.Who).Transform.Position;
            Assert.InRange(Vector3.Distance(table + seat.Place, place), 0, 1);
            Assert.InRange(VectorMaths.Angle(player.ObjectOf(seat.Who).Transform.Forward, seat.Outlook), 0, 30);
            // Leaves a margin of 0.02 on both sides, so nobody may stand right at the edge. In a
            // window 1000 wide, the x must lie between 20 and 520.
            Assert.InRange(player.PlaceOf(place + VectorMaths.Up).X / Window.Size.X, 0.02f, BorrowerTests.LeftOfChat - 0.02f);
        });
    }

    /// <summary>Checks that it is still evening, and that nothing interrupts the player for ten minutes.</summary>
    private static IEnumerator EnjoyEvening(Player player)
    {
        yield return player.UntilMainHud();
        Assert.Equal(NewKeys.Dusk, WeatherOf(player));
        // Lets ten minutes pass at once, and then gives any window that became due a second to
        // open.
        yield return player.Skip(TimeSpan.FromMinutes(10));
        yield return player.Wait(1);
        Assert.True(player.IsInMainHud);
    }

    /// <summary>
    /// Travels to another stage, where the quest can't be continued, and returns with the button on its card or in its window.
    /// </summary>
    private static IEnumerator GoAwayAndBackWith(Player player, string quest)
    {
        yield return player.TravelByMap(EntityIdConstants.StageC1S4);
        // The comparison below works for both parts of the evening: before the guests' quest is
        // done Bea must still be on the mountain, and afterwards she must be parked.
        yield return player.Settle();
        // A host who is at the feast isn't on the mountain as well.
        Assert.Equal(
            player.Quests.IsQuestCompleted(DesignIds.Of("Home/Guests")), player.Zone.Location.IsParked(DesignIds.Of("BellwetherTop/Bea")));
        yield return player.OpenQuests(quest);
        var card = player.CardOf(quest);
        // The slice cuts off "Home/", so "Home/Table" gives "Table". The last part, True or False,
        // keeps the pictures from before and after the handing over apart.
        yield return player.Picture($"feast-away-{quest[5..]}-{player.Quests.AreAllConditionsMet(card.QuestId)}");
        // Away from home the card offers the journey in place of the reward, even when the goals
        // are met.
        Assert.True(card.Journey.SceneObject.IsActive && !card.ClaimReward.SceneObject.IsActive);
        yield return player.Click(card.ItemButton);
        yield return player.UntilOpen<QuestDetailsView>();
        yield return player.Wait(0.5f);
        yield return player.Picture($"feast-away-details-{quest[5..]}-{player.Quests.AreAllConditionsMet(card.QuestId)}");
        var details = player.Screen<QuestDetailsView>();
        // Neither a button for paying nor the one for the reward may be active here, as both
        // belong to the home stage.
        Assert.DoesNotContain(
            details.Objectives.Select(static row => row.PayButton).Append(details.ClaimRewardButton), static button => button.SceneObject.IsActive);
        yield return player.Click(details.Journey.GoHomeButton);
        // The stage alone isn't enough, because the zone may still be loading when it changes.
        yield return player.Until(() => player.CurrentStage == EntityIdConstants.HomeStage && player.IsInActiveZone);
        yield return player.UntilMainHud();
    }

    /// <summary>Opens the settings over a film for longer than any film takes, and checks that the film has waited.</summary>
    private static IEnumerator LookAtSettings(Player player)
    {
        var film = player.Services.CinematicService;
        // This button belongs to the view shown over films, so the helper only works while a film
        // is playing.
        yield return player.Click<CinematicSkipButtonView>("SettingsButton");
        yield return player.UntilOpen<SettingsView>();
        yield return player.Wait(30);
        // After 30 seconds the film would be over if it had run on behind the settings. That it
        // still plays, here and after they are closed, shows that it has waited.
        Assert.True(player.IsOpen<SettingsView>() && film.IsCinematicPlaying());
        yield return player.Escape();
        yield return player.UntilOpen<CinematicSkipButtonView>();
        Assert.True(film.IsCinematicPlaying());
    }

    private static IEnumerator HearWilma(Player player)
    {
        yield return player.UntilOpen<NpcDialogView>();
        yield return player.Wait(1.5f);
        // The number of pages isn't fixed here, so it clicks until the window has closed. The
        // second between clicks makes this a patient reader, whose clicks count.
        while (player.IsOpen<NpcDialogView>())
        {
            yield return player.Click(Window.Size * new Vector2(0.2f, 0.5f));
            yield return player.Wait(1);
        }

        // A new level waits until the last words have been read.
        yield return player.Settle();
        yield return player.UntilMainHud();
    }

    /// <summary>Gives the player everything that the quest needs, and hands it over in the quest's window.</summary>
    private static IEnumerator HandOver(Player player, string quest)
    {
        var goals = player.Quests.GetAllConditionsOfQuest(DesignIds.Of(quest), sorted: true);
        // Everything is given before the window opens. Each goal must have a price that can be
        // paid from the inventory, since a goal without one would throw here.
        foreach (var price in goals.Select(goal => player.Quests.GetPayFromInventoryPrice(goal)!.Value))
            player.Give(price.ZoneType, price.Value);
        yield return player.OpenQuest(quest);
        foreach (var goal in goals)
        {
            // The row is looked up anew for each goal, and the pause lets the window take in the
            // payment before the next click.
            yield return player.Click(player.Screen<QuestDetailsView>().RowOf(goal).PayButton);
            yield return player.Wait(0.5f);
        }

        // The window may have closed by itself after the last payment, for example because a film
        // begins, so it is only closed if it is still open.
        if (player.IsOpen<QuestDetailsView>())
            yield return player.Click<QuestDetailsView>("CloseButton");
    }
}
