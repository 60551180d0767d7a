namespace Pallmere.Content.Server;

internal static class NetworkContent
{
    public static void AddTo(ContentBuilder content) => content.Services.NetworkConfig = new NetworkConfig
    {
        ZoneActionBatchAggregateSeconds = 1,
        HttpTimeoutInSeconds = 20,
        ZoneActionAbandonResponseTimeout = TimeSpan.FromSeconds(30),
        OfflineTimeout = TimeSpan.FromMinutes(1),
        ZoneSimulationMaxAge = TimeSpan.FromMinutes(5),
    };
}
