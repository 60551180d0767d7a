namespace Pallmere.Design;

/// <summary>What every chapter has: a landmark that is opened and mended, and a journey to the stage that it leads to.</summary>
public sealed partial class StageDraft
{
    private const int PaidLevels = 3;

    /// <summary>The first fitting comes in the same moment as the quest. One who has another may unlock the landmark before.</summary>
    public QuestDraft OpenLandmark(string quest, Key landmark, Key fitting, int level, params EntityId[] after)
    {
        var gift = Quest($"{quest}Fitting").Hidden().After(after).AtLevel(level).By(Wilma).Gives(1 * fitting);
        return Quest(quest, Do(1, QuestActionProgressionBuildingUnlocked, landmark)).After(gift);
    }

    /// <summary>The stage opens only when this is handed in: the quests that follow wait for the player to arrive there.</summary>
    public QuestDraft MendLandmark(string quest, Key landmark, EntityId stage, EntityId after)
    {
        var mend = Quest(quest, Do(PaidLevels, QuestActionBuildingStepCompleted, landmark)).After(after);
        Quest($"{quest}Stage").Hidden().After(mend).By(Wilma).Unlocks(stage);
        return mend;
    }

    /// <summary>Waits until the landmark has its missing piece back, which it gets by itself when the player comes home with it.</summary>
    public QuestDraft AwaitPiece(string quest, Key landmark, EntityId after) =>
        Quest(quest, Do(PaidLevels + 1, QuestActionBuildingStepCompleted, landmark)).Hidden().After(after).By(Wilma);

    public QuestDraft Journey(string quest, EntityId stage) =>
        Quest(quest, Do(1, QuestActionSwitchStage, stage: stage, icon: Waypost)).By(Wilma);
}
