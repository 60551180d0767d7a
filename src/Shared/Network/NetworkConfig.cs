namespace Game.Services.Network;

public interface INetworkConfig
{
    /// <summary>After how long a batch of zone actions without an answer is sent again.</summary>
    TimeSpan ZoneActionAbandonResponseTimeout { get; }

    /// <summary>How old an action may be for the validating server.</summary>
    TimeSpan ZoneSimulationMaxAge { get; }

    /// <summary>How long the game may be offline before it must load anew.</summary>
    TimeSpan OfflineTimeout { get; }

    /// <summary>How long no action may come before a batch is closed.</summary>
    float ZoneActionBatchAggregateSeconds { get; }

    string ServerUrl { get; }
    string? HttpBasicAuthenticationUser { get; }
    string? HttpBasicAuthenticationPassword { get; }
    int HttpTimeoutInSeconds { get; }

    /// <summary>How long after the loading screen actions don't count for the time-out.</summary>
    TimeSpan LoadingScreenGracePeriod { get; set; }
}

/// <summary>Where the game's server is and how long the game waits for it. Times are kept in whole seconds.</summary>
public sealed class NetworkConfig : ConfiguredAsset, INetworkConfig
{
    /// <summary>What an action's way to the server may take of its highest age.</summary>
    public static readonly TimeSpan EstimatedRoundTripTime = TimeSpan.FromSeconds(1);

    public string ServerUrl { get; set; } = "http://localhost:8080";

    public TimeSpan ZoneActionAbandonResponseTimeout { get; init => field = WholeSeconds(value); }

    public TimeSpan ZoneSimulationMaxAge { get; set => field = WholeSeconds(value); }

    public TimeSpan OfflineTimeout { get; set => field = WholeSeconds(value); }

    public TimeSpan LoadingScreenGracePeriod { get; set => field = WholeSeconds(value); } = TimeSpan.FromSeconds(10);

    public float ZoneActionBatchAggregateSeconds { get; init; }

    public string? HttpBasicAuthenticationUser { get; set; }

    public string? HttpBasicAuthenticationPassword { get; set; }

    public int HttpTimeoutInSeconds { get; init; }

    private static TimeSpan WholeSeconds(TimeSpan time) => TimeSpan.FromSeconds((int)time.TotalSeconds);
}
