namespace Pallmere.Game.World;

public readonly record struct DynamiteHudClickedEvent : IMessage;

/// <summary>The button that takes a stick of dynamite in hand, by a click or a drag. It is there while the player has one.</summary>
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

/// <summary>Takes the button's place while the player has none.</summary>
public sealed class DynamiteShopHudView : BaseDynamiteHudView
{
    protected override void Show(int amount) => Root.ActiveSelf = amount <= 0;
}

public abstract class BaseDynamiteHudView : FeatureUnlockedGameUiView
{
    private const Key Dynamite = Key.DynamiteRegular;

    [Install] public ITimeProvider TimeService = null!;

    protected abstract void Show(int amount);

    protected override void SetupUnlockedState(IStateChartEditor editor)
    {
        var counting = editor.State("Counting");
        editor.Initial().Transition().Target(counting);
        counting.Entry(Refresh);
        counting.EventEffect<ZoneItemAddedOrRemovedEvent>(change =>
        {
            if (change.ResourceType == Dynamite)
                Refresh();
        });
    }

    private void Refresh() => Show(InfoService.Player.Items.GetAmount(Dynamite, TimeService.GetDateTimeNow()));
}
