namespace Pallmere.Content.Tests;

/// <summary>Draws a template for a designer, with sample data and in front of the colour of a meadow.</summary>
internal static class TemplatePicture
{
    private static readonly Color Meadow = Color.FromRgb(0x8FC66A);

    public static int Draw(string name, string file, string size)
    {
        OpenContent();
        LoadTexts(LocalizationSettings.Instance!.DefaultLanguage);
        UiTemplates.AddFiles(typeof(TemplatePicture).Assembly, "Screens");
        UiTemplates.ShowsSamples = true;
        if (UiTemplates.Find(name) is not { } template)
        {
            Console.Error.WriteLine($"There is no template \"{name}\".");
            return 1;
        }

        foreach (var error in template.Check())
            Console.Error.WriteLine(error);
        var sides = size.Split('x').Select(int.Parse).ToArray();
        CanvasPicture.Resize(sides[0], sides[1]);
        var screen = Show(template);
        // The second frame contains the changes that depend on the first frame's layout.
        Frame.Step();
        Frame.Step();
        CanvasPicture.Save(file, Meadow);
        screen.DestroyNow();
        return template.Check().Count;
    }

    public static void OpenContent()
    {
        var services = GameContent.Load();
        services.FillDependenciesMapping();
        services.RecursivelyInstallDependencies(services);
        services.MessageHub.Start();
    }

    public static void LoadTexts(Locale language)
    {
        var settings = LocalizationSettings.Instance!;
        var texts = new CoreLocalizationService();
        texts.Init(settings.DefaultLanguage, settings.AvailableLanguages, [], new ResourcesLocalisationLoader());
        texts.Switch(language);
        LocalizationService.SetLocalizationServiceImplementation(texts);
    }

    /// <summary>Shows a template on a canvas with the game's reference size. A part of a screen is placed in the middle.</summary>
    public static SceneObject Show(UiTemplate template)
    {
        var screen = template.IsScreen ? template.Template.Instantiate() : new SceneObject("Screen", transform: new Rectangle());
        if (!template.IsScreen)
        {
            screen.Add<UiCanvas>();
            screen.Add<ExtendedCanvasScaler>();
            template.Template.Instantiate(screen);
        }

        var scaler = screen.Get<ExtendedCanvasScaler>()!;
        scaler.ScaleMode = ScaleMode.ScaleWithScreenSize;
        scaler.ScreenMatchMode = ScreenMatchMode.Expand;
        scaler.ReferenceResolution = new Vector2(1080, 1920);
        var canvas = screen.Get<UiCanvas>()!;
        canvas.Fit();
        LayoutQueue.RebuildNow(canvas.Rectangle);
        return screen;
    }
}
