namespace Pallmere.Game.Ui;

/// <summary>
/// The base of the game's screens. A screen overrides the hooks that end in "View". What it subscribes to on the hub in its own name
/// ends when it closes.
/// </summary>
public abstract class GameUiView : UiPresenter
{
    [Install] public IAudioService AudioService = null!;
    [Install] public MessageHub MessageHub = null!;
    [Install] public ScreenSounds Sounds = null!;

    public AudioContainer? UiOpeningSound;
    public AudioContainer? UiClosingSound;

    private int _openings;

    /// <summary>Something that comes before the game and goes again. The rest of the screen changes without a sound.</summary>
    internal bool IsCard => UiDefinition is UiViewType { LayerType: LayerType.PopUp or LayerType.Screen };

    /// <summary>With every number in a size of its own.</summary>
    public static string TimeToString(long timeInSec, int timeSize) => StringViewFormatter.TimeToString(timeInSec, timeSize, false);

    public static string Translate(string key, params string[] parameters) => Loca.GetText(key, parameters);

    /// <summary>They are hidden at once, or they would be drawn once more beside what takes their place.</summary>
    public static void RemoveChildren(Transform transform)
    {
        foreach (var child in transform.SceneObject.Children.ToArray())
        {
            child.ActiveSelf = false;
            child.Destroy();
        }
    }

    /// <summary>The way out for close buttons and for the screen's own logic: the HUD's chart hears of it first.</summary>
    public virtual void CloseView()
    {
        var opening = _openings;
        MessageHub.Publish(new UiHudStateEvents.CloseUiCommand((UiViewType)UiDefinition));
        // Who heard it may have closed the screen, which then shows the next of its queue already.
        if (opening == _openings)
            Close();
    }

    protected override void OnOpening()
    {
        _openings++;
        AudioService.PlayAudio(UiOpeningSound ?? (IsCard ? Sounds.Open : null), 0, AudioChannel.Effects);
        OnOpeningView();
    }

    protected override void OnOpened()
    {
        MessageHub.PublishDeferred(new UiHudStateEvents.GameUiLoadedAndOpenedEvent(UiDefinition as UiViewType));
        OnOpenedView();
    }

    protected override void OnClosing()
    {
        AudioService.PlayAudio(UiClosingSound ?? (IsCard ? Sounds.Close : null), 0, AudioChannel.Effects);
        OnClosingView();
    }

    protected override void OnUnloaded()
    {
        base.OnUnloaded();
        SceneObject.Destroy();
    }

    protected virtual void OnOpeningView() { }

    protected virtual void OnOpenedView() { }

    protected virtual void OnClosingView() { }

    protected override void OnDisabled() => MessageHub.Forget(this);

    protected override void OnDestroyed()
    {
        MessageHub.Forget(this);
        base.OnDestroyed();
    }
}

/// <summary>For templates that need nothing but to open and close.</summary>
public sealed class EmptyPopup : GameUiView;
