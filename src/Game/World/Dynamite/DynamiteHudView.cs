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

public abstract class BaseDynamiteHudView : FeatureUnlockedGameUiView
{
    private const Key Dynamite = Key.DynamiteRegular;

    [UiRef] public UiGuidancePointer GuidanceArrow = null!;

    [Install] public ITimeProvider TimeService = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;

    protected abstract void Show(int amount);

    protected override void SetupUnlockedState(IStateChartEditor editor)
    {
        var counting = editor.State("Counting");
        editor.Initial().Transition().Target(counting);
        counting.Entry(Refresh);
        counting.Entry(ShowGuidance);
        counting.EventDelayed<GuidanceInHudEvent>().Effect(ShowGuidance);
        counting.EventEffect<ZoneItemAddedOrRemovedEvent>(change =>
        {
            if (change.ResourceType == Dynamite)
                Refresh();
        });
    }

    private void ShowGuidance()
    {
        if (GuidanceService.CurrentGuidance.Response == GuidanceResponse.FoundInDynamite)
            GuidanceArrow.ShowGuidanceArrow();
        else
            GuidanceArrow.HideGuidanceArrow();
    }

    private void Refresh() => Show(InfoService.Player.Items.GetAmount(Dynamite, TimeService.GetDateTimeNow()));
}
