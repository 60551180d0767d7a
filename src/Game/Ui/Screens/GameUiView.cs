namespace Pallmere.Game.Ui;

/// <summary>
/// The base class of the game's screens. Subclasses override the methods that end in "View". Subscriptions of the screen to the hub end
/// when it closes.
/// </summary>
public abstract class GameUiView : UiPresenter
{
    [Install] public IAudioService AudioService = null!;
    [Install] public MessageHub MessageHub = null!;
    [Install] public ScreenSounds Sounds = null!;

    public AudioContainer? UiOpeningSound;
    public AudioContainer? UiClosingSound;

    private int _openings;

    /// <summary>Whether the screen is a card that opens in front of the game. Only cards have sounds for opening and closing.</summary>
    internal bool IsCard => UiDefinition is UiViewType { LayerType: LayerType.PopUp or LayerType.Screen };

    /// <summary>Formats a time with its own font size for the numbers.</summary>
    public static string TimeToString(long timeInSec, int timeSize) => StringViewFormatter.TimeToString(timeInSec, timeSize, false);

    public static string Translate(string key, params string[] parameters) => Loca.GetText(key, parameters);

    /// <summary>The children are hidden at once, because they would otherwise be drawn once more beside their replacements.</summary>
    public static void RemoveChildren(Transform transform)
    {
        foreach (var child in transform.SceneObject.Children.ToArray())
        {
            child.ActiveSelf = false;
            child.Destroy();
        }
    }

    /// <summary>Closes the screen through the HUD's chart. Close buttons and the screen's own code use this.</summary>
    public virtual void CloseView()
    {
        var opening = _openings;
        MessageHub.Publish(new UiHudStateEvents.CloseUiCommand((UiViewType)UiDefinition));
        // A listener may have closed the screen already, which then shows the next data in its queue.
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

/// <summary>A popup whose template needs no code but to open and close.</summary>
public sealed class EmptyPopup : GameUiView;
