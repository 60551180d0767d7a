/*
 * Remembers what an impostor turns into and pays when collected.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneImpostorState
{
    public EntityId ReferenceId;
    public Key ImitatedType;
    public List<ZoneIntData> Rewards;
}
