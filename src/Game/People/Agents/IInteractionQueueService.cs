namespace Pallmere.Game.People;

/// <summary>Assigns what the player has requested to the characters, one interaction after the other.</summary>
public interface IInteractionQueueService : IBaseService
{
    AbstractControlLayer PlayerControlLayer { get; }

    /// <summary>
    /// Adds an interaction. The character that receives it stays busy until the interaction is reported as complete or removed.
    /// </summary>
    void ScheduleInteraction(Action<AbstractControlLayer> execute, Action? abort = null, bool playerOnly = false);

    /// <summary>Removes an interaction without calling its abort callback.</summary>
    void RemoveInteraction(Action<AbstractControlLayer> execute);
    void NotifyInteractionComplete(AbstractControlLayer agent);
    void CancelCurrentActionAndClearInteractionQueue();
    void RegisterAdventureNpc(AbstractControlLayer npc);
    void UnregisterAdventureNpc(AbstractControlLayer npc);
    void SetPlayerCharactersActive(bool active);
    void SetPartyEnabled(bool isEnabled);

    /// <summary>Returns whether a character is busy with an interaction.</summary>
    bool HasQueuedInteractions();
    bool IsExecutingAction(AbstractControlLayer agent);
}
