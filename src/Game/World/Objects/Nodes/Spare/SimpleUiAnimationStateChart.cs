/*
 * Runs one activity that takes the animation component from the loaded view, or adds one, and
 * plays it. Completing the activity leads to success, and no transition here leads to fail.
 */
namespace Pallmere.Game.World;

/// <summary>Plays the curve animation of a loaded view and succeeds.</summary>
[Spare]
public sealed class SimpleUiAnimationStateChart : BaseStateChart
{
    private SimpleUiAnimation? _animationComponent;

    public bool WaitUntilFinished { get; init; } = true;

    public bool PlayBackwards { get; init; }

    public bool StopAnimationOnAbort { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var play = editor.State("PlayAnimationState");
        init.Transition().Target(play);
        play.Do(PlayAnimation);
        play.Transition().Target(success);
    }

    protected override void OnAbort()
    {
        // An abort can come before the component was fetched or after its view was destroyed, so
        // it is checked before use.
        if (StopAnimationOnAbort && _animationComponent.IsAlive())
            _animationComponent.Stop(reset: true);
    }

    private void PlayAnimation(IStateChartDoActivity activity)
    {
        // A view has to be loaded before this node is entered.
        var view = WorldObject.LoadedView!;
        _animationComponent = view.Get<SimpleUiAnimation>() ?? view.Add<SimpleUiAnimation>();
        view.ActiveSelf = true;
        // The handler is attached before Play, so an animation that ends during that call still
        // completes the activity. Without waiting, the node succeeds right after the start and the
        // animation plays on.
        if (WaitUntilFinished)
            _animationComponent.OnAnimationFinishedOnce += () => activity.Complete();
        _animationComponent.Play(PlayBackwards);
        if (!WaitUntilFinished)
            activity.Complete();
    }
}
