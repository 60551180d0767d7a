namespace Pallmere.Game.Events;

/// <summary>Runs timed stages.</summary>
public interface ITimedStageEventService : IBaseService
{
    bool ShouldOpenEndTimedStageEventPopup();

    bool ShouldOpenStartTimedStageEventPopup();
}
