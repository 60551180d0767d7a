/*
 * Tests the market challenge, in which delivered orders reach milestones, completed milestones
 * lead to a grand prize, and a final rank brings a further reward. The tests join a run of a given
 * length, add orders directly and then claim or finish. Finishing needs the end ranking first and
 * pays out whatever wasn't claimed before.
 */
using Modules.ZoneSimulation.Actions.EventRanking;
using Modules.ZoneSimulation.Actions.MarketChallenge;
using Modules.ZoneSimulation.Actions.TileEvent;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Events;

public class MarketChallengeTests : EventTest
{
    public MarketChallengeTests() => Design.MarketChallengeEventConfig = new()
    {
        EventContainerId = First,
        GrandPrizeMilestoneCount = 4,
        MilestoneRewards = [Milestone(Step1, 10, Eggs(1)), Milestone(Step2, 25, Eggs(2)), Milestone(Step3, 40, Milk(3))],
        GrandPrize = Corn(100),
        RepeatedGrandPrize = Corn(10),
        RankingBracketSize = 5,
        NormalRankingRewardRanges = Ranges(new(Key.Butter, 9), new(Key.Butter, 5)),
    };

    private IZoneMarketChallengeLogic Challenge => Zone.MarketChallengeLogic;

    [Fact]
    public void Milestones_repeat_and_the_full_prize_is_won_once()
    {
        Join(days: 3);
        Deliver(52);
        // After 40 the list starts again, so the fourth milestone is due at 40 + 10 = 50. Of the
        // 52 orders 2 are left over, and the next step needs 25 - 10 = 15.
        Assert.Equal([Step1, Step2, Step3, Step1], World.Published<ZoneMarketChallengeMilestoneAchievedEvent>().Select(x => x.MilestoneId));
        Assert.True(Challenge.GetMilestonesInfo() is { CurrentLoopedMilestoneIndex: 1, CurrentMilestoneProgress: 2,
            CurrentMilestoneRequirement: 15 });

        GoToDay(3);
        // The run ends at day 3, so these orders no longer count and the stock below has only the
        // four milestones.
        Deliver(100);
        World.Refuses(new ZoneFinishMarketChallengeEventAction(), "Cannot finish MarketChallenge Event - end ranking not calculated yet");
        World.Refuses(
            new ZoneSetEventRankingEndAction { InGameEventType = Key.MarketChallengeEvent, Rank = 5 }, "Invalid rank 5 must be 0 - 4");
        // Ranks start at zero, so 1 is the second place and earns 5 butter. A bracket of five
        // allows 0 to 4.
        World.Execute(Final(Key.MarketChallengeEvent, rank: 1));
        World.Execute(new ZoneFinishMarketChallengeEventAction());
        Assert.Equal([4, 3, 100, 5], Stock(Key.Eggs, Key.Milk, Key.Corn, Key.Butter));

        // The full prize was paid in the first run, so this one offers the repeated prize.
        Join(days: 6);
        Assert.Equal(new(Corn(10), ZoneMarketChallengeLogic.GrandPrizeRewardStatus.Default, 4), Challenge.GetGrandPrizeInfo());
    }

    [Fact]
    public void Milestones_are_claimed_all_or_none()
    {
        Join(days: 3);
        Deliver(25);
        // The first milestone alone could be granted, but one item that can't be granted stops the
        // whole claim.
        Design.MarketChallengeEventConfig.MilestoneRewards[1].Rewards.Add(Ungrantable);
        World.Refuses(new ZoneMarketChallengeClaimUnclaimedMilestonesAction(), UngrantableRefusal);

        Design.MarketChallengeEventConfig.MilestoneRewards[1].Rewards.Remove(Ungrantable);
        World.Execute(new ZoneMarketChallengeClaimUnclaimedMilestonesAction());
        // A claim with nothing left is accepted and grants nothing, so the eggs stay at 1 + 2 = 3.
        World.Execute(new ZoneMarketChallengeClaimUnclaimedMilestonesAction());
        Assert.Equal(3, World.Stock(Key.Eggs));
    }

    /// <summary>
    /// The length doubles as the event id, so a different length is a different event. Each run
    /// starts at Start, even when it is joined later.
    /// </summary>
    private void Join(int days) =>
        World.Execute(new ZoneParticipateOnMarketChallengeEventAction { EventId = days, StartTime = Start, EndTime = Start.AddDays(days) });

    private void Deliver(int orders) => Do(zone => zone.MarketChallengeLogic.AddProgress(orders));
}
