/*
 * Checks which language the localization wrapper starts with, and where a later change is stored
 * and told. `Start` prepares the preference and the settings and then starts the service, so each
 * test begins from a known stored language. The preference is the shared state that both tests
 * read back.
 */
using Com.Tarvosk.Core.Frontend.Localization;
using Modules.ZoneSimulation.Actions;
using Pallmere.Engine.Assets;
using Pallmere.Shared.NativeClasses;
using Shared;

namespace Pallmere.Game.Tests;

public sealed class LocalizationServiceWrapperTests : UiStage
{
    private const string Key = "DozudevEzovadov.CurrentLocale";

    /// <summary>
    /// Neither fr_FR nor Klingon is among the offered languages, so the default is used and also
    /// replaces the stored value.
    /// </summary>
    [Theory]
    [InlineData("de_DE", Locale.de_DE)]
    [InlineData("fr_FR", Locale.en_DK)]
    [InlineData("Klingon", Locale.en_DK)]
    public void The_game_starts_in_the_chosen_language_while_that_is_offered(string stored, Locale expected)
    {
        var service = Start(stored);
        Assert.Equal(expected, service.CurrentLanguage);
        Assert.Equal(expected.ToString(), Preferences.GetString(Key));
    }

    [Fact]
    public void A_new_language_is_remembered_and_told_to_the_account_only_while_it_listens()
    {
        var service = Start("en_DK");
        var told = new List<string>();
        Hub.Subscribe<ZoneCharacterLanguageChangeAction>(action => told.Add(action.Lanuage));
        service.SubscribeToLocalizationChanges();
        service.SwitchLanguage(Locale.de_DE);
        service.UnsubscribeFromLocalizationChanges();
        // After unsubscribing the switch must still be saved, but no action may follow, so `told`
        // holds the first switch alone.
        service.SwitchLanguage(Locale.en_DK);
        Assert.Equal(["de_DE"], told);
        Assert.Equal("en_DK", Preferences.GetString(Key));
    }

    private LocalizationServiceWrapper Start(string stored)
    {
        DesktopClasses.Register();
        ShowTexts();
        // Stored before the service starts, since that is when the choice is read.
        Preferences.SetString(Key, stored);
        var settings = new LocalizationSettings { DefaultLanguage = Locale.en_DK, AvailableLanguages = [Locale.en_DK, Locale.de_DE] };
        BuiltInResources.Add(LocalizationSettings.ResourcePath, () => settings);
        LocalizationConstantsGame.PreviewLanguages = settings.AvailableLanguages;
        var service = new LocalizationServiceWrapper { MessageHub = Hub, NetworkService = new NetworkService() };
        service.Start();
        return service;
    }
}
