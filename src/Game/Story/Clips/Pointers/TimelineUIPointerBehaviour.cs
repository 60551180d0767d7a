namespace Pallmere.Game.Story;

public abstract class TimelineUIPointerBehaviour<TAsset> : TutorialPlayableBehaviour<TAsset> where TAsset : class, IPointsAtElements
{
    protected IUIHighlightService Highlights => Locator.UiHighlightService;

    public override void OnClipDestroyed() => MessageHub.UnsubscribeAll(this);

    protected sealed override void OnEnter() =>
        Locator.FindOrWait(
            Clip.FindKeys(), this, elements => ShowIndicator(elements[0].Transform, elements.ElementAtOrDefault(1)?.Transform));

    protected sealed override void OnExit()
    {
        MessageHub.UnsubscribeAll(this);
        HideIndicator();
    }

    protected abstract void ShowIndicator(Transform element, Transform? second);

    protected abstract void HideIndicator();
}
