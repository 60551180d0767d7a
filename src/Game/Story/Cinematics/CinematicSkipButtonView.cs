namespace Pallmere.Game.Story;

/// <summary>The buttons over a cinematic. One skips it, if that is allowed, and the other opens the settings.</summary>
public sealed class CinematicSkipButtonView : GameUiView
{
    // The distances from the upper edge in canvas units. In a film the button is on the black bar, and in a tutorial it is below the hand
    // that points at the close button of a screen.
    private const float PlaceInFilm = 36, PlaceInLesson = 300;

    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public ICinematicService CinematicService = null!;

    [UiRef] public Button Button = null!;

    /// <summary>The way to the settings during a film, which hides the HUD.</summary>
    [UiRef] public Button SettingsButton = null!;
    public UiViewType SpeechBubbleViewType = null!;

    [UiRef] private readonly Rectangle _place = null!;

    public override void SetInitialData(IUiData? data)
    {
        var isFilm = !CinematicService.IsInGameCinematic();
        SettingsButton.SceneObject.ActiveSelf = isFilm;
        Button.SceneObject.ActiveSelf = !CinematicService.IsUnSkippable();
        _place.AnchoredPosition = _place.AnchoredPosition with { Y = -(isFilm ? PlaceInFilm : PlaceInLesson) };
    }

    public void SkipCinematics()
    {
        // The subscription comes first, because the cinematic can end during the call.
        MessageHub.SubscribeOnce<ZoneCinematicFinishedEvent>(_ => UiService.CloseUi(SpeechBubbleViewType), this);
        MessageHub.Publish(new TutorialTimeline.FastForwardCinematicAction());
    }

    protected override void OnLoaded() => Button.Clicked.Add(SkipCinematics);
}
