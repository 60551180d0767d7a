namespace Pallmere.Game.Events;

/// <summary>Controls the Starfall Isles on the client.</summary>
public interface IMultiStageEventService : IStageEventService
{
    void EnterEventStage(EntityId stageId);
}
