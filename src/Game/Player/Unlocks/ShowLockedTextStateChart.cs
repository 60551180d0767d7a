/*
 * Shows one floating text on entry and then fails without waiting for it. GetLockedText prefers
 * the unlock level of the object's type and turns to quests only if the type has none.
 */
namespace Pallmere.Game.Player;

/// <summary>Shows the level or the quest that unlocks the object, and fails.</summary>
[Spare]
public sealed class ShowLockedTextStateChart : BaseLockedTextStateChart
{
    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        init.Entry(() => ShowText(GetLockedText()));
        init.Transition().Target(fail);
    }

    private string GetLockedText()
    {
        if (Unlocks.HasLevelUnlockFeature(WorldObject.ZoneType))
            return LevelText(Unlocks.GetUnlockLevel(WorldObject.ZoneType));
        if (FindUnlockQuests() is not { } quests)
            return "";
        // Names the first quest that isn't completed: with A completed and B active, it is B. If
        // all are completed, the name stays empty.
        var open = quests.Find(quest => Quests.GetQuestState(quest) != QuestState.Completed);
        return Loca.GetText("unlockedByQuest", ObjectName, open.IsValid ? Loca.GetText(Quests.GetQuestNameLocaKey(open)) : "");
    }
}
