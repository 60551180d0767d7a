namespace Pallmere.Backend.Payment;

/// <summary>The settings that every provider gets when it connects.</summary>
public sealed record PaymentConfiguration
{
    public const int DefaultTimeoutInMs = 60000;

    public PaymentEnvironment Environment { get; init; }

    public int PlayerId { get; init; }

    public string? GameName { get; init; }

    public string? Market { get; init; }

    public string? WorldId { get; init; }

    public string? UserAgent { get; init; }

    public string? SessionId { get; init; }

    /// <summary>The game server's address. It ends in a slash unless it is empty.</summary>
    public string? SessionUrl { get; init => field = value is [.., not '/'] ? value + "/" : value; }

    public string? Device { get; init; }

    public string? MarketReferrer { get; init; }

    public bool ShouldRequestSubscriptions { get; init; }

    public int TimeoutInMs { get; init; } = DefaultTimeoutInMs;

    /// <summary>Whether the mock store may use these settings. It must never sell in production.</summary>
    public bool IsValid => AreFilled(GameName, Market, WorldId, UserAgent, Device) && Environment != PaymentEnvironment.Production
        && PlayerId >= 0 && TimeoutInMs >= 0 && (Platform.Current != PlatformKind.Browser || AreFilled(SessionId, SessionUrl));

    /// <summary>Names the player's account. Open payments are stored under this name, so it must not change.</summary>
    public string Account => $"{GameName}-{Market}-{PlayerId}";

    /// <summary>Leaves out the session, which is secret.</summary>
    public override string ToString() => Account;

    internal string CreateSessionTrackingId() =>
        string.Create(CultureInfo.InvariantCulture, $"{Account}_{(int)(Time.UtcNow - DateTime.UnixEpoch).TotalSeconds}");

    private static bool AreFilled(params string?[] texts) => !texts.Any(string.IsNullOrEmpty);
}
