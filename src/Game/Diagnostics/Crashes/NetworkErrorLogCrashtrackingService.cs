/*
 * Turns network and authentication errors from the message hub into non-fatal reports, as long as
 * the feature flag doesn't forbid it.
 */
namespace Pallmere.Game.Diagnostics;

public interface INetworkErrorLogCrashtrackingService : IBaseService;

/// <summary>Reports network errors, unless the server has turned this off.</summary>
public sealed class NetworkErrorLogCrashtrackingService : BaseService, INetworkErrorLogCrashtrackingService
{
    [Install] public IFeatureFlagService FeatureFlagService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;

    protected override void StartService()
    {
        // The cause is part of the name, so each cause forms its own group of reports.
        MessageHub.Subscribe<NetworkErrorEvent>(error => Report($"{nameof(NetworkErrorEvent)}.{error.Cause}", error.ErrorMessage), this);
        MessageHub.Subscribe<NetworkAuthenticationErrorEvent>(error => Report(nameof(NetworkAuthenticationErrorEvent), error.ErrorMessage), this);
    }

    private void Report(string name, string reason)
    {
        // The flag switches reporting off, so reports are written while it is disabled. It is
        // asked for each error, not once at the start.
        if (!FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.DISABLE_LOG_NETWORK_ERRORS_TO_CRASHLYTICS))
            CrashtrackingLogService.LogNonFatal(name, reason);
    }
}
