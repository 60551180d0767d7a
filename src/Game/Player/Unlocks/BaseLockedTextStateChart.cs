namespace Pallmere.Game.Player;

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
