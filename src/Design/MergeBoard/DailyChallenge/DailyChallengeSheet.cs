using static Pallmere.Design.Chains;

namespace Pallmere.Design;

/// <summary>
/// Defines the challenges for two years of days. They consist of seven patterns of about a quarter of an hour each, and all can be
/// completed from the level that unlocks them.
/// </summary>
internal sealed class DailyChallengeSheet : ISheet
{
    private const int Days = 730;
    private const int DaysPerWeek = 7;
    private const int PointsPerTask = 10;

    public void Write()
    {
        DailyChallenge[] week =
        [
            Day(Merge(15), Use(25 * MergeTwoEnergy), Gather(40 * SoftCurrency), bonus: Gather(20 * Wheat)),
            Day(Merge(25), Gather(20 * Wheat), Gather(6 * Eggs), bonus: Use(60 * MergeTwoEnergy)),
            Day(Use(40 * MergeTwoEnergy), Gather(12 * Peas), Use(100 * SoftCurrency), bonus: Merge(50)),
            Day(Merge(30), Gather(150 * SoftCurrency), Gather(4 * Plank), bonus: Gather(9 * Eggs)),
            Day(Use(50 * MergeTwoEnergy), Gather(8 * Corn), Gather(2 * Bread), bonus: Gather(300 * SoftCurrency)),
            Day(Merge(20), Gather(9 * Eggs), Use(120 * SoftCurrency), bonus: Gather(30 * Wheat)),
            Day(Merge(35), Use(45 * MergeTwoEnergy), Gather(24 * Wheat), bonus: Gather(4 * Bread)),
        ];
        var pointsPerWeek = week.Sum(day => day.Tasks.Count) * PointsPerTask;
        Set(new ZoneDailyChallengeConfig
        {
            DailyChallenges = [.. Enumerable.Range(0, Days).Select(day => week[day % week.Length])],
            WeeklyChallenges =
            [
                new()
                {
                    Milestones =
                    [
                        .. Enumerable.Range(0, Days / DaysPerWeek + 1).SelectMany(number => WeekFrom(number * pointsPerWeek)),
                        Prize((Days / DaysPerWeek + 1) * pointsPerWeek, 1 * SoftCurrency),
                    ],
                },
            ],
        });
    }

    /// <summary>
    /// Creates the prizes of one week, which begins with the given points. Every week needs its own, because the prizes never start again
    /// and the last one is given for every further task.
    /// </summary>
    private static WeeklyChallengeMilestone[] WeekFrom(int points) =>
    [
        Prize(points + 30, 1 * BoxKey[1].Key), Prize(points + 80, 1 * LockedBox[1].Key), Prize(points + 150, 50 * Energy),
        Prize(points + 240, 5 * HardCurrency),
    ];

    private static DailyChallenge Day(
        DailyChallengeTask first, DailyChallengeTask second, DailyChallengeTask third, DailyChallengeTask bonus) =>
        new()
        {
            FinalReward = 3 * HardCurrency,
            Tasks = [first, second, third, bonus with { IsBonusTask = true, Reward = 1 * Parcel[1].Key }],
        };

    /// <summary>Creates a task for any merge, because the rules report a merge without its item.</summary>
    private static DailyChallengeTask Merge(int times) =>
        Chore(DailyChallengeTaskType.MergeItems, new(Key.None, times), 10 * MergeTwoEnergy);

    private static DailyChallengeTask Gather(ZoneIntData goods) => Chore(DailyChallengeTaskType.CollectItems, goods, 10 * Energy);

    private static DailyChallengeTask Use(ZoneIntData goods) => Chore(DailyChallengeTaskType.SpendResource, goods, 20 * SoftCurrency);

    private static DailyChallengeTask Chore(DailyChallengeTaskType type, ZoneIntData what, ZoneIntData reward) =>
        new() { TaskType = type, TaskItemType = what.ZoneType, RequiredAmount = what.Value, Reward = reward, ProgressPointReward = PointsPerTask };

    private static WeeklyChallengeMilestone Prize(int points, ZoneIntData reward) =>
        new() { RequiredProgressPoints = points, Reward = reward };
}
