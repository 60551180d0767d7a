using System.Reflection;
using System.Text.RegularExpressions;
using Shared;

namespace Pallmere.Content.Tests;

public sealed partial class TextsTests
{
    [Fact]
    public void A_new_language_reaches_the_screen_of_the_running_game()
    {
        Play(Script);

        static IEnumerator Script(Robot robot)
        {
            Frame.IsDrawing = false;
            yield return robot.Until(() => LoadedScenes.FindAll<CompositionRoot>().Single().IsInitializationFinished);
            var subject = new SceneObject("Notice", transform: new Rectangle());
            var label = subject.Add<Label>();
            subject.Add<LocalizedTextUiText>().Set(LocaKeys.ui.buildMenu.buildingRequired, ["Mühle"]);
            Assert.Equal("Requires: Mühle", label.Text);

            LocalizationService.Instance.Switch(Locale.de_DE);
            yield return null;
            Assert.Equal("Benötigt: Mühle", label.Text);
            Assert.Equal("Tage", LocalizationService.Instance.GetText(LocaKeys.ui.DateTime.daysLong, 3));
        }
    }

    [Fact]
    public void Every_language_has_every_text_with_the_same_parameters()
    {
        Play(Script);

        static IEnumerator Script(Robot robot)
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
            yield break;
        }
    }

    [Fact]
    public void Players_may_choose_every_language_by_its_name()
    {
        Play(Script);

        static IEnumerator Script(Robot robot)
        {
            var settings = LocalizationSettings.Instance!;
            Assert.Equal(settings.AvailableLanguages, LocalizationConstantsGame.EnabledLanguages);
            Assert.Equal(settings.AvailableLanguages, LocalizationConstantsGame.PreviewLanguages);
            Assert.All(settings.AvailableLanguages, locale =>
                Assert.Contains($"{LocaKeys.Languages.LanguageKey.LanguageKeyKey}.{locale}", ReadTexts(settings, settings.DefaultLanguage)));
            yield break;
        }
    }

    private static Dictionary<string, LocalizationDataItem> ReadTexts(LocalizationSettings settings, Locale locale) =>
        BuiltInResources.Find<LocalizationDataCollection>(settings.PathOf(locale.ToString()))!.DataItems.Dictionary;

    private static IEnumerable<string> KeysOf(Type type) => type.GetFields()
        .Select(field => (string)field.GetRawConstantValue()!)
        .Concat(type.GetNestedTypes().SelectMany(KeysOf));

    private static bool Differ(string form, LocalizationDataItem item) => !ParametersOf(form).SetEquals(ParametersOf(item.Values[0]));

    private static HashSet<string> ParametersOf(string text) => [.. Parameter().Matches(text).Select(match => match.Value)];

    private static void Play(Func<Robot, IEnumerator> script) => Robot.Play(() => GameHost.Run("Texts", GameContent.Open), script);

    [GeneratedRegex(@"\{\d+")]
    private static partial Regex Parameter();
}
