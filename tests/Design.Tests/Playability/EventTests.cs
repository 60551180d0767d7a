/*
 * Checks that the events of the design can be completed: the chest event, the achievements of
 * event stages and the building sites on them. The tests change nothing. They join records of the
 * exported design, such as the objects placed on a stage with the loot that these hold, and
 * compare what is asked with what is there.
 */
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
        {
            // The index gives the steps: bronze is 0 and counts 1, silver counts 2 and gold 3. The
            // chance of the daily prize and the weights of the rewards share 100, so raising one
            // means lowering another.
            Assert.All(chests,
                chest => Assert.Equal((index + 1, 100), (chest.ProgressValue, chest.DailyPrizeChance + chest.Rewards.Sum(x => x.Weight))));
        }

        Assert.Contains(config.GoldChests[0].Rewards, x => x.Value.ZoneType == LP_PlumTree_Fragments);
        Assert.Equal(config.ZoneType, _game.Simulation.EventLogic.GetEventInfo(config.ContainerId).EventSubType);
    }

    /// <summary>
    /// The second step of an achievement begins when the first is reached. There may be nothing left to clear by then, so cleared objects
    /// must be counted too.
    /// </summary>
    [Fact]
    public void Who_clears_an_event_s_stage_first_and_claims_last_can_have_all_its_achievements()
    {
        var stages = _game.Design.MultiStageEvents.SelectMany(edition => edition.Stages)
            .Concat(_game.Design.TimedStageEvents.Select(x => x.StageId))
            .ToHashSet();
        var achievements = _game.Config.Player.ZoneEventMilestonesConfig;

        Assert.All(achievements.Stages.Where(quest => stages.Contains(quest.StageId)), quest =>
        {
            // Each of these quests needs exactly one goal of removal. Its amount may not exceed
            // the number of such objects placed on the stage, or the quest could not be finished.
            var goal = Assert.Single(achievements.PlayerHasRemovedConditions, goal => goal.QuestId == quest.QuestId);
            var placed = _game.Design.GetStageConfig(quest.StageId).ZoneTypeConfigs.Count(thing => thing.ZoneType == goal.ZoneType);
            Assert.InRange(goal.Amount, 1, placed);
        });
    }

    [Fact]
    public void The_sites_of_each_isle_and_timed_stage_can_be_paid_from_what_lies_on_it()
    {
        var design = _game.Design;
        var stages = design.MultiStageEvents.SelectMany(edition => edition.Stages).Concat(design.TimedStageEvents.Select(x => x.StageId));

        Assert.All(stages, stage =>
        {
            // Contains a type once for each placed object, so loot and costs below are counted as
            // often as the object occurs.
            var types = design.GetStageConfig(stage).ZoneTypeConfigs.ConvertAll(placed => placed.ZoneType);
            // Counts the least that each object can give, so that bad luck can't leave a site
            // unpaid. A resource that isn't there gives an empty group and the sum 0.
            var held = types.Where(type => ZoneKeyLookUp.IsInGroup(type, Group.Collectables))
                .SelectMany(type => design.CollectableLoot.Get(type).Loot).ToLookup(loot => loot.Resource, loot => loot.MinValue);
            // Adds up the materials of all steps of all sites, because they are paid from the same
            // supply.
            var needed = types.Where(type => ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.MiniProject))
                .SelectMany(site => design.ConstructionSteps.Get(site).Steps).SelectMany(step => step.RequiredMaterials)
                .GroupBy(material => material.ZoneType, material => material.Value).ToList();

            // Without this, a stage that has no sites would pass the next check unseen.
            Assert.NotEmpty(needed);
            Assert.All(needed, material => Assert.True(
                material.Sum() <= held[material.Key].Sum(),
                    $"{DesignIds.NameOf(stage.Key)} holds too little {DesignIds.NameOf(material.Key)}."));
        });
    }
}
