namespace Pallmere.Backend.Network;

public sealed class SocketConfiguration
{
    public IReadOnlyDictionary<string, string> HandShakeHeaders { get; init; } = new Dictionary<string, string>();

    /// <summary>How often to try again when the socket can't be opened.</summary>
    public int ConnectionRetryAttempts { get; init; }

    public int ConnectionRetryIntervalInMilliseconds { get; init; }

    public int ConnectionTimeoutInMilliseconds { get; init; } = 5000;

    /// <summary>The time-out for the whole handshake.</summary>
    public int TimeoutInMilliseconds { get; init; } = 10000;

    /// <summary>Leaves out the values of the headers, which may be credentials.</summary>
    public override string ToString() =>
        $"HandShakeHeaders:\n{string.Concat(HandShakeHeaders.Keys.Select(name => $"{{{name}, ***}}\n"))}"
        + $"ConnectionRetryAttempts: {ConnectionRetryAttempts}\n"
        + $"ConnectionRetryIntervalInMilliseconds: {ConnectionRetryIntervalInMilliseconds}"
        + $"ConnectionTimeoutInMilliseconds: {ConnectionTimeoutInMilliseconds}\n"
        + $"TimeoutInMilliseconds: {TimeoutInMilliseconds}";
}
