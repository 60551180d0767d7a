/*
 * Drives an info panel with a state chart that is created on the first Open or Close. Open places
 * the panel and sends an event; the chart then waits, switches the object on and plays the opening
 * animation, and a close event leads back to Closed, where the object is switched off. Each
 * activity reports its own end, which lets the chart take the transition that has no event.
 */
namespace Pallmere.Game.Ui;

/// <summary>Opens a panel at an element after a short delay, unless it was closed in the meantime, and closes it again.</summary>
public sealed class OpenCloseSimpleUiAnimation : Component, IStateChartSetup
{
    private static readonly IStateChartEvent OpenEvent = StateChartFactory.CreateEvent("OpenEvent");
    private static readonly IStateChartEvent CloseEvent = StateChartFactory.CreateEvent("CloseEvent");

    [Install] public ITimedTaskService TimedTaskService = null!;

    [UiRef(Own = true)] public SimpleUiAnimation SimpleUiAnimation = null!;
    public float InfoPanelShowDelay = 0.5f;

    private IStateChart? _stateChart;

    public UiCanvas Canvas => SceneObject.GetInParents<UiCanvas>()!;

    public void Open(Rectangle rectTransform)
    {
        // Only X follows the element. This happens before the chart reacts, so a panel that is
        // already open moves too, without playing its opening again.
        var x = ScreenSpaceUtil.RectTransformToVirtualCameraSpace(rectTransform, Canvas, Vector2.Zero).X;
        Transform.LocalPosition = Transform.LocalPosition with { X = x };
        Trigger(OpenEvent);
    }

    public void Close() => Trigger(CloseEvent);

    public void SetupStateChart(IStateChartEditor editor)
    {
        var closed = editor.State("Closed");
        var waiting = editor.State("WaitingForOpening");
        var opening = editor.State("Opening");
        var opened = editor.State("Opened");
        var closing = editor.State("Closing");
        editor.Initial().Transition().Target(closed);

        closed.Entry(() => SceneObject.ActiveSelf = false);
        closed.Event(OpenEvent).Target(waiting);

        waiting.Do(activity => TimedTaskService.AddTask(InfoPanelShowDelay, activity));
        // Nothing is visible yet on a first opening, so closing during the delay skips the closing
        // animation.
        waiting.Event(CloseEvent).Target(closed);
        waiting.Transition().Target(opening);

        opening.Do(PlayOpening);
        opening.Event(CloseEvent).Target(closing);
        opening.Transition().Target(opened);

        opened.Event(CloseEvent).Target(closing);

        closing.Do(SimpleUiAnimation.PlayCloseAnimation);
        closing.Event(OpenEvent).Target(waiting);
        closing.Transition().Target(closed);
    }

    /// <summary>A panel that is inactive at first is only created when it opens.</summary>
    protected override void OnCreated()
    {
        // If Open came first, the object is created while PlayOpening switches it on, and hiding
        // it here would undo that.
        if (_stateChart == null)
            SceneObject.ActiveSelf = false;
    }

    private void PlayOpening(IStateChartDoActivity activity)
    {
        // The object must be active before playing, because the animation's OnEnabled stops and
        // resets it.
        SceneObject.ActiveSelf = true;
        SimpleUiAnimation.PlayOpenAnimation(activity);
    }

    private void Trigger(IStateChartEvent chartEvent)
    {
        if (_stateChart == null)
        {
            // Without this flag the animation would report its end at once and play nothing.
            SimpleUiAnimation.SupportCoreViews = true;
            _stateChart = StateChartFactory.Create(SetupStateChart);
            _stateChart.Start();
        }

        _stateChart.Trigger(chartEvent);
    }
}
