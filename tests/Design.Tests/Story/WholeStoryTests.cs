/*
 * Lets simulated players work through the exported game and checks that the story can be finished
 * within its limits. An ExportedGame supplies the simulation, a SimulatedPlayer acts on it until a
 * given quest is done, and the BeforeTurn callback lets a test measure or disturb the run between
 * turns. The player collects its figures in Accounts and its steps in Actions, which AssertReplays
 * carries out on a second game. Other tests check the recipes and the locked stages without
 * playing.
 */
using Modules.ZoneSimulation.Actions;
using Modules.ZoneSimulation.Logic;
using Pallmere.Core.Json;
using Pallmere.Shared.Json;

namespace Pallmere.Design.Tests;

public sealed class WholeStoryTests(ITestOutputHelper output)
{
    private const string LastQuest = "Home/Feast";

    private static readonly EntityId[] Stages = [StageC1S1, StageC1S2, StageC1S3, StageC1S4];

    /// <summary>
    /// Minutes and Level are targets with a margin, and the entries must stay in the order of play.
    /// For the first one, 20 minutes admit 10 to 32 and level 5 admits 4 to 7.
    /// </summary>
    private static readonly (string Title, string LastQuest, int Minutes, int Level)[] Chapters =
    [
        ("Overdue", "Home/MendWindmill", 20, 5), ("Shade", "Home/MendWaterwheel", 50, 9), ("Uphill", "Home/MendOven", 80, 13),
        ("Dry Feet", "Home/MendLoft", 100, 17), ("The Great Sail", LastQuest, 110, 20),
    ];

    [Fact]
    public void It_takes_about_six_hours_within_the_player_s_means_and_replays_to_the_bit()
    {
        var game = new ExportedGame();
        var player = new SimulatedPlayer(game.Simulation, game.Now);
        var mostOpen = 0;
        var turnsWithoutQuest = 0;
        var turns = 0;
        var fewestTasks = int.MaxValue;
        // Runs before the player acts, so it sees the state that a turn starts with. The counts of
        // turns run over the whole story, while fewestTasks is set back for each chapter.
        player.BeforeTurn = () =>
        {
            fewestTasks = Math.Min(fewestTasks, game.Simulation.MergeTwoTaskLogic.GetActiveTaskCount());
            var open = player.OpenQuests.Count;
            mostOpen = Math.Max(mostOpen, open);
            turnsWithoutQuest = turnsWithoutQuest + (open == 0 ? 1 : 0);
            turns = turns + 1;
        };

        // One player goes on from chapter to chapter, so the conversion has to run in array order.
        // The new Accounts make the figures those of a single chapter.
        var pages = Array.ConvertAll(Chapters, chapter =>
        {
            player.Accounts = new Accounts();
            fewestTasks = int.MaxValue;
            player.PlayThrough(chapter.LastQuest);
            output.WriteLine($"{chapter.Title}, to level {game.Simulation.LevelXpLogic.Level}: {player.Accounts}");
            // The first chapter may come down to one active task, the later ones must keep two.
            Assert.InRange(fewestTasks, chapter == Chapters[0] ? 1 : 2, int.MaxValue);
            return (chapter, player.Accounts, game.Simulation.LevelXpLogic.Level);
        });

        Assert.All(pages, page =>
        {
            var (chapter, accounts, level) = page;
            Assert.InRange(accounts.Played.TotalMinutes, chapter.Minutes * 0.5, chapter.Minutes * 1.6);
            Assert.InRange(level, chapter.Level - 1, chapter.Level + 2);
            Assert.InRange(accounts.LongestWait.TotalMinutes, 0, chapter == Chapters[0] ? 1 : 30);
            Assert.Equal(0, accounts[HardCurrency].Out);
        });
        Assert.True(pages[0].Accounts[Energy].Least > 0 && pages[0].Accounts[MergeTwoEnergy].Least > 0);
        Assert.InRange(player.Played.TotalHours, 5, 7.5);
        Assert.InRange(mostOpen, 1, 3);
        // The division drops the remainder: of 119 turns, 5 may start without an open quest.
        Assert.InRange(turnsWithoutQuest, 0, turns / 20);
        AssertReplays(player.Actions, game);
    }

    /// <summary>
    /// The limit is in seconds: 30 * 60 = 1800, which itself still passes.
    /// </summary>
    [Fact]
    public void No_timer_of_the_story_is_over_half_an_hour() =>
        Assert.All(new ExportedGame().Config.Player.RecipeConfigs, recipe => Assert.InRange(recipe.ProductionTime, 0, 30 * 60));

