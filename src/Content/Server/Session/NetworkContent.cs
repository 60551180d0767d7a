/*
 * Carries the server settings to where the network code reads them: the static market list and
 * landing page, and a new NetworkConfig and NetworkStateMachine on content.Services. Both objects
 * replace what the services held before, so changes made earlier to the old ones are lost.
 */
using Pallmere.Backend.WebPage;

namespace Pallmere.Content.Server;

internal static class NetworkContent
{
    public static void AddTo(ContentBuilder content)
    {
        ServerDefinitions.SetMarkets(content.ServerSettings.GetMarkets());
        // A missing landing page becomes an empty string, so readers of this static value don't
        // get null from here.
        GameWebConfig.LandingPage = content.ServerSettings.LandingPage ?? "";
        content.Services.NetworkConfig = new NetworkConfig
        {
            ServerUrl = content.ServerSettings.Host,
            HttpBasicAuthenticationUser = content.ServerSettings.BasicUser,
            HttpBasicAuthenticationPassword = content.ServerSettings.BasicPassword,
            ZoneActionBatchAggregateSeconds = 1,
            HttpTimeoutInSeconds = 20,
            ZoneActionAbandonResponseTimeout = TimeSpan.FromSeconds(30),
            OfflineTimeout = TimeSpan.FromMinutes(1),
            ZoneSimulationMaxAge = TimeSpan.FromHours(1),
        };
        // The waits between retries double from 1 to 8 seconds.
        content.Services.NetworkStateMachine = new NetworkStateMachine
        {
            NetworkZoneActionQueueState = new NetworkZoneActionQueueState
            {
                IncreasingErrorWaitState = new BackoffWaitState { SecondsToWait = [1, 2, 4, 8], GracePeriodBetweenRetries = 30 },
            },
        };
    }
}
