namespace Pallmere.Game.World;

/// <summary>A component of a model that runs its own small chart from its start until it is destroyed.</summary>
public abstract class StateChartView : Component, IStateChartSetup
{
    private static readonly IStateChartEvent TerminateEvent = StateChartFactory.CreateEvent("TerminateEvent");

    /// <summary>The chart, or null before the component has started.</summary>
    protected IStateChart? Statemachine { get; private set; }

    /// <summary>The entity that the model shows.</summary>
    protected EntityId EntityId => SceneObject.GetInParents<WorldObjectComponent>()?.EntityId ?? EntityId.Invalid;

    public void SetupStateChart(IStateChartEditor editor) =>
        editor.StateUntil("AnimationState", TerminateEvent).Nest(SetupViewChart);

    protected abstract void SetupViewChart(IStateChartEditor editor);

    protected override void OnStarted()
    {
        Statemachine = StateChartFactory.Create(SetupStateChart);
        Statemachine.Start();
    }

    protected override void OnDestroyed() => Statemachine?.Trigger(TerminateEvent);

    protected bool IsOwnScreen(UiHudStateEvents.UiOpeningEvent opening, UiViewType screen) =>
        opening.ViewType == screen && opening.Data is EntityViewData data && data.EntityId == EntityId;

    /// <summary>Adds a state in which the camera, if there is one, shows the object without obstacles.</summary>
    protected IStateChartStateEditor CloseUpState(IStateChartEditor editor, string name, ActionCameraView? camera)
    {
        var state = editor.State(name);
        if (camera == null)
            return state;
        state.Entry(camera.ActivateCamera);
        state.Entry(() => camera.HideObjectsObstructingCamera(EntityId));
        state.Exit(camera.ShowObjectsObstructingCamera);
        return state;
    }
}