    [Theory]
    [InlineData(1, 35)]
    [InlineData(2, 70)]
    public void One_who_squanders_everything_again_and_again_still_comes_to_the_feast(int seed, int minutesBetween)
    {
        var game = new ExportedGame(seed: (ulong)seed);
        var random = new Random(seed);
        var player = new SimulatedPlayer(game.Simulation, game.Now);
        player.PlayThrough("Home/OpenWindmill");
        // The first spree is due on the very next turn. With 35 minutes between, the gaps after it
        // are 35, 43 and 51 minutes, since sprees++ hands over the count before it grows.
        var next = player.Played;
        var sprees = 0;
        player.BeforeTurn = () =>
        {
            if (player.Played < next)
                return;
            player.Squander(random);
            // The player sells everything at growing intervals, because nobody can progress if each good is sold before it is used.
            next = player.Played + TimeSpan.FromMinutes(minutesBetween + 8 * sprees++);
        };

        player.PlayThrough(LastQuest);

        output.WriteLine($"{sprees} sprees: {player.Accounts}");
        // Shows that the sprees really drained the purse; otherwise reaching the feast would prove
        // little.
        Assert.Equal(0, player.Accounts[SoftCurrency].Least / 20);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Whatever_is_done_first_or_before_it_is_asked_for_the_story_ends_with_the_feast(int whim)
    {
        var game = new ExportedGame();
        // Nothing is asserted afterwards: the test passes when PlayThrough returns without an
        // exception.
        new SimulatedPlayer(game.Simulation, game.Now) { Whim = whim }.PlayThrough(LastQuest);
    }

    [Fact]
    public void Every_favour_star_and_challenge_can_be_had_and_every_landmark_gets_its_piece()
    {
        var game = new ExportedGame(seed: 3);
        var rules = game.Simulation;
        var player = new SimulatedPlayer(game.Simulation, game.Now);
        player.PlayThrough(LastQuest);

        // Set only after the feast, so the story itself is played in the usual way and the extra
        // goals are pursued from its end state.
        player.IsThorough = true;
        player.PlayUntil(() => player.OpenQuests.Count == 0
            && Array.TrueForAll(
                Stages, stage => player.LeftOn(stage).Count == 0 && rules.StageMilestonesLogic.GetStarProgress(stage) == 3));

        Assert.All(Stages, stage =>
        {
            Assert.Equal([true, true, true], rules.StageChallengeLogic.GetChallengesInfoForStage(stage).Select(x => x.IsClaimable));
            Assert.False(rules.VisualProgressionBuildingLogic.IsUnderConstruction(
                rules.VisualProgressionBuildingLogic.GetProgressionBuilding(stage)));
            // The predicate picks groups that are still veiled, so finding none means that all of
            // the stage are open.
            Assert.DoesNotContain(game.Design.GetStageConfig(stage).StageUnveilGroups, area => !rules.UnveilLogic.IsGroupUnveiled(area.Id));
        });
    }

    [Fact]
    public void A_stage_is_locked_and_its_site_under_fog_in_a_new_game()
    {
        var game = new ExportedGame();
        Assert.All(Stages, stage =>
        {
            Assert.False(game.Simulation.StageLogic.IsStageUnlocked(stage));
            Assert.False(game.Simulation.UnveilLogic.IsEntityUnveiled(DesignIds.Of($"{game.Design.StageConfigs.Get(stage).Name}/Site")));
        });
    }

    /// <summary>
    /// Both games must start alike, so this suits only a game that was created without arguments,
    /// as the caller's was.
    /// </summary>
    private static void AssertReplays(List<IZoneAction> actions, ExportedGame played)
    {
        var again = new ExportedGame();
        foreach (var action in actions)
        {
            // The detour through JSON makes the replay depend on what an action writes out: a
            // field lost on the way would lead to another state. The concrete type is passed
            // because an interface cannot be instantiated.
            var json = PallmereJsonConvert.SerializeObject(action);
            again.Simulation.ExecuteZoneAction((IZoneAction)PallmereJsonConvert.DeserializeObject(json, action.GetType())!);
        }

        Assert.Equal(StreamingJson.Serialize(played.State), StreamingJson.Serialize(again.State));
    }
}
