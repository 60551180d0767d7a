/*
 * Connects the text service to saved preferences, feature flags, the server and the player's
 * account. StartService creates the text service, makes it the one behind the static
 * LocalizationService, initialises it and then chooses the first language. Later switches go
 * through SwitchLanguage, and the change event leads to Remember and, after a subscription, to
 * TellAccount. The shared LocaServiceState holds the text service, the permitted languages and the
 * mark for downloaded texts.
 */
using Shared;

namespace Pallmere.Game.Ui;

public interface ILocalizationServiceWrapper
{
    event FormatErrorDelegate? OnFormatError;

    void SetPlayerGender(bool customizationIsFemale);

    /// <summary>Tells the player's account whenever the language changes.</summary>
    void SubscribeToLocalizationChanges();
    void UnsubscribeFromLocalizationChanges();

    /// <summary>Whether newer texts have been downloaded.</summary>
    bool ShouldUpdateLocalization();
    void UpdateLocalization();
    Locale GetCurrentLanguage();
}

public sealed class LocaServiceState : IServiceData
{
    /// <summary>
    /// Null until StartService sets it. Members that go through Texts, including the accessors of
    /// OnFormatError, can't be used before that.
    /// </summary>
    public PallmereLocalizationService ServiceImplementation { get; set; } = null!;

    /// <summary>
    /// Starts with the preview languages, so a saved preview language is accepted before the first
    /// update of the feature flags.
    /// </summary>
    public List<Locale> EnabledLanguages { get; } = [.. LocalizationConstantsGame.PreviewLanguages];

    public bool ShouldUpdateLocalization { get; set; }
}

/// <summary>Starts the game in the language that the player chose last, or else in that of the device, and remembers each choice.</summary>
public sealed class LocalizationServiceWrapper : BaseService<LocaServiceState>, ILocalizationServiceWrapper
{
    public const string LocaleKey = "DozudevEzovadov.CurrentLocale";

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public IFeatureFlagService FeatureFlagService = null!;

    public event FormatErrorDelegate? OnFormatError
    {
        add => Texts.OnFormatError += value;
        remove => Texts.OnFormatError -= value;
    }

    public TextFormattingTagsConfig TextFormattingTagsConfig { get; init; } = new();

    public LocalizationKeyOverrideMap Overrides { get; init; } = new();

    /// <summary>Reads a document with texts from the server.</summary>
    public Func<byte[], LocalizationDataCollection> ReadDownload { get; set; } = static document =>
        LocalizationDataCollection.Read(document);

    public Locale CurrentLanguage => Texts.CurrentLanguage;

    public List<Locale> EnabledLanguages => State.EnabledLanguages;

    private PallmereLocalizationService Texts => State.ServiceImplementation;

    public Locale GetCurrentLanguage() => CurrentLanguage;

    public void SwitchLanguage(Locale newLanguage) => Texts.Switch(newLanguage);

    public void SetPlayerGender(bool customizationIsFemale) => Texts.UpdatePlayerGender(customizationIsFemale);

    public bool ShouldUpdateLocalization() => State.ShouldUpdateLocalization;

    /// <summary>
    /// Switches to the language already in use. The mark is cleared last, so it stays set if the
    /// switch throws.
    /// </summary>
    public void UpdateLocalization()
    {
        SwitchLanguage(CurrentLanguage);
        State.ShouldUpdateLocalization = false;
    }

    /// <summary>
    /// Each call adds a handler, so two calls without an unsubscription between them would publish
    /// each change twice.
    /// </summary>
    public void SubscribeToLocalizationChanges() => Texts.OnLanguageChanged += TellAccount;

    public void UnsubscribeFromLocalizationChanges() => Texts.OnLanguageChanged -= TellAccount;

    protected override void StartService()
    {
        var settings = LocalizationSettings.Instance!;
        State.ServiceImplementation = new PallmereLocalizationService(TextFormattingTagsConfig);
        // Loca reads its texts through this static service.
        LocalizationService.SetLocalizationServiceImplementation(Texts);
        Texts.SetOverrideMap(Overrides);
        Texts.Init(
            settings.DefaultLanguage, settings.AvailableLanguages, settings.GetLanguageToLocaleOverrides(),
            new PallmereLocalizationLoader(FeatureFlagService, ReadDownload));
        MessageHub.Subscribe<ZoneCharacterChangedCustomizationEvent>(change => SetPlayerGender(change.NewCustomization.IsFemale), this);
        MessageHub.Subscribe<FeatureFlagService.FeatureFlagsUpdatedEvent>(OnFeatureFlagsChanged);
        MessageHub.Subscribe<LocalizationDownloadCompleteEvent>(_ => State.ShouldUpdateLocalization = true, this);
        // Subscribed before the first language is chosen, so that a change raised by that choice
        // is saved too.
        Texts.OnLanguageChanged += Remember;
        LoadPlayerLanguageOrSetDefault();
    }

    protected override void StopService()
    {
        MessageHub.UnsubscribeAll(this);
        Texts.OnLanguageChanged -= Remember;
    }

    private void OnFeatureFlagsChanged(FeatureFlagService.FeatureFlagsUpdatedEvent message)
    {
        var isPreview = FeatureFlagService.IsFeatureEnabled(LocalizationConstantsGame.PreviewLanguagesFeatureFlag);
        // The list is refilled in place, so code that already holds EnabledLanguages sees the new
        // languages.
        EnabledLanguages.Clear();
        EnabledLanguages.AddRange(isPreview ? LocalizationConstantsGame.PreviewLanguages : LocalizationConstantsGame.EnabledLanguages);
        // Happens, for example, when the flag is off and the player uses a language that is only
        // in the preview list.
        if (!EnabledLanguages.Contains(CurrentLanguage))
            SwitchLanguage(Texts.DefaultLanguage);
    }

    private void LoadPlayerLanguageOrSetDefault()
    {
        // A saved value that doesn't parse leads to the language of the device. TryParse also
        // accepts numbers, so "999" may give a value without a name, which the check of the
        // enabled languages below then rejects.
        if (!Enum.TryParse(Preferences.GetString(LocaleKey), out Locale language))
            language = Texts.GetMatchingLocaleForSystemLanguage();
        SwitchLanguage(EnabledLanguages.Contains(language) ? language : Texts.DefaultLanguage);
    }

    private void Remember(Locale language)
    {
        // Unknown is neither saved nor sent, so the last real choice is kept.
        if (language == Locale.Unknown)
            return;
        Preferences.SetString(LocaleKey, language.ToString());
        Preferences.Save();
        // The choice is already saved at this point, so it is kept on the device even without a
        // connection.
        if (NetworkService.IsActive)
            NetworkService.RequestLanguageSwitch(language);
    }

    private void TellAccount(Locale language) =>
        MessageHub.Publish(new ZoneCharacterLanguageChangeAction { Lanuage = language.ToString() });
}
