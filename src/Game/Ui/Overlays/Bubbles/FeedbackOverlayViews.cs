/*
 * Contains the base class for bubbles that remove themselves, and three bubbles that differ in
 * what they show. The sealed Setup calls the subclass's Show, sets _active and starts the
 * animation. The animation's end or OnDisabled then leads to OnAnimationFinished, which
 * unregisters the overlay once for each Setup.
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
        // The content is filled before the animation starts, so the first frame already shows the
        // new data.
        Show(uiData);
        _active = true;
        // Null replaces a handler left by an earlier Setup. In that case the overlay stays
        // registered until it is disabled.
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
        if (!_active)
            return;
        // Cleared before the call, because unregistering may disable this object and so lead back
        // here.
        _active = false;
        GameWorldOverlayService.UnregisterOverlay(OverlayId);
    }
}

/// <summary>Shows what the player has paid, floating upwards.</summary>
public sealed class DeductionOverlayView : FeedbackOverlayView
{
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public Label Amount = null!;

    protected override void Show(IUiData? uiData)
    {
        // The data has to be a CostViewData, as the cast throws for null and other types.
        var cost = ((CostViewData)uiData!).ZoneIntData;
        Icon.ZoneType = cost.ZoneType;
        Amount.Text = $"-{cost.Value}";
    }

    public readonly record struct CostViewData(ZoneIntData ZoneIntData) : IUiData;
}

/// <summary>Shows what the player has sown or fed, falling down.</summary>
public sealed class SeedIconOverlayView : FeedbackOverlayView
{
    [UiRef] public ZoneTypeImage Icon = null!;

    protected override void Show(IUiData? uiData)
    {
        // Puts the content back to its origin before Setup plays the animation.
        Content?.LocalPosition = Vector3.Zero;
        // Takes the same data as DeductionOverlayView, but uses only the type and leaves out the
        // amount.
        Icon.ZoneType = ((DeductionOverlayView.CostViewData)uiData!).ZoneIntData.ZoneType;
    }
}

/// <summary>Shows two lines that a character calls out.</summary>
public sealed class DialogCalloutOverlayView : FeedbackOverlayView
{
    [UiRef] public Label HeadingText = null!;
    [UiRef] public Label BottomText = null!;

    protected override void Show(IUiData? uiData)
    {
        // Unlike the casts above, this accepts null and other data, and then leaves both texts as
        // they were.
        if (uiData is DialogCalloutData callout)
            (HeadingText.Text, BottomText.Text) = callout;
    }

    public readonly record struct DialogCalloutData(string Heading, string BottomLine) : IUiData;
}
