namespace Pallmere.Game.Ui;

/// <summary>
/// Lets a button appear later than its screen. When a screen comes by itself, the player's next click may be on its way to what was there
/// before, and must not close the screen unread.
/// </summary>
public static class HeldBackButtons
{
    /// <summary>The seconds within which such a click arrives.</summary>
    public const float SecondsToNotice = 0.6f;

    private const float FadeSeconds = 0.3f;

    extension(CanvasGroup button)
    {
        public void HoldBack(float seconds = SecondsToNotice)
        {
            Tween.KillAll(button);
            Fade(0);
            Tween.Value(0, 1, FadeSeconds, Fade).After(seconds).For(button).Play();

            void Fade(float alpha)
            {
                button.Alpha = alpha;
                button.Interactable = alpha > 0;
            }
        }
    }
}
