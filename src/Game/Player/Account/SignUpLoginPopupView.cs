/*
 * Offers two tabs with the same kind of form: one registers the guest of the current session, the
 * other logs in to an account in the region chosen in the dropdown. SetInitialData fills the
 * regions and selects the tab, and OpenTab gives that tab's form its callback. A login goes
 * through AccountService.LeaveFarm and ends in a restart, while a sign-up opens
 * AccountConfirmationPopupView, which restarts the game when it closes.
 */
using static Pallmere.Game.Server.ServerDefinitions;

namespace Pallmere.Game.Player;

/// <summary>Adds an address and a password to a guest's account, or switches to an existing account.</summary>
public sealed class SignUpLoginPopupView : GameUiView
{
    private const int SignUpTab = 0;
    private const int LoginTab = 1;
    /// <summary>
    /// Only limits the sign-up. The login passes no limit, so a longer address can still be entered
    /// there.
    /// </summary>
    private const int LongestMail = 50;

    [Install] public INetworkService NetworkService = null!;
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;
    [Install] public IAccountService AccountService = null!;

    [UiRef] public TabBarView Tabs = null!;
    [UiRef] public AccountForm SignUpForm = null!;
    [UiRef] public AccountForm LoginForm = null!;
    [UiRef] public Dropdown RegionDropdown = null!;

    /// <summary>
    /// Has the same order as the dropdown's options, because LogIn uses the dropdown's value as an
    /// index into it.
    /// </summary>
    private List<ServerDefinitions.Server> _regions = [];

    public override void SetInitialData(IUiData? data)
    {
        _regions = [.. GetServers(Enum.GetValues<ServerGroup>()).Where(region => region.Url != "")];
        RegionDropdown.SetOptions(_regions.Select(region => region.DisplayText));
        // FindIndex returns -1 if the connected server isn't listed, and Max turns that into 0,
        // the first region.
        RegionDropdown.Value = Math.Max(0, _regions.FindIndex(region => region.Url == NetworkService.ConnectedMasterUrl));

        var isGuest = NetworkService.SessionInfo is { Guest: true };
        Tabs.Tabs[SignUpTab].SceneObject.ActiveSelf = isGuest;
        Tabs.Select(isGuest ? SignUpTab : LoginTab);
        // Has to run even if the tab was selected before, because the form gets its callback here.
        // A second run only sets up the form again.
        OpenTab(Tabs.SelectedIndex);
    }

    protected override void OnLoaded()
    {
        // The order must match SignUpTab and LoginTab.
        Tabs.Pages = [SignUpForm.SceneObject, LoginForm.SceneObject];
        Tabs.Changed.Add(OpenTab);
    }

    private void OpenTab(int tab)
    {
        if (tab == SignUpTab)
            SignUpForm.AskForMailAndPassword(SignUp, LongestMail);
        else
            LoginForm.AskForMailAndPassword(LogIn);
    }

    /// <summary>
    /// The form is already marked as busy at this point, so AllowRetry has to free it if a guest
    /// decides to stay.
    /// </summary>
    private void LogIn(string email, string password) => AccountService.LeaveFarm(
        () => NetworkService.TryLoginWithPassword(
            _regions[RegionDropdown.Value].Url, email, password, LoginForm.RestartGame, LoginForm.Failing("LoginFailed")),
        LoginForm.AllowRetry);

    private void SignUp(string email, string password)
    {
        if (NetworkService.SessionInfo is { } session)
        {
            NetworkService.UpdateAccount(email, password, session.Name, OnSuccess, OnError);
            return;
        }

        PallmereCoreLogger.Error("Can not link accounts in Offline mode.");
        // Stops the spinner but leaves the button disabled until the next edit, unlike AllowRetry
        // in OnError.
        SignUpForm.Finish();

        void OnSuccess()
        {
            UiService.OpenUi(UiViewTypes.Get(nameof(AccountConfirmationPopupView)), new AccountConfirmationPopupView.Data(email));
            SignUpForm.Finish();
        }

        void OnError(PortalErrorResponsePayload error)
        {
            CrashtrackingLogService.LogNonFatal("SignUpFailed", error.ToDetailedString());
            // Appears at the address field instead of in a popup, and stays until that field is
            // checked or set up again.
            SignUpForm.FirstField.ShowError(Loca.GetText(AccountForm.TextKeyOf(error)));
            SignUpForm.AllowRetry();
        }
    }
}
