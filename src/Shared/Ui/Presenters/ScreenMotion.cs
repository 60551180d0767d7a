namespace Com.Tarvosk.Core.Frontend.Ui;

public enum MotionKind
{
    None,
    /// <summary>The cards jump towards the player and shrink away.</summary>
    Pop,
    Fade,
}

/// <summary>
/// How a screen comes and goes. It opens while it already works: the opening hooks and the first data don't wait for it. Closing
/// ends when the screen is gone.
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
            // The first step may come only after the next picture.
            Show(0);
            _tween = Tween.Value(0, 1, OpenSeconds, Show).With(Eases.Linear).For(this).Play();
        }

        animationCompleteCallback();
    }

    public void PlayCloseAnimation(Action animationCompleteCallback)
    {
        _tween?.Kill();
        if (Kind == MotionKind.None)
            animationCompleteCallback();
        else
            _tween = Tween.Value(_share, 0, CloseSeconds, Show).With(Eases.Linear).For(this).Then(animationCompleteCallback).Play();
    }

    /// <summary>A screen that is switched off in between opens whole the next time.</summary>
    protected override void OnDisabled()
    {
        _tween?.Kill();
        Show(1);
    }

    private void Show(float share)
    {
        _share = share;
        foreach (var child in SceneObject.Children)
        {
            // An element with states of its own knows how to come.
            if (child.Get<Animator>() != null)
                continue;
            var group = child.Get<CanvasGroup>() ?? child.Add(new CanvasGroup());
            group.Alpha = Math.Min(1, Eases.OutQuad(share) * 1.2f);
            if (Kind == MotionKind.Pop && child.Name != DimmerName)
                child.Transform.LocalScale = new Vector3(float.Lerp(SmallScale, 1, Eases.OutBack(share)));
        }
    }
}
