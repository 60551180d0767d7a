namespace Pallmere.Game.Farm;

/// <summary>
/// Opens the boat's window. The node lasts as long as the close-up, because the window closes and opens again around its confirmation.
/// </summary>
public sealed class OpenBoatWindowStateChart : BaseStateChart
{
    [Install] public IGameWorldReferenceService World = null!;

    public required UiViewType ScreenType { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var screen = editor.State("ScreenState");
        init.Transition().Target(screen);
        screen.Entry(() => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(ScreenType, new EntityViewData(EntityId))));
        screen.Exit(() => SceneObject.GetInChildren<ActionCameraView>()?.ShowObjectsObstructingCamera());
        screen.Event<CameraActivatedEvent>(_ => World.GameCamera!.Mode != GameCamera.CameraMode.CustomCamera).Target(success);
    }
}
