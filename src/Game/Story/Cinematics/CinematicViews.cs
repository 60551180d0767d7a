namespace Pallmere.Game.Story;

/// <param name="BlockInteractionWhileTransitioning">Whether the black layer blocks clicks from the beginning of the fade.</param>
/// <param name="TotalDurationOverwrite">The duration of a complete fade in seconds.</param>
/// <param name="DoActivity">The activity that is completed when the fade ends or is replaced by the next one.</param>
public readonly record struct ActivateCinematicFadeToBlackAction(
    bool FadeToBlack, bool BlockInteractionWhileTransitioning = false, bool FadeFromCurrentAlpha = false,
    float? TotalDurationOverwrite = null,
    IStateChartDoActivity? DoActivity = null) : IMessage;

/// <summary>A black layer in front of everything, which fades in and out on request.</summary>
public sealed class CinematicFadeToBlackView : GameUiView
{
    [UiRef] public CanvasGroup CanvasGroup = null!;
    public float DefaultTotalFadeDurationSeconds = 0.5f;

    private Tween? _currentTween;

    public Ease Easing { get; set; } = Eases.Linear;

    public void SetFadeToBlackActive(ActivateCinematicFadeToBlackAction parameters)
    {
        _currentTween?.Kill(complete: true);
        var end = parameters.FadeToBlack ? 1f : 0;
        var start = parameters.FadeFromCurrentAlpha ? CanvasGroup.Alpha : 1 - end;
        var seconds = (parameters.TotalDurationOverwrite ?? DefaultTotalFadeDurationSeconds) * Math.Min(MathF.Abs(end - start), 1);
        CanvasGroup.Alpha = start;
        CanvasGroup.BlocksRaycasts = parameters.BlockInteractionWhileTransitioning;
        Visible = true;
        if (seconds <= float.Epsilon)
            Finish();
        else
            _currentTween = Tween.Value(start, end, seconds, alpha => CanvasGroup.Alpha = alpha).With(Easing).For(this).Then(Finish).Play();

        void Finish()
        {
            CanvasGroup.Alpha = end;
            Visible = end > 0;
            _currentTween = null;
            parameters.DoActivity?.Complete();
        }
    }

    protected override void OnOpenedView()
    {
        Visible = false;
        MessageHub.Subscribe<ActivateCinematicFadeToBlackAction>(SetFadeToBlackActive, this);
    }

    protected override void OnClosed() => SetFadeToBlackActive(new ActivateCinematicFadeToBlackAction(false, TotalDurationOverwrite: 0));
}

/// <summary>The black bars above and below a cinematic.</summary>
public sealed class CinematicMovieStripesView : GameUiView
{
    private static readonly int VisibleHash = Animator.HashOf("Visible");

    [UiRef] public Animator Animator = null!;

    protected override void OnOpenedView() =>
        MessageHub.Subscribe<ActivateMovieStripesAction>(request => Animator.SetBool(VisibleHash, request.Activate), this);

    protected override void OnClosed() => Animator.SetBool(VisibleHash, false);

    public readonly record struct ActivateMovieStripesAction(bool Activate) : IMessage;
}

/// <summary>The button that skips the cinematic. During a film, which hides the HUD, the button for the settings is beside it.</summary>
public sealed class CinematicSkipButtonView : GameUiView
{
    // The distances from the upper edge in canvas units. In a film the button is on the black bar, and in a tutorial it is below the hand
    // that points at the close button of a screen.
    private const float PlaceInFilm = 36, PlaceInLesson = 300;

    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public ICinematicService CinematicService = null!;

    [UiRef] public Button Button = null!;
    [UiRef] public Button SettingsButton = null!;
    public UiViewType SpeechBubbleViewType = null!;

    [UiRef] private readonly Rectangle _place = null!;

    public override void SetInitialData(IUiData? data)
    {
        var isFilm = !CinematicService.IsInGameCinematic();
        SettingsButton.SceneObject.ActiveSelf = isFilm;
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

    [UiRef] public Button Button = null!;

    private double _openedAt;

    public void Update() => CloseAfter(Seconds);

    protected override void OnLoaded() => Button.Clicked.Add(() => CloseAfter(TimeToSee));

    protected override void OnOpenedView() => _openedAt = Time.Now;

    private void CloseAfter(float seconds)
    {
        if (IsOpen && Time.Now - _openedAt >= seconds)
            CloseView();
    }
}
