namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>Adds rewards for reaching the level.</summary>
    public static void LevelGives(int level, params ZoneIntData[] rewards) => Change(Key.PlayerCharacter, (ZoneLevelConfigs track) =>
    {
        if (level > track.levelDefinitions.Count)
            throw new DesignException($"There is no level {level}.");
        track.levelDefinitions[level - 1].LevelUpRewards.AddRange(rewards);
        return track;
    });
}
