using Modules.ZoneSimulation.Actions.DailyChallenge;
using Pallmere.ZoneSimulation.Tests.People;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Items;

/// <summary>The base class of tests with the village and storage for every kind of item that doesn't need an event.</summary>
public abstract class GoodsTest : Village
{
    protected const Key Feed = Key.CowFood1Portion;

    protected GoodsTest()
    {
        Design.RecipeConfigs.RemoveAll(recipe => recipe.ProducedGood == Feed);
        AddRecipe(Feed, Key.FeedMill, seconds: 60);
        Design.RiftGlobalConfig = new() { FirstSeasonStartingTime = Now.AddDays(-7).Ticks, SeasonDurationInDays = 7 };
    }

    protected IZoneItemLogic Items => Zone.ItemLogic;

    /// <summary>
    /// Starts a day whose challenge counts the item, and returns a function with its progress. The design can't be changed afterwards.
    /// </summary>
    protected Func<int> CountForChallenge(DailyChallengeTaskType task, Key item)
    {
        const int goal = 64;
        var day = new DailyChallenge { Tasks = [new() { TaskType = task, TaskItemType = item, RequiredAmount = goal }] };
        Design.ZoneDailyChallengeConfig = new() { DailyChallenges = [day], WeeklyChallenges = [new() { Milestones = [] }] };
        World.Player.UnlockedFeatures.Add(Key.DailyChallengeFeature);
        World.Execute(new ZoneDailyChallengeStartNewDailyChallengeAction());
        return () => (int)(goal * Zone.DailyChallengeLogic.GetTaskProgressPercentage(0));
    }
}
