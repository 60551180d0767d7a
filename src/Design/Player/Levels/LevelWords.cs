namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>Adds rewards for reaching the level.</summary>
    public static void LevelGives(int level, params ZoneIntData[] rewards) => Change(Key.PlayerCharacter, (ZoneLevelConfigs track) =>
    {
        track.levelDefinitions[LevelUpTo(Economy.TopLevel, level) - 1].LevelUpRewards.AddRange(rewards);
        return track;
    });

    /// <summary>Returns the level, or refuses it if players never get that far.</summary>
    public static int LevelUpTo(int last, int level) =>
        level <= last ? level : throw new DesignException($"Level {level} is too high here: the last one is {last}.");
}
