/*
 * Holds the design values of an NPC home, looked up by NpcHomeType through KeyId.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneNpcHomeConfig : IZoneKeyConfig
{
    public readonly ZoneTypeNames.Key KeyId => NpcHomeType;

    public ZoneTypeNames.Key NpcHomeType;
    public int FriendshipProductionTime;
    public int FriendshipProductionAmount;
    public int NpcAssignmentCooldown;
}
