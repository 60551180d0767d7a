/*
 * Tests how a landmark is built in paid steps until its exploration stage opens. Unlocking pays
 * for and finishes the first configured level; later steps are queued by a schedule action, then
 * paid for and carried out one at a time when the next scheduled step is handled. Create sets up a
 * fresh StoryWorld with one landmark, whose design, quests or saved state a test may change before
 * it plays the actions. Quest goals follow the same building through its unlock and its finished
 * levels.
 */
using Modules.ZoneSimulation.Actions.Quests;
using Modules.ZoneSimulation.Actions.VisualProgression;
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Story.StoryWorld;

namespace Pallmere.ZoneSimulation.Tests.Story;

public class ProgressionBuildingTests
{
    private const Key Landmark = Key.PGB_Bakery;

    private static readonly ZoneUnlockVisualProgressionBuildingAction Unlock = new() { Id = Landmark };
    private static readonly ZoneScheduleVisualProgressionBuildingStepAction Schedule = new() { Id = Landmark };
    /// <summary>
    /// Carries no building id: the step to build comes from what Schedule has queued before, so the
    /// order of the actions decides what a Handle does.
    /// </summary>
    private static readonly ZoneHandleNextScheduledProgressionBuildingStepAction Handle = new();

    private readonly StoryWorld _game = Create();

    private IZoneVisualProgressionBuildingInfo Buildings => _game.Zone.VisualProgressionBuildingLogic;

    /// <summary>
    /// Index 0 is the level that Unlock pays for, index 1 the one with two scheduled steps. Tests
    /// may edit these lists because xUnit creates a new instance, and so a new world, for each
    /// test.
    /// </summary>
    private List<ZoneConstructionStepsPerLevelConfig> Levels => _game.World.Design.ConstructionLevelsWithStepsConfig[0].Levels;

    [Fact]
    public void A_landmark_is_unlocked_and_built_step_by_step_until_its_stage_opens()
    {
        // Nine times is out of reach here, so both goals stay open and their counters can be read
        // at the end.
        _game.Quest(A).Story.ActionPerformedConditions.AddRange(
            new() { QuestId = A, ConditionId = Goal, Action = Key.QuestActionProgressionBuildingUnlocked, Item = Landmark, Times = 9 },
            new() { QuestId = A, ConditionId = OtherGoal, Action = Key.QuestActionBuildingStepCompleted, Item = Landmark, Times = 9 });
        _game.Start();

        Assert.Equal(
            [
                new ZoneQuestConditionUpdatedEvent(A), new ZoneProgressionBuildingLevelIncreasedEvent(Landmark, 1),
                new ZoneDialogScheduledEvent(),
            ],
            _game.Told(() => _game.World.Execute(Unlock)));
        _game.World.Refuses(Unlock, "Not allowed to unlock already unlocked ProgressionBuilding: PGB_Bakery");
        _game.World.Execute(Schedule);
        _game.World.Execute(Schedule);

        // The level has two steps, so the first one raises the step alone. No quest update is
        // told: the second goal counts a finished level, not a single step, and therefore ends at
        // 1 after two Handles.
        Assert.Equal([new ZoneProgressionBuildingStepIncreasedEvent(Landmark, 1)], _game.Told(() => _game.World.Execute(Handle)));
        Assert.Equal(((1u, 2u), false), (Buildings.GetStepProgress(Landmark), Buildings.IsExplorationStageUnlocked(Landmark)));
        Assert.Equal([Landmark], Buildings.GetProgressableBuildings());

        Assert.Equal(
            [new ZoneQuestConditionUpdatedEvent(A), new ZoneProgressionBuildingLevelIncreasedEvent(Landmark, 2)],
            _game.Told(() => _game.World.Execute(Handle)));
        // Of 100 coins, 10 went to the unlock and 20 and 30 to the two steps, which leaves 40.
        // Each of the three steps gave one Wheat.
        Assert.Equal((40, 3), (_game.Amount(Key.SoftCurrency), _game.Amount(Key.Wheat)));
        Assert.Equal((1, 1), (_game.Progress(Goal), _game.Progress(OtherGoal)));
        Assert.True(Buildings.IsExplorationStageUnlocked(Landmark));
        // A third level for 1 coin is configured and 40 coins are left, yet the landmark can't
        // progress once its stage is open.
        Assert.False(Buildings.CanProgress(Landmark) || Buildings.HasPendingUpgradeStep());
    }

