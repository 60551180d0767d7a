/*
 * Plays an event spread over two stages, from joining through the final payout to the next event.
 * The constructor builds the stages and design data and joins First, so a test begins inside a
 * running event. Tests act through World, Visit, Give and Do, then compare published events, loot,
 * stock and the answers of Event. Energy and gems spent on the event's stages become ranking
 * points, while Hourglass drives the milestone rewards that are paid at the end.
 */
using Modules.ZoneSimulation.Actions.MultiStageEvent;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Events;

public class MultiStageEventTests : EventTest
{
    private readonly EntityId _meadow, _peak, _pine;

    public MultiStageEventTests()
    {
        World.WithObstacles();
        World.AddStage(First.Key, ZoneStageType.Event);
        _meadow = World.AddStage(8101, ZoneStageType.MultiStageEventStage);
        _peak = World.AddStage(8102, ZoneStageType.MultiStageEventStage);
        World.AddOpenArea(_meadow);
        _pine = World.AddObject(Key.PineTreeSmall, 1, 1, stage: _meadow);
        Schedule(Key.MultiStageEvent);
        Design.MilestoneRewardsConfigs =
            [new() { Id = Pass, ProgressType = Key.Hourglass, MilestoneRewards = [Milestone(Step1, 5, Milk(2))] }];
        // Config reads _meadow and _peak, so both stages must be added before this line; any
        // earlier and the event would list default ids.
        Design.MultiStageEventConfigs = [Config(First), Config(Second)];
        AddQuest(Step2, First, wheat: 1);
        Design.ZoneQuestsConfig.QuestRewards.Add(new() { QuestId = Step2, Reward = Eggs(7) });
        AddAchievement(Step3, _peak, First, new(Key.Hourglass, 3));
        Join(First);
    }

    private IZoneMultiStageEventLogic Event => Zone.MultiStageEventLogic;

    [Fact]
    public void Energy_earns_a_rank_and_the_end_pays_it_with_the_board_and_the_quests()
    {
        Visit(_meadow);
        // Points go by batches of 10 energy, and a begun batch counts whole: 11 energy make 2
        // batches, and 2 times 3 gives 6.
        Do(zone => zone.EnergyLogic.InvestEnergy(_pine, 11));
        Assert.Equal(6, World.Published<ZoneEventRankingPointsGainedEvent>().Single().Points);
        Visit(_peak);
        Assert.Equal(_peak, Event.GetActiveEventStage());
        // These 2 and the 3 from the achievement on _peak make 5, just enough for the milestone
        // that pays the Milk.
        Give(Key.Hourglass, 2);
        Give(Key.Wheat, 1);
        Do(zone => zone.StageLogic.CloseStageNow(_meadow));

        GoToDay(4);
        // The rank stays at -1 until Final delivers one, and the event will not finish before
        // that.
        World.Refuses(new ZoneFinishMultiStageEventAction(), "Rank -1 is out of events bracket bounds 10");
        World.Execute(Final(Key.MultiStageEvent, rank: 0, globalRank: 1));
        // Ranks count from 0, so the Corn is 9 for rank 0 plus 1 for global rank 1, which falls in
        // the second range.
        Assert.Equal([Eggs(8), Corn(10), Milk(2)], Event.GetEventEndRewardsAfterConversion(World.Now));
        World.Execute(new ZoneFinishMultiStageEventAction());

        Assert.Equal([8, 10, 2], Stock(Key.Eggs, Key.Corn, Key.Milk));
        Assert.True(Zone.StageLogic.IsStageClosed(_peak, World.Now));
        GoToDay(10);
        Join(Second);
        // Joining Second must not carry over the ranking entry from First.
        Assert.False(Event.IsParticipatingOnRanking(EventRankingType.Normal));
    }

    [Fact]
    public void Diamonds_count_only_on_its_stages()
    {
        // The player has not entered a stage of the event yet, so the same 5 gems that earn 3
        // points below earn nothing here.
        Do(zone => zone.MultiStageEventLogic.OnHardCurrencyInvested(5));
        Assert.False(Event.IsRankingNotificationVisible());

        Visit(_meadow);
        Do(zone => zone.MultiStageEventLogic.OnHardCurrencyInvested(5));
        Assert.Equal([new(Key.MultiStageEventRankingPoints, 3)], World.Loot());
        Assert.True(Event.IsRankingNotificationVisible());
    }

    [Fact]
    public void Gems_spent_on_its_stages_rank_like_energy_and_fallen_stars_are_counted()
    {
        Design.StorageItemConfigs.Add(new() { ZoneType = Key.IT_FallenStar_MSE, StorageBuilding = Key.Barn });
        World.Player.UnlockedFeatures.Add(Key.PremiumFeature);
        World.Reload();
        Visit(_meadow);

        // Takes the ordinary way of paying gems instead of calling the event's handler directly; 4
        // gems are one begun batch of 10, hence 3 points.
        Do(zone => zone.HardCurrencyLogic.Deduct(4));
        Give(Key.IT_FallenStar_MSE, 2);

        Assert.Equal(3, World.Published<ZoneEventRankingPointsGainedEvent>().Single().Points);
        Assert.Equal(2, World.Player.MultiStageEventState.TotalCollectedFallingStarsCount);
    }

    private ZoneMultiStageEventConfig Config(EntityId id) => new()
    {
        EventId = id,
        Stages = [_meadow, _peak],
        EventTaskBoardMilestoneRewardsId = Pass,
        EnergyRankingPointConversionRate = new() { BatchSize = 10, ConversionRate = 3 },
        RankingBracketSize = 10,
        GlobalRankingBracketSize = 10,
        RankingRewardRanges = Ranges(Corn(9), Corn(5)),
        GlobalRankingRewardRanges = Ranges(Corn(2), Corn(1)),
    };

    private void Join(EntityId id) => World.Execute(new ZoneParticipateOnMultiStageEventAction { EventId = id });
}
