namespace Pallmere.Game.Ui;

/// <summary>
/// A screen, or a part of one, that handles the back key itself while no card lies in front of it. No other code is told of the key.
/// </summary>
public interface IBackKeyHandler
{
    void OnBackKey();
}

/// <summary>
/// Makes Return press this button. Buttons that cost something never have this component, because a key can be pressed by mistake.
/// </summary>
public sealed class EnterKeyButton : Component;
