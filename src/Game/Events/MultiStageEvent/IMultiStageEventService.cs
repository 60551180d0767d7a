namespace Pallmere.Game.Events;

/// <summary>Runs the multi-stage event.</summary>
public interface IMultiStageEventService : IStageEventService
{
    void EnterEventStage(EntityId stageId);
}
