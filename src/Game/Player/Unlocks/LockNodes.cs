namespace Pallmere.Game.Player;

/// <summary>
/// Runs its child if the object is unlocked. The other branch always fails, even if the object is unlocked in the meantime; the parent then
/// runs the node again.
/// </summary>
public sealed class UnlockedChoiceStateChart : BaseChoiceStateChart
{
    public required BaseStateChart IsUnlockedStateChart { get; init; }

    public required BaseStateChart IsLockedStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var locked = editor.State("LockedState").NestWithResult(IsLockedStateChart, fail, fail);
        Choose(init, "LockedChoice", IsUnlocked, editor.State("UnlockedState").NestWithResult(IsUnlockedStateChart, success, fail), locked);
        // The transition is delayed, because the unlocked object may start with its own action, and actions can't be nested.
        locked.EventDelayed<ZoneLevelUpConfirmedEvent>(_ => IsUnlocked()).Target(fail);
        locked.EventDelayed<ZoneQuestCompletedEvent>(_ => IsUnlocked()).Target(fail);
    }

    private bool IsUnlocked() => InfoService.Player.Unlocks.IsEntityUnlocked(EntityId);
}

/// <summary>A node that shows a floating text about how its object can be unlocked.</summary>
public abstract class BaseLockedTextStateChart : BaseChoiceStateChart
{
    /// <summary>The duration of the text in seconds.</summary>
    public float TextFloatingTime { get; init; } = 2;

    public bool DiscardDuplicates { get; init; }

    protected IZoneUnlockDataProvider Unlocks => InfoService.Player.Unlocks;

    protected IZoneQuestsInfo Quests => InfoService.Player.QuestsInfo;

    protected string ObjectName => Loca.GetPluralText(UiLoca.LocaName(WorldObject.ZoneType), 0) + " ";

    protected string LevelText(int level) => Loca.GetText("unlocksAtLevel", ObjectName, level);

    /// <summary>Returns the quests that unlock the entity, or those that unlock its type if there are none.</summary>
    protected List<EntityId>? FindUnlockQuests() =>
        Unlocks.HasQuestUnlockFeature(EntityId) ? Unlocks.GetUnlockQuest(EntityId)
        : Unlocks.HasQuestUnlockFeature(WorldObject.ZoneType) ? Unlocks.GetUnlockQuest(WorldObject.ZoneType)
        : null;

    protected void ShowText(string text, SpawnPositions position = SpawnPositions.Center, Vector3 worldPosition = default) =>
        MessageHub.Publish(new ShowNotificationTextEvent(text, position, worldPosition, DiscardDuplicates, FloatingTime: TextFloatingTime));
}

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
        var open = quests.Find(quest => Quests.GetQuestState(quest) != QuestState.Completed);
        return Loca.GetText("unlockedByQuest", ObjectName, open.IsValid ? Loca.GetText(Quests.GetQuestNameLocaKey(open)) : "");
    }
}
