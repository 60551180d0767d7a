namespace Pallmere.Game.Events;

/// <summary>
/// A shortcut for each running quest of the event. They complete the quests by themselves, since what the player does counts only for a
/// quest that has begun.
/// </summary>
public sealed class EventQuestsView : MapEventPart
{
    [Install] public ITickProvider TickProvider = null!;
    [UiRef] public UiPooledItemsHandler Shortcuts = null!;

    private bool _isDirty;

    private EntityId Container => Player.Events.TryGetActiveEvent(EventType, out var active) ? active.EventId : EntityId.Invalid;

    protected override void OnOpening()
    {
        On<ZoneQuestStartedEvent>(SetDirty);
        On<ZoneQuestGoalsCompletedEvent>(SetDirty);
        On<ZoneQuestConditionCompletedEvent>(SetDirty);
        Refresh();
    }

    /// <summary>A shortcut completes its quest in a step of its chart, and can't go during that.</summary>
    private void SetDirty()
    {
        if (!_isDirty)
            TickProvider.TriggerDelayed(Refresh);
        _isDirty = true;
    }

    private void Refresh()
    {
        _isDirty = false;
        if (!this.IsAlive() || !IsRunning)
            return;
        Shortcuts.DespawnAll();
        foreach (var quest in Player.QuestsInfo.GetShownQuestsOn(Container))
        {
            var button = Shortcuts.Spawn<QuestShortcutButton>();
            button.Setup(quest, null);
            button.UpdateState();
        }
    }
}
