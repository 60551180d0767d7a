using Modules.ZoneSimulation.Actions.EventRanking;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Events;

/// <summary>
/// The base class of tests with the small farm and all events. The first run of an event begins now, and the second in ten days.
/// </summary>
public abstract class EventTest
{
    protected const Key Currency = Key.Plank;

    protected static readonly EntityId First = new(8001), Second = new(8002), Pass = new(8003);
    protected static readonly EntityId Step1 = new(8011), Step2 = new(8012), Step3 = new(8013);

    /// <summary>An item that passes all other checks but is refused because its event isn't active.</summary>
    protected static readonly ZoneIntData Ungrantable = new(Key.Coupon, 1);
    protected const string UngrantableRefusal = "Coupon can not be granted now";

    protected EventTest()
    {
        Start = World.Now;
        World.Player.IdSequence = 1;
        foreach (var flag in Enum.GetNames<GameFeatureFlags>())
            World.FeatureFlags[flag] = true;
        World.Player.UnlockedFeatures.AddRange(
            Key.SeasonalEventsFeature, Key.TimedStageEventsFeature, Key.GoldenPassEventFeature, Key.MarketChallengeFeature,
            Key.RiftFeature);
        Key[] items = [Key.MazeEventStar, Key.IT_RiftKey, Key.IT_Bomb_Explorer2023, Key.Pickaxe, Key.PassRewardTileEventExtraMission];
        Design.StorageItemConfigs.AddRange(items.Select(item => new ZoneStorageItemConfig { ZoneType = item, StorageBuilding = Key.Barn }));
        Design.EventPassEventConfigs.Add(new()
        {
            EventId = Pass,
            EventProgressType = Key.EventPassProgressPoints,
            EventProgressConversion = 2,
            EventPassOfferId = "pass",
            BuyReminderDays = [2, 1],
            Rewards =
            [
                new() { EntityId = Step1, ProgressRequirement = 0, FreeReward = Eggs(1), PassReward = Milk(1) },
                new() { EntityId = Step2, ProgressRequirement = 5, FreeReward = Eggs(2), PassReward = Milk(2), IsMilestoneReward = true },
            ],
        });
    }

    protected World World { get; } = new();

    protected DateTime Start { get; }

    protected ZonePlayerConfig Design => World.Design;

    protected IZoneLocator Zone => World.Simulation;

    /// <summary>
    /// The conversion at the end of an event. Every three units of the currency become one stone, and so does a smaller rest.
    /// </summary>
    protected static List<ZoneEventEndItemConversionConfig> Conversions =>
        [new() { InputItem = Currency, ResultItem = Key.Stones, BatchSize = 3, ConversionRate = 1 }];

    protected static ZoneIntData Eggs(int amount) => new(Key.Eggs, amount);

    protected static ZoneIntData Milk(int amount) => new(Key.Milk, amount);

    protected static ZoneIntData Corn(int amount) => new(Key.Corn, amount);

    /// <summary>Creates the rewards for the first place and for the next two.</summary>
    protected static List<ZoneEventRankingRewardRangeConfig> Ranges(ZoneIntData first, ZoneIntData next) =>
        [new() { PlayerAmount = 1, Rewards = [first] }, new() { PlayerAmount = 2, Rewards = [next] }];

    protected static ZoneMilestoneEntryConfig Milestone(EntityId id, int requirement, ZoneIntData reward) =>
        new() { EntityId = id, ProgressRequirement = requirement, Rewards = [reward] };

    protected static ZoneSetFinalEventRankingAction Final(Key type, int rank, int globalRank = -2, int day = 0, int dailyRank = -1) => new()
    {
        EventId = First, InGameEventType = type, Rank = rank, GlobalRank = globalRank, TeamRank = 999, Day = day, DailyRank = dailyRank,
    };

    /// <summary>Schedules two runs of three days each.</summary>
    protected void Schedule(Key type, Key subType = Key.None)
    {
        Schedule(First, type, day: 0, subType: subType);
        Schedule(Second, type, day: 10, subType: subType);
    }

    protected void Schedule(EntityId id, Key type, int day, int days = 3, int hours = 0, Key subType = Key.None) =>
        Design.EventTimeConfigs.Add(new()
        {
            EventId = id,
            EventType = type,
            EventSubType = subType,
            EventStartingTimeTicks = Start.AddDays(day).Ticks,
            EventDurationInDays = days,
            EventDurationAdditionalHours = hours,
        });

    protected void GoToDay(double day) => World.Now = Start.AddDays(day);

    protected void Do(Action<IZoneLocator> change) => World.Execute(new Change(change));

    protected void Give(Key item, int amount) => Do(zone => zone.ItemLogic.Add(item, amount, ItemCollectContext.Undefined));

    protected int[] Stock(params Key[] items) => [.. items.Select(World.Stock)];

    protected void Visit(EntityId stage) => Do(zone => zone.StageLogic.VisitStage(stage, checkRequirements: true));

    /// <summary>Adds an achievement that needs one wheat. It is the only condition of the event's grand prize, which is an egg.</summary>
    protected void AddAchievement(EntityId quest, EntityId stage, EntityId eventId, ZoneIntData reward)
    {
        AddQuest(quest, stage, wheat: 1, Design.ZoneEventMilestonesConfig);
        Design.ZoneEventMilestonesConfig.QuestRewards.Add(new() { QuestId = quest, Reward = reward });
        var container = World.Config.Stages.Single(config => config.StageId == eventId);
        container.EventMilestonesReward = new() { EventId = eventId, FinalRewards = [Eggs(1)] };
    }

    /// <summary>Adds a quest that needs wheat.</summary>
    protected void AddQuest(EntityId quest, EntityId stage, int wheat, ZoneBaseQuestConfig? system = null, EntityId after = default)
    {
        system ??= Design.ZoneQuestsConfig;
        system.Quests.Add(quest);
        system.Stages.Add(new() { QuestId = quest, StageId = stage });
        system.ResourceCollectedConditions.Add(
            new() { QuestId = quest, ConditionId = new(quest.Key + 500), Resource = Key.Wheat, Amount = wheat });
        if (after.IsValid)
            system.QuestCompletedTrigger.Add(new() { QuestId = quest, QuestToBeCompleted = after });
    }
}
