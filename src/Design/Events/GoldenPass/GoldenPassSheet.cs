using static Modules.ZoneSimulation.Config.ZoneTaskType;

namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key GoldenAcorn = NewKey();
}

/// <summary>
/// The seasons of the golden pass. They last four weeks and follow each other without a break, with the same rewards and tasks. Saves
/// identify them by their numbers, so new ones must be added at the end, and the first must never move.
/// </summary>
internal sealed class GoldenPassSheet : ISheet
{
    private const int Seasons = 170;
    private const int Days = 28;
    private const int FirstLevel = 12;
    private const int MilestoneEvery = 5;

    /// <summary>
    /// The columns of rewards. A player who plays three times a day for ten minutes and completes all tasks reaches the last column some
    /// days before the end, and the last but one with the daily tasks alone. The first column is a welcome gift. The boost to which the
    /// guidance leads must be in the second, because the screen looks for it there.
    /// </summary>
    private static readonly (int Points, ZoneIntData Free, ZoneIntData Energy, ZoneIntData Gold)[] Track =
    [
        (0, 100 * SoftCurrency, 40 * Energy, 10 * HardCurrency),
        (25, 20 * Energy, 1 * EnergyPassRewardIncreaseStorageCap, 2 * Hourglass),
        (55, 30 * EventMerchantCurrency, 40 * Energy, 400 * SoftCurrency),
        (90, 2 * Fertilizer, 50 * Energy, 1 * GiftBox),
        (125, 3 * HardCurrency, 100 * Energy, 1 * GoldenPassRewardProductionSlot),
        (165, 150 * SoftCurrency, 1 * EnergyPassRewardReduceRegenTime, 60 * Energy),
        (210, 40 * EventMerchantCurrency, 50 * Energy, 2 * DynamiteRegular),
        (260, 25 * MergeTwoEnergy, 50 * Energy, 10 * HardCurrency),
        (315, 1 * Hourglass, 60 * Energy, 2 * Coupon),
        (375, 1 * NpcGachaPackGenericLarge, 120 * Energy, 30 * HardCurrency),
        (435, 50 * EventMerchantCurrency, 60 * Energy, 800 * SoftCurrency),
        (500, 30 * Energy, 60 * Energy, 1 * GiftBox),
        (570, 1 * ChestKey, 70 * Energy, 80 * Energy),
        (645, 60 * EventMerchantCurrency, 70 * Energy, 2 * Whistle),
        (725, 5 * HardCurrency, 140 * Energy, 3 * NpcGachaPackGenericLarge),
        (810, 300 * SoftCurrency, 80 * Energy, 150 * EventMerchantCurrency),
        (905, 70 * EventMerchantCurrency, 80 * Energy, 4 * Hourglass),
        (1010, 1 * DynamiteRegular, 90 * Energy, 2 * GiftBox),
        (1125, 40 * Energy, 90 * Energy, 120 * Energy),
        (1250, 10 * HardCurrency, 200 * Energy, 80 * HardCurrency),
    ];

    /// <summary>The daily tasks. Each day has three, which need the fields, the yard and a workshop.</summary>
    private static readonly (ZoneTaskType, ZoneIntData)[] Daily =
    [
        (Harvest, 20 * Wheat), (GatherAnimalProducts, 6 * Eggs), (Produce, 4 * Plank),
        (Harvest, 12 * Corn), (CompleteOrder, 3 * Orderboard), (Produce, 4 * Bread),
        (Harvest, 16 * Peas), (GatherAnimalProducts, 4 * Milk), (Produce, 3 * Cream),
    ];

    private static readonly (ZoneTaskType, ZoneIntData)[] Ongoing =
    [
        (CompleteOrder, 12 * Orderboard), (Produce, 8 * Butter), (GatherResources, 30 * WoodLogs), (Harvest, 40 * Sugarcane),
        (Produce, 8 * Bricks), (GatherResources, 30 * Stones), (Produce, 10 * Sugar), (Produce, 6 * Beam),
    ];

    public void Write()
    {
        Declare(GoldenAcorn, ZoneArchetype.GoldenPassEventProgress, Group.UserResources);
        Declare([GoldenPassRewardProductionSlot, EnergyPassRewardIncreaseStorageCap, EnergyPassRewardReduceRegenTime],
            ZoneArchetype.BoostType);
        Declare([EnergyPassRewardsIcon, InventorNPC], ZoneArchetype.IconType);

        var season = new ZoneGoldenPassEventConfig
        {
            EventDurationInDays = Days,
            EventProgressType = GoldenAcorn,
            DailyTaskSlots = 3,
            OngoingTaskSlots = 3,
            DailyTasks = WriteTasks("Daily", Daily, points: 15),
            OngoingTasks = WriteTasks("Ongoing", Ongoing, points: 10),
            Rewards =
            [
                .. Track.Select((column, index) => new ZoneGoldenPassRewardConfig
                {
                    ProgressRequirement = column.Points, FreeReward = column.Free,
                    EnergyReward = column.Energy, GoldReward = column.Gold, IsMilestoneReward = (index + 1) % MilestoneEvery == 0,
                }),
            ],
            EnergyPassIncreaseStorageCapAmount = 50,
            EnergyPassReducedRegenTimeAmount = 15,
        };
        for (var number = 0; number < Seasons; number++)
            AddToEntity(season with { EventId = Entity($"GoldenPassSeason{number}"), EventStartingTime = EditionDate.AddDays(number * Days).Ticks });
    }

    private static List<ZoneGoldenPassEventTask> WriteTasks(string pool, (ZoneTaskType Type, ZoneIntData Goal)[] tasks, int points) =>
    [
        .. tasks.Select(task =>
        {
            var name = $"GoldenPass{pool}{DesignIds.NameOf(task.Goal.ZoneType)}";
            var id = Entity(name);
            AddToEntity(new ZoneGoldenPassTaskConfig
            {
                EntityId = id, TaskType = task.Type, MinLevel = FirstLevel, ProgressReward = points,
                    LevelBasedTaskGoal = new() { Data = task.Goal },
            });
            return new ZoneGoldenPassEventTask { TaskId = id };
        }),
    ];
}
