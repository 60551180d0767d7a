namespace Pallmere.Game.Server;

public enum PallmereErrorCode
{
    UNKNOWN = 0,
    NOT_FOUND = 1,
    ZONE_PROCESSING_LOCKED = 2,
    NOT_ALLOWED = 3,
    INSUFFICIENT_ROLE_PERMISSIONS = 4,
    ZONE_SIMULATION_ERROR = 5,

    /// <summary>The client's own code for a request without a readable answer.</summary>
    NO_INTERNET_CONNECTION = 6,

    /// <summary>The client's own code for a request that the server certainly hasn't received.</summary>
    NOT_SENT = 7,
    GUILD_NAME_INVALID = 100,
    GUILD_NAME_TAKEN = 101,
    GUILD_DESCRIPTION_INVALID = 102,
    GUILD_ALREADY_FULL = 103,
    GUILD_MIN_LEVEL_RESTRICTED = 104,
    ACCOUNT_NICKNAME_BLACKLISTED = 120,
}
