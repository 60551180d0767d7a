namespace Pallmere.Game.Events;

/// <summary>The strip of an event's prizes over the quests' cards.</summary>
public abstract class TimedStageEventQuestMilestonesView : Component
{
    public abstract void Init();

    public abstract void Refresh();
}
