namespace Pallmere.Game.Ui;

/// <inheritdoc cref="ISystemPopupService"/>
public sealed class SystemPopupService : BaseService, ISystemPopupService
{
    private const string Ok = "ButtonTexts.ok";
    private const string Retry = "ui.GenericNotifications.retryButtonText";
    private const string LogIn = "SocialLogin.logIn";
    private const float LongestWaitForPage = 5;
    private const float LongestLoading = 5;

    [Install] private IUiServiceWrapper _uiService = null!;
    [Install] private ITimeProvider _timeProvider = null!;
    [Install] private INetworkService _networkService = null!;
    [Install] private IFeatureFlagService _featureFlagService = null!;
    [Install] private IMessageHubService _messageHub = null!;
    [Install] private ICoroutineService _coroutineService = null!;

    /// <summary>The notices that wait until the player has closed the popup in front.</summary>
    private readonly Queue<GenericPopupViewData> _notices = [];

    private GenericPopupViewData _latest;
    private bool _isPopupLoading;
    private bool _errorScreenOpened;
    private bool _isOpeningPage;

    public required UiViewType ZoneErrorViewType { get; init; }

    public required UiViewType PublicZoneErrorViewType { get; init; }

    public required UiViewType RetryScreen { get; init; }

    public required UiViewType VersionIncompatibleDialog { get; init; }

    public required UiViewType SwitchAccountPopupViewType { get; init; }

    public required UiViewType BanPopupViewType { get; init; }

    public required UiViewType GenericInfoPopupView { get; init; }

    public required UiViewType GenericHeaderPopupView { get; init; }

    public required UiViewType OfflineIndicator { get; init; }

    public void OpenErrorScreen(string message, string stacktrace, ErrorSource errorSource, string locaKey = "")
    {
        if (_errorScreenOpened)
            return;
        // This is set first, because opening the screen may log another error.
        _errorScreenOpened = true;
        if (_featureFlagService.IsActive && _featureFlagService.IsFeatureEnabled(GameFeatureFlags.SHOW_DEBUG_ERROR_SCREEN))
            _uiService.OpenUi(ZoneErrorViewType, Describe(message, stacktrace, errorSource));
        else
            _uiService.OpenUi(PublicZoneErrorViewType, new PublicErrorScreenViewData(locaKey));
        _messageHub.Publish(new ErrorScreenOpenedEvent(message));
        _messageHub.SubscribeOnce<RestartGameAction>(_ => _errorScreenOpened = false, this);
    }

    public void RestartAfterError()
    {
        // This comes first, because the message starts the restart at once, which may end on the next error.
        _messageHub.UnsubscribeAll(this);
        _errorScreenOpened = false;
        _messageHub.Publish(new RestartGameAction());
    }

    public void OpenGenericPopup(GenericPopupViewData data)
    {
        if (!data.IsNotice || !(_isPopupLoading || IsPopupOpen()))
        {
            Show(data);
        }
        else if (!_notices.Prepend(_latest).Any(notice => notice.ReadsLike(data)))
        {
            _notices.Enqueue(data);
            if (_notices.Count == 1)
                _coroutineService.StartCoroutine(ShowNotices());
        }
    }

    public void OpenGenericPopupWithHeader(GenericPopupViewData data) => _uiService.OpenUi(GenericHeaderPopupView, data);

    public void OpenNoticePopup(string bodyLocaKey) => Ask(bodyLocaKey, Ok, null);

    public void OpenNoConnectivityDialog(Action retryAction) =>
        Ask("ui.GenericNotifications.networkUnreachableErrorMessage", Retry, retryAction);

    public void CloseNoConnectivityDialog() => _uiService.CloseUi(GenericInfoPopupView);

    public void OpenReferredFromWrongMarketPopup() => OpenNoticePopup("ui.GenericNotifications.referredFromWrongMarket");

    public void OpenCredentialsInvalidPopup(Action retryAction, Action resetAction) =>
        Ask("ui.GenericNotifications.invalidCredentials", Retry, retryAction, "ButtonTexts.resetButtonText", resetAction);

    public void OpenLoginUnreadablePopup(Action retryAction, Action newFarmAction) =>
        Ask("ui.save.loginUnreadable", Retry, retryAction, "ui.save.newFarm", newFarmAction);

    public void OpenFarmUnusablePopup(Action retryAction, Action newFarmAction) =>
        Ask("ui.save.unusable", Retry, retryAction, "ui.save.newFarm", newFarmAction);

    public void OpenPreviousFarmPopup(Action goBackAction, Action retryAction) =>
        Ask("ui.save.goBack", "ui.save.previousFarm", goBackAction, Retry, retryAction);

    public void OpenSaveUnreadablePopup(string bodyLocaKey, Action retryAction) => Ask(bodyLocaKey, Retry, retryAction);

    public void OpenLinkAccountErrorPopup(Action retryAction, Action cancelAction) =>
        Ask("ui.GenericNotifications.LinkAccountError", Retry, retryAction, "ButtonTexts.cancel", cancelAction);

    public void OpenMasterTokenFailedErrorPopup(Action retryAction) => Ask(PublicErrorScreenView.UsualLocaKey, Retry, retryAction);

