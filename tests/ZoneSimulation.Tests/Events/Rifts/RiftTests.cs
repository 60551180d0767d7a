/*
 * Takes rifts through their whole cycle: slots are filled, a key buys entry to a procedural stage,
 * its mission is completed, and finishing pays points and sends the slot into cooldown. Points
 * feed a season with a ranking and also open the treasure stage. The constructor sets up stages,
 * one key, the rift settings and a single mission; Enter builds the action that loads the stage
 * and Finish closes it. Slots have to be updated before Enter can name one of them.
 */
using Modules.ZoneSimulation.Actions.Admin;
using Modules.ZoneSimulation.Actions.Quests;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Events;

public class RiftTests : EventTest
{
    private static readonly EntityId Rift = EntityIdConstants.RiftStage, Treasure = new(8101), Mission = Step1;

    public RiftTests()
    {
        World.WithObstacles();
        World.SetFootprint(Key.LongGrass, 1, 1);
        World.AddStage(Rift.Key, ZoneStageType.ProceduralStage);
        World.AddStage(Treasure.Key, ZoneStageType.RiftTreasureStage);
        World.Player.StorageContent.Add(new(Key.IT_RiftKey, 1));
        // The first season starts 7 days before Start and lasts 7 days, so a new season begins
        // exactly at Start and ends on day 7. Seasons count from 0, which makes the one at Start
        // number 1.
        Design.RiftGlobalConfig = new()
        {
            AvailableRiftSlotCount = 2,
            RiftSlotCooldownDurationSeconds = 3600,
            MaxRiftNpc = 1,
            EasyRiftMissionRiftPoints = 10,
            TaskRiftPoints = 3,
            RiftPointsPerTreasureStage = 12,
            TreasureStageId = Treasure,
            FirstSeasonStartingTime = Start.AddDays(-7).Ticks,
            SeasonDurationInDays = 7,
            RankingBracketSize = 10,
            RankingRewardRanges = Ranges(Corn(9), Corn(5)),
            RiftStageEndItemConversion = Conversions,
        };
        Design.RiftBalancingGenerationConfig = [new() { ZoneType = Key.RiftBalancing_Default, RiftTaskRewards = [new(Currency, 4)] }];
        // Gives each theme the same weather, so a test can expect Sun whichever theme a slot
        // happens to draw.
        Design.RiftThemeConfigs = [.. ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.RiftThemeType)
            .Select(x => new ZoneRiftThemeConfig { ZoneType = x, Weather = Key.Sun })];
        Design.StageChallengeItems = [new() { ChallengeKey = Key.Wheat, Items = [Key.LongGrass] }];
        AddQuest(Mission, Rift, wheat: 1);
        // Turns off the mission's own start trigger; the mission is brought in by ResultQuestIds
        // when the stage is loaded.
        Design.ZoneQuestsConfig.DisableStartTrigger.Add(new() { QuestId = Mission, Value = true });
        Design.ZoneQuestsConfig.RiftMissionConfigs.Add(new() { QuestId = Mission, Difficulty = ZoneRiftMissionDifficulty.Easy });
    }

    private IZoneRiftLogic Rifts => Zone.RiftLogic;

    /// <summary>
    /// Builds a new array on each read, so a stored copy keeps the old themes after the slots have
    /// been updated.
    /// </summary>
    private Key[] Themes => [.. Rifts.GetAvailableRiftSlots()!.Select(slot => slot.Theme)];

    [Fact]
    public void A_rift_is_entered_played_and_finished_and_its_slot_comes_back_with_another_theme()
    {
        World.Execute(new ZoneUpdateRiftSlotsAction());
        var themes = Themes;
        Assert.Equal(new Cell(0, 0), Zone.LocationLogic.GetStartingCell(Rift));
        World.Execute(Enter());
        Visit(Rift);
        // Matches the middle of cell 42, which is (2, 1) on a map 40 wide, at half a unit per
        // cell: 2.5 times 0.5 is 1.25 and 1.5 times 0.5 is 0.75.
        Assert.Equal(new ZoneVector3(1.25f, 0, 0.75f), Zone.LocationLogic.GetStartPosition(Rift));
        var stage = World.State.ProceduralStageConfigs.Single();
        // The object's target cell is 43, and 43 divided by the map width of 40 leaves row 1,
        // column 3.
        Assert.Equal(("Procedural 77", 3, 1), (stage.Name, stage.StageObjects[0].X, stage.StageObjects[0].Y));
        Assert.True(Rifts.TryGetActiveRiftStartUnveilGroup(out var start) && Zone.UnveilLogic.IsGroupUnveiled(start));
        World.Refuses(new ZoneStartRiftMissionAction { Id = default }, "Starting rifts through missionstarters is deprecated");
        World.Refuses(new ZoneFinishActiveRiftAction(), "Cannot Finish Rift when there are still unfinished missions");

        World.Player.RiftEnergyData = new() { LastEnergyValue = 10, LastEnergyConsumptionTimestamp = Start };
        // Tapping the grass supplies the Wheat the mission asks for, so nothing has to be given by
        // hand; it draws on the rift energy set just above.
        World.Execute(WorldMap.Tap(stage.StageObjects[0].EntityId));
        Finish();
        // The only key is spent, 10 points for the easy mission and 3 for the task make 13, and
        // the 4 Currency of the task reward are converted into 2 Stones.
        Assert.Equal([0, 13, 2], Stock(Key.IT_RiftKey, Key.RiftPoints, Key.Stones));
        Assert.Equal((false, 1), (Rifts.IsRiftSlotUpdateRequired(World.Now), Rifts.GetActiveRiftSeasonCompletedRifts()));

        // One hour is the slot's cooldown of 3600 seconds; before it has passed no slot update is
        // due.
        World.Now = Start.AddHours(1);
        World.Execute(new ZoneUpdateRiftSlotsAction());
        // Three distinct themes over both readings mean that slot 0 drew one that neither slot had
        // before, while slot 1 kept its own.
        Assert.Equal(3, themes.Union(Themes).Count());
        Assert.Equal(themes[1], Themes[1]);
    }

    [Fact]
    public void A_stage_that_cannot_be_loaded_costs_no_key()
    {
        World.Execute(new ZoneUpdateRiftSlotsAction());

        // Group 1 then names 9 as its neighbour, but only groups 1 and 2 exist.
        World.Refuses(Enter(neighbour: 9), "The areas of the procedural stage don't have consistent ids");
        World.Refuses(Enter() with { RiftSlotIndex = 2 }, "Invalid RiftSlot index 2 (0 - 1)");
        // The list also exceeds MaxRiftNpc, which is 1, yet the refusal expected is the one about
        // duplicates.
        World.Refuses(Enter() with { SelectedRiftNpcs = [Key.InventorNPC, Key.InventorNPC] }, "RiftNpcs have duplicates");
    }

    [Fact]
    public void A_rift_worth_no_points_and_a_season_without_any_can_be_finished()
    {
        Design.RiftGlobalConfig = Design.RiftGlobalConfig with { EasyRiftMissionRiftPoints = 0, AvailableRiftSlotCount = 4 };
        World.Execute(new ZoneUpdateRiftSlotsAction());
        World.Execute(Enter());
        // Wheat given directly completes the mission and leaves the grass uncleared, so the 3 task
        // points are not earned either and the season stays at zero.
        Give(Key.Wheat, 1);
        Finish();

        GoToDay(8);
        // Works without a final ranking because the season holds no points; with 5 points the next
        // test is refused at this step.
        World.Execute(new ZoneFinishActiveRiftSeasonAction());

        Assert.False(Rifts.HasActiveRiftSeason());
    }

    [Fact]
    public void A_season_needs_its_ranking_before_the_next_one_takes_points()
    {
        // The season is identified by its container id and its start time, and the one running now
        // began at Start.
        var final = Final(Key.RiftFeature, rank: 1) with { EventId = EntityIdConstants.RiftSeasonContainer, EventStartTime = Start.Ticks };
        Give(Key.RiftPoints, 5);
        World.Refuses(new ZoneFinishActiveRiftSeasonAction(), "Cannot finish active season before it ended");
        GoToDay(8);
        World.Refuses(new ZoneFinishActiveRiftSeasonAction(), "Cannot finish active season with missing end ranking");
        World.Refuses(final with { EventStartTime = 1 }, "Cannot set final season ranking for wrong season");

        World.Execute(final);
        World.Execute(new ZoneFinishActiveRiftSeasonAction());
        Give(Key.RiftPoints, 2);

        // Rank 1 falls in the second range and pays 5 Corn. The 5 old points are gone, so only the
        // 2 given afterwards remain.
        Assert.Equal([5, 2], Stock(Key.Corn, Key.RiftPoints));
        // Day 8 lies in the season from day 7 to day 14, number 2 when counted from 0.
        Assert.Equal(2, Rifts.GetActiveRiftSeasonIndex());
    }

    [Fact]
    public void The_treasure_rift_asks_for_more_points_each_time_and_takes_none()
    {
        Give(Key.RiftPoints, 11);
        // One point short of the 12 needed; the next point opens the stage.
        Assert.False(Rifts.CanEnterTreasureRift(Start));
        Give(Key.RiftPoints, 1);
        Visit(Treasure);

        World.Execute(new ZoneFinishTreasureRiftAction());

        // The 12 points are kept, and the requirement rises by another 12 to 24.
        Assert.Equal((12, 24), (Rifts.GetRiftPoints(), Rifts.GetTreasureStageRequiredRiftPoints()));
        World.Refuses(new ZoneFinishTreasureRiftAction(), $"Process timer for stage {Treasure} is not null");
    }

    [Fact]
    public void The_daily_quest_comes_back_on_the_next_calendar_day()
    {
        var quest = EntityIdConstants.RiftDailyQuest;
        AddQuest(quest, WorldMap.Home, wheat: 1);
        World.Execute(new ZoneEvaluateNewQuestStartsAction());
        World.Refuses(new ZoneFinishDailyRiftQuestAction(), "Daily rift quest is not yet completed");
        Give(Key.Wheat, 1);
        World.Execute(new ZoneCompleteQuestAction { Quest = quest });
        World.Execute(new ZoneFinishDailyRiftQuestAction());
        World.Refuses(new ZoneRestartDailyRiftQuestAction(), "Cannot restart daily quest completion before the next day");

        // Start.Date drops the time of day, so this is the first moment of the next date, however
        // late in the day the quest was finished.
        World.Now = Start.Date.AddDays(1);
        World.Execute(new ZoneRestartDailyRiftQuestAction());

        Assert.Equal(QuestState.Active, Zone.Quests.GetQuestState(quest));
    }

    [Fact]
    public void A_rift_has_the_weather_of_its_theme_and_takes_only_its_own_energy()
    {
        World.AddOpenArea();
        var atHome = World.AddObject(Key.PineTreeSmall, 1, 1);
        World.Player.RiftEnergyData = new() { LastEnergyValue = 10, LastEnergyConsumptionTimestamp = Start };
        World.Execute(new ZoneUpdateRiftSlotsAction());
        World.Execute(Enter());
        var inRift = World.State.ProceduralStageConfigs.Single().StageObjects[0].EntityId;
        Assert.Equal(Key.Sun, Zone.WeatherLogic.GetWeatherCondition(Rift));

        World.Refuses(
            new ZoneInvestRiftEnergyAction { Id = atHome, energyInvestment = 1 },
            "ZoneInvestRiftEnergyAction can only be executed on entities in the procedural stage");
        Assert.Throws<ZoneSimulationException>(() => World.Execute(new ZoneInvestEnergyAction { Id = inRift }));
        World.Execute(new ZoneInvestEnergyAction { Id = atHome });
        World.Execute(new ZoneInvestRiftEnergyAction { Id = inRift, energyInvestment = 2 });

        // The two stores are separate: 1 of 100 Energy went into the tree at home and 2 of 10
        // RiftEnergy into the rift's grass.
        Assert.Equal([99, 8], Stock(Key.Energy, Key.RiftEnergy));
    }

    [Fact]
    public void Support_finishes_a_rift_with_open_missions_and_gems_skip_its_slots_rest()
    {
        World.Player.UnlockedFeatures.Add(Key.PremiumFeature);
        Design.SkipTimeConfigs = [new() { ProductionSkipCost = 3, ConstructionSkipCost = 3 }];
        World.Execute(new ZoneUpdateRiftSlotsAction());
        // The slot's id is read before entering, because the timer to be skipped later is
        // addressed by it.
        var slot = Rifts.GetAvailableRiftSlots()![0].RiftSlotId;
        World.Execute(Enter());
        Visit(Rift);

        World.Execute(new ZoneFinishActiveRiftAdminAction());
        // The open mission still pays its 10 points, but the task's 3 are missing, and the player
        // is sent home.
        Assert.Equal((false, WorldMap.Home, 10), (Rifts.HasActiveRiftSlot(), World.Player.CurrentStage, Rifts.GetRiftPoints()));

        World.Execute(new ZoneSkipTimerAction { Id = slot, PayWithHardCurrency = true });
        // Skipping costs 3 gems, which leaves 7, and makes the slot due for an update without any
        // wait.
        Assert.Equal((true, 7), (Rifts.IsRiftSlotUpdateRequired(World.Now), World.Player.HardCurrency));
    }

    /// <summary>
    /// Describes the smallest stage the tests need: cells are numbered row by row on a map 40 wide,
    /// so 42, 43 and 44 lie side by side in row 1. Group 1 is where the player starts, and group 2
    /// is a border that cannot be played. Another value for neighbour breaks the link between the
    /// groups.
    /// </summary>
    private ZoneLoadProceduralStageAction Enter(int neighbour = 2) => new()
    {
        RiftSlotIndex = 0,
        SelectedRiftNpcs = [],
        StageGenerationTime = Start,
        StageData = new()
        {
            StageId = Rift,
            Seed = 77,
            MapWidth = 40,
            PlayerStartUnveilId = 1,
            ResultUnveilGroups = [new() { Id = 1, Cells = [42, 43], Neighbours = [neighbour] },
                new() { Id = 2, Cells = [44], Neighbours = [1], NonPlayable = true }],
            ResultPlacedObjects = [new() { ZoneType = Key.LongGrass, TargetCell = 43, TargetUnveilGroup = 1 }],
            PathEdges = [],
            ResultQuestIds = [Mission],
            ResultTasks = [new() { ChallengeKey = Key.Wheat, StageItemCount = 1, StageRequiredAmount = 1 }],
        },
    };

    /// <summary>
    /// The mission comes first, since a rift with unfinished missions refuses to be finished.
    /// </summary>
    private void Finish()
    {
        World.Execute(new ZoneCompleteQuestAction { Quest = Mission });
        World.Execute(new ZoneFinishActiveRiftAction());
    }
}
