/*
 * Lets the form send a new password; success restarts the game, and the two failure callbacks
 * differ only in the name they log.
 */
namespace Pallmere.Game.Player;

public sealed class ChangePasswordPopupView : GameUiView
{
    [Install] public INetworkService NetworkService = null!;

    [UiRef] public AccountForm Form = null!;

    public override void SetInitialData(IUiData? data) => Form.AskForNewPassword(password => NetworkService.ChangePassword(
        password, Form.RestartGame, Form.Failing("UpdateAccountError"), Form.Failing("ChangePasswordLoginFailed")));
}
