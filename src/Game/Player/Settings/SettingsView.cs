/*
 * Fills the settings screen with the current values and passes each change straight to the service
 * that owns it. OnLoaded connects the controls, SetInitialData then shows the values for each
 * opening, and ShowTexts fills in the translated texts again whenever a localization has been
 * loaded. The view itself keeps only two flags: whether the game page has been shown, which
 * decides if the support badge is marked as seen on closing, and whether the caller asked for a
 * certain tab, which decides if a visit to the referral page is tracked.
 */
using Pallmere.Backend.WebPage;

namespace Pallmere.Game.Player;

/// <summary>The screen for the player's settings. Each change takes effect at once.</summary>
public sealed partial class SettingsView : GameUiView
{
    /// <summary>The names of the performance levels. A platform with fewer levels uses the last ones.</summary>
    private static readonly string[] GraphicOptionsLocalizationKeys =
        ["GraphicalQuality.ultra", "GraphicalQuality.high", "GraphicalQuality.medium", "GraphicalQuality.low"];

    [Install] public ISettingsService SettingsService = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public IPerformanceTuningService PerformanceTuningService = null!;
    [Install] public LocalizationServiceWrapper Localization = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IFeatureFlagService FeatureFlagService = null!;
    [Install] public AudioService Mixer = null!;
    [Install] public ITrackingService TrackingService = null!;

    [UiRef] public TabBarView Tabs = null!;
    [UiRef] public SceneObject[] Pages = [];
    [UiRef] public BadgeView FriendReferralNotification = null!;
    [UiRef] public Toggle ButtonToggleSound = null!;
    [UiRef] public Toggle ButtonToggleMusic = null!;
    [UiRef] public Toggle ButtonTogglePaymentConfirmation = null!;
    [UiRef] public Dropdown LanguageDropdown = null!;
    [UiRef] public Dropdown GraphicsQualityDropdown = null!;
    [UiRef] public SceneObject PlayerIdGroup = null!;
    [UiRef] public Label TextPlayerId = null!;
    [UiRef] public Label TextMarketAndWorldId = null!;
    [UiRef] public Label TextVersion = null!;
    [UiRef] public Button CopyPlayerIdButton = null!;

    private bool _hasSeenGamePageSinceSupportToolUpdate;
    private bool _wasOpenedOnATab;

    /// <summary>
    /// The values are the positions in the tab bar and are cast in both directions, so they must
    /// keep the order of the tabs.
    /// </summary>
    public enum TabType
    {
        Game = 0,
        Data = 1,
        Credits = 2,
        FriendReferral = 3,
    }

    public sealed record UiData(TabType? TabToFocus = null) : IUiData;

    private bool IsOnline => !NetworkService.PermanentlyOffline;

    public override void SetInitialData(IUiData? data)
    {
        var referral = InfoService.Player.FriendReferralInfo;
        var hasReferral = IsOnline && referral.IsFeatureFlagEnabled();
        var hasRewards = hasReferral && referral.GetUnclaimedRewardMilestones().Count > 0;
        // Unclaimed rewards are enough to show the tab, even without an invitation link, so that
        // the player can still collect them. Offline or with the feature switched off, it is
        // hidden in either case.
        Tabs.Tabs[(int)TabType.FriendReferral].SceneObject.ActiveSelf =
            hasRewards || hasReferral && TrackingService.GetInvitationLink(NetworkService) != null;
        FriendReferralNotification.Show(hasRewards);
        ShowLinks();

        var tab = (data as UiData)?.TabToFocus;
        // A null tab means that the caller had no wish: the game page opens, and a later visit to
        // the referral page counts as the player's own choice.
        _wasOpenedOnATab = tab != null;
        Tabs.Select((int)(tab ?? TabType.Game));
        ShowPage(tab ?? TabType.Game);

        // The controls are set silently, so that showing a stored value isn't handled as a change
        // by the player.
        ButtonToggleMusic.SetSilently(IsAudible(AudioChannel.Music));
        ButtonToggleSound.SetSilently(IsAudible(AudioChannel.Effects));
        ButtonTogglePaymentConfirmation.SetSilently(SettingsService.IsPremiumConfirmationEnabled());
        TextVersion.Text = ApplicationHelper.Version;
        TextPlayerId.Text = NetworkService.AccountId ?? "";
        // This fills the options of both drop-downs, so it comes before their selected positions
        // are set below.
        ShowTexts(Localization.CurrentLanguage);
        GraphicsQualityDropdown.SetSilently(PerformanceTuningService.GetPerformanceLevel());
        LanguageDropdown.SetSilently(Localization.EnabledLanguages.IndexOf(Localization.CurrentLanguage));
    }

    protected override void OnLoaded()
    {
        CopyPlayerIdButton.Clicked.Add(CopyPlayerId);
        ButtonToggleMusic.Changed.Add(ToggleMusicMuting);
        ButtonToggleSound.Changed.Add(ToggleAudioEffectsMuting);
        ButtonTogglePaymentConfirmation.Changed.Add(SettingsService.EnablePremiumConfirmation);
        LanguageDropdown.Changed.Add(SetLanguage);
        GraphicsQualityDropdown.Changed.Add(level => PerformanceTuningService.SetPerformanceLevel(level, keepGeneratedTextures: false));
        Tabs.Pages = Pages;
        Tabs.Changed.Add(index => ActivatePage((TabType)index));
        BindLinks();
    }

