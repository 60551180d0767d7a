/*
 * Completes once the delay has passed since the window was noted as open, at initialization or by
 * the UiOpened event. Closing it doesn't reset the time.
 */
namespace Pallmere.Game.Story;

public sealed class UIOpenedCondition(UiViewType windowToBeOpened, float openDelaySeconds = 0) : BaseCompleteCondition
{
    private double? _openedAt;

    /// <summary>
    /// While _openedAt is null, the comparison is false.
    /// </summary>
    public override bool IsCompleted() => Time.Now - _openedAt >= openDelaySeconds;

    protected override void InitCondition()
    {
        _openedAt = Locator.UiServiceWrapper.IsUiCurrentlyOpen(windowToBeOpened) ? Time.Now : null;
        Locator.UiServiceWrapper.UiOpened += OnOpened;
    }

    protected override void UninitCondition() => Locator.UiServiceWrapper.UiOpened -= OnOpened;

    private void OnOpened(UiViewType view) => _openedAt ??= view == windowToBeOpened ? Time.Now : null;
}
