/*
 * Connects the link and account buttons to their targets and decides which of them are visible.
 * BindLinks runs once from OnLoaded, while ShowLinks runs from SetInitialData and judges the
 * connection, the addresses and the feature flags afresh. Both go through the same table of plain
 * links, so a new web page needs only one more row there. The panels for social login have their
 * own refresh, which also runs after an attempt to connect or disconnect.
 */
namespace Pallmere.Game.Player;

// This part contains the buttons that lead to the account and to web pages. Buttons without a server or an address are hidden.
public sealed partial class SettingsView
{
    [Install] public UrlConfig UrlConfig = null!;
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public IConsentManagementService ConsentManagementService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;

    [UiRef] public SocialLoginSettingsViewController SocialLoginViewController = null!;
    [UiRef] public Button AccountManagement = null!;
    [UiRef] public Button AccountRecoveryButton = null!;
    [UiRef] public Button ConnectAccountsButton = null!;
    [UiRef] public Button DisconnectAccountsButton = null!;

    /// <summary>The panel for a linked account, which contains the button to disconnect it.</summary>
    [UiRef] public SceneObject ConnectContent = null!;

    [UiRef] public SceneObject DisconnectContent = null!;
    [UiRef] public Button PersonalizedAdConsentButton = null!;
    [UiRef] public Button ButtonSupportTool = null!;
    [UiRef] public Button ButtonTermsAndConditions = null!;
    [UiRef] public Button PrivacyPolicy = null!;
    [UiRef] public Button ButtonGDPR = null!;
    [UiRef] public Button ButtonDeleteAccount = null!;
    [UiRef] public Button ButtonFacebookPage = null!;
    [UiRef] public Button ButtonFacebookGroup = null!;
    [UiRef] public Button ButtonInstagramPage = null!;
    [UiRef] public Button ButtonYoutubeChannel = null!;
    [UiRef] public Button ButtonDiscordChannel = null!;
    [UiRef] public Button ButtonTikTokPage = null!;
    [UiRef] public SceneObject OfflineNote = null!;
    [UiRef] public SceneObject OfflinePoster = null!;

    private Locale Language => Localization.CurrentLanguage;

    /// <summary>
    /// The addresses are functions because the terms and the privacy policy depend on the language,
    /// which the player can change on this very screen.
    /// </summary>
    private (Button Button, Func<string> Address)[] Links =>
    [
        (ButtonTermsAndConditions, () => UrlConfig.LocalizedTermsAndConditions(Language)),
        (PrivacyPolicy, () => UrlConfig.LocalizedPrivacyPolicy(Language)),
        (ButtonFacebookPage, () => UrlConfig.FacebookPage),
        (ButtonFacebookGroup, () => UrlConfig.FacebookGroup),
        (ButtonInstagramPage, () => UrlConfig.InstagramPage),
        (ButtonYoutubeChannel, () => UrlConfig.YoutubeChannel),
        (ButtonDiscordChannel, () => UrlConfig.DiscordChannel),
        (ButtonTikTokPage, () => UrlConfig.TikTokPage),
    ];

    private void BindLinks()
    {
        // The address is worked out at the click and not here, so the page opens in the language
        // that is current by then.
        foreach (var (button, address) in Links)
            button.Clicked.Add(() => Browser.Open(address()));

        ButtonSupportTool.Clicked.Add(SystemPopupService.OpenSupportPage);
        ButtonGDPR.Clicked.Add(SystemPopupService.OpenDataPage);
        ButtonDeleteAccount.Clicked.Add(SystemPopupService.OpenDataPage);
        PersonalizedAdConsentButton.Clicked.Add(ConsentManagementService.OpenConsentLayer);
        AccountManagement.Clicked.Add(OnManageAccountOpen);
        AccountRecoveryButton.Clicked.Add(() => UiService.OpenUi(UiViewTypes.Get(nameof(AccountRecoveryView))));
        // The same refresh is passed for both callbacks, so the panels are set from the state of
        // NetworkService whichever of them is called.
        ConnectAccountsButton.Clicked.Add(
            () => SocialLoginViewController.ConnectSocialAccount(UpdateSocialLoginContainer, UpdateSocialLoginContainer));
        DisconnectAccountsButton.Clicked.Add(
            () => SocialLoginViewController.DisconnectSocialAccount(UpdateSocialLoginContainer, UpdateSocialLoginContainer));
    }

    private void ShowLinks()
    {
        foreach (var (button, address) in Links)
            button.SceneObject.ActiveSelf = address() != "";

        OfflineNote.ActiveSelf = OfflinePoster.ActiveSelf = !IsOnline;
        // Support stays reachable while offline if an address for it is configured; the data page
        // and account recovery need the connection.
        ButtonSupportTool.SceneObject.ActiveSelf = IsOnline || UrlConfig.GeneralSupportFormat != "";
        ButtonGDPR.SceneObject.ActiveSelf = ButtonDeleteAccount.SceneObject.ActiveSelf = AccountRecoveryButton.SceneObject.ActiveSelf =
            IsOnline;
        // This depends only on whether a consent framework is present, not on the connection.
        PersonalizedAdConsentButton.SceneObject.ActiveSelf = ConsentManagementService.HasCmpFramework();
        AccountManagement.SceneObject.ActiveSelf =
            IsOnline && FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.ENABLE_BROWSER_ACCOUNT_LINKING);
        UpdateSocialLoginContainer();
    }

    /// <summary>
    /// Sets the two panels so that they are never visible together. If linking isn't possible, such
    /// as on WebGL or offline, both are hidden; otherwise a linked account shows ConnectContent and
    /// an unlinked one DisconnectContent.
    /// </summary>
    private void UpdateSocialLoginContainer()
    {
        var canLink = IsOnline && !ApplicationHelper.IsWebGL() && NetworkService.CanLinkAccount();

        // The provider only confirms that the player has signed out after some time, but the game's own setting changes at once.
        var isLinked = canLink && !NetworkService.IsSsoDisabled && NetworkService.IsAccountLinkedWithSocialNetwork();
        ConnectContent.ActiveSelf = isLinked;
        DisconnectContent.ActiveSelf = canLink && !isLinked;
        // Recovery is blocked only while an account counts as linked, so it stays clickable where
        // linking isn't possible.
        AccountRecoveryButton.Interactable = !isLinked;
    }

    /// <summary>
    /// Only a session that exists and isn't a guest's leads to the account settings. A guest, or a
    /// player without a session, gets the popup for signing up or logging in.
    /// </summary>
    private void OnManageAccountOpen() => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(UiViewTypes.Get(
        NetworkService.SessionInfo is { Guest: false } ? nameof(AccountSettingsPopupPresenter) : nameof(SignUpLoginPopupView))));
}
