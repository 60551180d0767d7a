using Com.Tarvosk.Core.Frontend.Localization;
using Pallmere.Engine.Assets;
using Shared;

namespace Pallmere.Content.Ui;

/// <summary>The game's languages. Each has a document of its own in the folder Texts.</summary>
internal static class Texts
{
    public static void Add()
    {
        var settings = new LocalizationSettings
        {
            DefaultLanguage = Locale.en_DK,
            AvailableLanguages = [Locale.en_DK, Locale.de_DE],
        };
        LocalizationConstantsGame.EnabledLanguages = [.. settings.AvailableLanguages];
        LocalizationConstantsGame.PreviewLanguages = [.. settings.AvailableLanguages];
        BuiltInResources.Add(LocalizationSettings.ResourcePath, () => settings);
        foreach (var language in settings.AvailableLanguages)
            BuiltInResources.Add(settings.PathOf(language.ToString()), () => Read(language));
    }

    public static LocalizationDataCollection Read(Locale language) =>
        LocalizationDataCollection.Read(TextAsset.Read(typeof(Texts).Assembly, $"Texts/{language}.json").Bytes);
}
