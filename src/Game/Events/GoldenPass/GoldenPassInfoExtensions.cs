namespace Pallmere.Game.Events;

public static class GoldenPassInfoExtensions
{
    /// <summary>Returns the index of the last reached column, or -1.</summary>
    public static int GetLastRewardIndex(this IZoneGoldenPassEventInfo pass) => pass.GetLastUnlockedReward()?.RewardIndex ?? -1;

    /// <summary>
    /// Returns the points of a column and of the next. Before the first column, the range begins at 0; after the last one, both are equal.
    /// </summary>
    public static (int From, int To) GetStepAfter(this IZoneGoldenPassEventInfo pass, int index)
    {
        var from = pass.IsRewardIndexValid(index) ? pass.GetRewardInfo(index).ProgressRequirement : 0;
        return (from, pass.IsRewardIndexValid(index + 1) ? pass.GetRewardInfo(index + 1).ProgressRequirement : from);
    }

    public static ZoneIntData GetReward(this ZoneGoldenPassRewardInfo column, ZoneGoldenPassPassType lane) => lane switch
    {
        ZoneGoldenPassPassType.EnergyPass => column.EnergyReward,
        ZoneGoldenPassPassType.GoldenPass => column.GoldReward,
        _ => column.NormalReward,
    };

    public static float GetShareDone(this ZoneGoldenPassTaskInfo task) => (float)task.ProgressCount / task.Goal.Value;
}
