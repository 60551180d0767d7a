/*
 * Met once the given view closes while the checkpoint waits.
 */
namespace Pallmere.Game.Story;

public sealed class UIClosedCondition(UiViewType windowToBeClosed) : ListeningCondition
{
    protected override void Listen() => Locator.UiServiceWrapper.UiClosed += OnClosed;

    /// <summary>
    /// Uninit only ends message subscriptions, so this handler is removed here.
    /// </summary>
    protected override void UninitCondition() => Locator.UiServiceWrapper.UiClosed -= OnClosed;

    private void OnClosed(UiViewType view) => IsDone |= view == windowToBeClosed;
}
