namespace Game.Services.Network;

public interface INetworkConfig
{
    /// <summary>The time after which a batch of zone actions without an answer is sent again.</summary>
    TimeSpan ZoneActionAbandonResponseTimeout { get; }

    /// <summary>The age up to which the server accepts an action.</summary>
    TimeSpan ZoneSimulationMaxAge { get; }

    /// <summary>The time without a connection after which the player is told that the latest moves are still unsaved.</summary>
    TimeSpan OfflineTimeout { get; }

    /// <summary>A batch is closed when no action has come for this time.</summary>
    float ZoneActionBatchAggregateSeconds { get; }

    string ServerUrl { get; }
    string? HttpBasicAuthenticationUser { get; }
    string? HttpBasicAuthenticationPassword { get; }
    int HttpTimeoutInSeconds { get; }

    /// <summary>The time after the loading screen in which actions don't count for the time-out.</summary>
    TimeSpan LoadingScreenGracePeriod { get; set; }
}

/// <summary>The address of the game's server, and how long the game waits for it. Times are stored in whole seconds.</summary>
public sealed class NetworkConfig : ConfiguredAsset, INetworkConfig
{
    /// <summary>The share of an action's greatest age that its way to the server may take.</summary>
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
