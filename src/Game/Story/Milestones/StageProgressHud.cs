/*
 * Fills the button while the view is opening, and again for each message type that a subclass
 * registers with RefreshOn.
 */
namespace Pallmere.Game.Story;

public abstract class StageProgressHud : GameUiView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public StageProgressButton Widget = null!;

    protected abstract void UpdateProgress();

    protected override void OnOpeningView() => UpdateProgress();

    protected void RefreshOn<T>() where T : IMessage => MessageHub.Subscribe<T>(_ => UpdateProgress(), this);
}
