/*
 * Plays one day that joins crops, bakery, hen, press and tree, and checks that reloads don't
 * change its outcome and that quests count its work. Day sets up the farm and describes the work
 * as a list of actions with fixed times. The list refers to entities by id, so each new Day must
 * hand out the same ids and begin at the same time for a plan to fit another Day's farm. The tests
 * rely on this when they replay one plan on fresh farms.
 */
using Modules.ZoneSimulation.Actions.Production;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Farm;

public class FarmDayTests
{
    [Fact]
    public void A_day_on_the_farm_goes_the_same_with_and_without_reloads()
    {
        var day = new Day();
        var actions = day.Plan();

        // The replay builds its own farms, so the one in day is still untouched when the actions
        // are executed on it below.
        World.Replays(() => new Day().Farm, actions);

        actions.ForEach(day.Farm.Execute);
        // The three Dough go into the press at 70 points each: 210 points pass two milestones and
        // pay 2 * 2 = 4 Butter. The 7 WoodLogs are the tree's loot for two levels, 3 + 4.
        Assert.Equal(
            [new(Key.Wheat, 0), new(Key.Dough, 0), new(Key.Eggs, 6), new(Key.Butter, 4), new(Key.WoodLogs, 7), new(Key.HardCurrency, 2)],
            day.Count(Key.Wheat, Key.Dough, Key.Eggs, Key.Butter, Key.WoodLogs, Key.HardCurrency));
    }

    [Theory]
    [InlineData(Key.QuestActionProductionStarted, Key.Wheat, 1)]
    [InlineData(Key.QuestActionProductionStarted, Key.Dough, 3)]
    [InlineData(Key.QuestActionCollectItemFromProductionBuilding, Key.Dough, 3)]
    [InlineData(Key.QuestActionFeedAnimal, Key.Chicken, 1)]
    [InlineData(Key.QuestActionConvertItem, Key.Spring2022_EventBuilding, 4)]
    public void Quests_count_the_work_of_the_day(Key action, Key item, int count)
    {
        var day = new Day();
        var quest = new EntityId(800);
        var goal = new EntityId(801);
        var quests = day.Farm.Design.ZoneQuestsConfig;
        quests.Quests.Add(quest);
        quests.Stages.Add(new() { QuestId = quest, StageId = EntityIdConstants.HomeStage });
        // The goal is set so high that the quest stays active and its counter can be read after
        // the day.
        quests.ActionPerformedConditions.Add(new() { QuestId = quest, ConditionId = goal, Action = action, Item = item, Times = 99 });
        day.Farm.Home.QuestsData.Add(new() { EntityId = quest, State = QuestState.Active, StartLevel = 1 });
        day.Farm.Home.QuestsGoalCounters.Add(new() { GoalId = goal });
        // The quest was written into the design and the save by hand, so the farm is reloaded
        // before the first action to take both in.
        day.Farm.Reload();

        day.Plan().ForEach(day.Farm.Execute);

        Assert.Equal(count, day.Farm.Home.QuestsGoalCounters.Single().Value);
    }

    private sealed class Day : Henhouse
    {
        private const int Hour = 3600;

        /// <summary>
        /// Ids are given out in the order of placement. Any change to that order in the constructor
        /// must stay the same for each new Day, or a plan would reach the wrong entities.
        /// </summary>
        private readonly EntityId _plot, _bakery, _hen, _press, _tree;

        public Day()
        {
            ChangeRecipe(Key.Wheat, recipe => recipe with { ProducedGoodsAmount = 8, ProductionTime = Hour });
            Design.ProcessSpeedBoostConfig =
                [new() { ZoneType = Key.CheatProcessSpeedBoost, TargetType = Key.Bakery, Duration = Hour, Percent = 100 }];
            Design.ConversionBuildings =
            [
                new()
                {
                    ZoneType = Key.Spring2022_EventBuilding, TargetResource = new(Key.Butter, 2), SourceResources = [new(Key.Dough, 70)],
                },
            ];
            Design.UpgradeCostConfigs = [new() { EntityType = Key.LP_PeachTree, UpgradeCosts = [new(Key.SoftCurrency, 50)] }];
            Design.MultiProductionConfigs =
            [
                new()
                {
                    EntityType = Key.LP_PeachTree, ProductionTimeInSeconds = 4 * Hour,
                    LootPerLevel = [new(Key.WoodLogs, 3), new(Key.WoodLogs, 4)],
                },
            ];

            PlaceSlots();
            (_plot, _bakery, _hen) = (Place(Key.FarmPlot), Place(Key.Bakery), Place(Key.Chicken));
            (_press, _tree) = (Place(Key.Spring2022_EventBuilding), Place(Key.LP_PeachTree));
        }

        public World Farm => World;

        public IEnumerable<ZoneIntData> Count(params Key[] items) => items.Select(item => new ZoneIntData(item, Owned(item)));

        /// <summary>
        /// Times never run backwards from one group to the next. Within a second the order counts
        /// too: the wheat is collected before the bakery needs it, and the slot is unlocked before
        /// three Dough are started. The tree is upgraded at second 0, so its loot after four hours
        /// already covers the second level.
        /// </summary>
        public List<IZoneAction> Plan() =>
        [
            .. When(0, Sow(_plot, Key.Wheat), new ZoneUpgradeLimitedProductionBuildingAction { Id = _tree }),
            .. When(Hour, Collect(_plot), Fill(Slots[0]), new ZoneAnimalBoostAction { Id = _hen }),
            .. When(Hour, new ZoneProductionUnlockSlotAction { Id = _bakery }),
            .. When(Hour, Make(_bakery, Key.Dough), Make(_bakery, Key.Dough), Make(_bakery, Key.Dough)),
            .. When(Hour + 10, Skip(_bakery), new Change(zone => zone.ItemLogic.Add(Key.CheatProcessSpeedBoost, 1, default))),
            .. When(Hour + 130, Collect(_bakery), Collect(_bakery), Collect(_bakery)),
            .. When(3 * Hour, Collect(_hen), new ZoneConversionBuildingConvertItemAction { Id = _press, ItemType = Key.Dough, Amount = 3 }),
            .. When(4 * Hour, Collect(_tree)),
        ];

        private IZoneAction[] When(int second, params IZoneAction[] actions)
        {
            // Stamps the time on the given action objects themselves and returns the same array,
            // so an action object can stand in just one group.
            Array.ForEach(actions, action => action.ExecutionTime = At(second));
            return actions;
        }
    }
}
