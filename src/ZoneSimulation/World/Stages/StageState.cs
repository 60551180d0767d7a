/*
 * One stage's last visit and completion timer.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneStageMetaState
{
    public EntityId StageId;
    public DateTime LastVisited;
    public ProcessId CompletionTimerId;
}
