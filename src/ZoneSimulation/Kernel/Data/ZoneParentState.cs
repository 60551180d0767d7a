namespace Modules.ZoneSimulation.Data;

/// <summary>Attaches one object to another.</summary>
[JsonRecord]
public struct ZoneParentState
{
    public EntityId EntityId;
    public EntityId ParentId;
}
