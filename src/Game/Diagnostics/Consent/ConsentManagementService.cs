/*
 * Finds out whether a phone player still has to be asked for consent, and keeps the result in the
 * state. A login or registration with a different account clears that result, and the next update
 * of the feature flags initializes the platform. The platform then restores the answer stored for
 * the account or falls back to the one on the device. These paths, like an answer on the consent
 * screen, end in Settle, which publishes ConsentFinished unless the player must still be asked.
 */
namespace Pallmere.Game.Diagnostics;

/// <inheritdoc cref="IConsentManagementService"/>
public sealed class ConsentManagementService : BaseService<ConsentManagementService.ConsentManagementState>, IConsentManagementService
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public IFeatureFlagService FeatureFlagService = null!;
    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;
    [Install] public IConsentPlatform ConsentPlatform = null!;

    private string? StoredControllerId => NetworkService.SessionInfo?.TransparencyAndConsent;

    public bool HasConsent() => !HasCmpFramework() || State.HasConsent;

    // The feature flags only arrive some time after the login. Until then, a phone can't know whether the player has to be asked.
    public bool AllowsTracking() =>
        HasCmpFramework() ? State.HasConsent && ConsentPlatform.IsAllAccepted : !Platform.IsPhone || State.AreFlagsKnown;

    public string GetControllerId() => ConsentPlatform.ControllerId;

    public bool HasCmpFramework() => Platform.IsPhone && FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.CMP_FRAMEWORK);

    public void OpenConsentLayer()
    {
        if (!HasCmpFramework())
            return;
        MessageHub.Publish(new ConsentManagementMessages.OpenLayer());
        ConsentPlatform.ShowFirstLayer(interaction =>
        {
            // Without an answer, the state and the account stay untouched, so the player can be
            // asked again.
            if (interaction == ConsentInteraction.NoInteraction)
            {
                MessageHub.Publish(new ConsentManagementMessages.LayerDismissed());
                return;
            }

            // The id is read only now, because the platform may create it when it stores the first
            // answer.
            SaveConsentToAccount(ConsentPlatform.ControllerId);
            // A refusal settles the question as well. After DenyAll, HasConsent is true, but
            // AllowsTracking stays false because not everything was accepted.
            Settle(mustAsk: false);
        });
    }

    /// <summary>
    /// The device's answer is dropped before the platform starts again, otherwise it would be found
    /// at once. If the session holds a controller id, the answer stored under it is restored.
    /// </summary>
    public void ResetConsentLocallyAndReInitializeService()
    {
        if (!HasCmpFramework())
            return;
        ConsentPlatform.Reset();
        State.HasConsent = State.IsInitialized = false;
        InitializeCmpManager(StoredControllerId);
    }

    protected override void StartService()
    {
        MessageHub.Subscribe<LoginSuccessEvent>(login => ForgetConsentOfOthers(login.SessionInfo), this);
        MessageHub.Subscribe<RegisterSucceededEvent>(registration => ForgetConsentOfOthers(registration.SessionInfo), this);
        MessageHub.Subscribe<FeatureFlagService.FeatureFlagsUpdatedEvent>(InitializeOnFeatureFlagsReady, this);
    }

    protected override void StopService() => MessageHub.UnsubscribeAll(this);

    /// <summary>Forgets the answer of another account. When the feature flags arrive, the account's own answer is loaded.</summary>
    private void ForgetConsentOfOthers(SessionInfo session)
    {
        // A repeated login of the same account keeps its answer. The stored id is null at first,
        // so the first account passes this check.
        if (session.AccountId == State.AccountId)
            return;
        State.AccountId = session.AccountId;
        State.HasConsent = false;
        State.IsInitialized = false;
    }

    private void InitializeOnFeatureFlagsReady(FeatureFlagService.FeatureFlagsUpdatedEvent flags)
    {
        // Set before the early return, because AllowsTracking also needs it on phones where the
        // feature is off.
        State.AreFlagsKnown = true;
        if (State.IsInitialized || !HasCmpFramework())
            return;
        // The account has no stored answer, so one left on this device must not count for it.
        if (string.IsNullOrEmpty(StoredControllerId))
            ConsentPlatform.Reset();
        InitializeCmpManager(StoredControllerId);
    }

    /// <summary>
    /// Both callbacks use the controller id from the time of this call, even if the session changes
    /// in the meantime.
    /// </summary>
    private void InitializeCmpManager(string? controllerId) => ConsentPlatform.Initialize(deviceMustAsk =>
    {
        State.IsInitialized = true;
        if (string.IsNullOrEmpty(controllerId))
        {
            Settle(deviceMustAsk);
            return;
        }

        // If restoring fails, the device's own result decides: with an answer on the device the
        // question is settled, without one it stays open.
        ConsentPlatform.RestoreUserSession(controllerId, Settle, error =>
        {
            CrashtrackingLogService.LogNonFatal("CMP Restore Session failed", error);
            Settle(deviceMustAsk);
        });
    });

    private void Settle(bool mustAsk)
    {
        // HasConsent keeps its value and no screen is opened here. That is left to a call of
        // OpenConsentLayer.
        if (mustAsk)
            return;
        State.HasConsent = true;
        ConsentPlatform.GetConsentString(consent => MessageHub.Publish(new ConsentManagementMessages.ConsentFinished(consent)));
    }

    private void SaveConsentToAccount(string controllerId)
    {
        // Without a session there is no account to save to, and the answer stays on the device
        // only.
        if (NetworkService.SessionInfo != null)
            NetworkService.PortalService.UpdateConsent(controllerId);
    }

    public sealed class ConsentManagementState : IServiceData
    {
        public bool AreFlagsKnown { get; set; }

        public bool IsInitialized { get; set; }

        public bool HasConsent { get; set; }

        public int? AccountId { get; set; }
    }
}
