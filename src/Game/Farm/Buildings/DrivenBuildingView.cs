namespace Pallmere.Game.Farm;

/// <summary>The model of a building whose object's chart tells it what to show. What it is told before it has started counts too.</summary>
public abstract class DrivenBuildingView : StateChartView
{
    public const int IdleActivity = 0;
    public const int ProductionActivity = 1;

    protected static readonly IStateChartEvent IdleEvent = StateChartFactory.CreateEvent("IdleEvent");
    protected static readonly IStateChartEvent ProductionEvent = StateChartFactory.CreateEvent("ProductionEvent");

    public required AnimatedBuildingView AnimatedBuildingView { get; init; }

    /// <summary>The number of animations for a step of the work, one of which is chosen at random.</summary>
    public int ProductionAnimationVariations { get; init; } = 1;

    protected int CurrentActivity { get; private set; }

    protected virtual int Variations => ProductionAnimationVariations;

    protected override void OnStarted()
    {
        AnimatedBuildingView.AnimationFinishedActivity = StepSequence;
        base.OnStarted();
    }

    protected void Report(int activity, IStateChartEvent change)
    {
        CurrentActivity = activity;
        Statemachine?.Trigger(change);
    }

    protected IStateChartStateEditor RestingState(IStateChartEditor editor, string name)
    {
        var state = editor.State(name);
        state.Entry(() => AnimatedBuildingView.SetActivity(IdleActivity, 0, force: false));
        return state;
    }

    protected IStateChartStateEditor SteppingState(IStateChartEditor editor, string name)
    {
        var state = editor.State(name);
        state.Entry(AnimatedBuildingView.SubscribeToAnimationFinished);
        state.Entry(StepSequence);
        state.Exit(AnimatedBuildingView.UnsubscribeFromAnimationFinished);
        return state;
    }

    /// <summary>Adds a state for each activity, in the order of their numbers, and the event that leads to it from the others.</summary>
    protected void Connect(IStateChartEditor editor, params (IStateChartStateEditor State, IStateChartEvent Event)[] activities)
    {
        var choice = editor.Choice("InitialChoice");
        editor.Initial("Initial").Transition().Target(choice);
        foreach (var (number, (state, change)) in activities.Index())
        {
            choice.Transition().Condition(() => CurrentActivity == number).Target(state);
            foreach (var other in activities.Where(other => other.State != state))
                other.State.Event(change).Target(state);
        }
    }

    private void StepSequence() => AnimatedBuildingView.SetActivity(CurrentActivity, Luck.Dice.Next(Variations), force: false);
}
