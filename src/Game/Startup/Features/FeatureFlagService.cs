using static Modules.GameEnums.GameFeatureFlags;

namespace Pallmere.Game.Startup;

/// <summary>
/// The switches that turn features on. They come from the server or, offline, from the content. A feature that isn't listed is off.
/// </summary>
public interface IFeatureFlagService : IBaseService
{
    /// <summary>Sets the switches without copying the dictionary. A running simulation keeps those with which it was started.</summary>
    void SetFeatureFlags(Dictionary<string, bool>? featureFlags);

    Dictionary<string, bool> GetFeatureFlagStates();

    bool IsFeatureEnabled(GameFeatureFlags feature);
}

public sealed class FeatureFlagServiceState : IServiceData
{
    public Dictionary<string, bool> FeatureFlagStates { get; set; } = [];
}

/// <inheritdoc cref="IFeatureFlagService"/>
public sealed class FeatureFlagService : BaseService<FeatureFlagServiceState>, IFeatureFlagService
{
    public static readonly IReadOnlyDictionary<string, bool> OfflineFeatureFlags =
        new Dictionary<string, bool> { [nameof(SHOW_DEBUG_ERROR_SCREEN)] = true };

    public static readonly IReadOnlyList<string> OfflineReleaseBuildDeactivatedFeatures = [nameof(SHOW_DEBUG_ERROR_SCREEN)];

    public static readonly IReadOnlyList<string> OfflineBrowserDeactivatedFeatures =
    [
        nameof(VIDEO_ADS), nameof(VIDEO_ADS_S2S_VERIFICATION), nameof(VIDEO_ADS_LOWER_CANNIBALISATION), nameof(FRIEND_REFERRAL),
        nameof(APP_RATING_POPUP),
    ];

    [Install] public IMessageHubService MessageHub = null!;

    public readonly record struct FeatureFlagsUpdatedEvent : IMessage;

    public void SetFeatureFlags(Dictionary<string, bool>? featureFlags)
    {
        State.FeatureFlagStates = featureFlags ?? [];
        MessageHub.Publish(new FeatureFlagsUpdatedEvent());
    }

    public Dictionary<string, bool> GetFeatureFlagStates() => State.FeatureFlagStates;

    public bool IsFeatureEnabled(GameFeatureFlags feature) => State.FeatureFlagStates.GetValueOrDefault(feature.ToString());
}