    public void OpenSessionInvalidErrorPopup(Action retryAction) =>
        Ask("ui.GenericNotifications.sessionInvalidErrorMessage", LogIn, retryAction);

    public void OpenAuthenticateSessionFailedErrorPopup(Action retryAction) =>
        Ask("ui.GenericNotifications.authenticationFailedErrorMessage", Retry, retryAction);

    public void OpenServerUnreachablePopup(Action retryAction) =>
        Ask("ui.GenericNotifications.serverUnreachableErrorMessage", Retry, retryAction);

    public void OpenServiceUnavailableErrorPopup(Action retryAction) =>
        Ask("ui.GenericNotifications.serverUpdateErrorMessage", LogIn, retryAction);

    public void OpenAccountAlreadyConnectedPopup(Action? closeAction) => OpenGenericPopupWithHeader(new GenericPopupViewData(
        "SocialLogin.accountAlreadyConnectedHeader", "SocialLogin.accountAlreadyConnectedText", "SocialLogin.skipSocialLogin",
        "SocialLogin.contactSupport", closeAction, () =>
        {
            OpenSupportPage();
            closeAction?.Invoke();
        }));

    public void OpenSupportPage() => OpenPage(static (_, support) => support);

    public void OpenDataPage() => OpenPage(static (data, _) => data);

    public void OpenRetryScreen() => _uiService.OpenUi(RetryScreen);

    public void CloseRetryScreen() => _uiService.CloseUi(RetryScreen);

    public void OpenVersionIncompatibleDialog() => _uiService.OpenUi(VersionIncompatibleDialog);

    public void OpenSwitchAccountPopup(RespPlayerDetails local, RespPlayerDetails remote, Action? switchAction, Action? cancelAction) =>
        _uiService.OpenUi(SwitchAccountPopupViewType, new SwitchAccountViewData(
            local.CharacterLevel, local.SoftCurrencyAmount, local.HardCurrencyAmount,
            remote.CharacterName, remote.CharacterLevel, remote.SoftCurrencyAmount, remote.HardCurrencyAmount, cancelAction, switchAction));

    public void OpenAccountBannedPopup(string reason, TimeSpan? timeLeft) =>
        _uiService.OpenUi(BanPopupViewType, new BanViewData(reason, timeLeft));

    public void ShowOfflineIndicator() => _uiService.OpenUi(OfflineIndicator);

    public void HideOfflineIndicator() => _uiService.CloseUi(OfflineIndicator);

    public bool IsViewAClosablePopUp(UiViewType viewType) => viewType == GenericHeaderPopupView || viewType == SwitchAccountPopupViewType;

    public bool IsViewANonClosablePopUp(UiViewType viewType) =>
        viewType == ZoneErrorViewType || viewType == PublicZoneErrorViewType || viewType == RetryScreen
        || viewType == VersionIncompatibleDialog || viewType == BanPopupViewType || viewType == GenericInfoPopupView;

    private bool IsPopupOpen() => _uiService.IsUiCurrentlyOpen(GenericInfoPopupView);

    private void Show(GenericPopupViewData data)
    {
        _latest = data;
        _uiService.OpenUi(GenericInfoPopupView, data);
        if (!_isPopupLoading && !IsPopupOpen())
            _coroutineService.StartCoroutine(AwaitLoading());
    }

    /// <summary>The first popup opens some frames later, when its screen has loaded.</summary>
    private IEnumerator AwaitLoading()
    {
        _isPopupLoading = true;
        for (var end = Time.UtcNow.AddSeconds(LongestLoading); !IsPopupOpen() && Time.UtcNow < end;)
            yield return null;
        _isPopupLoading = false;
    }

    private IEnumerator ShowNotices()
    {
        while (_notices.Count > 0)
        {
            yield return null;
            if (_isPopupLoading || IsPopupOpen())
                continue;
            var notice = _notices.Dequeue();
            if (notice.IsSettled?.Invoke() != true)
                Show(notice);
        }
    }

    private void OpenPage(Func<string?, string?, string?> choose)
    {
        if (!_isOpeningPage)
            _coroutineService.StartCoroutine(AskForPage());

        IEnumerator AskForPage()
        {
            _isOpeningPage = true;
            string? address = null;
            _networkService.GetSupportUrls((data, support) => address = choose(data, support) ?? "");
            for (var end = Time.UtcNow.AddSeconds(LongestWaitForPage); address == null && Time.UtcNow < end;)
                yield return null;

            _isOpeningPage = false;
            if (!Browser.IsWebAddress(address, out _) || !Browser.Open(address))
                OpenNoticePopup("ui.system.noPage");
        }
    }

    private void Ask(string body, string green, Action? onGreen, string? red = null, Action? onRed = null) =>
        OpenGenericPopup(new GenericPopupViewData(null, body, green, red, onGreen, onRed));

    private ErrorScreenViewData Describe(string message, string stacktrace, ErrorSource source)
    {
        var session = _networkService.IsActive ? _networkService.SessionInfo : null;
        var server = session == null ? "Offline" : _networkService.ConnectedMasterUrl;
        return new ErrorScreenViewData(_timeProvider.GetDateTimeNow(), message, stacktrace, source, session?.AccountId ?? 0, server);
    }
}
