namespace Pallmere.TestServer;

public sealed class Account(int id)
{
    public int Id => id;

    public string Name { get; set; } = $"guest{id}";

    public string Password { get; set; } = $"password-{id}";

    public string? Email { get; set; }

    public string? RequestedEmail { get; set; }

    public string? Consent { get; set; }
    public bool AllowsMarketing { get; set; }

    public bool IsBanned { get; set; }

    /// <summary>The details of a ban: "banReason", and "banDuration" in milliseconds.</summary>
    public JsonObject? BanDetails { get; set; }

    public string RecoveryToken => $"localhost{id}:recover-{id}";

    public string MasterToken => $"master-{id}";

    public string SocketToken { get; set; } = $"socket-{id}";

    public string? DeviceToken { get; set; }

    /// <summary>The session of the latest login.</summary>
    public string? SessionId { get; set; }

    /// <summary>The tokens of the connected networks, by their names.</summary>
    public Dictionary<string, string> Networks { get; } = [];

    public Dictionary<string, string> Attributes { get; } = [];
}
