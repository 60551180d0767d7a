using Modules.ZoneSimulation.Actions;
using Shared;

namespace Pallmere.Game.Ui;

public interface ILocalizationServiceWrapper
{
    /// <summary>From now on the player's account hears of a new language.</summary>
    void SubscribeToLocalizationChanges();
    void UnsubscribeFromLocalizationChanges();
    Locale GetCurrentLanguage();
}

public sealed class LocaServiceState : IServiceData
{
    public List<Locale> EnabledLanguages { get; } = [.. LocalizationConstantsGame.PreviewLanguages];
}

/// <summary>Starts the game in the language that the player chose last, else in the device's, and remembers each choice.</summary>
public sealed class LocalizationServiceWrapper : BaseService<LocaServiceState>, ILocalizationServiceWrapper
{
    private const string LocaleKey = "DozudevEzovadov.CurrentLocale";

    [Install] public IMessageHubService MessageHub = null!;

    public Locale CurrentLanguage => Texts.CurrentLanguage;

    public List<Locale> EnabledLanguages => State.EnabledLanguages;

    private static ILocalizationService Texts => LocalizationService.Instance;

    public Locale GetCurrentLanguage() => CurrentLanguage;

    public void SwitchLanguage(Locale newLanguage) => Texts.Switch(newLanguage);

    public void SubscribeToLocalizationChanges() => Texts.OnLanguageChanged += TellAccount;

    public void UnsubscribeFromLocalizationChanges() => Texts.OnLanguageChanged -= TellAccount;

    protected override void StartService()
    {
        var settings = LocalizationSettings.Instance!;
        Texts.Init(
            settings.DefaultLanguage, settings.AvailableLanguages, settings.GetLanguageToLocaleOverrides(), new ResourcesLocalisationLoader());
        Texts.OnLanguageChanged += Remember;
        LoadPlayerLanguageOrSetDefault();
    }

    protected override void StopService() => Texts.OnLanguageChanged -= Remember;

    private void LoadPlayerLanguageOrSetDefault()
    {
        if (!Enum.TryParse(Preferences.GetString(LocaleKey), out Locale language))
            language = Texts.GetMatchingLocaleForSystemLanguage();
        SwitchLanguage(EnabledLanguages.Contains(language) ? language : Texts.DefaultLanguage);
    }

    private static void Remember(Locale language)
    {
        if (language != Locale.Unknown)
            Preferences.SetString(LocaleKey, language.ToString());
    }

    private void TellAccount(Locale language) => MessageHub.Publish(new ZoneCharacterLanguageChangeAction { Lanuage = language.ToString() });
}
