namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>
/// An animation on the presenter's object. Each call must end with one callback, or the screen would never finish opening or closing.
/// </summary>
public interface IUiPresenterAnimation
{
    void PlayOpenAnimation(Action animationCompleteCallback);

    void PlayCloseAnimation(Action animationCompleteCallback);
}
