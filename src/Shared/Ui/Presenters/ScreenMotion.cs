namespace Com.Tarvosk.Core.Frontend.Ui;

public enum MotionKind
{
    None,
    /// <summary>The cards jump towards the player and shrink until they vanish.</summary>
    Pop,
    Fade,
}

/// <summary>
/// Animates the opening and closing of a screen. The screen is usable while it opens: its opening hooks and first data don't wait for the
/// animation. Closing ends when the screen has disappeared.
/// </summary>
public sealed class ScreenMotion : Component, IUiPresenterAnimation
{
    public const string DimmerName = "Dimmer";

    private const float OpenSeconds = 0.22f;
    private const float CloseSeconds = 0.14f;
    private const float SmallScale = 0.85f;

    private Tween? _tween;
    private float _share = 1;

    public MotionKind Kind { get; set; }

    public void PlayOpenAnimation(Action animationCompleteCallback)
    {
        _tween?.Kill();
        if (Kind != MotionKind.None)
        {
            // The first step of the animation may come only after the next frame is drawn.
            var start = ShareInNextPicture(OpenSeconds);
            Show(start);
            _tween = Tween.Value(start, 1, OpenSeconds * (1 - start), Show).With(Eases.Linear).For(this).Play();
        }

        animationCompleteCallback();
    }

    public void PlayCloseAnimation(Action animationCompleteCallback)
    {
        _tween?.Kill();
        if (Kind == MotionKind.None)
        {
            animationCompleteCallback();
            return;
        }

        var rest = 1 - ShareInNextPicture(CloseSeconds);
        _tween = Tween.Value(_share * rest, 0, CloseSeconds * rest, Show).With(Eases.Linear).For(this).Then(animationCompleteCallback).Play();
    }

    /// <summary>A screen that is switched off during its animation must be complete the next time it opens.</summary>
    protected override void OnDisabled()
    {
        _tween?.Kill();
        Show(1);
    }

    /// <summary>
    /// Returns how far a movement that begins now has come when the player sees the next picture. On a slow machine, screens would otherwise open
    /// and close a picture later. No movement ends before the next frame.
    /// </summary>
    private static float ShareInNextPicture(float seconds) => Math.Min((float)Frame.SecondsToDraw / seconds, 0.99f);

    private void Show(float share)
    {
        _share = share;
        foreach (var child in SceneObject.Children)
        {
            // An element with states of its own animates its appearance itself.
            if (child.Get<Animator>() != null)
                continue;
            var group = child.Get<CanvasGroup>() ?? child.Add(new CanvasGroup());
            group.Alpha = Math.Min(1, Eases.OutQuad(share) * 1.2f);
            if (Kind == MotionKind.Pop && child.Name != DimmerName)
                child.Transform.LocalScale = new Vector3(float.Lerp(SmallScale, 1, Eases.OutBack(share)));
        }
    }
}
