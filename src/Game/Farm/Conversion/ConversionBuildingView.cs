/*
 * Plays the idle, production and overheating animations of a conversion building, with a close-up
 * while its screen is open. The three setters report an activity together with an event, and that
 * event selects the state in the animation chart. The outer chart switches between a closed and an
 * open screen state, and each of them nests an animation chart of its own.
 */
namespace Pallmere.Game.Farm;

public sealed class ConversionBuildingView : DrivenBuildingView
{
    public const int OverheatActivity = 2;

    private static readonly IStateChartEvent OverheatingEvent = StateChartFactory.CreateEvent("OverheatingEvent");

    public required UiViewType ConversionScreenViewType { get; init; }

    public ActionCameraView? InteractionCamera { get; init; }

    public int OveheatAnimationVariations { get; init; } = 1;

    /// <summary>
    /// Every activity other than production, idle included, uses the overheating count.
    /// </summary>
    protected override int Variations => CurrentActivity == ProductionActivity ? ProductionAnimationVariations : OveheatAnimationVariations;

    public void SetIdle() => Report(IdleActivity, IdleEvent);

    public void SetInProduction() => Report(ProductionActivity, ProductionEvent);

    public void SetOverheating() => Report(OverheatActivity, OverheatingEvent);

    protected override void SetupViewChart(IStateChartEditor editor)
    {
        var closed = editor.State("ScreenClosed");
        var open = CloseUpState(editor, "ScreenOpen", InteractionCamera);
        editor.Initial("Initial").Transition().Target(closed);
        closed.Nest(SetupAnimationChart);
        closed.Event<UiHudStateEvents.UiOpeningEvent>(opening => IsOwnScreen(opening, ConversionScreenViewType)).Target(open);
        open.Nest(SetupAnimationChart);
        open.Event<UiHudStateEvents.CloseUiCommand>(command => command.ViewType == ConversionScreenViewType).Target(closed);
        // There is no filter here: any view that opens ends the close-up.
        open.Event<UiHudStateEvents.UiOpeningEvent>().Target(closed);
    }

    private void SetupAnimationChart(IStateChartEditor editor) => Connect(
        editor, (RestingState(editor, "IdleAnimation"), IdleEvent), (SteppingState(editor, "ProductionAnimation"), ProductionEvent),
        (SteppingState(editor, "OverheatingAnimation"), OverheatingEvent));
}
