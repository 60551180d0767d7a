/*
 * Turns a click on one of two buttons into a LoginConfigurationSelectedEvent. The play button
 * remembers the choices made in LoginOptionsScreen and builds a configuration from them, while the
 * debug button uses a fixed configuration. Both end in Start, which sets the stored save aside
 * where needed before it publishes the event.
 */
namespace Pallmere.Game.Player;

/// <summary>Lets a tester choose how the game starts. It always starts offline.</summary>
public sealed class LoginScreen : GameUiView
{
    [Install] public IZoneActionFilePersistenceService Save = null!;

    [UiRef] public LoginOptionsScreen Options = null!;
    [UiRef] public Button PlayButton = null!;
    [UiRef] public Button DebugPlayButton = null!;

    public readonly record struct LoginConfigurationSelectedEvent(LoginConfiguration Configuration) : IMessage;

    protected override void OnLoaded()
    {
        PlayButton.Clicked.Add(StartGame);
        DebugPlayButton.Clicked.Add(() => Start(LoginConfiguration.DebugConfiguration));
    }

    private void StartGame()
    {
        var server = LoginOptionsScreen.GetSelectedServer();
        var level = Options.GetSelectedLevelIndex();
        PallmereLoginOptions.SetLastSelectedServer(server.Url);
        PallmereLoginOptions.SetLastSelectedAccountIndex((int)Options.GetSelectedPredefinedAccount());
        PallmereLoginOptions.SetLastSelectedStartLevelIndex(level);
        // The configuration takes a level that counts from 1, whereas the remembered value stays a
        // dropdown position: position 4 is stored as 4 and starts level 5.
        Start(new LoginConfiguration(server.Url, level + 1, Options.GetSelectedAccount(), Options.GetSingleSignOnEnabled()));
    }

    private void Start(LoginConfiguration configuration)
    {
        // Without this, any other game would overwrite the one that is stored on the device.
        if (configuration.AccountSelection != AccountSelection.OfflineState)
            Save.SetSaveAside();
        MessageHub.Publish(new LoginConfigurationSelectedEvent(configuration));
    }
}
