namespace Pallmere.Backend.Tests;

public sealed class SingleSignOnTests : OnlineTest, ISingleSignOnGameCallbacks
{
    private const SingleSignOnProvider Games = SingleSignOnProvider.GooglePlayGames;

    private readonly List<string> _diary = [];

    [Fact]
    public void A_desktop_says_a_frame_later_that_it_has_no_provider()
    {
        var service = Start(() => new DesktopSingleSignOn());

        service.Authenticate(new(Games, Force: true, RequestSignature: true, RequestEmail: false));
        // Still empty right after the call: the answer must come with the next frame and not from
        // within Authenticate.
        Assert.Empty(_diary);
        Pass(0);

        Assert.Equal(["GooglePlayGames: ServiceNotSupported"], _diary);
        Assert.False(service.IsProviderAvailable(Games) || service.IsAuthenticated(Games));
    }

    [Theory]
    [InlineData(true, "token for client")]
    [InlineData(false, "token for ")]
    public void A_plugin_signs_in_and_only_the_latest_service_hears_of_it(bool wantsSignature, string token)
    {
        // This earlier service is given no callbacks. The plugin's messages must reach the service
        // that Start creates after it.
        _ = new SingleSignOnService(new());
        var service = Start(() => new Plugin());

        service.Authenticate(new(SingleSignOnProvider.GameCenter, Force: true, wantsSignature, RequestEmail: false));
        service.Authenticate(new(Games, Force: true, wantsSignature, RequestEmail: false));
        Pass(0);

        // Game Center isn't signed in through this plugin and ends as a failure with the code
        // None, without disturbing the sign-in after it.
        Assert.Equal(["GameCenter: None", "GooglePlayGames in"], _diary);
        // The plugin builds the token from the client id it was given. The id is passed on only if
        // a signature was requested; otherwise the text ends after "for ".
        Assert.Equal(token, service.GetVerificationSignature<SingleSignOnVerificationSignaturePlayGames>(Games)!.Token);
    }

    [Fact]
    public void The_mock_lets_one_provider_in_at_a_time()
    {
        var receiver = new NativeReceiver();
        receiver.SetGameCallbacks(this);
        var mock = new NativeWrapperMock(receiver);

        // The mock answers within the call, so no frame has to pass. The second provider is
        // refused while the first is signed in, and signing out a provider that isn't in reports
        // nothing.
        mock.Authenticate(new(Games, Force: false, RequestSignature: true, RequestEmail: false));
        mock.Authenticate(new(SingleSignOnProvider.Google, Force: false, RequestSignature: true, RequestEmail: false));
        mock.SignOut(SingleSignOnProvider.Google);
        mock.SignOut(Games);

        Assert.Equal(["GooglePlayGames in", "GooglePlayGames signed", "Google: SignOutNeeded", "GooglePlayGames out"], _diary);
    }

    void ISingleSignOnGameCallbacks.OnAuthenticationSuccess(SingleSignOnProvider provider) => _diary.Add($"{provider} in");

    void ISingleSignOnGameCallbacks.OnAuthenticationFailed(SingleSignOnProvider provider, SingleSignOnError error) =>
        _diary.Add($"{provider}: {error.ErrorCode}");

    void ISingleSignOnGameCallbacks.OnVerificationSignatureSuccess(SingleSignOnProvider provider) => _diary.Add($"{provider} signed");

    /// <summary>
    /// None of the expected diaries contains this text, so a failed signature breaks the
    /// comparison.
    /// </summary>
    void ISingleSignOnGameCallbacks.OnVerificationSignatureFailed(SingleSignOnProvider provider, SingleSignOnError error) =>
        _diary.Add("unsigned");

    void ISingleSignOnGameCallbacks.OnSignedOut(SingleSignOnProvider provider) => _diary.Add($"{provider} out");

    private SingleSignOnService Start(Func<INativeObject> plugin)
    {
        // The plugin has to be registered before the service is initialized, so that the service
        // finds it at the bridge.
        NativeBridge.Register(NativeWrapperAndroid.MainClassName, plugin);
        var service = new SingleSignOnService(new() { WebClientIDAndroid = "client" });
        service.Init(this);
        return service;
    }

    private sealed class Plugin : INativeObject
    {
        private string? _clientId;

        /// <summary>
        /// Returning itself for sharedInstance keeps later calls on this object, which remembers
        /// the client id from authenticate. The success is sent before authenticate returns. Other
        /// methods get the token's text.
        /// </summary>
        public object? Call(string method, ReadOnlySpan<object?> arguments)
        {
            if (method == "authenticate")
            {
                _clientId = (string?)arguments[3];
                NativeBridge.Send("VoskCore/SingleSignOn", "SSO_Ormix_AuthenticationSuccess", $"{arguments[0]}");
            }

            return method == "sharedInstance" ? this : $"token for {_clientId}";
        }
    }
}
