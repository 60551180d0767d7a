namespace Modules.GameEnums;

public enum GuildRole
{
    GUILD_LEADER = 10,
    GUILD_COLEADER = 20,
    GUILD_MEMBER = 30,
}

public enum GuildPermission
{
    CHANGE_ROLE = 10,
    CHANGE_SETTINGS = 20,
    KICK = 30,
    MANAGE_CHAT_MESSAGES = 40,
    MANAGE_APPLICATIONS = 50,
}
