/*
 * Fills its labels from the address in the Data record that SignUpLoginPopupView passes, and
 * offers the landing page in a browser. The confirm button runs CloseView, which closes this
 * popup, has the sign-up popup closed as well and only then publishes the restart.
 */
namespace Pallmere.Game.Player;

/// <summary>Asks the player to confirm the new address. The game then restarts with the registered account.</summary>
public sealed class AccountConfirmationPopupView : GameUiView
{
    [Install] public INetworkService NetworkService = null!;

    [UiRef] public Label ConfirmationMessage = null!;
    [UiRef] public Label ServerUrlText = null!;
    [UiRef] public Button ConfirmButton = null!;
    [UiRef] public Button OpenBrowserButton = null!;

    public sealed record Data(string Email) : IUiData;

    public override void SetInitialData(IUiData? data)
    {
        var page = NetworkService.GetLandingPageUrl();
        ConfirmationMessage.Text = Loca.GetText("SocialLogin.emailConfirm", ((Data)data!).Email);
        ServerUrlText.Text = Loca.GetText("SocialLogin.playBrowserHere", page);
        // GetLandingPageUrl may return an empty text. Both the label and the button are then
        // hidden, so the button can't open an empty address.
        ServerUrlText.SceneObject.ActiveSelf = OpenBrowserButton.SceneObject.ActiveSelf = page != "";
    }

    public override void CloseView()
    {
        Close();
        MessageHub.Publish(new UiHudStateEvents.CloseUiCommand(UiViewTypes.Get(nameof(SignUpLoginPopupView))));
        MessageHub.Publish(new RestartGameAction());
    }

    protected override void OnLoaded()
    {
        ConfirmButton.Clicked.Add(CloseView);
        OpenBrowserButton.Clicked.Add(() => Browser.Open(NetworkService.GetLandingPageUrl()));
    }
}