    /// <summary>
    /// The localization service would keep the view reachable and go on calling it, so OnClosed has
    /// to remove this handler again.
    /// </summary>
    protected override void OnOpeningView() => LocalizationService.Instance.OnLocalizationLoaded += ShowTexts;

    protected override void OnClosed()
    {
        LocalizationService.Instance.OnLocalizationLoaded -= ShowTexts;
        // The message counts as seen only if the game page was shown at some point, even if the
        // player closes the screen on another tab.
        if (!_hasSeenGamePageSinceSupportToolUpdate || !InfoService.Player.AccountInfo.HasUnseenSupportToolMessage())
            return;

        _hasSeenGamePageSinceSupportToolUpdate = false;
        MessageHub.Publish(new ZoneMarkSupportToolBadgeSeenAction());
    }

    /// <summary>
    /// The tolerance absorbs rounding: a loudness 0.05 above the minimum still counts as muted, one
    /// 0.2 above it as audible.
    /// </summary>
    private bool IsAudible(AudioChannel channel) =>
        Math.Abs(Mixer.GetLoudness(channel) - Shared.Audio.AudioService.MinLoudnessLevel) > 0.1f;

    private void ActivatePage(TabType tab)
    {
        ShowPage(tab);
        // The screen event is left out for the whole opening if the caller chose a tab, even when
        // the player returns to the referral page by hand.
        if (tab == TabType.FriendReferral && !_wasOpenedOnATab)
        {
            MessageHub.Publish(
                new ScreenOpenEvent(nameof(ScreenType.SettingsScreen), nameof(ScreenType.FriendReferralScreen), TrackingEventScope.User));
        }
    }

    private void ShowPage(TabType tab)
    {
        // The flag is only ever raised here, so moving on to another tab doesn't lose it.
        _hasSeenGamePageSinceSupportToolUpdate |= tab == TabType.Game;
        // The pattern covers both tabs, so the connection is required for the game page as well as
        // for the data page.
        PlayerIdGroup.ActiveSelf = IsOnline && tab is TabType.Game or TabType.Data;
    }

    /// <summary>Shows the texts that aren't translated automatically when the language changes.</summary>
    private void ShowTexts(Locale language)
    {
        LanguageDropdown.SetOptions(Localization.EnabledLanguages.Select(enabled => Loca.GetText($"Languages.LanguageKey.{enabled}")));
        // With three levels, the options are high, medium and low, so position 0 means high there
        // and ultra on a platform with four. The position itself is the level that
        // PerformanceTuningService gets.
        GraphicsQualityDropdown.SetOptions(
            GraphicOptionsLocalizationKeys.TakeLast(PerformanceTuningService.PlatformLevels.Count).Select(key => Loca.GetText(key)));
        var region = ServerDefinitions.FindServerIdByMasterUrl(NetworkService.ConnectedMasterUrl);
        TextMarketAndWorldId.Text = Loca.GetText(
            "ui.system.market", ServerDefinitions.Servers.GetValueOrDefault(region).DisplayText ?? "");
    }

    /// <summary>
    /// The toggle says whether music is on, while the mixer and the message expect whether it is
    /// muted, hence the negation.
    /// </summary>
    private void ToggleMusicMuting(bool musicEnabled)
    {
        Mixer.ToggleMuting(AudioChannel.Music, !musicEnabled);
        MessageHub.Publish(new MusicSettingChangedEvent(IsMusicMutedNow: !musicEnabled));
    }

    private void ToggleAudioEffectsMuting(bool effectsEnabled)
    {
        Mixer.ToggleMuting(AudioChannel.Effects, !effectsEnabled);
        MessageHub.Publish(new SoundEffectsSettingChangedEvent(AreSoundEffectsMutedNow: !effectsEnabled));
        // Ambient sound is switched separately from the mute state of the effects channel, so both
        // have to change together.
        if (effectsEnabled)
            Mixer.EnableAmbientSound();
        else
            Mixer.DisableAmbientSound();
    }

    private void SetLanguage(int option)
    {
        // With five enabled languages, only positions 0 to 4 are accepted; anything else leaves
        // the language as it is.
        if (option < 0 || option >= Localization.EnabledLanguages.Count)
            return;

        var language = Localization.EnabledLanguages[option];
        Localization.SwitchLanguage(language);
        // The language has already been switched at this point; the cached translations are
        // updated only when online and with the feature enabled.
        if (IsOnline && FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.DOWNLOADABLE_TRANSLATIONS))
            new LocalizationCacheManager(NetworkService, MessageHub).UpdateCachedLocalizationData(language, activity: null);
    }

    private void CopyPlayerId()
    {
        Clipboard.Text = TextPlayerId.Text;
        GameWebUtils.CopyToClipboard(TextPlayerId.Text);
        MessageHub.Publish(new ShowNotificationTextEvent(Loca.GetText("settings.PlayerIdCopied"), SpawnPositions.Center));
    }
}
