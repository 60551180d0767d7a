/*
 * Checks how LocalizationSettings finds languages in source folders, how its debug switches change
 * a displayed text, and how the loaders fetch texts by locale. The folder tests work on a real
 * temporary directory, while the loader test plays a scripted game with registered resources.
 * There, the order of the callbacks is itself the result.
 */
namespace Pallmere.Shared.Tests.Localisation;

public sealed class LocalizationSettingsTests : IDisposable
{
    /// <summary>
    /// Created anew for each test, since xUnit builds an instance per test, and deleted with its
    /// subfolders in Dispose.
    /// </summary>
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("languages");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void Each_folder_that_bears_a_locales_name_is_a_language()
    {
        // "de_de" differs from the locale's name in case and still counts, while "README" names no
        // locale and is passed over without an error.
        foreach (var name in (string[])["de_de", "fr_FR", "README"])
            _folder.CreateSubdirectory(name);
        var settings = new LocalizationSettings { JsontSourcePaths = [_folder.FullName], PoSourcePath = _folder.FullName };

        settings.LoadAvailableLanguages();
        Assert.Equal([Locale.de_DE, Locale.fr_FR], settings.AvailableLanguages.Order());
        Assert.Equal("", settings.ValidationError);
    }

    [Fact]
    public void Missing_source_folders_are_named()
    {
        // AvailableLanguages starts filled so that the test shows a failed load emptying the list
        // rather than leaving the old one.
        var settings = new LocalizationSettings
        {
            JsontSourcePaths = ["/nowhere"], PoSourcePath = _folder.FullName, AvailableLanguages = [Locale.de_DE],
        };
        settings.LoadAvailableLanguages();
        Assert.Contains("'/nowhere'", settings.ValidationError);
        Assert.Empty(settings.AvailableLanguages);
    }

    [Theory]
    [InlineData(true, true, "written", "From the developers | written")]
    [InlineData(true, true, "blank", "blank | missing")]
    [InlineData(true, false, "unknown", "unknown | missing")]
    [InlineData(false, true, "written", "Translated | written")]
    [InlineData(false, false, "written", "Translated")]
    public void Debug_switches_show_keys_and_developers_texts(bool showsDevelopers, bool showsKeys, string key, string text)
    {
        // Once developers' texts are switched on, a key with an absent or empty text yields the
        // key and "missing" instead of the translation. That holds even with keys switched off, as
        // the "unknown" case shows.
        var settings = new LocalizationSettings
        {
            DebugSettings = new LocaDebugSettings { ShowLocaFromDevJsont = showsDevelopers, ShowTranslationWithKey = showsKeys },
            DevLocaData = LocalizationDataCollection.Read("""{"written": "From the developers", "blank": ""}"""u8),
        };
        Assert.Equal(text, new DebugValueConverter(settings).ConvertValue(key, "Translated", 0));
    }

    [Fact]
    public void Texts_that_did_not_come_with_the_program_are_in_the_catalogue()
    {
        var texts = new LocalizationDataCollection();
        var settings = new LocalizationSettings { GeneratedFilesPrefix = "GENERATED_" };
        // The GUID is the name under which Register adds the French texts to the catalogue; German
        // is found by the prefix and locale name instead.
        settings.LocaleToDataCollectionMapping.Dictionary[Locale.fr_FR] = new AssetReference { GUID = "french" };
        var story = new List<string>();

        Robot.Play(() => GameHost.Run("Languages", Register), Script);
        Assert.Equal(["german", "later german", "french", "no danish"], story);

        void Register()
        {
            BuiltInResources.Add(LocalizationSettings.ResourcePath, () => settings);
            BuiltInResources.Add("Localization/GENERATED_de_DE", () => texts);
            Catalogue.Add("french", () => texts);
        }

        IEnumerator Script(Robot robot)
        {
            // Asked first but expected second: its callback comes after that of the catalogue
            // loader, which is asked for the same locale next.
            new ResourcesLocalisationLoaderAsync().LoadLocalisationData(Locale.de_DE, _ => story.Add("later german"));
            var loader = new CatalogueLocalizationLoader();
            loader.LoadLocalisationData(Locale.de_DE, _ => story.Add("german"));
            loader.LoadLocalisationData(Locale.fr_FR, _ => story.Add("french"));
            // Waits for the three successful loads, so that the failure for da_DK, which is
            // neither mapped nor built in, comes last in the story.
            yield return robot.Until(() => story.Count == 3);
            loader.LoadLocalisationData(Locale.da_DK, _ => story.Add("danish"), () => story.Add("no danish"));
        }
    }
}
