namespace Pallmere.Game.Ui;

/// <summary>Makes the back key press this button.</summary>
public sealed class BackKeyButton : Component, IBackKeyHandler
{
    public void OnBackKey() => Get<Button>()!.Click();
}
