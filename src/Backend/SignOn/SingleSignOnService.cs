using Pallmere.Backend.NativeClasses;

namespace Pallmere.Backend.SignOn;

/// <summary>Signs the player in with the platform's provider. A new service replaces the listener of the last one.</summary>
public sealed class SingleSignOnService : ISingleSignOnService
{
    /// <summary>
    /// Has to name the object that the constructor creates, since the plug-in addresses its
    /// messages by this path.
    /// </summary>
    public const string ListenerPath = $"{NativeListener.Root}/{SingleSignOnPath}";
    private const string SingleSignOnPath = "SingleSignOn";

    private readonly NativeReceiver _receiver;
    private readonly NativeWrapperAndroid _bridge;

    public SingleSignOnService(SingleSignOnSettings settings)
    {
        _receiver = NativeListener.Create(SingleSignOnPath).Add<NativeReceiver>();

        // Must come before the wrapper is built, as the wrapper looks up the plug-in in a field
        // initializer and does not try again.
        DesktopSingleSignOn.StandInWhereMissing();
        _bridge = new NativeWrapperAndroid(_receiver, settings);
        _bridge.SetListener(ListenerPath);
    }

    public void Init(ISingleSignOnGameCallbacks gameCallbacks) => _receiver.SetGameCallbacks(gameCallbacks);

    public void Authenticate(SingleSignOnConfig config) => _bridge.Authenticate(config);

    public bool IsAuthenticated(SingleSignOnProvider provider) => _bridge.IsAuthenticated(provider);

    public string? GetPlayerId(SingleSignOnProvider provider) => _bridge.GetPlayerId(provider);

    public string? GetPlayerDisplayName(SingleSignOnProvider provider) => _bridge.GetPlayerDisplayName(provider);

    public string? GetPlayerEmail(SingleSignOnProvider provider) => _bridge.GetPlayerEmail(provider);

    public void SignOut(SingleSignOnProvider provider) => _bridge.SignOut(provider);

    public T? GetVerificationSignature<T>(SingleSignOnProvider provider)
        where T : ISingleSignOnSignature => _bridge.GetVerificationSignature<T>(provider);

    public bool IsProviderAvailable(SingleSignOnProvider provider) => _bridge.IsProviderAvailable(provider);

    public bool IsTokenValid(SingleSignOnProvider provider) => _bridge.IsTokenValid(provider);
}