    [Fact]
    public void What_was_built_before_a_quest_began_counts()
    {
        AskForLandmark(_game.Quest(B).Collect(B, Key.Butter, 1), after: B);
        _game.Start();
        // The cast gives the collection a type, since the actions have different ones. The whole
        // landmark is built while quest A still waits for B, so A's goals can be met only by
        // looking at the building's state when A begins.
        foreach (var action in (IZoneAction[])[Unlock, Schedule, Schedule, Handle, Handle])
            _game.World.Execute(action);

        _game.Give(Key.Butter, 1);
        _game.World.Execute(new ZoneCompleteQuestAction { Quest = B });

        Assert.Equal(QuestState.GoalsCompleted, _game.Quests.GetQuestState(A));
    }

    [Fact]
    public void A_save_whose_quest_has_missed_the_building_goes_on()
    {
        AskForLandmark(_game, after: default);
        var home = _game.World.Home;
        // Writes a save in which the landmark is at level 2 while the active quest's counters hold
        // no progress. Start must make up for that, because no further unlock or step would come
        // to raise them.
        home.VisualProgressionBuildingStates[0] = home.VisualProgressionBuildingStates[0] with { level = 2 };
        home.QuestsData.Add(new() { EntityId = A, State = QuestState.Active });
        home.QuestsGoalCounters.AddRange(new() { GoalId = Goal }, new() { GoalId = OtherGoal });

        _game.Start();

        Assert.Equal(QuestState.GoalsCompleted, _game.Quests.GetQuestState(A));
    }

    [Fact]
    public void A_step_that_cannot_be_paid_stays_scheduled()
    {
        // The unlock leaves 90 of 100 coins, so a step for 95 can be scheduled but not paid. The
        // snapshot shows that the failed Handle changes nothing, and 5 more coins let the same
        // queued step go through without a second Schedule.
        Levels[1].Steps[0] = Step(coins: 95);
        _game.World.Execute(Unlock);
        _game.World.Execute(Schedule);
        var before = _game.World.Snapshot();

        Assert.Throws<ZoneSimulationException>(() => _game.World.Execute(Handle));
        Assert.Equal(before, _game.World.Snapshot());

        _game.Give(Key.SoftCurrency, 5);
        _game.World.Execute(Handle);
        Assert.Equal((1u, 2u), Buildings.GetStepProgress(Landmark));
    }

    [Fact]
    public void Nothing_is_paid_for_a_reward_that_cannot_be_granted()
    {
        // The landmark is still at level 0, so Unlock and the scheduled Handle both run into this
        // first step and its reward. Its price of 10 is affordable, which leaves the reward as the
        // reason for the refusal.
        Levels[0].Steps[0].Rewards.Add(Ungrantable);
        _game.World.Execute(Schedule);

        _game.World.Refuses(Unlock, UngrantableRefusal);
        _game.World.Refuses(Handle, UngrantableRefusal);
    }

    [Fact]
    public void Building_plays_the_same_from_a_saved_game() =>
        Worlds.World.Replays(() => Create().World, Unlock, Schedule, Schedule, Handle, Handle);

    private static void AskForLandmark(StoryWorld game, EntityId after) => game.Quest(A, after).Story.ActionPerformedConditions.AddRange(
        new() { QuestId = A, ConditionId = Goal, Action = Key.QuestActionProgressionBuildingUnlocked, Item = Landmark, Times = 1 },
        new() { QuestId = A, ConditionId = OtherGoal, Action = Key.QuestActionBuildingStepCompleted, Item = Landmark, Times = 1 });

    private static ZoneConstructionStepPerLevelConfig Step(int coins) =>
        new() { RequiredMaterials = [Coins(coins)], Rewards = [new(Key.Wheat, 1)] };

    private static StoryWorld Create()
    {
        var game = new StoryWorld();
        game.World.Home.VisualProgressionBuildingStates.Add(new() { ReferenceId = Landmark, Id = game.Place(Landmark) });
        game.World.Design.ConstructionLevelsWithStepsConfig.Add(new()
        {
            ZoneType = Landmark,
            ExplorationStageId = Forest,
            Levels =
            [
                new() { Steps = [Step(10)], AfterUpgradeDialogType = game.Dialog(Key.Wheat) },
                new() { Steps = [Step(20), Step(30)] },
                new() { Steps = [Step(1)] },
            ],
        });
        return game;
    }
}
