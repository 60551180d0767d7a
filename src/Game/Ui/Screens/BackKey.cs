namespace Pallmere.Game.Ui;

/// <summary>
/// A screen, or a part of one, that takes the back key for itself while no card lies in front of it. Nobody else hears of the press.
/// </summary>
public interface IBackKeyHandler
{
    void OnBackKey();
}

/// <summary>The back key presses this button.</summary>
public sealed class BackKeyButton : Component, IBackKeyHandler
{
    public void OnBackKey() => Get<Button>()!.Click();
}

/// <summary>Return presses this button. None that pays has it: a key that is pressed by mistake must not cost anything.</summary>
public sealed class EnterKeyButton : Component;
