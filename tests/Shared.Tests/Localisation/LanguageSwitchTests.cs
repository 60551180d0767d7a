/*
 * Checks what texts, listeners and labels see while the language changes. The loader does not
 * answer by itself: it stores a callback for each locale in a dictionary, and a test finishes a
 * load by calling that entry with the greeting. Tests can therefore look between switch and load,
 * or finish loads out of order. The service is installed as the global one, because labels are not
 * handed a service.
 */
namespace Pallmere.Shared.Tests.Localisation;

public sealed class LanguageSwitchTests : IDisposable
{
    private readonly Dictionary<Locale, Action<string>> _loads = [];
    private readonly CoreLocalizationService _service = new();
    /// <summary>
    /// Field initialisers run before the constructor body, so this still holds the service that was
    /// installed before the test.
    /// </summary>
    private readonly ILocalizationService _former = LocalizationService.Instance;

    public LanguageSwitchTests()
    {
        _service.Init(Locale.en_DK, [], [], new SlowLoader(_loads));
        LocalizationService.SetLocalizationServiceImplementation(_service);
    }

    public void Dispose()
    {
        GameHost.Clear();
        LocalizationService.SetLocalizationServiceImplementation(_former);
    }

    [Fact]
    public void Loaded_texts_reach_the_screen_before_the_listeners_hidden_ones_too()
    {
        var story = new List<string>();
        var label = new SceneObject("Hidden") { ActiveSelf = false }.Add(new Label { Key = "greeting" });
        // Both events write into one list, so it shows their order: each locale appears first with
        // the text still on screen and then with the loaded one. The label is inactive and has to
        // be updated all the same.
        _service.OnLanguageChanged += locale => story.Add($"{locale}: {label.Text}");
        _service.OnLocalizationLoaded += locale => story.Add($"{locale}: {label.Text}");

        _service.Switch(Locale.en_DK);
        _loads[Locale.en_DK]("Hello");
        _service.Switch(Locale.de_DE);
        _loads[Locale.de_DE]("Grüß dich");

        Assert.Equal(["en_DK: ", "en_DK: Hello", "de_DE: Hello", "de_DE: Grüß dich"], story);
    }

    [Fact]
    public void A_component_with_several_texts_follows_the_language_past_an_entry_without_a_label()
    {
        _service.Switch(Locale.en_DK);
        _loads[Locale.en_DK]("Hello");
        LocalizationMeshText.Enable();
        var label = new SceneObject("Sign", transform: new Rectangle()).Add<Engine.Canvas.Typography.Label>();
        // The first entry has neither key nor label and must be passed over without stopping the
        // second. The component is added after the load, so it has to fetch the present text at
        // once.
        label.SceneObject.Add(new MultiLocalizeMeshTextComponent { Entries = { new(), new() { Key = "greeting", Text = label } } });
        Assert.Equal("Hello", label.Text);

        _service.Switch(Locale.de_DE);
        _loads[Locale.de_DE]("Grüß dich");

        Assert.Equal("Grüß dich", label.Text);
    }

    [Fact]
    public void A_slow_load_does_not_replace_the_texts_of_a_later_choice()
    {
        _service.Switch(Locale.de_DE);
        _service.Switch(Locale.en_DK);
        _loads[Locale.en_DK]("Hello");
        // The German load was asked for first but ends last. Its texts must be dropped, or they
        // would replace those of the language now chosen.
        _loads[Locale.de_DE]("Grüß dich");

        Assert.Equal(Locale.en_DK, _service.CurrentLanguage);
        Assert.Equal("Hello", _service.GetText("greeting"));
    }

    [Fact]
    public void A_reset_service_keeps_its_texts_but_no_listeners()
    {
        _service.Switch(Locale.en_DK);
        _loads[Locale.en_DK]("Hello");
        // Added after the first switch, so it can only fail the test if the last switch still
        // reaches it.
        _service.OnLanguageChanged += _ => Assert.Fail("still listening");

        _service.Dispose();
        Assert.Equal("Hello", _service.GetText("greeting"));
        Assert.Equal(Locale.Unknown, _service.CurrentLanguage);
        _service.Switch(Locale.de_DE);
    }

    [Fact]
    public void Each_change_of_a_text_shows_once()
    {
        var label = new SceneObject("Label").Add<Label>();
        var changes = 0;
        // Attached after Add, so that only the changes below are counted.
        label.OnLocalizedTextChanged += () => changes++;
        label.Key = "{0} eggs";
        label.PluralCount = 5;
        label.SetParameters(12);
        // No texts are loaded, so the key itself serves as the pattern. It takes the parameter 12
        // and not the plural count 5, and each of the three changes counts once.
        Assert.Equal((3, "12 eggs"), (changes, label.Text));

        label.Set("greeting", null);
        // Key and parameters set together count as one change, and the plural count goes back to
        // 0.
        Assert.Equal((4, 0), (changes, label.PluralCount));
    }

    [Fact]
    public void A_label_without_a_key_keeps_its_text_in_every_language()
    {
        var label = new SceneObject("Price").Add(new Pallmere.Engine.Canvas.Typography.Label { Text = "12" });
        // Added without a key, so it must leave the "12" alone both now and after a load.
        label.SceneObject.Add(new LocalizedMeshText());

        _service.Switch(Locale.de_DE);
        _loads[Locale.de_DE]("Hallo");
        Assert.Equal("12", label.Text);
    }

    /// <summary>
    /// Hides the Label of the engine inside this class, which is why that one is written with its
    /// namespace above. Text changes only when UpdateComponent runs, so it shows whether and when
    /// an update reached the label.
    /// </summary>
    private sealed class Label : LocalizedText
    {
        public string Text { get; private set; } = "";

        public override void UpdateComponent()
        {
            Text = GetTranslatedText();
            base.UpdateComponent();
        }
    }

    private sealed class SlowLoader(Dictionary<Locale, Action<string>> loads) : ILocalisationLoader
    {
        /// <summary>
        /// Returns without loading. A second request for a locale replaces its stored callback, and
        /// onFailed is not called.
        /// </summary>
        public void LoadLocalisationData(Locale locale, Action<LocalizationDataCollection> onLoaded, Action? onFailed) =>
            loads[locale] = greeting =>
            {
                var texts = new LocalizationDataCollection();
                texts.SetKey("greeting", new LocalizationDataItem { Values = [greeting] });
                onLoaded(texts);
            };
    }
}
