/*
 * Switches between an idle state and a close-up state with the action camera. The chart enters the
 * close-up when this animal's own encounter screen opens, and returns to idle on the command that
 * closes that type of screen.
 */
namespace Pallmere.Game.Farm;

/// <summary>Moves the camera close to a wild animal while its screen is open.</summary>
public sealed class AnimalEncounterView : StateChartView
{
    public required UiViewType AnimalEncounterViewType { get; init; }

    public ActionCameraView? ActionCamera { get; init; }

    protected override void OnStarted()
    {
        // Takes out the animal's own rotation, so the camera's view doesn't depend on the way the
        // animal faces.
        ActionCamera?.UndoCameraWorldObjectRotation(Transform.Rotation);
        base.OnStarted();
    }

    protected override void SetupViewChart(IStateChartEditor editor)
    {
        var idle = editor.State("Idle");
        var open = CloseUpState(editor, "EncounterScreenOpen", ActionCamera);
        editor.Initial("Initial").Transition().Target(idle);
        idle.Event<UiHudStateEvents.UiOpeningEvent>(opening => IsOwnScreen(opening, AnimalEncounterViewType)).Target(open);
        open.Event<UiHudStateEvents.CloseUiCommand>(command => command.ViewType == AnimalEncounterViewType).Target(idle);
    }
}
