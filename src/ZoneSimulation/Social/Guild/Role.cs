namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct Role
{
    public int Id;
    public List<GuildPermission> Permissions;
    public int Rank;
}
