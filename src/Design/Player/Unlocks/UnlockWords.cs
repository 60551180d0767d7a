namespace Pallmere.Design;

public static partial class Words
{
    /// <param name="levels">The first level unlocks the type. For a building there is one entry for each that the player can own. Without
    /// levels the type is unlocked from the beginning, unless a quest unlocks it.</param>
    public static ZoneUnlockConfig UnlockOf(Key key, params int[] levels) =>
        new() { ZoneType = key, UnlockLevels = [.. levels.Select(static level => LevelUpTo(Economy.TopLevel, level))], UnlockQuestIds = [], UnlockRequiredBuilding = [] };

    /// <summary>
    /// Unlocks features at a level. Some screens ask for the feature and others for its level, so both are set. Features of level 1 are
    /// already part of a new game.
    /// </summary>
    public static void FeaturesAt(int level, params Key[] features)
    {
        foreach (var feature in features)
        {
            Draft.Current.Claim($"The level of {DesignIds.NameOf(feature)}");
            Add(UnlockOf(feature, level));
            if (level == 1)
                InNewGame(game => game.UnlockLogic.SetFeatureUnlocked(feature, true));
            else
                LevelGives(level, 1 * feature);
        }
    }
}

public sealed partial class KeyDraft
{
    /// <summary>Sets the level that unlocks the type. Quests that unlock it are then ignored.</summary>
    public KeyDraft Level(params int[] levels) => With(UnlockOf(Key, levels));

    /// <summary>Limits how many the player can own to the number of unlock levels that have been reached.</summary>
    public KeyDraft Limited() => Change((ZoneUnlockConfig x) => x with { IsRestricted = true });
}
