/*
 * Plays the chapters in which a borrower appears and measures where that person stands, in the
 * world and in the window. A test starts from a save in which a certain quest is done, brings
 * about the next scene by travelling or by completing goals, and waits for the film or dialog that
 * follows. Positions across the window are compared as shares of its width, so the checks hold for
 * windows of different sizes. Ids come from names of the form "stage/thing", which DesignIds.Of
 * looks up.
 */
using Pallmere.Design;

namespace Pallmere.Play.Tests;

/// <summary>
/// Tests that those who have borrowed something can be seen while they speak: when they greet the player, and beside what they have borrowed.
/// </summary>
public sealed class BorrowerTests
{
    /// <summary>The left edge of the dialog, as a share of the window.</summary>
    public const float LeftOfChat = 0.54f;

    /// <summary>
    /// Each row names the last quest done at home, the stage that the player may visit next, and
    /// who waits there.
    /// </summary>
    [Theory]
    [InlineData("Home/MendWindmill", "HazelGap", "Anton")]
    [InlineData("Home/MendWaterwheel", "Chalkstep", "Nesta")]
    [InlineData("Home/MendOven", "ReedlightFen", "Ilo")]
    [InlineData("Home/MendLoft", "BellwetherTop", "Bea")]
    public void A_borrower_and_the_player_are_in_sight_beside_the_greeting(string before, string stage, string borrower)
    {
        Player.Play(Script, new PlaySetup { AfterQuest = before });

        IEnumerator Script(Player player)
        {
            yield return player.Settle();
            var host = DesignIds.Of($"{stage}/{borrower}");
            yield return player.Travel(player.Quests.GetQuestStageId(DesignIds.Of($"{stage}/HostAway")));
            yield return player.UntilOpen<DialogScreenView>();
            // Gives the camera and the dialog time to come to rest before anything is measured.
            yield return player.Wait(1.5f);
            yield return player.Picture($"greeting-{stage}");
            // Both the borrower and the farmer must stand left of the dialog. In a window 1000
            // wide, that means an x between 0 and 540.
            Assert.All(
                [player.ObjectOf(host).Transform.Position, player.FarmerPlace],
                place => Assert.InRange(player.PlaceOf(place).X / Window.Size.X, 0, LeftOfChat));
        }
    }

