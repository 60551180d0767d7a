namespace Pallmere.Game.Events;

/// <summary>Runs the multi-stage event.</summary>
public interface IMultiStageEventService : IBaseService
{
    bool ShouldOpenStartEventPopup();

    bool ShouldOpenEndEventPopup();
}
