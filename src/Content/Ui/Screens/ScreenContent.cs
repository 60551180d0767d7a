using System.Reflection;
using Com.Tarvosk.Core.Frontend.AssetReferenceSystem;
using Com.Tarvosk.Core.Frontend.Localization;
using Pallmere.Engine.Assets;
using Pallmere.Engine.Canvas.Pictures;
using Pallmere.Shared.Audio;
using Pallmere.Shared.Ui.Templates;
using Pallmere.Shared.Ui.ViewTypes;

namespace Pallmere.Content.Ui;

/// <summary>Fonts, styles, icons and the templates of all screens.</summary>
public static class ScreenContent
{
    private static readonly Assembly Files = typeof(ScreenContent).Assembly;

    private static bool _isOpen;

    /// <summary>For letters of languages that the game's own fonts don't know.</summary>
    public static AssetReference FallbackFont { get; } = new() { GUID = "Fonts/NotoSans-Bold" };

    /// <summary>By the names that templates use.</summary>
    public static IReadOnlyDictionary<string, AudioContainer> Sounds { get; set; } = new Dictionary<string, AudioContainer>();

    public static void Open()
    {
        if (_isOpen)
            return;
        _isOpen = true;
        OpenStyles();
        foreach (var file in Files.GetManifestResourceNames().Where(static file => file.StartsWith("Icons/", StringComparison.Ordinal)))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            Icons.Add(name, () => Sprite.FromSvg(name, Read(file)));
        }

        ComponentTypes.Add(typeof(UiTemplates).Assembly);
        ComponentTypes.Add(typeof(CompositionRoot).Assembly);
        TemplateValues.Add(static name => Sounds.GetValueOrDefault(name));
        UiTemplates.AddFiles(Files, "Screens");
        // The first language has all texts.
        var texts = new Lazy<LocalizationDataCollection>(static () => Texts.Read(Locale.en_DK));
        UiTemplates.HasText = key => texts.Value.ContainsKey(key);
    }

    /// <summary>What the game loads later. The catalogue forgets it when the program ends.</summary>
    public static void AddToCatalogue()
    {
        Catalogue.Add(FallbackFont.GUID!, static () => new Font("Noto Sans Bold", Read("Fonts/NotoSans-Bold.ttf")));
        UiViewTypes.AddToCatalogue();
    }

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
