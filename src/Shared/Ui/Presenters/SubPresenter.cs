namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>A part of a screen that is told what happens to the screen.</summary>
public abstract class SubPresenter : Component
{
    protected internal virtual void OnLoaded() { }

    protected internal virtual void OnOpening() { }

    protected internal virtual void OnOpened() { }

    protected internal virtual void OnClosing() { }

    protected internal virtual void OnClosed() { }

    protected internal virtual void OnUnloaded() { }
}

/// <summary>Sits beside the presenter. Each call ends with one callback: without it the screen would never finish.</summary>
public interface IUiPresenterAnimation
{
    void PlayOpenAnimation(Action animationCompleteCallback);

    void PlayCloseAnimation(Action animationCompleteCallback);
}
