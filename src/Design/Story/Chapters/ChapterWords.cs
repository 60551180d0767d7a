namespace Pallmere.Design;

/// <summary>
/// This part contains what every chapter has: a landmark that is unlocked and repaired, and a journey to the stage that belongs to it.
/// </summary>
public sealed partial class StageDraft
{
    private const int PaidLevels = 3;

    /// <summary>
    /// Adds the quest to unlock a landmark. The player gets the first fitting at the same moment as the quest. A player who already has one
    /// can unlock the landmark earlier.
    /// </summary>
    public QuestDraft OpenLandmark(string quest, Key landmark, Key fitting, int level, params EntityId[] after)
    {
        var gift = Quest($"{quest}Fitting").Hidden().After(after).AtLevel(level).By(Wilma).Gives(1 * fitting);
        return Quest(quest, Do(1, QuestActionProgressionBuildingUnlocked, landmark)).After(gift);
    }

    /// <summary>
    /// Adds the quest to repair a landmark. The stage is unlocked when this quest is handed in, because the following quests wait for the
    /// player to arrive there.
    /// </summary>
    public QuestDraft MendLandmark(string quest, Key landmark, EntityId stage, EntityId after)
    {
        var mend = Quest(quest, Do(PaidLevels, QuestActionBuildingStepCompleted, landmark)).After(after);
        Quest($"{quest}Stage").Hidden().After(mend).By(Wilma).Unlocks(stage);
        return mend;
    }

    /// <summary>
    /// Adds a quest that waits until the landmark has its missing piece again. This happens automatically when the player comes home with
    /// the piece.
    /// </summary>
    public QuestDraft AwaitPiece(string quest, Key landmark, EntityId after) =>
        Quest(quest, Do(PaidLevels + 1, QuestActionBuildingStepCompleted, landmark)).Hidden().After(after).By(Wilma);

    public QuestDraft Journey(string quest, EntityId stage) =>
        Quest(quest, Do(1, QuestActionSwitchStage, stage: stage, icon: Waypost)).By(Wilma);
}
