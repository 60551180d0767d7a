namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>The number of players in a group, and the number of places that the lists of all players and of the guilds show.</summary>
    public const int BracketSize = 20;

    /// <summary>The date of every edition. A server or the game's calendar moves the edition to its real days.</summary>
    public static readonly DateTime EditionDate = new(2024, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>The number of days after which the calendar repeats.</summary>
    public const int CalendarRound = 28;

    /// <summary>Adds a container to the schedule.</summary>
    public static void Schedule(EntityId container, Key eventType, Key subType = None, int days = 7) => AddToEntity(new ZoneEventTimeConfig
    {
        EventId = container, EventType = eventType, EventSubType = subType, EventStartingTimeTicks = EditionDate.Ticks,
        EventDurationInDays = days,
    });

    /// <summary>Creates the prizes for the first place, for the second and third, and for the fourth to the tenth.</summary>
    public static List<ZoneEventRankingRewardRangeConfig> RankPrizes(ZoneIntData[] first, ZoneIntData[] runnersUp, ZoneIntData[] topTen) =>
    [
        new() { PlayerAmount = 1, Rewards = [.. first], RewardFallbacks = [] },
        new() { PlayerAmount = 2, Rewards = [.. runnersUp], RewardFallbacks = [] },
        new() { PlayerAmount = 7, Rewards = [.. topTen], RewardFallbacks = [] },
    ];

    /// <summary>Converts the remaining items to coins at the end of an event.</summary>
    public static ZoneEventEndItemConversionConfig IntoCoins(Key item, int coins, int per = 1) =>
        new() { InputItem = item, ResultItem = SoftCurrency, BatchSize = per, ConversionRate = coins };

    /// <summary>Creates the pass of an event. Every third step is a milestone, and the shop finds its offer by the pass's name.</summary>
    /// <param name="conversion">The amount of currency or energy that must be spent for one point.</param>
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
