namespace Modules.ZoneSimulation.State;

/// <summary>A boost for one process, entity or type, or for everything that runs inside another process.</summary>
[JsonRecord]
public interface ITargetedBoost : IEntityId
{
    ProcessId ProcessTarget { get; }
    EntityId EntityTarget { get; }
    Key ZoneTypeTarget { get; }
    ProcessId ParentProcess { get; }
}
