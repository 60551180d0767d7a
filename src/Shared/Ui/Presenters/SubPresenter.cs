namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>A part of a screen that is told when the screen opens and closes.</summary>
public abstract class SubPresenter : Component
{
    protected internal virtual void OnLoaded() { }

    protected internal virtual void OnOpening() { }

    protected internal virtual void OnOpened() { }

    protected internal virtual void OnClosing() { }

    protected internal virtual void OnClosed() { }

    protected internal virtual void OnUnloaded() { }
}

/// <summary>
/// An animation on the presenter's object. Each call must end with one callback, or the screen would never finish opening or closing.
/// </summary>
public interface IUiPresenterAnimation
{
    void PlayOpenAnimation(Action animationCompleteCallback);

    void PlayCloseAnimation(Action animationCompleteCallback);
}
