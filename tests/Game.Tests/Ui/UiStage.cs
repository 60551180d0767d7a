/*
 * Sets up the static parts of the engine for one test and puts back what would leak into the next.
 * The constructor opens a scene, starts a message hub on the test's own Ticks and makes a root
 * canvas, while Dispose clears the host and resets time, texts and pointer. Components get their
 * services through a callback that reads Services at the moment of the request, so a derived class
 * can still add to the list. Input goes through Send, which handles it at once without passing a
 * frame.
 */
namespace Pallmere.Game.Tests;

/// <summary>
/// The base class of tests with a window of 1000 x 500 pixels that isn't drawn. The test controls the time and the messages.
/// </summary>
public abstract class UiStage : IDisposable
{
    /// <summary>
    /// Taken before ShowTexts can replace the service, so that Dispose can restore it.
    /// </summary>
    private readonly ILocalizationService _texts = LocalizationService.Instance;

    protected UiStage()
    {
        LoadedScenes.Active = LoadedScenes.Open("Test");
        Window.Size = new Vector2(1000, 500);
        Hub = new MessageHub { TickProvider = Ticks };
        Hub.Start();
        Services = [Hub, Ticks, new ScreenSounds()];
        // The search runs from the end, so a service added later wins over an earlier one of the
        // same type. A class that isn't in the list gives null.
        ComponentInstaller.Serve(type => Services.FindLast(type.IsInstanceOfType) ?? (type.IsInterface ? Answers.Idle(type) : null));
        Root = new SceneObject("Root", transform: new Rectangle());
        Root.Add<UiCanvas>();
    }

    protected TickProvider Ticks { get; } = new();

    protected MessageHub Hub { get; }

    /// <summary>The services that components receive. For any other interface they receive one that does nothing.</summary>
    protected List<object> Services { get; }

    protected SceneObject Root { get; }

    public void Dispose()
    {
        GameHost.Clear();
        // A derived class may have fixed the length of a frame, and this setting is static.
        Time.FixedDelta = null;
        LocalizationService.SetLocalizationServiceImplementation(_texts);
        PointerModule.Current = new PointerModule();
        GC.SuppressFinalize(this);
    }

    protected static void ShowTexts(params (string Key, string Text)[] texts)
    {
        var service = new CoreLocalizationService();
        service.Init(Locale.en_DK, [Locale.en_DK], [], new Texts(texts));
        LocalizationService.SetLocalizationServiceImplementation(service);
        // The new service is already the current one when the language is switched.
        service.Switch(Locale.en_DK);
    }

    protected static void Send(params InputEvent[] inputs)
    {
        // Drops what an earlier call has left, so that inputs aren't handled twice.
        InputQueue.Clear();
        foreach (var input in inputs)
            InputQueue.Add(input);
        PointerModule.Run();
    }

    /// <summary>The player has looked at everything for a second before.</summary>
    protected static InputEvent Touch(InputKind kind, float x, float y, int pointer = 0) =>
        new() { Kind = kind, Position = new Vector2(x, y), Pointer = pointer, Moment = Time.SinceStart + 1 };

    /// <summary>
    /// Makes a touchable object that fills the root, so a press anywhere in the window reaches the
    /// given components. They are added in order, after the TouchArea.
    /// </summary>
    protected SceneObject Cover(params Component[] components)
    {
        var place = new Rectangle();
        var cover = new SceneObject("Cover", Root, place);
        place.Stretch();
        cover.Add<TouchArea>();
        foreach (var component in components)
            cover.Add(component);
        CanvasFrame.Layout();
        return cover;
    }

    private sealed class Texts((string Key, string Text)[] texts) : ILocalisationLoader
    {
        /// <summary>
        /// Answers before it returns and with the same texts for any locale; onFailed isn't used.
        /// </summary>
        public void LoadLocalisationData(Locale locale, Action<LocalizationDataCollection> onLoaded, Action? onFailed = null)
        {
            var data = new LocalizationDataCollection();
            foreach (var (key, text) in texts)
                data.SetKey(key, new LocalizationDataItem { Values = [text] });
            onLoaded(data);
        }
    }
}
