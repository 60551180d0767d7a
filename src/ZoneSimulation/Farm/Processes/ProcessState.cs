/*
 * Stores one timer. A zero Duration means infinite; SkippedTime brings the end forward.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneProcessState
{
    public ProcessId ProcessId;
    public EntityId EntityId;
    public DateTime StartTime;
    public TimeSpan Duration;
    public TimeSpan SkippedTime;
}
