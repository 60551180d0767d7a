namespace Pallmere.Backend.Network;

public sealed class SocketConfiguration
{
    public IReadOnlyDictionary<string, string> HandShakeHeaders { get; init; } = new Dictionary<string, string>();

    /// <summary>How often an opening that failed is tried again.</summary>
    public int ConnectionRetryAttempts { get; init; }

    public int ConnectionRetryIntervalInMilliseconds { get; init; }

    public int ConnectionTimeoutInMilliseconds { get; init; } = 5000;

    /// <summary>For the whole handshake.</summary>
    public int TimeoutInMilliseconds { get; init; } = 10000;

    /// <summary>Without the headers' values, which may be credentials.</summary>
    public override string ToString() =>
        $"HandShakeHeaders:\n{string.Concat(HandShakeHeaders.Keys.Select(name => $"{{{name}, ***}}\n"))}"
        + $"ConnectionRetryAttempts: {ConnectionRetryAttempts}\n"
        + $"ConnectionRetryIntervalInMilliseconds: {ConnectionRetryIntervalInMilliseconds}"
        + $"ConnectionTimeoutInMilliseconds: {ConnectionTimeoutInMilliseconds}\n"
        + $"TimeoutInMilliseconds: {TimeoutInMilliseconds}";
}
