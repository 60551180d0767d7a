namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneNpcHomeConfig : IZoneKeyConfig
{
    public readonly Key KeyId => NpcHomeType;

    public Key NpcHomeType;

    /// <summary>The time in seconds.</summary>
    public int FriendshipProductionTime;

    public int FriendshipProductionAmount;

    /// <summary>The cooldown in seconds.</summary>
    public int NpcAssignmentCooldown;
}
