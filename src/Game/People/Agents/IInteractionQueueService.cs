namespace Pallmere.Game.People;

/// <summary>Hands what the player has asked for to the characters, one thing after another.</summary>
public interface IInteractionQueueService : IBaseService
{
    AbstractControlLayer PlayerControlLayer { get; }

    /// <summary>Whoever is given it stays busy until the interaction is reported complete or removed.</summary>
    void ScheduleInteraction(Action<AbstractControlLayer> execute, Action? abort = null, bool playerOnly = false);

    /// <summary>Without its abort callback.</summary>
    void RemoveInteraction(Action<AbstractControlLayer> execute);
    void NotifyInteractionComplete(AbstractControlLayer agent);
    void CancelCurrentActionAndClearInteractionQueue();
    void RegisterAdventureNpc(AbstractControlLayer npc);
    void UnregisterAdventureNpc(AbstractControlLayer npc);
    void SetPlayerCharactersActive(bool active);
    void SetPartyEnabled(bool isEnabled);

    /// <summary>Somebody is at work.</summary>
    bool HasQueuedInteractions();
    bool IsExecutingAction(AbstractControlLayer agent);
}
