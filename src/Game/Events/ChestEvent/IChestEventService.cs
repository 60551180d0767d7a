namespace Pallmere.Game.Events;

/// <summary>Runs the chest event.</summary>
public interface IChestEventService : IEventBaseService
{
    bool ShouldOpenDailyRewardChestEventPopup();

    /// <summary>None unless a joined event runs and its scene is loaded.</summary>
    ChestEventSceneView? GetSceneView();

    /// <summary>Opens the event's screen, or leads to what is missing for it, or says that it is shut.</summary>
    void OpenChestEvent();
}
