/*
 * Runs a single showing of an overlay: Setup lets the subclass fill itself in Show, marks the
 * overlay as active and plays the optional animation. The overlay is unregistered when it is
 * disabled or, if HideOverlayWhenAnimationIsOver is set, when the animation ends, whichever comes
 * first.
 */
using static Pallmere.Game.Ui.GameWorldOverlayView;

namespace Pallmere.Game.Ui;

/// <summary>A bubble that is shown once and then removes itself, even if it is hidden before its end.</summary>
public abstract class FeedbackOverlayView : GameWorldOverlayItemView
{
    [Install] public IGameWorldOverlayService GameWorldOverlayService = null!;

    [UiRef(Optional = true)] public SimpleUiAnimation? Animator;
    public bool HideOverlayWhenAnimationIsOver = true;

    private bool _active;

    public sealed override void Setup(OverlayId overlayId, IUiData? uiData)
    {
        Show(uiData);
        _active = true;
        Animator?.OnAnimationFinished = HideOverlayWhenAnimationIsOver ? OnAnimationFinished : null;
        Animator?.Play(backwards: false);
    }

    protected abstract void Show(IUiData? uiData);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        OnAnimationFinished();
    }

    private void OnAnimationFinished()
    {
        // Lets only the first of the two triggers through.
        if (!_active)
            return;
        _active = false;
        GameWorldOverlayService.UnregisterOverlay(OverlayId);
    }
}
