/*
 * One waiting cinematic with its entity; equal entries may coexist.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneCinematicState
{
    public ZoneTypeEntityTouple Key;
}
