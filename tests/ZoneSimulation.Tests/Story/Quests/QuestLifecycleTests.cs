/*
 * Checks how quests move from not started to active, goals completed and completed, and what each
 * move publishes, pays and triggers. A test first fills the story's configuration lists, then lets
 * an evaluation start the quests, and finally drives them on by giving items, visiting stages or
 * executing actions. Configuration has to come before the step that reads it. Results are read
 * back as quest states, published events, player lists, item amounts and exact refusal texts, so
 * both the order of events and the wording of errors are part of what is pinned down.
 */
using Modules.ZoneSimulation.Actions.Quests;
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Story.StoryWorld;

namespace Pallmere.ZoneSimulation.Tests.Story;

public class QuestLifecycleTests
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test, so every test gets its own world
    /// and may change its design freely.
    /// </summary>
    private readonly StoryWorld _game = new();

    [Fact]
    public void A_quest_starts_follows_its_goal_pays_and_starts_the_next()
    {
        // A needs 3 wheat and pays 25 coins. B names A as its predecessor, so it can only start
        // once A has been turned in.
        _game.Quest(A).Collect(A, Key.Wheat, 3, Goal).Rewards(A, Coins(25)).Quest(B, after: A).Collect(B, Key.Milk, 1);
        _game.Story.Dialog.Add(
            new() { EntityId = A, StartDialogKey = _game.Dialog(Key.Wheat), CompleteDialogKey = _game.Dialog(Key.Corn) });
        _game.Story.ShowRewardScreen.Add(new() { QuestId = A, Value = true });
        _game.Story.ReferencedCinematic.Add(new()
        {
            EntityId = A,
            StartQuestCinematic = Key.StartIntroCinematic,
            TasksCompletedCinematic = Key.Tut000Cinematic,
            CompleteQuestCinematic = Key.IntroBusCinematic,
        });

        // The comparison covers order as well as content: the cinematic and the dialog are
        // scheduled before the quest is announced as started.
        Assert.Equal(
            [
                new ZoneCinematicScheduledEvent(Key.StartIntroCinematic), new ZoneDialogScheduledEvent(),
                new ZoneQuestStartedEvent(A), new ZoneQuestConditionUpdatedEvent(A),
            ],
            _game.Told(_game.Start));
        Assert.Equal([A], _game.World.Player.UnseenNewQuests);

        // Two of the three wheat leave the goal open, so completion is refused. The next two bring
        // the total to 4, which passes the required 3 and closes the goal.
        _game.Give(Key.Wheat, 2);
        _game.World.Refuses(new ZoneCompleteQuestAction { Quest = A }, $"Not all {A} quest goals have been met. Can not complete");
        Assert.Equal(
            [
                new ZoneQuestConditionUpdatedEvent(A), new ZoneQuestConditionCompletedEvent(A, Goal),
                new ZoneCinematicScheduledEvent(Key.Tut000Cinematic), new ZoneQuestGoalsCompletedEvent(A),
                new ZoneQuestConditionUpdatedEvent(A),
            ],
            _game.Told(() => _game.Give(Key.Wheat, 2)));
        Assert.Equal([Goal], _game.World.Player.UnseenCompletedQuestGoals);
        Assert.Equal(A, _game.Quests.FindFirstReadyToBeCompletedQuest(null));

        // Turning in A withdraws its start cinematic, schedules the closing one and starts B, all
        // within a single action. B's dialog again precedes its started event.
        Assert.Equal(
            [
                new ZoneCinematicRemovedEvent(Key.StartIntroCinematic), new ZoneCinematicScheduledEvent(Key.IntroBusCinematic),
                new ZoneQuestCompletedEvent(A), new ZoneDialogScheduledEvent(), new ZoneQuestStartedEvent(B),
                new ZoneQuestConditionUpdatedEvent(B),
            ],
            _game.Told(() => _game.World.Execute(new ZoneCompleteQuestAction { Quest = A })));
        // ZoneLootCollectedEvent matches none of the topics that Told lets through, which is why
        // the loot is looked up separately. PreferRewardScreen is true because of the
        // ShowRewardScreen entry for A.
        var loot = Assert.Single(_game.World.Published<ZoneLootCollectedEvent>());
        Assert.Equal((Coins(25), true), (Assert.Single(loot.LootList), loot.PreferRewardScreen));
        // The player begins with 100 coins, so the reward of 25 gives 125.
        Assert.Equal(125, _game.Amount(Key.SoftCurrency));
        Assert.False(_game.Quests.HasActiveCondition(Goal));
        Assert.Equal([B], _game.World.Player.UnseenNewQuests);
        Assert.Empty(_game.World.Player.UnseenCompletedQuestGoals);
        _game.World.Refuses(new ZoneCompleteQuestAction { Quest = A }, $"Quest {A} is already completed");
    }

    /// <summary>
    /// Follows a chain reaction set off by one gift: the wheat completes hidden B, B turns itself
    /// in and pays 2 milk, and that milk meets A's goal.
    /// </summary>
    [Fact]
    public void Hidden_quests_complete_by_themselves_and_their_rewards_count_for_others()
    {
        _game.Quest(A).Collect(A, Key.Milk, 2).Quest(B).Hidden(B).Collect(B, Key.Wheat, 1).Rewards(B, new ZoneIntData(Key.Milk, 2)).Start();

        _game.Give(Key.Wheat, 1);

        // A stays at GoalsCompleted because it is not hidden and still waits to be turned in.
        Assert.Equal([QuestState.GoalsCompleted, QuestState.Completed], _game.States(A, B));
        // B's progress and payment stay silent: only A appears in the goal events, and no loot
        // event is published although B paid out milk.
        Assert.Equal([A], _game.World.Published<ZoneQuestConditionCompletedEvent>().Select(goal => goal.QuestId));
        Assert.Equal([new(A)], _game.World.Published<ZoneQuestGoalsCompletedEvent>());
        Assert.Empty(_game.World.Published<ZoneLootCollectedEvent>());
    }

    [Fact]
    public void A_refused_completion_grants_nothing()
    {
        // Neither quest has a goal, so both can be turned in right after Start. In each reward
        // list valid coins come first, so the refusal has to cope with a bad entry behind a good
        // one.
        _game.Quest(A).Rewards(A, Coins(5), Ungrantable).Quest(B).Rewards(B, Coins(5), new(Key.Sun, 0)).Start();

        _game.World.Refuses(new ZoneCompleteQuestAction { Quest = A }, UngrantableRefusal);
        _game.World.Refuses(
            new ZoneCompleteQuestAction { Quest = B }, "Amount loot is not allowed to be set to 0 for ZoneLootCollectedEvent");
        // C was never added to the design, so looking up its stage is what fails.
        _game.World.Refuses(new ZoneCompleteQuestAction { Quest = C }, $"Can not find QuestStage to EntityId: {C}");
    }

    [Fact]
    public void A_quest_waits_for_its_highest_level_and_for_its_flag()
    {
        // No predecessor is set for either quest. The level and flag triggers alone hold them
        // back, and Start is not needed because the gifts of experience lead to the evaluation.
        _game.Quest(A).Quest(B);
        _game.Story.LevelReachedTrigger.AddRange(new() { QuestId = A, Level = 2 }, new() { QuestId = A, Level = 3 });
        _game.Story.FeatureFlagTrigger.Add(new() { QuestId = B, Value = GameFeatureFlags.CHEST_EVENT });

        // Ten points reach level 2, which satisfies the first of A's two level triggers but not
        // the second, so A must still wait.
        _game.Give(Key.CharacterXp, 10);
        Assert.Equal(2, _game.Zone.LevelXpLogic.Level);
        Assert.Empty(_game.Quests.GetAllActiveQuests(sort: false, excludeHidden: false));

        // Setting the flag only changes a dictionary. The following gift is the step after which B
        // is found active, together with A.
        _game.World.FeatureFlags["CHEST_EVENT"] = true;
        _game.Give(Key.CharacterXp, 20);
        Assert.Equal([A, B], _game.Quests.GetAllActiveQuests(sort: false, excludeHidden: false));
        Assert.Equal(3, _game.Quests.GetStartLevel(A));
    }

    [Fact]
    public void A_stage_trigger_fires_only_on_entering_and_nothing_starts_in_a_missing_stage_or_when_disabled()
    {
        // Each quest has its own obstacle: A waits for Forest to be entered, B lies in stage 7999,
        // which the world does not contain, and C is switched off through QuestActive.
        _game.Quest(A, stage: Forest).Quest(B, stage: new(7999)).Quest(C);
        _game.Story.StageEnteredTrigger.Add(new() { QuestId = A, StageToBeEntered = Forest });
        _game.Story.QuestActive.Add(new() { QuestId = C, Value = false });
        // The player already stands in Forest before the first evaluation, which shows that being
        // in a stage does not count as entering it.
        _game.World.Player.CurrentStage = Forest;

        _game.Start();
        Assert.False(_game.Quests.IsQuestStarted(A));

        _game.Visit(Forest);
        Assert.Equal([QuestState.GoalsCompleted, QuestState.NotStarted, QuestState.NotStarted], _game.States(A, B, C));
        // Index 1 is Forest, which StoryWorld appends behind the home stage. Only A has left a
        // record there.
        Assert.Single(_game.World.State.Stages[1].QuestsData);
    }

    [Fact]
    public void Only_a_trigger_in_goals_mode_fires_before_the_quest_is_turned_in()
    {
        // B's trigger leaves GoalsCompleteMode unset and waits for A to be turned in, while C's
        // trigger sets it. A has no goals, so its goals count as met as soon as it starts, and C
        // follows in the same evaluation.
        _game.Quest(A).Quest(B, after: A).Quest(C);
        _game.Story.QuestCompletedTrigger.Add(new() { QuestId = C, QuestToBeCompleted = A, GoalsCompleteMode = true });

        _game.Start();

        Assert.Equal([QuestState.GoalsCompleted, QuestState.NotStarted, QuestState.GoalsCompleted], _game.States(A, B, C));
    }

    [Fact]
    public void A_quest_without_automatic_start_starts_by_hand_once_and_again_after_a_reset()
    {
        _game.Quest(A).Story.DisableStartTrigger.Add(new() { QuestId = A, Value = true });
        // The same change is executed three times, so only the state of the quest decides whether
        // it is accepted.
        var start = new Change(zone => zone.QuestSystems.StartQuestManually(A));
        _game.Start();

        _game.World.Execute(start);
        _game.World.Execute(new ZoneCompleteQuestAction { Quest = A });
        // By now A is completed, not running, yet it still counts as started. Only the reset below
        // clears that.
        _game.World.Refuses(start, $"Cannot start quest {A} manually it was already started");

        _game.Do(zone => zone.QuestSystems.ResetCompletedQuest(A));
        _game.World.Execute(start);
        Assert.True(_game.Quests.IsQuestStarted(A));
    }

    [Fact]
    public void A_new_game_starts_its_quests_unmeasured_and_allows_only_one_without_a_trigger()
    {
        // The player already owns more than the one coin A asks for, yet A is expected to be
        // Active: the initial setup starts quests without measuring their goals. B has no goal at
        // all and so reaches GoalsCompleted.
        _game.Quest(A).Story.PlayerHasConditions.Add(new() { QuestId = A, ConditionId = Goal, Item = Key.SoftCurrency, Amount = 1 });
        _game.Quest(B).Story.StageEnteredTrigger.Add(new() { QuestId = B, StageToBeEntered = Home });
        _game.Do(zone => zone.Quests.SetupInitialQuests());
        Assert.Equal([QuestState.Active, QuestState.GoalsCompleted], _game.States(A, B));

        // Placing B in another stage does not help: two quests without a trigger are refused, and
        // the message names the second as the one to change.
        var twice = new StoryWorld().Quest(A).Quest(B, stage: Forest);
        Assert.Equal(
            $"There are several initial quests defined: {A}, {B}:\n"
            + $"Quest {B} should either have 'Stage Enter Requirements' or 'Quests to be Completed set'.\n",
            Assert.Throws<ZoneSimulationException>(() => twice.Do(zone => zone.Quests.SetupInitialQuests())).Message);
    }

    [Fact]
    public void A_closing_stage_pays_its_finished_quests_and_drops_the_rest()
    {
        // A is finished at once, B can't finish without wheat, and C and D both wait for A. C
        // shares the closing stage, while D stays at home.
        _game.Quest(A, stage: Forest).Rewards(A, Coins(7)).Quest(B, stage: Forest).Collect(B, Key.Wheat, 1, Goal).Rewards(B, Coins(50));
        _game.Quest(C, after: A, stage: Forest).Rewards(C, Coins(2)).Quest(D, after: A);
        _game.Story.ReferencedCinematic.Add(new() { EntityId = B, StartQuestCinematic = Key.Tut000Cinematic });
        _game.Start();
        // C has not started yet, but its 2 coins are counted because turning in A would start it
        // and it has no goals. B's 50 coins are left out.
        Assert.Equal([Coins(7), Coins(2)], _game.Quests.GetUncollectedRewardsFromFinishedQuests(Forest));

        // Closing Forest turns in A, then C, which that starts. B falls back to NotStarted, losing
        // its condition and its pending cinematic, and D starts but is not turned in because it
        // belongs to the home stage.
        _game.Do(zone => zone.Quests.CleanUpActiveQuestsFromStage(Forest));

        Assert.Equal(
            [QuestState.Completed, QuestState.NotStarted, QuestState.Completed, QuestState.GoalsCompleted], _game.States(A, B, C, D));
        // 100 coins at the beginning plus 7 from A and 2 from C.
        Assert.Equal(109, _game.Amount(Key.SoftCurrency));
        Assert.Empty(_game.Quests.GetAllConditions());
        Assert.Empty(_game.World.Player.NewCinematics);
    }

    [Fact]
    public void Cheating_completes_the_running_quests_or_the_whole_story()
    {
        _game.Quest(A).Collect(A, Key.Wheat, 5).Quest(B, after: A).Collect(B, Key.Milk, 5).Quest(C, after: B).Rewards(C, Coins(1));
        _game.Quest(D).Collect(D, Key.Milk, 5).Start();
        // Writes D into the completed list while it is still running, a contradiction that the
        // quest actions would not produce here, and reloads the world with it.
        _game.World.Player.CompletedQuests.Add(D);
        _game.World.Reload();

        // Without follow-ups only quests already running are completed. B starts as a result of A
        // but is left Active.
        _game.Do(zone => zone.Quests.CheatCompleteAllActiveQuests(andFollowup: false));
        Assert.Equal([QuestState.Completed, QuestState.Active, QuestState.NotStarted], _game.States(A, B, C));

        // Quest D is both active and completed, and must not cause an endless loop.
        _game.Do(zone => zone.Quests.CheatCompleteAllActiveQuests(andFollowup: true));
        Assert.Equal([QuestState.Completed, QuestState.Completed], _game.States(B, C));
        // C's single coin on top of the initial 100 shows that cheated completions pay their
        // rewards too.
        Assert.Equal(101, _game.Amount(Key.SoftCurrency));
    }

    [Fact]
    public void A_story_plays_the_same_from_a_saved_game()
    {
        // Passed on as a factory, so that identical worlds can be built on demand. Being static,
        // it can't reach the world in the field by accident.
        static Worlds.World Create()
        {
            var game = new StoryWorld().Quest(A).Collect(A, Key.Wheat, 2, Goal).Rewards(A, new ZoneIntData(Key.Milk, 3)).Quest(B, after: A);
            game.Story.PayFromInventoryConditions.Add(new() { QuestId = B, ConditionId = OtherGoal, Item = Key.Milk, Amount = 2 });
            game.Story.Dialog.Add(new() { EntityId = B, StartDialogKey = game.Dialog(Key.Wheat) });
            return game.World;
        }

        // The order matters: the skip closes A's goal without any wheat, turning in A pays 3 milk
        // and starts B, and B's goal then takes 2 of that milk.
        Worlds.World.Replays(
            Create,
            new ZoneEvaluateNewQuestStartsAction(),
            new ZoneMarkQuestsAsSeenAction(),
            new ZoneSkipStepAction { ConditionId = Goal },
            new ZoneMarkCompletedQuestGoalsAsSeenAction(),
            new ZoneCompleteQuestAction { Quest = A },
            new ZonePayConditionFromInventoryAction { ConditionId = OtherGoal },
            new ZoneCompleteQuestAction { Quest = B });
    }
}
