/*
 * Prepares what screens are drawn with, in two stages. Open does the work that is independent of a
 * content builder: styles, icons, component types and templates, all read from this assembly's
 * embedded resources. AddTo then connects the sounds of one builder. The stages share _sounds,
 * which templates read through a callback registered in Open.
 */
using System.Reflection;
using System.Text;

namespace Pallmere.Content.Ui;

/// <summary>Adds fonts, styles, icons and the templates of all screens.</summary>
public static class ScreenContent
{
    private static readonly Assembly Files = typeof(ScreenContent).Assembly;

    /// <summary>
    /// Null until AddTo runs. The callback reads the field at each lookup, so a later AddTo
    /// replaces the sounds without registering again.
    /// </summary>
    private static IReadOnlyDictionary<string, AudioContainer>? _sounds;
    private static bool _isOpen;

    public static void Open()
    {
        if (_isOpen)
            return;
        // Set before the work starts, so a second call returns at once, even if the first one
        // threw an exception.
        _isOpen = true;
        OpenStyles();
        foreach (var file in Files.GetManifestResourceNames().Where(static file => file.StartsWith("Icons/", StringComparison.Ordinal)))
        {
            // Icons/wheat.svg becomes "wheat". Folders are dropped, so file names must be unique
            // below Icons.
            var name = Path.GetFileNameWithoutExtension(file);
            Icons.Add(name, () => Sprite.FromSvg(name, Read(file)));
        }

        ComponentTypes.Add(typeof(UiTemplates).Assembly);
        ComponentTypes.Add(typeof(Backend.Campaigns.CRMScreenElementBase).Assembly);
        ComponentTypes.Add(typeof(CompositionRoot).Assembly);
        GameAttributes.Register();
        TemplateValues.Add(static name => _sounds?.GetValueOrDefault(name));
        UiTemplates.AddFiles(Files, "Screens");
        // The first language contains all texts.
        var texts = new Lazy<LocalizationDataCollection>(static () => Texts.Read(Locale.en_DK));
        // The texts are read at the first question about a key, not while opening, and are then
        // kept.
        UiTemplates.HasText = key => texts.Value.ContainsKey(key);
    }

    internal static void AddTo(ContentBuilder content)
    {
        UiViewTypes.AddToCatalogue();
        _sounds = content.Sounds.Shelf.Containers;
        var effects = content.Sounds.Effects;
        content.Services.ScreenSounds = new ScreenSounds
        {
            Open = effects.Open, Close = effects.Close, Tap = effects.Tap, SwitchOn = effects.SwitchOn, SwitchOff = effects.SwitchOff,
        };
    }

    /// <summary>Reads an icon, for pictures that are assembled from icons.</summary>
    internal static string ReadIcon(string name) => Encoding.UTF8.GetString(Read($"Icons/{name}.svg"));

    /// <summary>
    /// The sheet becomes current only after it is filled. Controls come last and receive the whole
    /// sheet, with its colors, texts and panels already in it.
    /// </summary>
    private static void OpenStyles()
    {
        var bold = new Font("Nunito Bold", Read("Fonts/Nunito-Bold.ttf"));
        Fonts.Default = bold;
        var styles = new StyleSheet();
        UiColors.AddTo(styles.Colors);
        TextStyles.AddTo(styles.Texts, bold, new Font("Nunito ExtraBold", Read("Fonts/Nunito-ExtraBold.ttf")));
        PanelStyles.AddTo(styles.Panels);
        ControlStyles.AddTo(styles.Controls, styles);
        StyleSheet.Current = styles;
    }

    private static byte[] Read(string file) => TextAsset.Read(Files, file).Bytes;
}
