namespace Pallmere.Game.MergeBoard;

/// <summary>A panel or button of the merge board. Subscriptions made with <see cref="On"/> end when the board closes.</summary>
public abstract class MergeBoardPart : SubPresenter
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    protected MergeTwoGameView BoardView { get; private set; } = null!;

    protected Key BoardZoneType => BoardView.BoardZoneType;

    public void SetMediator(MergeTwoGameView boardView) => BoardView = boardView;

    protected void On<T>(Action<T> handler) where T : IMessage => MessageHub.Subscribe(handler, this);

    protected override void OnClosed() => Unsubscribe();

    protected override void OnDestroyed() => Unsubscribe();

    private void Unsubscribe()
    {
        MessageHub.Forget(this);
    }
}
