namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneNpcHomeConfig : IZoneKeyConfig
{
    public readonly Key KeyId => NpcHomeType;

    public Key NpcHomeType;

    /// <summary>In seconds.</summary>
    public int FriendshipProductionTime;

    public int FriendshipProductionAmount;

    /// <summary>In seconds.</summary>
    public int NpcAssignmentCooldown;
}
