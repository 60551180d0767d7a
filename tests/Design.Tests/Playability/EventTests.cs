namespace Pallmere.Design.Tests;

public sealed class EventTests
{
    private readonly ExportedGame _game = new();

    [Fact]
    public void Every_chest_holds_something_and_counts_the_steps_to_where_it_stands()
    {
        var config = Assert.Single(_game.Simulation.GameDesign.ChestEvents);
        List<ZoneChestConfig>[] kinds = [config.BronzeChests, config.SilverChests, config.GoldChests];

        foreach (var (index, chests) in kinds.Index())
            Assert.All(chests,
                chest => Assert.Equal((index + 1, 100), (chest.ProgressValue, chest.DailyPrizeChance + chest.Rewards.Sum(x => x.Weight))));
        Assert.Contains(config.GoldChests[0].Rewards, x => x.Value.ZoneType == LP_PlumTree_Fragments);
        Assert.Equal(config.ZoneType, _game.Simulation.EventLogic.GetEventInfo(config.ContainerId).EventSubType);
    }
}
