namespace Modules.ZoneSimulation.Config;

[JsonRecord]
[StandaloneConfig]
public class ZoneGuildConfig
{
    public int MaxGuildChatMessageLength = 630;
    public ZoneIntData CreationCost;
    public int MaxMemberCount;
    public int MinNameLength;
    public int MaxNameLength;
    public int MinDescriptionLength;
    public int MaxDescriptionLength;
    public int MinLevel;
    public int MaxLevel;
    public int MaxSearchResults;
    public int ApplicationExpirationInDays;
    public int BannerShapeCount;
    public int BannerGlyphCount;
    public int BannerPatternCount;
    public int BannerColorCount;
    public GuildRole LeaderRole;
    public GuildRole CoLeaderRole;
    public GuildRole MemberRole;
    public List<Role> Roles;
}
