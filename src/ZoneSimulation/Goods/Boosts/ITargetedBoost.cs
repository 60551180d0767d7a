namespace Modules.ZoneSimulation.State;

/// <summary>A boost of one process, entity or type, or of what runs inside another process.</summary>
[JsonRecord]
public interface ITargetedBoost : IEntityId
{
    ProcessId ProcessTarget { get; }
    EntityId EntityTarget { get; }
    Key ZoneTypeTarget { get; }
    ProcessId ParentProcess { get; }
}
