using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The levels of the player and the characters, each with its own thresholds. They only get experience if they have a record.
/// </summary>
public sealed class ZoneLevelLogic(IZoneLocator locator, IZoneListWriteAccess<ZoneLevelState, Key> data) : ZoneLogic(locator), IZoneLevelLogic
{
    public IZoneListWriteAccess<ZoneLevelState, Key> Data => data;

    public int GetLevel(Key target) => data.Get(target).Level;

    public int GetXp(Key target) => data.Get(target).Xp;

    public int GetMaxLevel(Key target) => GetTrack(target).Count;

    /// <summary>Returns the level, or null if there is no record yet.</summary>
    public ZoneLevelInfo? GetInfo(Key target)
    {
        if (data.TryGet(target, out var state))
            return DescribeLevel(target, state.Level);

        return Design.LevelConfig.Contains(target) ? null : throw Refusal($"Unable to find LevelData for type {target}");
    }

    /// <param name="target">The player or a character.</param>
    /// <param name="level">The level, or a number below 1 for the current one. Beyond the last level, its threshold is returned.</param>
    public int GetXpForNextLevel(Key target, int level)
    {
        var track = GetTrack(target);
        return track[Math.Min(level < 1 ? GetLevel(target) : level, track.Count) - 1].XpNeededForNextLevel;
    }

    /// <summary>
    /// Adds experience. At the highest level it is limited to the last threshold, but the excess with which that level was reached stays
    /// until the next time.
    /// </summary>
    public List<ZoneLevelInfo> AddXp(Key target, int xpAmount)
    {
        var state = data.Get(target);
        var info = DescribeLevel(target, state.Level);
        state.Xp += xpAmount;
        if (info.IsMaxLevel)
            state.Xp = Math.Min(state.Xp, info.XpForNextLevel);

        var reached = new List<ZoneLevelInfo>();
        while (!info.IsMaxLevel && state.Xp >= info.XpForNextLevel)
        {
            state.Xp -= info.XpForNextLevel;
            state.Level++;
            info = DescribeLevel(target, state.Level);
            reached.Add(info);
        }

        data.Set(state);
        return reached;
    }

    public List<ZoneIntData> GetRewardsForLevel(Key target, int level) =>
        level < 1 ? throw Refusal("level cannot be 0 or negative") : GetRewards(GetTrack(target), level);

    public IReadOnlyList<ZoneIntData> GetRewardsForNpcGachaLevel(Key target, int level) =>
        Design.NpcGachaConfig.TryGet(target, out var config)
            ? GetRewards(config.LevelDefinitions, level)
            : throw Refusal($"No ZoneNpcGachaConfig for {target}");

    public IReadOnlyList<ZoneIntData> GetMilestoneRewardsForLevel(IReadOnlyList<ZoneIntData> rewards) =>
        rewards.ReadOnlyFindAll(reward => IsMilestoneReward(reward.ZoneType));

    public bool IsMilestoneReward(Key rewardZoneType) =>
        (ZoneKeyLookUp.IsInGroup(rewardZoneType, Group.Upgrade) && ZoneKeyLookUp.IsInGroup(rewardZoneType, Group.Resources))
        || ZoneKeyLookUp.IsInGroup(rewardZoneType, Group.Booster)
        || ZoneKeyLookUp.HasArchetypeType(rewardZoneType, ZoneArchetype.AutoProduction);

    private static List<ZoneIntData> GetRewards(List<ZoneLevelDefinition> track, int level) =>
        level >= 1 && level <= track.Count
            ? track[level - 1].LevelUpRewards ?? []
            : throw Refusal($"The given level of {level} is beyond the max level");

    private ZoneLevelInfo DescribeLevel(Key target, int level) => new()
    {
        Level = level,
        XpForNextLevel = GetXpForNextLevel(target, level),
        IsMaxLevel = level >= GetMaxLevel(target),
    };

    /// <summary>Returns the thresholds. The first entry belongs to level 1.</summary>
    private List<ZoneLevelDefinition> GetTrack(Key target) => Design.LevelConfig.Get(target).levelDefinitions;
}
