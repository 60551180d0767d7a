using static Pallmere.Game.Farm.UpgradeableLimitedProductionBuildingScreen;

namespace Pallmere.Game.Farm;

/// <summary>Moves the camera close to the building while its upgrade screen is open.</summary>
public sealed class UpgradeableBuildingView : StateChartView
{
    [Install] public IUiServiceWrapper UiServiceWrapper = null!;

    public required UiViewType UpgradeableViewType { get; init; }

    public ActionCameraView? ActionCamera { get; init; }

    protected override void SetupViewChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("InitialStateChoice");
        var idle = editor.State("Idle");
        var delayed = editor.State("HideObjectsDelayed");
        var open = CloseUpState(editor, "ProductionScreenActive", ActionCamera);
        editor.Initial("Initial").Transition().Target(choice);
        // The model of a new level is loaded while the screen is open.
        choice.Transition().Condition(() => EntityId.IsValid && UiServiceWrapper.IsUiCurrentlyOpen(UpgradeableViewType)).Target(delayed);
        choice.Transition().ElseCondition().Target(idle);
        delayed.TransitionDelayed(open);
        idle.Event<UiHudStateEvents.UiOpeningEvent>(IsOwnUpgradeScreen).Target(open);
        open.Event<UiHudStateEvents.CloseUiCommand>(command => command.ViewType == UpgradeableViewType).Target(idle);
        open.Event<UiHudStateEvents.UiOpeningEvent>().Target(idle);
    }

    private bool IsOwnUpgradeScreen(UiHudStateEvents.UiOpeningEvent opening) =>
        IsOwnScreen(opening, UpgradeableViewType)
        || opening.ViewType == UpgradeableViewType
            && (opening.Data as UpgradeableLimitedProductionBuildingScreenViewData)?.EntityId == EntityId;
}
