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
