namespace Pallmere.Game.World;

public readonly record struct DynamiteHudClickedEvent : IMessage;

/// <summary>
/// The button with which the player picks up a stick of dynamite, by a click or a drag. It is visible while the player has dynamite.
/// </summary>
public sealed class DynamiteHudView : BaseDynamiteHudView
{
    [UiRef] public Button Button = null!;
    [UiRef] public DragDetector ButtonDrag = null!;
    [UiRef] public Label AmountText = null!;

    protected override void OnViewLoaded()
    {
        Button.Clicked.Add(TakeInHand);
        ButtonDrag.OnBeginDragAction = pointer =>
        {
            pointer.MayClick = false;
            TakeInHand();
        };
    }

    protected override void Show(int amount)
    {
        Root.ActiveSelf = amount > 0;
        AmountText.Text = StringViewFormatter.IntToStringSeparator(amount);
    }

    private void TakeInHand() => MessageHub.Publish(new DynamiteHudClickedEvent());
}
