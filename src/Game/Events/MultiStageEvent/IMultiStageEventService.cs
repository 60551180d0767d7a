namespace Pallmere.Game.Events;

/// <summary>Runs the multi-stage event.</summary>
public interface IMultiStageEventService : IStageEventService
{
    /// <summary>Also while the final ranks are missing: the end screen waits for them.</summary>
    bool ShouldOpenEndEventPopup();

    void EnterEventStage(EntityId stageId);
}
