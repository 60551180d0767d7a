namespace Pallmere.Game.Events;

/// <summary>Controls Firefly Night on the client.</summary>
public interface IChestEventService : IEventBaseService
{
    bool ShouldOpenDailyRewardChestEventPopup();

    /// <summary>The scene, or null unless the player has joined a running event and its scene is loaded.</summary>
    ChestEventSceneView? GetSceneView();

    /// <summary>
    /// Opens the event's screen. If something is missing for it, the player is led there; if the event isn't running, a message says so.
    /// </summary>
    void OpenChestEvent();
}
