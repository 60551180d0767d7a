/*
 * Checks stage milestones, where claimed quests give points and points unlock rewards along the
 * way to a final one. Create builds the world: quest A (one wheat, 2 points) leads to quest B (one
 * milk, 1 point), with milestones at 1, 2 and 3 points. Quests only start once the forest is
 * visited, so tests either visit it, give items and claim, or write completed quests straight into
 * the state to begin further on.
 */
using Modules.ZoneSimulation.Actions.StageMilestones;
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Story.StoryWorld;

namespace Pallmere.ZoneSimulation.Tests.Story;

public class StageMilestoneTests
{
    private static readonly ZoneStageMilestoneClaimPointAction ClaimA = new() { QuestId = A }, ClaimB = new() { QuestId = B };
    private static readonly ZoneStageMilestonesClaimFinalRewardAction ClaimFinal = new() { StageId = Forest };

    private readonly StoryWorld _game = Create();

    private ZoneStageMilestonesRewardConfig Rewards => _game.World.Config.Stages[1].StageMilestonesReward;

    [Fact]
    public void Quests_start_in_their_stage_and_their_points_pay_every_milestone_they_reach()
    {
        _game.Start();
        // The player is still at home, so Start alone brings no quest of the forest to life.
        Assert.Empty(_game.Zone.StageMilestones.GetAllQuests(Forest));

        _game.Visit(Forest);
        _game.World.Refuses(ClaimA, $"Trying to claim point of Quest {A} when conditions are not met");
        Assert.Contains(new ZoneStageMilestoneQuestGoalsCompletedEvent(A, Forest), _game.Told(() => _game.Give(Key.Wheat, 1)));

        // A's 2 points pass the milestones at 1 and 2 together, so one claim pays both, after B
        // has started and the claim itself was reported.
        Assert.Equal(
            [
                new ZoneQuestStartedEvent(B), new ZoneQuestConditionUpdatedEvent(B), new ZoneStageMilestoneQuestClaimedEvent(A),
                new ZoneStageMilestoneRewardClaimedEvent(Forest, 0), new ZoneStageMilestoneRewardClaimedEvent(Forest, 1),
            ],
            _game.Told(() => _game.World.Execute(ClaimA)));
        Assert.Equal((103, 2), (_game.Amount(Key.SoftCurrency), _game.Zone.StageMilestones.GetStarProgress(Forest)));
        _game.World.Refuses(ClaimA, $"Trying to claim point of Quest {A} when it was already claimed");
        _game.World.Refuses(ClaimFinal, "Trying to claim Stage Milestone final reward but don't have enough points");

        _game.Give(Key.Milk, 1);
        _game.World.Execute(ClaimB);
        // B's third point has already paid the last milestone, 4 coins, which leaves only the
        // final reward.
        Assert.Equal([Coins(8)], _game.Zone.StageMilestones.GetUnclaimedRewards(Forest));

        _game.World.Execute(ClaimFinal);
        // 100 + 1 + 2 + 4 from the milestones, and 8 from the final reward.
        Assert.Equal(115, _game.Amount(Key.SoftCurrency));
        _game.World.Refuses(ClaimFinal, "Trying to claim Stage Milestone final reward but it was already claimed");
    }

    [Theory]
    [InlineData(0, "Milestone (index = 0) is already claimed")]
    [InlineData(2, "Trying to claim a milestone (index = 2), but not enough points")]
    [InlineData(3, "Milestone (index = 3) does not exist in stage EntityId: 7000")]
    [InlineData(-1, "Milestone (index = -1) does not exist in stage EntityId: 7000")]
    public void A_milestone_is_claimed_once_and_only_when_reached(int index, string refusal)
    {
        // Written directly, A's 2 points count but their milestones have not been paid, as they
        // would have been by claiming the quest.
        _game.World.State.Stages[1].StageMilestonesCompletedQuests = [A];
        _game.World.Execute(new ZoneStageMilestoneClaimMilestoneAction { StageId = Forest, Index = 0 });

        // Index 2 exists but needs 3 points, while 3 and -1 lie just outside the three entries.
        _game.World.Refuses(new ZoneStageMilestoneClaimMilestoneAction { StageId = Forest, Index = index }, refusal);
    }

    [Fact]
    public void A_quest_stays_claimable_while_a_milestone_behind_it_cannot_be_paid()
    {
        // A's points reach this milestone, so the claim of the quest has to fail as a whole rather
        // than keep the points and lose the reward.
        Rewards.PointRewards[1].Rewards = [Coins(2), Ungrantable];
        _game.Visit(Forest);
        _game.Give(Key.Wheat, 1);

        _game.World.Refuses(ClaimA, UngrantableRefusal);
    }

    [Fact]
    public void A_refused_final_reward_grants_nothing()
    {
        _game.World.Config.Stages[1].StageMilestonesReward.FinalRewards = [Coins(8), Ungrantable];
        // Both quests give 3 points, enough for the final reward, so only its second item stands
        // in the way.
        _game.World.State.Stages[1].StageMilestonesCompletedQuests = [A, B];

        _game.World.Refuses(ClaimFinal, UngrantableRefusal);
    }

    /// <summary>
    /// The factory hands out a fresh, equal world on each call. The order of steps matters: the
    /// visit starts A before the wheat arrives, and claiming A starts B before the milk does.
    /// </summary>
    [Fact]
    public void Milestones_play_the_same_from_a_saved_game() => Worlds.World.Replays(
        () => Create().World,
        new Change(zone => zone.StageLogic.VisitStage(Forest, checkRequirements: false)),
        new Change(zone => zone.ItemLogic.Add(Key.Wheat, 1, ItemCollectContext.Undefined)),
        ClaimA,
        new Change(zone => zone.ItemLogic.Add(Key.Milk, 1, ItemCollectContext.Undefined)),
        ClaimB,
        ClaimFinal);

    private static StoryWorld Create()
    {
        var game = new StoryWorld();
        var system = game.World.Design.ZoneStageMilestonesConfig;
        game.Quest(A, stage: Forest, system: system).Collect(A, Key.Wheat, 1, system: system);
        game.Quest(B, after: A, Forest, system).Collect(B, Key.Milk, 1, system: system);
        system.QuestPoints.AddRange(new() { EntityId = A, Points = 2 }, new() { EntityId = B, Points = 1 });
        // The last milestone equals the 2 + 1 points of both quests, so the final reward is only
        // within reach after claiming both.
        game.World.Config.Stages[1].StageMilestonesReward = new()
        {
            StageId = Forest,
            FinalRewards = [Coins(8)],
            PointRewards =
            [
                new() { Points = 1, Rewards = [Coins(1)] }, new() { Points = 2, Rewards = [Coins(2)] },
                new() { Points = 3, Rewards = [Coins(4)] },
            ],
        };
        return game;
    }
}