    /// <summary>
    /// This quest has no object to look at, so the camera has to find the borrower himself when he
    /// says thanks.
    /// </summary>
    [Fact]
    public void A_borrower_is_in_sight_beside_the_thanks_for_a_quest_without_an_object()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "Home/MendOven" });

        static IEnumerator Script(Player player)
        {
            yield return player.Settle();
            var ilo = DesignIds.Of("ReedlightFen/Ilo");
            var quest = DesignIds.Of("ReedlightFen/FirstLight");
            yield return player.Travel(player.Quests.GetQuestStageId(quest));
            yield return player.Settle();
            // Begins with Ilo at 0.7 of the width, to the right of the dialog's edge at 0.54. The
            // test can then only pass if the game itself moves the view.
            player.Services.GameWorldReferenceService.GameCamera!.ShowAt(player.ObjectOf(ilo).Transform.Position, new(0.7f, 0.5f));
            yield return player.Wait(1);
            // Completes the goals directly in the game's logic. The thanks follow from that
            // without any click.
            player.Arrange(game =>
            {
                foreach (var goal in game.Quests.GetAllConditionsOfQuest(quest, sorted: true))
                    game.Quests.CheatCompleteQuestCondition(quest, goal);
            });
            yield return player.UntilOpen<DialogScreenView>();
            yield return player.Wait(1.5f);
            yield return player.Picture("thanks-for-light");
            Assert.InRange(player.PlaceOf(player.ObjectOf(ilo).Transform.Position).X / Window.Size.X, 0, LeftOfChat);
        }
    }

    /// <summary>
    /// After her film Bea has no more to say for now, so she must stroll about and not stand still.
    /// </summary>
    [Fact]
    public void A_borrower_who_has_nothing_to_say_yet_walks_around_at_the_new_place()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "BellwetherTop/Bridge" });

        static IEnumerator Script(Player player)
        {
            yield return player.Settle();
            // Bea tells why she has borrowed the sail when the trees around it are cleared as well.
            player.Arrange(static game => UnveilSite(game, "BellwetherTop"));
            yield return player.Until(player.Services.CinematicService.IsCinematicPlaying);
            yield return player.UntilMainHud();
            yield return player.Wait(10);
            yield return player.Picture("bea-waits");
            // The transform follows her, while the position below is a copy from this moment. The
            // difference between the two shows whether she has walked.
            var bea = player.ObjectOf(DesignIds.Of("BellwetherTop/Bea")).Transform;
            var place = bea.Position;
            // She may take her time to set off, so the wait allows two minutes for a distance of
            // more than one.
            yield return player.Until(() => Vector3.Distance(bea.Position, place) > 1, seconds: 120);
            yield return player.Picture("bea-strolls");
        }
    }

    /// <summary>
    /// Each row names a stage, the quest done last, the quest in which something is found, and the
    /// borrower who then comes.
    /// </summary>
    [Theory]
    [InlineData("HazelGap", "Fox", "Nursery", "Anton")]
    [InlineData("Chalkstep", "Clay", "Garden", "Nesta")]
    [InlineData("ReedlightFen", "Salvage", "Sluice", "Ilo")]
    [InlineData("BellwetherTop", "Bridge", "Tent", "Bea")]
    public void A_borrower_comes_to_what_the_player_has_found(string stage, string before, string search, string borrower)
    {
        Player.Play(Script, new PlaySetup { AfterQuest = $"{stage}/{before}" });

        IEnumerator Script(Player player)
        {
            yield return player.Settle();
            var camera = player.Services.GameWorldReferenceService.GameCamera!;
            // Changes the zoom, so that the check at the end can tell the player's own distance
            // from the one the camera had at first.
            player.Robot.Wheel(Window.Size.X / 2, Window.Size.Y / 2, 1);
            yield return player.Wait(1);
            var chosenDistance = camera.CurrentCameraDistance;
            var site = IdOf("Site");
            var quest = IdOf(search);
            // Listening begins before the quest is completed, so that a notice that comes too
            // early is caught.
            var notices = player.Listen<ShowNotificationTextEvent>();
            player.Arrange(game =>
            {
                // The last goal isn't completed here. What is left to do is the unveiling of the
                // site below.
                foreach (var goal in game.Quests.GetAllConditionsOfQuest(quest, sorted: true).SkipLast(1))
                    game.Quests.CheatCompleteQuestCondition(quest, goal);
                UnveilSite(game, stage);
            });
            yield return player.Until(player.Services.CinematicService.IsCinematicPlaying);
            yield return player.Wait(4);
            yield return player.Picture($"found-{stage}");
            // No dialog is open yet, so the borrower may stand anywhere across the window.
            AssertIsBeside(edge: 1);
            yield return player.UntilOpen<DialogScreenView>();
            yield return player.Wait(1);
            yield return player.Click<DialogScreenView>("SkipButton");
            yield return player.Wait(1);
            yield return player.Picture($"confession-{stage}");
            AssertIsBeside(edge: LeftOfChat);
            // What the quest earns in the daily challenge is told afterwards.
            Assert.Empty(notices);
            // While the confession is open the borrower must stay put. The place after 20 seconds
            // has to be exactly the same.
            var place = player.ObjectOf(IdOf(borrower)).Transform.Position;
            yield return player.Wait(20);
            Assert.Equal(place, player.ObjectOf(IdOf(borrower)).Transform.Position);
            yield return player.Settle();
            // The film moves the camera, and afterwards it must be back at the distance that the
            // player had chosen.
            Assert.Equal(chosenDistance, camera.CurrentCameraDistance, 0.1f);

            // The borrower has to be within 6 of the site and between the left side of the window
            // and the given edge. Places are looked up at each call, since the borrower moves
            // between them.
            void AssertIsBeside(float edge)
            {
                var place = player.ObjectOf(IdOf(borrower)).Transform.Position;
                Assert.InRange(Vector3.Distance(player.ObjectOf(site).Transform.Position, place), 0, 6);
                Assert.InRange(player.PlaceOf(place).X / Window.Size.X, 0, edge);
            }
        }

        // Completes a short name with the stage of the row: "Site" becomes "HazelGap/Site" in the
        // first one.
        EntityId IdOf(string placed) => DesignIds.Of($"{stage}/{placed}");
    }

    /// <summary>Unveils what the borrower has on the stage, and the place from which it is seen.</summary>
    private static void UnveilSite(IZoneLocator game, string stage)
    {
        // The lookout is only a marker in the design, so its area is found by its cell. The site
        // is an entity and can be asked for by its id.
        var lookout = game.GameDesign.Markers.Get(DesignIds.Of($"{stage}/Lookout"));
        Unveil(game.UnveilLogic.GetUnveilGroup(game.StageLogic.CurrentStage, new Cell(lookout.X, lookout.Y)));
        Unveil(game.UnveilLogic.GetUnveilGroupFromEntity(DesignIds.Of($"{stage}/Site")));

        // Cascading also opens the areas that follow from this one. The time is that of the action
        // being carried out, so it fits the game's clock.
        void Unveil(UnveilGroupId area) => game.UnveilLogic.UnveilGroupCascading(area, game.GetCurrentActionExecutionTime());
    }
}
