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
        // A fade from the current alpha must not begin in black when nothing has been faded yet.
        CanvasGroup.Alpha = 0;
        MessageHub.Subscribe<ActivateCinematicFadeToBlackAction>(SetFadeToBlackActive, this);
    }

    protected override void OnClosed() => SetFadeToBlackActive(new ActivateCinematicFadeToBlackAction(false, TotalDurationOverwrite: 0));
}
