/*
 * Chooses the login configuration in one of three ways: the debug account, the configuration given
 * in advance, or the testers' screen. All three end in the same method, which initializes the
 * local persistence for the host, adds stored credentials if the last account is wanted, and gives
 * the result to the network info service. The network service is configured from there in a later
 * state, so a login must have been chosen before that.
 */
namespace Pallmere.Game.Startup;

/// <summary>Decides between the save on this device and a server.</summary>
public sealed partial class RootState
{
    /// <summary>How the game logs in. If it is null, the testers' login screen asks.</summary>
    public required LoginConfiguration? Login { get; set; }

    /// <summary>The features of a game that is started from the login screen.</summary>
    public Dictionary<string, bool>? OfflineFeatures { get; init; }

    private static UiViewType DebugConfigScreen => UiViewTypes.Get(nameof(LoginScreen));

    private static UiViewType VersionOverlayScreen => UiViewTypes.Get("VersionOverlay");

    private void SetupLogin(IStateChartVertexEditor choice, IStateChartStateEditor loginScreen, IStateChartVertexEditor next)
    {
        choice.Transition().Condition(PallmereLoginOptions.ShouldBootWithoutLoginScreen).Effect(UseDebugAccount).Target(next);
        choice.Transition().Condition(ShouldConnectWithoutLoginScreen).Effect(StartWithCorrectServer).Target(next);
        choice.Transition().ElseCondition().Target(loginScreen);

        loginScreen.DoTechTracking("Waiting in Login Screen");
        loginScreen.Entry(OpenLoginScreen);
        loginScreen.Event<LoginScreen.LoginConfigurationSelectedEvent>(UseLoginScreenConfiguration).Target(next);
        loginScreen.Exit(CloseLoginScreen);
    }

    private bool ShouldConnectWithoutLoginScreen() => Login != null;

    /// <summary>
    /// Relies on the condition of its transition, which has made sure that a login is given.
    /// </summary>
    private void StartWithCorrectServer()
    {
        var login = Login!.Value;
        // Offline logins and those that don't ask for the last account stay as they are. Otherwise
        // the last server wins if it has an account: with host A configured and an account on last
        // server B, the game connects to B. If B doesn't qualify and A has no account either, a
        // new one is requested on A.
        if (!login.IsOfflineMode() && login.IsUseLastAccount())
        {
            // The player may have changed to an account on another market.
            if (NetworkService.GetLastMasterUrl() is { Length: > 0 } last && NetworkService.IsAccountCreated(last))
                login = login with { Host = last };
            else if (!NetworkService.IsAccountCreated(login.Host!))
                login = login with { AccountSelection = AccountSelection.NewAccount };
        }

        UseLoginConfiguration(login);
    }

    private void UseDebugAccount()
    {
        PallmereLoginOptions.OnBootedOnceWithoutLoginScreen();
        UseLoginConfiguration(LoginConfiguration.DebugConfiguration);
    }

    private void OpenLoginScreen()
    {
        DestroySplashScreen();
        UiService.OpenUi(VersionOverlayScreen);
        UiService.OpenUi(DebugConfigScreen);
    }

    private void CloseLoginScreen() => UiService.UnloadUi(DebugConfigScreen);

    private bool UseLoginScreenConfiguration(LoginScreen.LoginConfigurationSelectedEvent message)
    {
        // The given features replace the flags in the message, even if they are null.
        UseLoginConfiguration(message.Configuration with { OverrideFeatureFlags = OfflineFeatures });
        return true;
    }

    private void UseLoginConfiguration(LoginConfiguration configuration)
    {
        LocalPersistenceService.Initialize(configuration.Host ?? "");
        if (configuration.IsUseLastAccount())
        {
            var stored = NetworkService.LoadCredentialsFromObfuscateData(configuration.Host ?? "");
            // Without stored credentials the account has neither name nor password, but it is
            // still set. The later check for a missing account therefore doesn't delete anything
            // in this case.
            var account = new Account(stored?.Username, stored?.Password);
            configuration = configuration with { AccountSelection = configuration.AccountSelection with { SelectedAccount = account } };
        }

        NetworkInfoService.LoginConfiguration = configuration;
    }

    private void ConfigureNetworkService()
    {
        var login = NetworkInfoService.LoginConfiguration;
        NetworkService.Configure(login.Host ?? "", disableSso: !login.SingleSignOnEnabled);
        // Without a selected account, old credentials must not be used again. The host is
        // configured first, so that the deletion concerns this login's server.
        if (login.AccountSelection.SelectedAccount == null)
            NetworkService.DeletePlayerCredentialsForCurrentServer();
    }
}
