/*
 * Sets up a UI service with a loader that builds its screens in memory, and records what the
 * service and its screens do. Service events and StoryView hooks write to one list, so their order
 * relative to each other can be compared. A test opens a screen made by Screen, lets the load
 * finish with PassFrames and reads the record with TakeStory. Dispose then clears the service, the
 * host and the record for the next test.
 */
namespace Pallmere.Shared.Tests.Ui;

/// <summary>The base class of tests with a UI service whose screens record what happens to them.</summary>
public abstract class UiStage : IDisposable
{
    protected static readonly UiLayerDefinition PopUps = NewLayer("PopUps", 1);
    protected static readonly UiLayerDefinition Screens = NewLayer("Screens", 2);

    protected UiStage()
    {
        var runner = new SceneObject("Routines").Add<Com.Tarvosk.Core.Frontend.CoroutineProvider.CoroutineService>();
        // Loader is ready here because property initialisers run before the constructor body.
        Service = new UiService(new SceneObject("UiRoot").Add<UiRoot>(), Loader, runner, new UiServiceSettings());
        Service.UiLoaded += (ui, _) => Story.Add($"{ui} is loaded");
        Service.UiOpened += (ui, _) => Story.Add($"{ui} is opened");
        Service.UiClosed += (ui, _) => Story.Add($"{ui} is closed");
    }

    /// <summary>
    /// Static so that a StoryView built from a template can write to it without knowing the test.
    /// Tests that use it must therefore not run at the same time.
    /// </summary>
    protected static List<string> Story { get; private set; } = [];

    protected StoryLoader Loader { get; } = new();

    protected UiService Service { get; }

    public void Dispose()
    {
        Service.Dispose();
        GameHost.Clear();
        // Replaced last, so that entries written while the service and the host are cleared do not
        // reach the next test.
        Story = [];
        GC.SuppressFinalize(this);
    }

    protected static AssetNameUiDefinition Screen(OpenBehaviour behaviour = OpenBehaviour.Modal) => new("Shop", behaviour);

    /// <summary>Runs enough frames for a screen to load.</summary>
    protected static void PassFrames(int count = 3)
    {
        for (var i = 0; i < count; i++)
            Frame.Step();
    }

    protected static List<string> TakeStory()
    {
        // Hands out the list and starts a new one instead of clearing it, so later entries cannot
        // change what the caller holds.
        var told = Story;
        Story = [];
        return told;
    }

    private static UiLayerDefinition NewLayer(string name, int ordinal) => new(
        name, ordinal, new Vector2(1080, 1920), 0.5f, RenderMode.ScreenCamera, ScreenMatchMode.Expand, ExtendedCanvasScaler.SourceMode.Screen);

    public sealed record Word(string Text) : IUiData;

    public sealed class StoryView : UiPresenter<Word>
    {
        public string? Shown => UiData?.Text;

        protected override void OnLoaded() => Story.Add("loaded");

        protected override void OnOpening() => Story.Add("opening");

        protected override void OnOpened() => Story.Add("opened");

        protected override void OnClosing() => Story.Add("closing");

        protected override void OnClosed() => Story.Add("closed");

        /// <summary>
        /// With null data the entry is "shows " and nothing after it.
        /// </summary>
        protected override void OnSetInitialData() => Story.Add($"shows {UiData?.Text}");
    }

    /// <summary>An animation that ends when the test wants it to.</summary>
    public sealed class SlowAnimation : Component, IUiPresenterAnimation
    {
        /// <summary>
        /// Holds the callback of the latest animation, opening or closing, and is null until one
        /// has been played.
        /// </summary>
        public Action? Finish { get; private set; }

        public void PlayOpenAnimation(Action animationCompleteCallback) => Finish = animationCompleteCallback;

        public void PlayCloseAnimation(Action animationCompleteCallback) => Finish = animationCompleteCallback;
    }

    protected sealed class StoryLoader : IUiLoader
    {
        private readonly Template _template;

        /// <summary>
        /// Build runs only when a copy is needed, not here, so a test can still set HasAnimation
        /// before it opens its first screen.
        /// </summary>
        public StoryLoader() => _template = new Template(Build);

        public bool HasAnimation { get; set; }

        public bool FindsNothing { get; set; }

        public int Loads { get; private set; }

        public IEnumerator LoadUi(IUiDefinition uiDefinition, Action<IUiDefinition, UiPresenter?> onLoaded)
        {
            // Counted before the wait, so a load that finds nothing counts as well.
            Loads++;
            // The one frame of delay gives tests the time to close or reopen a screen while it
            // loads.
            yield return null;
            onLoaded(uiDefinition, FindsNothing ? null : _template.Instantiate().Get<UiPresenter>());
        }

        public void UnloadUi(UiPresenter uiPresenter) => uiPresenter.SceneObject.Destroy();

        public UiPresenter Instantiate(UiPresenter uiPresenter) => uiPresenter.Instantiate();

        private SceneObject Build()
        {
            var screen = new SceneObject("Shop", transform: new Rectangle());
            screen.Add<UiCanvas>();
            screen.Add<CanvasGroup>();
            screen.Add<CanvasScaler>();
            if (HasAnimation)
                screen.Add<SlowAnimation>();
            screen.Add<StoryView>();
            return screen;
        }
    }
}
