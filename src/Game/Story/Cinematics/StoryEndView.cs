namespace Pallmere.Game.Story;

/// <summary>
/// Shows the title over the last picture of the story. It closes by itself, or by a click after the player has had time to see it.
/// </summary>
public sealed class StoryEndView : GameUiView, IUpdate
{
    private const float Seconds = 11;

    /// <summary>
    /// The seconds before a click closes the title, which takes two seconds to appear. The film is only shown once, so an accidental click
    /// must not end it.
    /// </summary>
    private const float TimeToSee = 4;

    [Install] public ICinematicService CinematicService = null!;

    [UiRef] public Button Button = null!;

    private double _openedAt;

    public void Update() => CloseAfter(Seconds);

    protected override void OnLoaded() => Button.Clicked.Add(() => CloseAfter(TimeToSee));

    protected override void OnOpenedView() => _openedAt = CinematicService.FilmTime;

    private void CloseAfter(float seconds)
    {
        if (IsOpen && CinematicService.FilmTime - _openedAt >= seconds)
            CloseView();
    }
}
