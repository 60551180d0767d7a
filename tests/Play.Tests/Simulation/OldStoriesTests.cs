/*
 * Checks that saves from earlier versions can still be played to the end of the story. Read loads
 * a save from JSON, and GoOn brings it up to the present stages and lets a simulated player carry
 * on to a given quest.
 */
using Pallmere.Content.Startup;
using Pallmere.Design;
using Pallmere.Design.Tests;

namespace Pallmere.Play.Tests;

public class OldStoriesTests
{
    private static readonly string OwnSaves = Path.Combine(AppContext.BaseDirectory, "Saves");
    /// <summary>
    /// Must stay above Saves, since static initializers run in textual order and Saves lists this
    /// folder.
    /// </summary>
    private static readonly string Folder = Environment.GetEnvironmentVariable("OLD_SAVES") ?? OwnSaves;

    private static readonly EntityId[] Stages =
        [EntityIdConstants.StageC1S1, EntityIdConstants.StageC1S2, EntityIdConstants.StageC1S3, EntityIdConstants.StageC1S4];

    /// <summary>
    /// The saves of these tests, or those in the folder OLD_SAVES. One of them stands in the middle of a rift, which the simulated player
    /// can't leave.
    /// </summary>
    public static TheoryData<string> Saves { get; } =
    [
        .. Directory.GetFiles(Folder, "*.json").Select(static path => Path.GetFileName(path)).Except(["rift-hidden-pebbles.json"]).Order(),
    ];

    [Theory, MemberData(nameof(Saves))]
    public void A_story_that_an_earlier_version_began_still_comes_to_the_feast(string name) => GoOn(Read(Folder, name), "Home/Feast");

    /// <summary>
    /// Plays to the quest, strikes it from the completed ones and goes on from a serialized copy,
    /// as if the quest had been unknown when the sail came home.
    /// </summary>
    [Fact]
    public void A_sail_that_came_home_before_the_story_waited_for_it_counts()
    {
        var save = GoOn(Read(OwnSaves, "chapter5-camp-stove.json"), "Home/SailHome");
        Assert.True(save.Player.CompletedQuests.Remove(DesignIds.Of("Home/SailHome")));
        GoOn(PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(PallmereJsonConvert.SerializeObject(save))!, "Home/Feast");
    }

    private static ZoneStateContainer Read(string folder, string name) =>
        PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(File.ReadAllText(Path.Combine(folder, name)))!;

    /// <summary>
    /// Changes the given save and returns the same object. Stages it lacks are added first, and
    /// play resumes one day after its last action, so time never runs backwards. Quest starts are
    /// evaluated before playing, so that newly available quests can begin.
    /// </summary>
    private static ZoneStateContainer GoOn(ZoneStateContainer save, string quest)
    {
        save.Stages.AddRange(Stages.Where(stage => save.GetStage(stage) == null).Select(NewGameDocuments.ReadStage));
        var now = save.Player.LastActionExecutionTimeStamp.AddDays(1);
        var game = StorySaves.Simulate(save, Stages);
        game.ExecuteZoneAction(new ZoneEvaluateNewQuestStartsAction { ExecutionTime = now });
        new SimulatedPlayer(game, now).PlayThrough(quest);
        return save;
    }
}
