namespace Pallmere.Game.People;

/// <summary>The tasks that the player's character works through.</summary>
public interface IInteractionQueueService : IBaseService
{
    void SetPlayerCharactersActive(bool active);

    void CancelCurrentActionAndClearInteractionQueue();
}
