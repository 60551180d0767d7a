/*
 * Shows the session's anonymized address, or a fixed text without a session, and lets the form
 * send a new address with a password; success restarts the game, and failure shows the reason and
 * allows another try.
 */
namespace Pallmere.Game.Player;

public sealed class ChangeEmailPopupView : GameUiView
{
    [Install] public INetworkService NetworkService = null!;

    [UiRef] public AccountForm Form = null!;
    [UiRef] public Label CurrentEmailText = null!;

    public override void SetInitialData(IUiData? data)
    {
        CurrentEmailText.Text = NetworkService.SessionInfo is { } session ? session.AnonymizedMail ?? "" : "Offline Play";
        Form.AskForMailAndPassword(
            (email, password) => NetworkService.ChangeEmail(email, password, Form.RestartGame, Form.Failing("EmailChangeError")));
    }
}
