namespace Pallmere.Design;

public static partial class Words
{
    /// <param name="levels">
    /// The first opens the type; a building has one entry for each that may be owned. With none it is open, unless a quest unlocks it.
    /// </param>
    public static ZoneUnlockConfig UnlockOf(Key key, params int[] levels) =>
        new() { ZoneType = key, UnlockLevels = [.. levels], UnlockQuestIds = [], UnlockRequiredBuilding = [] };

    /// <summary>Some screens ask for the feature, others for its level, so it gets both. Those of level 1 are in the new game.</summary>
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
    /// <summary>A type with a level ignores the quests that unlock it.</summary>
    public KeyDraft Level(params int[] levels) => With(UnlockOf(Key, levels));

    /// <summary>The player may own as many as the unlock has levels that are reached.</summary>
    public KeyDraft Limited() => Change((ZoneUnlockConfig x) => x with { IsRestricted = true });
}
