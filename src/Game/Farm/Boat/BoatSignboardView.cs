using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Game.Farm;

/// <summary>Shows what the ferry asks for while it is here, and when it returns while it is away.</summary>
public sealed class BoatSignboardView() : BoatChartView("BoatSignBoard")
{
    [Install] public IGameWorldOverlayService OverlayService = null!;

    private EntityId _entity;

    public required FerryView FerryView { get; init; }

    /// <summary>The place of the bubble with the goods.</summary>
    public required Vector3 OverlayPosition { get; init; }

    protected override void SetupStateChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("StateChoice");
        var tutorial = editor.State("Tutorial");
        var arrived = editor.State("BoatArrived");
        var boarding = editor.State("BoardingStarted");
        var away = editor.State("SentAway");
        var inactive = editor.State("Unactivated");
        editor.Initial("Initial").Transition().Target(choice);
        choice.Transition().Condition(() => Is(BoatState.Tutorial)).Target(tutorial);
        choice.Transition().Condition(() => Is(BoatState.Arrived)).Target(arrived);
        choice.Transition().Condition(() => Is(BoatState.BoardingStarted)).Target(boarding);
        choice.Transition().Condition(() => Is(BoatState.SentAway)).Target(away);
        choice.Transition().ElseCondition().Target(inactive);

        // The first order has no time limit until something has been delivered for it.
        inactive.EventDelayed<ZoneBoatStartBoardingAction>().Target(choice);
        tutorial.Event<ZoneBoatRequestCompleteEvent>().Target(choice);

        arrived.Entry(ShowProducts);
        arrived.EventDelayed<ZoneBoatStartBoardingAction>().Target(boarding);
        arrived.EventDelayed<ZoneItemAddedOrRemovedEvent>().Effect(ShowProducts);

        RunBoardingTimer(boarding);
        boarding.Entry(ShowProducts);
        boarding.EventDelayed<ZoneBoatSendAwayAction>().Target(away);
        boarding.Event(BoardingTimerComplete).Target(choice);
        boarding.EventDelayed<ZoneBoatDepositCrateAction>().Effect(ShowProducts);
        boarding.EventDelayed<ZoneItemAddedOrRemovedEvent>().Effect(ShowProducts);

        RunTravelTimer(away);
        away.Entry(ShowTimer);
        away.Event<ZoneBoatSkipTravelTimeEvent>().Target(arrived);
        away.Event(TravelTimerComplete).Target(arrived);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (OverlayService.IsActive)
            OverlayService.UnregisterOverlay(_entity, GameWorldOverlayType.BoatSignboard);
    }

    private void ShowProducts() => Show(new([.. Boat.GetProducts(Now).Zip(Boat.GetFillableCrate(Now))], null));

    private void ShowTimer() => Show(new(
        [.. Boat.GetNextOrder().Requests.Select(static request => (request.Request.ZoneType, false))],
        InfoService.Stage.Process.GetEndTime(Boat.GetBoatData().TravelProcess)));

    private void Show(BoatSignboardBubbleView.Data data)
    {
        OverlayService.UnregisterOverlay(_entity, GameWorldOverlayType.BoatSignboard);
        OverlayService.RegisterOverlay(
            _entity = Boat.GetBoatData().Entity, Transform, GameWorldOverlayType.BoatSignboard, OverlayPosition, data);
    }
}
