/*
 * Stores the construction step that an entity has reached.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneConstructionState
{
    public EntityId EntityId;
    public int CurrentConstructionStep;
    public int LastPlayerLevel;
}
