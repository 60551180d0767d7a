namespace Pallmere.Game.Events;

/// <summary>
/// Shows a shortcut for each running quest of the event. The shortcuts complete quests by themselves, because only progress after a quest's
/// start counts, and the next one can't start before that.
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

    /// <summary>
    /// Updates the shortcuts a moment later. A shortcut completes its quest during a step of its chart, and can't be removed before the
    /// step has ended.
    /// </summary>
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
