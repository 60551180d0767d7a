namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>The places in a group, and the places listed of the world and of the guilds.</summary>
    public const int BracketSize = 20;

    /// <summary>The date of every edition. A server, or else the game's calendar, moves it to its real days.</summary>
    public static readonly DateTime EditionDate = new(2024, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>The days after which that calendar begins anew.</summary>
    public const int CalendarRound = 28;

    /// <summary>Enters a container into the schedule.</summary>
    public static void Schedule(EntityId container, Key eventType, Key subType = None, int days = 7) => AddToEntity(new ZoneEventTimeConfig
    {
        EventId = container, EventType = eventType, EventSubType = subType, EventStartingTimeTicks = EditionDate.Ticks,
        EventDurationInDays = days,
    });

    /// <summary>What the first place wins, the next two, and those up to the tenth.</summary>
    public static List<ZoneEventRankingRewardRangeConfig> RankPrizes(ZoneIntData[] first, ZoneIntData[] runnersUp, ZoneIntData[] topTen) =>
    [
        new() { PlayerAmount = 1, Rewards = [.. first], RewardFallbacks = [] },
        new() { PlayerAmount = 2, Rewards = [.. runnersUp], RewardFallbacks = [] },
        new() { PlayerAmount = 7, Rewards = [.. topTen], RewardFallbacks = [] },
    ];

    /// <summary>What is left of an item at an event's end becomes coins.</summary>
    public static ZoneEventEndItemConversionConfig IntoCoins(Key item, int coins, int per = 1) =>
        new() { InputItem = item, ResultItem = SoftCurrency, BatchSize = per, ConversionRate = coins };

    /// <summary>An event's pass. Every third step is a milestone; the shop knows its offer by the pass's name.</summary>
    /// <param name="conversion">How much currency or energy is spent for a point.</param>
    public static EntityId Pass(string name, Key points, int conversion, params (int Points, ZoneIntData Free, ZoneIntData Paid)[] steps)
    {
        var id = Entity<EventPassEventEntityConfigData>(name);
        AddToEntity(new ZoneEventPassEventConfig
        {
            EventId = id, EventProgressType = points, EventProgressConversion = conversion, EventPassOfferId = name, BuyReminderDays = [3],
            Rewards =
            [
                .. steps.Select((step, index) => new ZoneEventPassRewardConfig
                {
                    ProgressRequirement = step.Points, FreeReward = step.Free, PassReward = step.Paid, IsMilestoneReward = index % 3 == 2,
                }),
            ],
        });
        return id;
    }
}
