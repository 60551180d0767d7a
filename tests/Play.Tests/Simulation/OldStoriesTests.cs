using Pallmere.Design;
using Pallmere.Design.Tests;

namespace Pallmere.Play.Tests;

public class OldStoriesTests
{
    private static readonly EntityId[] Stages =
        [EntityIdConstants.StageC1S1, EntityIdConstants.StageC1S2, EntityIdConstants.StageC1S3, EntityIdConstants.StageC1S4];

    [Theory]
    [InlineData("chapter5-camp-stove")]
    [InlineData("chapter5-feast")]
    [InlineData("level20")]
    public void A_story_that_an_earlier_version_began_still_comes_to_the_feast(string name)
    {
        var json = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Saves", name + ".json"));
        GoOn(PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(json)!);
    }

    [Fact]
    public void A_sail_that_came_home_before_the_story_waited_for_it_counts()
    {
        var game = StorySaves.SimulateStory();
        new SimulatedPlayer(game, new DateTime(2026, 12, 1, 9, 0, 0, DateTimeKind.Utc)).PlayThrough("Home/SailHome");
        var save = game.GetStateContainer();
        save.Player.CompletedQuests.Remove(DesignIds.Of("Home/SailHome"));
        GoOn(PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(PallmereJsonConvert.SerializeObject(save))!);
    }

    private static void GoOn(ZoneStateContainer save)
    {
        var now = save.Player.LastActionExecutionTimeStamp.AddDays(1);
        var game = StorySaves.Simulate(save, Stages);
        game.ExecuteZoneAction(new ZoneEvaluateNewQuestStartsAction { ExecutionTime = now });
        new SimulatedPlayer(game, now).PlayThrough("Home/Feast");
    }
}
