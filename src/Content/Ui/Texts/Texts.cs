using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using Com.Tarvosk.Core.Frontend.CrashReporting;
using Shared;

namespace Pallmere.Content.Ui;

/// <summary>Contains the languages of the game. The texts of a feature are in its own folder, with a document for each language.</summary>
public static class Texts
{
    private static readonly Assembly Files = typeof(Texts).Assembly;

    internal static void AddTo(ContentBuilder content)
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
        {
            var hashName = Path.GetFileNameWithoutExtension(PallmereConstants.GetClientLocaHashFileName(language.ToString()));
            BuiltInResources.Add(settings.PathOf(language.ToString()), () => Read(language));
            BuiltInResources.Add(hashName, () => new TextAsset(hashName, Encoding.ASCII.GetBytes(HashOf(language))));
        }

        content.Services.LocalizationServiceWrapper.ReadDownload = static document => Merge([("The download", document)]);
        AddFallbackFont(content.Services);
    }

    public static LocalizationDataCollection Read(Locale language) => Merge(DocumentsOf(language));

    /// <summary>Returns the hash that tells a server which texts the game has. It isn't used for security.</summary>
    public static string HashOf(Locale language)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        foreach (var (_, document) in DocumentsOf(language))
            hash.AppendData(document);
        return Convert.ToHexStringLower(hash.GetCurrentHash());
    }

    /// <summary>
    /// Combines the documents. Quest texts are written with the names of the quests, and are changed to the numbered keys that the game
    /// uses.
    /// </summary>
    public static LocalizationDataCollection Merge(IEnumerable<(string File, byte[] Document)> documents)
    {
        var all = new LocalizationDataCollection();
        var sources = new Dictionary<string, string>();
        foreach (var (file, document) in documents)
        {
            foreach (var (key, text) in ReadOne(file, document).DataItems.Dictionary)
            {
                if (!sources.TryAdd(key, file))
                    throw new InvalidDataException($"There are two texts for \"{key}\": in {sources[key]} and in {file}.");
                all.SetKey(DesignDocuments.QuestTextKeys.GetValueOrDefault(key, key), text);
            }
        }

        return all;
    }

    private static IEnumerable<(string File, byte[] Document)> DocumentsOf(Locale language) => Files.GetManifestResourceNames()
        .Where(file => Path.GetFileName(file) == $"{language}.json")
        .Order(StringComparer.Ordinal)
        .Select(static file => (file, TextAsset.Read(Files, file).Bytes));

    private static LocalizationDataCollection ReadOne(string file, byte[] document)
    {
        try
        {
            return LocalizationDataCollection.Read(document);
        }
        catch (Core.Json.JsonFormatException exception)
        {
            throw new InvalidDataException($"{file}: {exception.Message}", exception);
        }
    }

    /// <summary>Adds a font for languages whose letters the game's own fonts don't contain.</summary>
    private static void AddFallbackFont(MainInstaller services)
    {
        var font = new AssetReference { GUID = "Fonts/NotoSans-Bold" };
        Catalogue.Add(font.GUID, static () => new Font("Noto Sans Bold", TextAsset.Read(Files, "Fonts/NotoSans-Bold.ttf").Bytes));
        services.FallbackFontLoaderService = new FallbackFontLoaderService
        {
            CrashReporter = DefaultCrashReporter.GetInstance(), FallbackFonts = [font],
        };
    }
}
