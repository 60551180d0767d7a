namespace Pallmere.Game.People;

/// <summary>Hands what the player has asked for to the characters, one thing after another.</summary>
public interface IInteractionQueueService : IBaseService
{
    /// <summary>Whoever is given it stays busy until the interaction is reported complete or removed.</summary>
    void ScheduleInteraction(Action<IControlLayer> execute, Action? abort = null, bool playerOnly = false);

    /// <summary>Without its abort callback.</summary>
    void RemoveInteraction(Action<IControlLayer> execute);
    void NotifyInteractionComplete(IControlLayer agent);
    void CancelCurrentActionAndClearInteractionQueue();
    void RegisterAdventureNpc(IControlLayer npc);
    void UnregisterAdventureNpc(IControlLayer npc);
    void SetPlayerCharactersActive(bool active);
    void SetPartyEnabled(bool isEnabled);

    /// <summary>Somebody is at work.</summary>
    bool HasQueuedInteractions();
    bool IsExecutingAction(IControlLayer agent);
}
