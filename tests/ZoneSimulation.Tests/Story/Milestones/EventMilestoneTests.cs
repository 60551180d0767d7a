/*
 * Checks event milestones, a line of quests in the forest whose claims pay rewards and lead to a
 * final prize. The constructor builds quest A (one wheat, paying 1 and 2 coins) and quest B (one
 * milk, no reward), which follows A, plus a prize of 10 coins. Tests call Start, give items to
 * meet the goals, and then either claim by action or let the cleanup at the end of the event pay.
 * Configuration has to be in place before Start.
 */
using Modules.ZoneSimulation.Actions.EventMilestones;
using Modules.ZoneSimulation.Actions.Quests;
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Story.StoryWorld;

namespace Pallmere.ZoneSimulation.Tests.Story;

public class EventMilestoneTests
{
    private static readonly ZoneCompleteEventMilestoneQuestAction ClaimA = new() { Quest = A }, ClaimB = new() { Quest = B };
    private static readonly ZoneEventMilestonesClaimFinalRewardAction ClaimPrize = new() { EventId = Forest };

    private readonly StoryWorld _game = new();

    public EventMilestoneTests()
    {
        _game.Quest(A, stage: Forest, system: System).Collect(A, Key.Wheat, 1, system: System);
        _game.Quest(B, after: A, Forest, System).Collect(B, Key.Milk, 1, system: System);
        System.QuestRewards.AddRange(new() { QuestId = A, Reward = Coins(1) }, new() { QuestId = A, Reward = Coins(2) });
        // Stages[1] is the forest, both here in the configuration and in the state read below.
        _game.World.Config.Stages[1].EventMilestonesReward = new() { EventId = Forest, FinalRewards = [Coins(10)] };
    }

    private ZoneEventMilestonesConfig System => _game.World.Design.ZoneEventMilestonesConfig;

    private IZoneEventMilestonesLogic Milestones => _game.Zone.EventMilestonesLogic;

    [Fact]
    public void Claims_pay_and_lead_to_a_grand_prize_that_a_repeated_event_offers_again()
    {
        _game.Start();
        _game.World.Refuses(ClaimA, $"Trying to claim point of EventMilestoneQuest {A} when conditions are not met");
        _game.Give(Key.Wheat, 1);

        // The claim of A starts B first and reports itself last.
        Assert.Equal(
            [new ZoneQuestStartedEvent(B), new ZoneQuestConditionUpdatedEvent(B), new ZoneStageMilestoneQuestClaimedEvent(A)],
            _game.Told(() => _game.World.Execute(ClaimA)));
        Assert.Equal([Coins(1), Coins(2)], _game.World.Published<ZoneLootCollectedEvent>().Select(loot => loot.LootList.Single()));
        _game.World.Refuses(ClaimA, $"EventMilestoneQuest {A} is already completed");

        _game.Give(Key.Milk, 1);
        // B is met but not yet claimed. That is enough when the event is ending, but not for the
        // player's own claim during the event.
        Assert.True(Milestones.IsFinalRewardClaimable(Forest, isEventEnding: true));
        _game.World.Refuses(ClaimPrize, "Trying to claim Event Milestone final reward but it is not claimable yet");

        _game.World.Execute(ClaimB);
        _game.World.Execute(ClaimPrize);
        // The start of 100 plus 1 and 2 for A and 10 for the prize; B pays nothing.
        Assert.Equal(113, _game.Amount(Key.SoftCurrency));
        _game.World.Refuses(ClaimPrize, "Trying to claim Event Milestone final reward but it was already claimed");

        // Repeating needs both resets: one lets the quests run again, the other offers the prize
        // again.
        _game.Do(zone => zone.QuestSystems.ResetCompletedQuestsFromStage(Forest));
        _game.Do(_ => Milestones.ResetCollectedFinalReward(Forest));
        _game.Start();
        Assert.Equal([QuestState.Active, QuestState.NotStarted], Milestones.GetAllQuestInfos(Forest).Select(quest => quest.QuestState));
        Assert.False(Milestones.IsFinalRewardClaimed(Forest));
    }

    /// <summary>
    /// With only A met, the cleanup pays its unclaimed 3 coins. With A claimed and B met, the line
    /// is done and the prize of 10 comes on top.
    /// </summary>
    [Theory]
    [InlineData(false, 103)]
    [InlineData(true, 113)]
    public void The_end_of_the_event_pays_once_what_was_earned(bool isLineDone, int coins)
    {
        _game.Start();
        _game.Give(Key.Wheat, 1);
        if (isLineDone)
        {
            _game.World.Execute(ClaimA);
            _game.Give(Key.Milk, 1);
        }

        _game.Do(_ => Milestones.CleanupActiveQuestsAndCollectUncollectedRewards(Forest));
        // The second cleanup must find nothing left to pay, otherwise the coins would exceed the
        // expected amount.
        _game.Do(_ => Milestones.CleanupActiveQuestsAndCollectUncollectedRewards(Forest));

        Assert.Equal(coins, _game.Amount(Key.SoftCurrency));
        Assert.False(Milestones.IsQuestActive(B));
        Assert.Empty(_game.World.State.Stages[1].EventMilestonesGoalCounters);
    }

    [Theory]
    [InlineData(3, 103)]
    [InlineData(5, 113)]
    public void Each_tier_counts_from_the_beginning_whenever_the_one_before_is_claimed(int wheat, int coinsAtTheEnd)
    {
        // GoalsCompleteMode ties C to the goals of A being met, not to the claim of A.
        System.QuestCompletedTrigger.Add(new() { QuestId = C, QuestToBeCompleted = A, GoalsCompleteMode = true });
        _game.Quest(C, stage: Forest, system: System).Collect(C, Key.Wheat, 5, Goal, System);
        System.QuestRewards.Add(new() { QuestId = C, Reward = Coins(10) });
        _game.Start();

        // One gift of 2 already exceeds A's goal of 1, yet C counts both wheat.
        _game.Give(Key.Wheat, 2);
        _game.Give(Key.Wheat, wheat - 2);
        Assert.Equal(wheat, Milestones.GetConditionCurrentAmount(C, _game.World.Now));
        _game.World.Execute(ClaimA);
        Assert.Equal((wheat, wheat == 5), (Milestones.GetConditionCurrentAmount(C, _game.World.Now), Milestones.IsQuestClaimable(C)));

        _game.Do(_ => Milestones.CleanupActiveQuestsAndCollectUncollectedRewards(Forest));
        // A pays 3 coins through its claim and C adds 10 only when its 5 wheat are reached. The
        // prize stays out because B was never met.
        Assert.Equal(coinsAtTheEnd, _game.Amount(Key.SoftCurrency));
    }

    [Fact]
    public void A_refused_claim_grants_nothing()
    {
        System.QuestRewards.Add(new() { QuestId = A, Reward = Ungrantable });
        // Home has no milestone quests to wait for, so its prize is refused for the item alone. In
        // both claims grantable coins stand before the ungrantable item.
        _game.Map.EventMilestonesReward = new() { EventId = Home, FinalRewards = [Coins(1), Ungrantable] };
        _game.Start();
        _game.Give(Key.Wheat, 1);

        _game.World.Refuses(ClaimA, UngrantableRefusal);
        _game.World.Refuses(ClaimPrize with { EventId = Home }, UngrantableRefusal);
    }
}
