using System.Text.RegularExpressions;
using Generated;
using Shared;

namespace Pallmere.Content.Tests;

public sealed partial class TextsTests : IDisposable
{
    public TextsTests() => GameContent.Load();

    public void Dispose() => GameHost.Clear();

    [Fact]
    public void The_documents_of_features_are_merged_and_a_key_in_two_of_them_is_an_error()
    {
        (string, byte[]) boat = ("Boat", """{"sail":"Sail"}"""u8.ToArray()), barn = ("Barn", """{"hay":"Hay"}"""u8.ToArray());
        Assert.Equal(["sail", "hay"], Texts.Merge([boat, barn]).DataItems.Dictionary.Keys);
        var error = Assert.Throws<InvalidDataException>(() => Texts.Merge([boat, barn, boat with { Item1 = "Mill" }]));
        Assert.Equal("There are two texts for \"sail\": in Boat and in Mill.", error.Message);
    }

    [Fact]
    public void Every_language_has_every_text_with_the_same_parameters()
    {
        var settings = LocalizationSettings.Instance!;
        var languages = settings.AvailableLanguages.ToDictionary(locale => locale, locale => ReadTexts(settings, locale));
        var first = languages[settings.DefaultLanguage];
        var faults = KeysOf(typeof(LocaKeys)).Where(key => !first.ContainsKey(key)).Select(key => $"{key} has no text").ToList();
        foreach (var (locale, texts) in languages)
        {
            faults.AddRange(first.Keys.Except(texts.Keys).Select(key => $"{locale} lacks {key}"));
            faults.AddRange(texts.Keys.Except(first.Keys).Select(key => $"only {locale} has {key}"));
            faults.AddRange(texts.Where(text => first.TryGetValue(text.Key, out var item) && text.Value.Values.Any(form => Differ(form, item)))
                .Select(text => $"{locale} has other parameters in {text.Key}"));
        }

        Assert.Empty(faults);
    }

    [Fact]
    public void Every_animal_that_may_live_on_the_farm_has_a_name()
    {
        GeneratedJsonInitializer.InitializeGeneratedResolver();
        var design = NewGameDocuments.ReadDesign([EntityIdConstants.HomeStage]);
        var types = design.Stages[0].ZoneTypeConfigs.ToDictionary(thing => thing.EntityId, thing => thing.ZoneType);
        var settings = LocalizationSettings.Instance!;

        var names = design.Player.AnimalSpawnPointConfig.ConvertAll(
            place => UiLoca.LocaName(new ZoneAnimalInfo { AnimalType = types[place.AnimalId], OrderIndex = place.InstanceOrderIndex }));

        Assert.NotEmpty(names);
        Assert.Empty(names.Except(ReadTexts(settings, settings.DefaultLanguage).Keys));
    }

    [Fact]
    public void Players_may_choose_every_language_by_its_name()
    {
        var settings = LocalizationSettings.Instance!;
        Assert.Equal(settings.AvailableLanguages, LocalizationConstantsGame.EnabledLanguages);
        Assert.Equal(settings.AvailableLanguages, LocalizationConstantsGame.PreviewLanguages);
        Assert.All(settings.AvailableLanguages, locale =>
            Assert.Contains($"{LocaKeys.Languages.LanguageKey.LanguageKeyKey}.{locale}", ReadTexts(settings, settings.DefaultLanguage)));
    }

    private static Dictionary<string, LocalizationDataItem> ReadTexts(LocalizationSettings settings, Locale locale) =>
        BuiltInResources.Find<LocalizationDataCollection>(settings.PathOf(locale.ToString()))!.DataItems.Dictionary;

    private static IEnumerable<string> KeysOf(Type type) => type.GetFields()
        .Select(field => (string)field.GetRawConstantValue()!)
        .Concat(type.GetNestedTypes().SelectMany(KeysOf));

    private static bool Differ(string form, LocalizationDataItem item) => !ParametersOf(form).SetEquals(ParametersOf(item.Values[0]));

    private static HashSet<string> ParametersOf(string text) => [.. Parameter().Matches(text).Select(match => match.Value)];

    [GeneratedRegex(@"\{\d+")]
    private static partial Regex Parameter();
}
