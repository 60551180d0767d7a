namespace Pallmere.Game.People;

/// <summary>The tasks that the player's character works through.</summary>
public interface IInteractionQueueService : IBaseService
{
    void SetPlayerCharactersActive(bool active);

    void CancelCurrentActionAndClearInteractionQueue();

    void ScheduleInteraction(Action<IControlLayer> execute, Action? abort, bool playerOnly);

    void RemoveInteraction(Action<IControlLayer> execute);

    void NotifyInteractionComplete(IControlLayer agent);
}
