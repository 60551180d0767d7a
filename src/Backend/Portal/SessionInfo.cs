namespace Pallmere.Backend.Portal;

/// <summary>What a login at the account portal yields.</summary>
public sealed class SessionInfo
{
    public int AccountId { get; init; }

    public string? MarketId { get; init; }
}
